namespace Pipkin.Games.Puzzles.FruitCreatures;

/// <summary>Peel hangs down into the room in windings, and who sits on its end bounces as on a spring.</summary>
sealed class PeelSwing : Thing
{
    const int Windings = 3;
    const float Ceiling = 640, Wide = 330, Pitch = 0.47f * Wide, Size = 1.3f;
    readonly Image[] windings;
    Spring height;

    public PeelSwing(Thing room, Palette skin, Character rider) : base(room, rider.Position.X, rider.Position.Y, order: 1)
    {
        height = new(Position.Y);
        windings = [.. Enumerable.Range(0, Windings).Select(i =>
            new Image(this, Pictures.PeelWinding.Recoloured(Palette.Orange, skin), width: Wide, order: i - Windings) { LetsPressesThrough = true })];
        rider.Sit(this, default, Size, order: 0);
        _ = new Raft(rider, Pictures.PeelSeat.Recoloured(Palette.Orange, skin), -262, 480) { LetsPressesThrough = true };
    }

    /// <summary>There is more of it now.</summary>
    public void Lower(float y)
    {
        Play(Effects.Boing, speed: 1.2f);
        height.Aim = y;
    }

    protected override void Advance(float seconds)
    {
        height.Pull(stiffness: 70, drag: 4, seconds);
        Position = Position with { Y = height.Value };
        Turn = 4 * MathF.Sin(1.7f * Scene.Clock.Now + Position.X);
        var each = (Ceiling - Position.Y) / Windings;
        foreach (var (i, winding) in windings.Index()) (winding.Position, winding.Scale) = (new(0, each * (Windings - i - 0.5f)), new(1, each / Pitch));
    }
}
