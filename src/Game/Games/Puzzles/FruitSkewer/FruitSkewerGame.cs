namespace Pipkin.Games.Puzzles.FruitSkewer;

/// <summary>The skewer is a slide through a wave of chocolate: fruit whizzes down it, and then stands in a tall glass, which a flamingo carries over a pool of chocolate.</summary>
public sealed class FruitSkewerGame(App app) : Game(app, Backgrounds.Lagoon, Faces.Cat, Pictures.FlamingoBack, width: 460)
{
    /// <summary>In the glass, and nobody's: it is never empty.</summary>
    static readonly (Picture Food, float X, float Y, float Room)[] afloat =
    [
        (Sweets.WaferRoll, -110, 500, 330), (Sweets.IceCreamScoopStrawberry, -300, 365, 430), (Sweets.IceCreamScoopVanilla, 120, 375, 430), (Sweets.Cherries, 125, 525, 190),
        (Sweets.LemonSlice, 30, -400, 270), (Sweets.LimeSlice, 640, -60, 250), (Sweets.Cherries, -230, -410, 230), (Sweets.Blueberry, 330, -420, 250),
    ];
    /// <summary>What drifts by after that, as long as the pool.</summary>
    static readonly Picture[] ships = [Pictures.BananaShip, Pictures.PineappleFish];
    Image? juice;                                    // in which they dive
    const float Behind = 30;                         // the longest skewer
    Image? skewer;                                   // of the great fruit
    SwimRing? pipkins, spare;                        // in one that nobody needs sits a pineapple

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

    /// <summary>All are so small that they dive in the glass, round the skewer, and ice cream melts into it.</summary>
    protected override Task Finale()
    {
        juice = new(this, Pictures.InsideTheGlass, width: 1920, order: Layers.Backdrop + 2) { LetsPressesThrough = true };
        Alongside(Festivals.Rising(80, Interface.SoapBubble)(juice));
        foreach (var (food, x, y, room) in afloat) Alongside(Drift(new Image(juice, food, x, y, food.WidthIn(room))));
        pipkins = new(this, -580, -150, Palette.Butter) { Pool = Palette.Pink };
        pipkins.Take(Pipkin);
        Treat = new Propeller(this, Glass.Fruit);
        Dish.IsVisible = false;
        Play(Effects.Bubble);
        return base.Finale();
    }

    async Task Drift(Thing fruit)
    {
        fruit.WhenTouched = () =>
        {
            Play(Effects.Bubble);
            fruit.Hop(120);
        };
        while (true) await fruit.Wobble(7, 3);
    }

    protected override Tasting Taste(Thing treat) => new Propeller.Spinning((Propeller)treat);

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
    /// Slurp, who has drunk all that? The cat, and now she fills the glass herself: a cat fits into any. Pipkin is outside again, and a pineapple joins him.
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
        (pipkins!.Position, pipkins.Pool) = (new(-620, -190), Palette.Chocolate);
        spare = new(this, 620, -190, Palette.Leaf);
        _ = new Image(spare, Sweets.Pineapple, 0, -45, 300);
        await juice!.MoveTo(0, -1100, 0.8f, ease: Ease.In);
        Play(Effects.Burp, speed: 0.8f);
        await Glass.Squash(0.12f);
        Guest.Cheer(3);
    }

    /// <summary>The longest skewer of all drifts in, and where it lies they are pushed back. After it comes a ship, and then a fish.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        Play(Effects.Splash, speed: 0.7f);
        if (time == 0)
        {
            skewer = new(this, Pictures.Skewer, 0, GreatSkewer.Lowest, 84, order: 11) { Turn = -90, Scale = new(1, 1.1f), LetsPressesThrough = true };
            _ = new Image(this, Pictures.Surf, 0, -495, 1960, order: 14) { LetsPressesThrough = true };
        }
        foreach (var ring in (Thing[])[pipkins!, spare!]) ring.MoveTo(new Vector2(ring.Rest.X, Behind), 0.6f, ease: Ease.Back);
        var kind = time % (ships.Length + 1);
        skewer!.IsVisible = kind == 0;
        return kind == 0 ? new GreatSkewer(this, time) : Serve(ships[kind - 1], -170, GreatSkewer.Lowest + 40, 1330, order: 12);
    }
}
