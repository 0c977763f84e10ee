namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>A sundae glass as wide as the room. Friends sit in it as in a boat, round what the child has made, and the finger rocks it.</summary>
sealed class SundaeGlass : Thing
{
    const float Rim = -150;                          // how high the ice is
    const float Steepest = 7;                        // degrees
    Spring lean = new(0);

    public SundaeGlass(Game game) : base(game)
    {
        (Handle, IsFixed, IsVisible) = (new(game), true, false);
        _ = new Image(this, Pictures.SundaeBack, 0, Rim, 1900, order: -10) { IsFixed = true };
        _ = new Image(this, Pictures.SundaeFront, 0, Rim - 215, 1900, order: 30) { IsFixed = true, LetsPressesThrough = true };
    }

    public Handle Handle { get; }

    /// <summary>A push to this side, as somebody there has got something.</summary>
    public void Lean(int side)
    {
        lean.Speed -= 45 * side;
        Play(Effects.Splash, 0.5f, speed: 0.8f);
    }

    protected override void Advance(float seconds)
    {
        lean.Aim = Handle.Pull() is { X: var way } ? Math.Clamp(-way / 50, -Steepest, Steepest) : MathF.Sin(1.5f * Scene.Clock.Now);
        lean.Pull(stiffness: 40, drag: 4, seconds);
        Turn = lean.Value;
    }

    public void Seat(Thing who, float x, float y, float size)
    {
        who.PutOn(this, x, y);
        (who.IsVisible, who.Scale, who.Turn, who.Order) = (true, new(size), 0, -5);
    }

    /// <summary>It sticks in the ice between them.</summary>
    public void Take(Thing swirl)
    {
        swirl.PutOn(this, 0, Rim - 165);
        (swirl.Scale, swirl.Order) = (Vector2.One, 0);
        Picture[] round = [Sweets.IceCreamScoopOrange, Sweets.IceCreamScoopVanilla, Sweets.IceCreamScoopPistachio, Sweets.IceCreamScoopChocolate];
        foreach (var (i, scoop) in round.Index()) _ = new Image(this, scoop, 160 * (i - 1.5f), Rim + 40 + 10 * (i % 3), 250, order: 1);
    }
}
