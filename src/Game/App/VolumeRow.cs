namespace Pipkin;

/// <summary>A switch and a slider for one kind of sound. Whoever moves the slider wants to hear something, so that turns it on.</summary>
sealed class VolumeRow : Thing
{
    const float Step = 0.1f, Wide = 640, Reach = Wide * 316 / 700;
    readonly Picture on, off;
    readonly Slider slider;
    readonly Action<(bool IsOn, float Level)> changed;
    bool isOn;
    float heard;

    public VolumeRow(Thing parent, float y, Picture on, Picture off, (bool IsOn, float Level) value, Action<(bool IsOn, float Level)> changed)
        : base(parent, 0, y)
    {
        (this.on, this.off, this.changed, isOn, heard) = (on, off, changed, value.IsOn, value.Level);
        Switch = new(this, Look, -360, 0, 150);
        slider = new(this, Interface.SliderTrack, Interface.SliderFill, Interface.SliderHandle, 110, 0, Wide, Reach)
        {
            Value = value.Level, Changed = Slide,
        };
    }

    public Image Switch { get; }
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
        changed((isOn, slider.Value));
    }
}
