namespace Pipkin.Games.Puzzles.FruitSkewer;

/// <summary>The skewer is a water slide: fruit whizzes down it, and then stands in a tall glass, which a flamingo carries over the pool.</summary>
public sealed class FruitSkewerGame(App app) : Game(app, Backgrounds.Lagoon, Faces.Cat, Pictures.FlamingoBack, width: 460)
{
    static readonly (Picture Fruit, float X, float Y)[] climbers =
        [(Sweets.Strawberry, -165, 5), (Sweets.Peach, 175, 15), (Sweets.Orange, -88, -32), (Sweets.Raspberry, 98, -30)];

    /// <summary>On the longest skewer, two on either side of the cat.</summary>
    static readonly (Picture Fruit, float X)[] feast = [(Sweets.Strawberry, -460), (Sweets.Orange, -250), (Sweets.KiwiHalf, 250), (Sweets.Peach, 460)];
    /// <summary>In the glass, and nobody's: it is never empty.</summary>
    static readonly (Picture Fruit, float X, float Y)[] afloat =
    [
        (Sweets.LemonSlice, 0, -410), (Sweets.Raspberry, 130, 330), (Sweets.LimeSlice, 480, -60), (Sweets.Cherries, -330, -400), (Sweets.Blueberry, 330, -420),
        (Sweets.Blueberry, 350, 180),
    ];
    Image? juice;                                    // in which they dive

    internal Glass Glass { get; private set; } = null!;
    /// <summary>Round the cat's head, once she has seen seven fruits slide.</summary>
    internal Dizziness Stars { get; private set; } = null!;

    public override string EventName => "CockTail";
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.White);
    protected internal override Picture? Herald => Pictures.Crab;
    protected internal override Picture[] Ornaments => [Pictures.Skewer];
    protected internal override Picture[] Wrapping => [Pictures.UmbrellaStick, Pictures.StrawFoot];

    protected override Panel[] LayTables()
    {
        Dish.HasShadow = false;                      // it floats
        _ = new Onlooker(Wall!, Pictures.Crab, -190, 15, 130, Effects.Castanet) { Elsewhere = new(250, 15) };        // on the edge of the pool
        _ = new Image(Dish, Pictures.FlamingoNeck, -190, 120, 170, order: -1);
        _ = new Image(Dish, Pictures.FlamingoFront, width: Dish.Width, order: 3) { LetsPressesThrough = true };
        Glass = new(Dish, 0, 210);
        Stars = new(Guest) { IsVisible = false };
        return [new Sliding(this), new Decorating(this)];
    }

    /// <summary>One swims in from the left, the other dives in from above.</summary>
    protected internal override Spot PlaceAtParty(int friend) => friend == 0 ? new(-675, -165, 1.2f) : new(660, 320, 1.2f, Turn: 180);

    /// <summary>All are so small that they dive in the glass, round the skewer.</summary>
    protected override Task Finale()
    {
        juice = new(this, Pictures.InsideTheGlass, width: 1920, order: Layers.Backdrop + 2) { LetsPressesThrough = true };
        Alongside(Festivals.Rising(80, Interface.SoapBubble)(juice));
        foreach (var (fruit, x, y) in afloat) Alongside(Drift(new Image(juice, fruit, x, y, fruit.WidthIn(250)) { LetsPressesThrough = true }));
        Treat = new Propeller(this, Glass.Fruit);
        Dish.IsVisible = false;
        Play(Effects.Bubble);
        return base.Finale();
    }

    static async Task Drift(Thing fruit)
    {
        while (true) await fruit.Wobble(12, 3);
    }

    protected override Tasting Taste(Thing treat) => new Propeller.Spinning((Propeller)treat);

    /// <summary>Each has his ring, and in one that nobody needs sits a pineapple.</summary>
    void Swim(Character? friend, float x, Palette colour)
    {
        var ring = new Thing(this, x, -190, order: 2);
        _ = new Image(ring, Pictures.RingBack.Recoloured(Palette.Pink, colour), 0, -135, 560, order: -1);
        _ = new Image(ring, Pictures.RingFront.Recoloured(Palette.Pink, colour), 0, -135, 560, order: 1) { LetsPressesThrough = true };
        if (friend is null) _ = new Image(ring, Sweets.Pineapple, 0, -45, 300);
        else
        {
            friend.PutOn(ring, 0, -30);
            (friend.IsVisible, friend.Order, friend.Turn, friend.Scale) = (true, 0, 0, new(1.15f));
        }
        Alongside(Bob());

        async Task Bob()
        {
            for (var side = 1; ; side = -side) await ring.Wobble(4 * side, 2.5f);
        }
    }

    /// <summary>Down a slide that isn't there, round and round.</summary>
    static Motion SlideRound(Thing rider, Vector2 goal, Vector2 way, float wide, float turns, float seconds) =>
        rider.ApproachTo(goal, part => (1 - part) * way + wide * MathF.Sin(part * turns * MathF.Tau) * Vector2.UnitX, seconds);

    protected internal override Task Deliver(Bit piece, Vector2 place, float seconds) =>
        SlideRound(piece, place, piece.Position - place, wide: 130, turns: 1.5f, seconds: 0.55f).Yields();

    protected internal override Task HandOver(Thing mouthful, Character friend)
    {
        var mouth = friend.ToLocal(friend.Mouth);
        return SlideRound(mouthful, mouth, mouthful.Position + new Vector2(0, 150) - mouth, wide: 90, turns: 2, seconds: 0.7f).Yields();
    }

    /// <summary>
    /// Slurp, who has drunk all that? The cat, and now she fills the glass herself: a cat fits into any. Pipkin is outside again, a pineapple joins him, and the
    /// other fruit climbs onto the flamingo to see her.
    /// </summary>
    protected internal override async Task LastBite()
    {
        const float near = 1.22f;
        Play(Effects.Slurp, speed: 0.7f);
        Treat!.Turn = 0;
        Dish.PutOn(Treat);
        (Dish.IsVisible, Dish.Position, Dish.Scale, Dish.Turn) = (true, new(0, -380), new(near), 0);
        foreach (var part in Treat.Children.Where(part => part != Dish).ToArray()) part.IsVisible = false;
        Glass.MakeRoom();
        Glass.SinkTo(0, 0.1f);
        Glass.Hold(Guest);
        Glass.MoveTo(0, 210 + 0.25f * Glass.Extent.Y, 0.3f, ease: Ease.Back, scale: 1.25f);
        Swim(Pipkin, -620, Palette.Butter);
        Swim(null, 620, Palette.Leaf);
        await juice!.MoveTo(0, -1100, 0.8f, ease: Ease.In);
        Play(Effects.Burp, speed: 0.8f);
        await Glass.Squash(0.12f);
        Guest.Cheer(3);
        Alongside(HoldSkewer());
        await InARow(climbers, 0.15f, async one =>
        {
            var fruit = new Image(Dish, one.Fruit, one.X, -300, one.Fruit.WidthIn(125), order: 4);
            Play(Effects.Splash, 0.5f, speed: 1.4f);
            await fruit.JumpTo(new(one.X, one.Y), 160, 0.4f);
            fruit.IsOnTop = false;
            fruit.Squash(0.2f);
        });
    }

    /// <summary>And what does she bring along? The longest skewer of all, for both of them.</summary>
    async Task HoldSkewer()
    {
        var skewer = new Thing(Dish, order: 5) { Position = Dish.ToLocal(new(0, 128)), IsVisible = false };
        _ = new Image(skewer, Pictures.Skewer, width: 30) { Turn = 90, Scale = new(1, 1.75f), LetsPressesThrough = true };
        foreach (var (fruit, x) in feast) _ = new Image(skewer, fruit, x, 0, fruit.WidthIn(205), order: 1);
        await skewer.PopUp();
        while (true) await skewer.Wobble(3, 2);
    }
}
