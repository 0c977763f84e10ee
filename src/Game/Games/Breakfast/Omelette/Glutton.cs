namespace Pipkin.Games.Breakfast.Omelette;

/// <summary>The baby dragon at the party. Pieces are thrown up for him; he leaps out of his shell, snaps them, burps a flame, and has grown.</summary>
sealed class Glutton : Thing
{
    const float Wide = 390, Foot = -45, Growth = 0.05f, Largest = 1.45f;
    readonly Image body, flame;

    public Glutton(Game game) : base(game, order: Layers.Friends)
    {
        flame = new(this, Interface.Flame, 0, 260, 120, order: -1) { Scale = Vector2.Zero, LetsPressesThrough = true };
        body = new(this, Pictures.Dragon, 0, 0, Wide) { WhenTouched = Burp };
        (Position, IsVisible) = (new(0, Foot + body.Height / 2), false);
    }

    public async Task Snap(Thing piece)
    {
        const float seconds = 0.6f;
        piece.IsOnTop = true;
        piece.TurnTo(piece.Turn + 720, seconds);
        var leap = piece.JumpTo(ToScene(0, 0.5f * body.Height), 260, seconds);
        await After(0.25f);
        body.Hop(130, 0.5f);
        await leap.AndGone();
        Play(Effects.BiteCrunchy);
        var size = MathF.Min(Largest, Scale.X + Growth);
        ScaleTo(size, 0.3f, ease: Ease.Back);
        MoveTo(0, Foot + size * body.Height / 2, 0.3f);
        Burp();
    }

    void Burp()
    {
        Play(Effects.Burp, speed: 2 - Scale.X);
        flame.Scale = Vector2.One;
        flame.ScaleTo(0, 0.5f, delay: 0.25f);
        body.Squash(0.12f);
    }
}
