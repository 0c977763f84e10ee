namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>He creeps along the front edge of the table. At its other end lies a leaf.</summary>
sealed class Snail : Thing
{
    const float From = -890, To = 330, Wide = 125, Part = 0.028f, Ahead = 125, Close = 1.7f;
    static readonly Vector2 house = new(-15, -3);
    readonly Image body, leaf;
    readonly Noise engine;
    Image? tyre;
    bool isOnHisWay;

    public bool HasTyre => tyre is not null;

    public Snail(Game game) : base(game, 0, -468, Layers.Controls - 3)
    {
        (IsVisible, WhenTouched) = (false, Creep);
        leaf = new(this, Vegetables.LettuceLeaf, To + Ahead, 2, 115) { Turn = -70 };
        body = new(this, Pictures.Snail, From, 0, Wide);
        engine = new(body, Loops.MixerMotor);
    }

    public void SetOut() => isOnHisWay = true;

    /// <summary>A little further, but never quite there.</summary>
    public void Creep()
    {
        if (!isOnHisWay) return;
        body.SlideTo(body.Rest.X + (To - body.Rest.X) * Part, 1.2f, ease: Ease.InOut);
        body.Squash(0.14f, 1.2f);
    }

    /// <summary>An onion loses its outer ring, and that rolls to him and settles round his house: a tyre! He growls like a racing car, and is as slow as before.</summary>
    public async Task GetTyre(Vector2 from)
    {
        const float wheel = 92;
        tyre = new Image(this, Vegetables.OnionRing, width: wheel) { Position = ToLocal(from), LetsPressesThrough = true };
        Play(Effects.Boing);
        await tyre.JumpTo(new(To, 12), 60, 0.5f);
        tyre.TurnTo(540, 0.9f, ease: Ease.Linear);
        await tyre.MoveTo(body.Rest + house, 0.9f, ease: Ease.Linear);
        Mount();
        Play(Effects.ButterPlop);
        await Growl();
    }

    /// <summary>It is his, however quickly the child goes on.</summary>
    public void Mount()
    {
        tyre?.PutOn(body);
        tyre?.MoveTo(house, 0.05f);
    }

    async Task Growl()
    {
        engine.IsOn = true;
        body.Wobble(10, 0.9f);
        await After(0.9f);
        engine.IsOn = false;
    }

    /// <summary>A drop of sauce falls right before him. Wheee, a whole snail's length at once! Who has pushed him?</summary>
    public async Task SlideOn(Sauce sauce)
    {
        const float high = 330;
        var drop = new Image(this, Interface.JuiceDrop.Recoloured(Palette.Berry, sauce.Colour), body.Rest.X + 85, high, 42, order: -1) { LetsPressesThrough = true };
        await drop.MoveTo(drop.Position.X, -20, 0.35f, ease: Ease.In);
        Play(Effects.ButterPlop);
        drop.ScaleTo(new Vector2(2.4f, 0.25f), 0.1f);
        Play(Effects.Whee, speed: 1.3f);
        body.SlideTo(MathF.Min(To - Ahead / 2, body.Rest.X + Wide), 0.5f);
        await After(0.6f);
        drop.FadeTo(0, 1);
        body.Scale = new(-1, 1);
        await After(0.8f);
        body.Scale = Vector2.One;
    }

    /// <summary>At last! And there is one leaf left for him.</summary>
    public async Task Arrive()
    {
        isOnHisWay = false;
        Play(Effects.Whee);
        // Now that everybody looks at him, he is seen from close by.
        leaf.ScaleTo(Close, 1.1f);
        leaf.MoveTo(To + Close * Ahead, 40, 1.1f);
        body.ScaleTo(Close, 1.1f);
        body.Squash(0.2f, 1.1f);
        await body.MoveTo(To, 40, 1.1f, ease: Ease.InOut);
        await Eat(leaf);
        Play(Effects.Burp, speed: 1.6f);
        body.Hop();
    }

    async Task Eat(Thing food)
    {
        for (var left = 3; left-- > 0;)
        {
            Play(Effects.BiteCrunchy, speed: 1.3f);
            body.Squash(0.15f, 0.2f);
            await food.ScaleTo(food.Scale * left / (left + 1), 0.2f);
        }
    }
}
