namespace Pipkin.Games.Meals.Salad;

/// <summary>The garden hose looks up from behind the bowl like a snake, and always at the finger: wherever that comes down, there it is wet.</summary>
sealed class Hose : Thing
{
    const float Neck = 145, Tip = 60, Thin = 44, Thicker = 8, Least = 0.4f;          // seconds that even a tap sprays for
    static readonly Spray drops = new(Interface.WaterDrop)
    {
        Width = (34, 22), Life = (0.3f, 0.6f), Speed = (150, 520), Gravity = 1300, Rate = 45, Area = new(24, 24),
    };
    readonly Band tube, water;
    readonly Image nozzle;
    readonly Particles splash;
    Vector2 aim = new(0, 600);
    float ends;

    public Hose(Panel panel, float x, float y) : base(panel, x, y, order: -1)
    {
        LetsPressesThrough = true;
        tube = new(this, Palette.Lettuce, 62) { LetsPressesThrough = true };
        water = new(this, Palette.Sky, Thin, order: 1) { Taper = (0.7f, 1.5f), LetsPressesThrough = true };
        nozzle = new(this, Pictures.Nozzle, width: 140, order: 2) { LetsPressesThrough = true };
        splash = new(this, drops, order: 3);
    }

    /// <summary>With everything that it has hit there is more pressure on it.</summary>
    public void Swell() => water.Thickness += Thicker;

    protected override void Advance(float seconds)
    {
        var (now, pointer) = (Scene.Clock.Now, Scene.Loop.Pointer);
        if (pointer.IsDown && pointer.Held is null)
        {
            if (now >= ends) Play(Effects.Spray, speed: 0.7f + 0.01f * water.Thickness);
            (aim, ends) = (ToLocal(pointer.Place), now + Least);
        }
        splash.Flows = water.IsVisible = now < ends;
        var swing = water.IsVisible ? 14 * MathF.Sin(40 * now) : 0;
        var head = new Vector2(swing, Neck);
        var way = Vector2.Normalize(aim - head);
        (nozzle.Position, nozzle.Turn) = (head + Tip * way, 8 * MathF.Sin(3 * now) - float.RadiansToDegrees(MathF.Atan2(way.X, way.Y)));
        tube.Lie(new(0, -250), new(-2 * swing, 0), head);
        water.Lie(head + 2 * Tip * way, (head + aim) / 2 + new Vector2(0, 70), aim);
        splash.Position = aim;
    }
}
