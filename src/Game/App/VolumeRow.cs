namespace Pipkin;

/// <summary>A switch and a slider for one kind of sound. Whoever moves the slider wants to hear something, so that turns it on.</summary>
sealed class VolumeRow : Thing
{
    const float Step = 0.1f;
    readonly Picture on, off;
    readonly Slider slider;
    bool isOn;
    float heard;

    public VolumeRow(Thing parent, float y, Picture on, Picture off, (bool IsOn, float Level) value) : base(parent, 0, y)
    {
        (this.on, this.off, isOn, heard) = (on, off, value.IsOn, value.Level);
        Switch = new(this, Look, -360, 0, 150);
        slider = new(this, Interface.SliderTrack, Interface.SliderFill, Interface.SliderHandle, 110, 0, 640, 640 * 316 / 700f) { Value = value.Level, Changed = Slide };
    }

    public Image Switch { get; }
    public required Action<(bool IsOn, float Level)> Changed { get; init; }
    Picture Look => isOn ? on : off;

    public void Toggle() => Set(!isOn);

    void Slide(float level)
    {
        Set(true);
        if (MathF.Abs(level - heard) < Step) return;
        heard = level;
        Scene.Speaker.Play(Effects.Pop);
    }

    void Set(bool value)
    {
        isOn = value;
        Switch.Picture = Look;
        Changed((isOn, slider.Value));
    }
}
