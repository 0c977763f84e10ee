namespace Pipkin.Games.Puzzles.TileMatch;

/// <summary>Shoots out of a mouth, sticks to something, and snaps back with it.</summary>
sealed class Tongue : Thing
{
    readonly Image tongue;

    public Tongue(Thing pond) : base(pond, order: 50)
    {
        Scale = new(1, 0);
        tongue = new(this, Pictures.Tongue, width: 52) { LetsPressesThrough = true };
        tongue.Position = new(0, -tongue.Height / 2);
    }

    /// <summary>What it brings is small enough to lie on its tip.</summary>
    public async Task Fetch(Thing prey, Vector2 mouth)
    {
        Position = Parent!.ToLocal(mouth);
        var way = Parent.ToLocal(prey.Place) - Position;
        Turn = MathF.Atan2(way.X, -way.Y) * (180 / MathF.PI);
        Scene.Speaker.Play(Effects.Thwip);
        await ScaleTo(new Vector2(1, way.Length() / tongue.Height), 0.12f, ease: Ease.Linear);
        prey.IsOnTop = true;
        await prey.Punch(-0.12f, 0.1f);
        Alongside(ScaleTo(new Vector2(1, 0), 0.16f, ease: Ease.In));
        Alongside(prey.ScaleTo(0.45f, 0.16f));
        await prey.MoveToPlace(mouth, 0.16f, ease: Ease.In);
    }
}
