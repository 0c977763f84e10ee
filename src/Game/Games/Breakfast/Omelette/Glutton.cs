namespace Pipkin.Games.Breakfast.Omelette;

/// <summary>
/// The baby dragon at the party: he holds up the plate, as he held the pan, and as his arms are as long as they have to be, he serves it wherever the finger
/// leads it. Pieces fall down to him; he snaps them, burps a flame, and has grown.
/// </summary>
sealed class Glutton : Thing
{
    const float Wide = 420, Foot = -460, Growth = 0.02f, Largest = 1.15f, Small = 0.62f;
    static readonly Vector2 grip = new(0.43f, -0.02f);            // of the plate: parts of its width
    readonly Game game;
    readonly Image body, flame;
    readonly DragonArm[] arms;
    (Vector2 Place, float Size)? home;               // of the plate
    Vector2? served;                                 // where it shall be

    public Glutton(Game game) : base(game, order: 6)
    {
        this.game = game;
        arms = DragonArm.Both(this);
        _ = new Image(this, Pictures.Nest, 0, -190, 510, order: 2) { LetsPressesThrough = true };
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

    /// <summary>Whatever nobody else has eaten goes into him in one go.</summary>
    public Task Gulp(Thing rest)
    {
        rest.PutOn(game);
        rest.ScaleTo(0.3f * rest.Scale, 0.6f, ease: Ease.In);
        return Snap(rest);
    }

    /// <summary>He brings the plate there, below whatever mouth is near, and takes it home when nobody asks for it any more.</summary>
    public void Serve(Vector2 place)
    {
        home ??= (game.Dish.Position, game.Dish.Scale.X);
        served = place;
    }

    /// <summary>All is eaten: he puts the plate down, and sits on it.</summary>
    public void SitDown() => home = (new(0, -290), 1.85f);

    /// <summary>With all his fire.</summary>
    public void Blow()
    {
        Burp();
        Play(Effects.Sneeze, speed: 1.2f);
    }

    /// <summary>His eyes are over what is round him, or he sits on the plate.</summary>
    public void LookOut(float top)
    {
        const float seat = -75, highest = 285;
        MoveTo(0, Math.Clamp(top, seat, highest), 0.4f, ease: Ease.Back);
    }

    protected override void Advance(float seconds)
    {
        if (home is var (place, size))
        {
            var near = Ease.Follow(10 * seconds);
            game.Dish.Position = Vector2.Lerp(game.Dish.Position, served ?? place, near);
            game.Dish.Scale = new(float.Lerp(game.Dish.Scale.X, served is null ? size : Small * size, near));
            served = null;
        }
        foreach (var arm in arms) arm.Paw = ToLocal(game.Dish.ToScene(game.Dish.Width * grip * new Vector2(arm.Side, 1)));
    }

    void Burp()
    {
        Play(Effects.Burp, speed: 2 - Scale.X);
        flame.Scale = Vector2.One;
        flame.ScaleTo(0, 0.5f, delay: 0.25f);
        body.Squash(0.12f);
    }
}
