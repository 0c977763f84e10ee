namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>Juice shoots out of a glass, up to the ceiling. Somebody rides on it who had only been digging there.</summary>
sealed class Geyser : Thing
{
    const float Calm = 0.45f, Most = 0.52f;          // how high it is if nobody thumps, and at most
    readonly Vessel glass;
    readonly Stripes juice;
    readonly Image column, pool, rider;
    Spring height = new(1);

    public Geyser(Vessel glass, Stripes juice) : base(glass.Parent!, order: glass.Order + 1)
    {
        (this.glass, this.juice) = (glass, juice);
        column = new(this, Pictures.Geyser, width: 125) { FillFrom = FillFrom.Top, LetsPressesThrough = true };
        pool = new(this, Pictures.Froth, width: 168, order: 1) { LetsPressesThrough = true };
        rider = new(this, Pictures.Mole, width: 105, order: -1) { LetsPressesThrough = true };
    }

    public void Erupt() => height.Speed = 12;

    protected override void Advance(float seconds)
    {
        height.Aim = juice.Left > 0 ? Calm : 0;
        height.Pull(70, 5, seconds);
        var part = Math.Clamp(height.Value, 0, Most);
        (Position, Scale) = (Parent!.ToLocal(glass.Inside.ToScene(0, juice.Surface)), glass.Scale);
        if (juice.Left > 0)
            (column.Picture, pool.Picture) = (Pictures.Geyser.Recoloured(Palette.Sky, juice.Colour), Pictures.Froth.Recoloured(Palette.Sky, juice.Colour));
        (column.Fill, column.Position) = (part, new(0, (part - 0.5f) * column.Height));
        rider.Position = new(0, part * column.Height + 14 + 4 * MathF.Sin(9 * Scene.Clock.Now));
        rider.Turn = 8 * MathF.Sin(5 * Scene.Clock.Now);
        rider.IsVisible = pool.IsVisible = column.IsVisible = part > 0.05f;
    }
}
