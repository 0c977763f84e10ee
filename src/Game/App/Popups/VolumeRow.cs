/*
 * Keeps whether a sound is on beside a slider for its level, and reports the two together to its
 * owner. The slider calls Slide, while Toggle is there for the owner to call. Both go through Set,
 * which stores the state, redraws the row and then reports.
 */
using SkiaSharp;
namespace Pipkin;

/// <summary>A switch and a slider for one kind of sound. Whoever moves the slider wants to hear something, so that turns it on.</summary>
sealed class VolumeRow : Thing
{
    const float Step = 0.1f, Wide = 640, Reach = Wide * 316 / 700;
    static readonly Spray tune = new(Interface.MusicNote, Interface.MusicNote.Recoloured(Palette.Plum, Palette.Pink), Interface.MusicNote.Recoloured(Palette.Plum, Palette.Leaf))
    {
        Width = (26, 54), Life = (0.7f, 1.1f), Speed = (160, 300), Spread = 90, Gravity = -40, Spin = 40, Area = new(40, 20),
    };
    readonly Picture on, off;
    readonly Slider slider;
    readonly Particles notes;
    readonly Action<(bool IsOn, float Level)> changed;
    bool isOn;
    float heard;

    public VolumeRow(Thing parent, float y, Picture on, Picture off, (bool IsOn, float Level) value, Action<(bool IsOn, float Level)> changed)
        : base(parent, 0, y)
    {
        (this.on, this.off, this.changed, isOn, heard) = (on, off, changed, value.IsOn, value.Level);
        Switch = new(this, on, -360, 0, 150);
        // Value is set before Changed, so the first level can't reach Slide, which needs the notes
        // made further down.
        slider = new(this, Interface.SliderTrack, Interface.SliderFill, Interface.SliderHandle, 110, 0, Wide, Reach)
        {
            Value = value.Level, Changed = Slide,
        };
        notes = new(Switch, tune, y: 40);
        Show();
    }

    public Image Switch { get; }

    public void Toggle()
    {
        Set(!isOn);
        if (isOn) notes.Burst(5);
    }

    void Slide(float level)
    {
        Set(true);
        // Measured from the last level that sounded, so slow moves add up: after 0.50, a move to
        // 0.58 is silent and one to 0.61 pops.
        if (MathF.Abs(level - heard) < Step) return;
        heard = level;
        notes.Burst(2);
        Switch.Punch(0.08f);
        Play(Effects.Pop);
    }

    void Set(bool value)
    {
        isOn = value;
        Show();
        // The level comes from the slider, so switching off reports false and keeps the level.
        changed((isOn, slider.Value));
    }

    void Show() => (Switch.Picture, slider.Tint) = isOn ? (on, SKColors.White) : (off, Palette.Steel.Shade);
}
