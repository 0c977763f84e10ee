namespace Pipkin.Kit;

/// <summary>Tells how hot it is: by its number, and by its colour to who can't read that yet.</summary>
public sealed class Thermometer : Item
{
    const float Empty = 0.2f;
    static readonly Palette[] colours = [Palette.Sky, Palette.Butter, Palette.Orange, Palette.Red];
    readonly Image fill;
    readonly Label number;
    float degrees;

    public Thermometer(Thing parent, float x, float y, int coldest, int hottest, float width = 130) : base(parent, Appliances.Thermometer, x, y, width)
    {
        (Coldest, Hottest, degrees, Goal) = (coldest, hottest, coldest, coldest);
        fill = new(this, Appliances.ThermometerFill, width: width) { FillFrom = FillFrom.Bottom, LetsPressesThrough = true };
        number = new(this, "", 0, 0.5f * Height + 0.3f * width, 0.42f * width, Palette.White.Light, Palette.Red.Line, order: 1);
        Show();
    }

    public int Coldest { get; }
    public int Hottest { get; }
    /// <summary>Where it is on its way to.</summary>
    public int Goal { get; set; }
    /// <summary>By how many degrees it changes in a second.</summary>
    public float Pace { get; init; } = 20;

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        if (degrees == Goal) return;
        degrees += Math.Clamp(Goal - degrees, -Pace * seconds, Pace * seconds);
        Show();
    }

    void Show()
    {
        var part = (degrees - Coldest) / (Hottest - Coldest);
        fill.Fill = float.Lerp(Empty, 1, part);
        fill.Picture = Appliances.ThermometerFill.Recoloured(Palette.Red, colours[(int)(part * (colours.Length - 0.5f))]);
        number.Text = $"{(int)degrees}";
    }
}
