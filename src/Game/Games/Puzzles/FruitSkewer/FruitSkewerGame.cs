namespace Pipkin.Games.Puzzles.FruitSkewer;

/// <summary>A skewer with a water slide: fruit whizzes down into a tall glass, which a flamingo carries over the pool.</summary>
public sealed class FruitSkewerGame(App app) : Game(app, Backgrounds.Lagoon, Faces.Cat, Pictures.FlamingoBack, width: 460)
{
    static readonly (Picture Fruit, float X, float Y)[] climbers =
        [(Sweets.Strawberry, -165, 5), (Sweets.Peach, 175, 15), (Sweets.Orange, -88, -32), (Sweets.Raspberry, 98, -30)];

    /// <summary>On the longest skewer, three on either side of the cat.</summary>
    static readonly Picture[] feast = [Sweets.Strawberry, Sweets.LimeSlice, Sweets.Orange, Sweets.KiwiHalf, Sweets.Peach, Sweets.Raspberry];

    internal Glass Glass { get; private set; } = null!;
    /// <summary>Round the cat's head, once she has seen seven fruits slide.</summary>
    internal Dizziness Stars { get; private set; } = null!;

    public override string EventName => "CockTail";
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

    /// <summary>They come into the water, too, each in his ring.</summary>
    protected override Task Finale()
    {
        Swim(Pipkin, -560, Palette.Butter);
        Swim(Guest, 505, Palette.Leaf);
        return base.Finale();
    }

    void Swim(Character friend, float x, Palette colour)
    {
        var ring = new Thing(this, x, -35, order: 2);
        _ = new Image(ring, Pictures.RingBack.Recoloured(Palette.Pink, colour), 0, -135, 560, order: -1);
        _ = new Image(ring, Pictures.RingFront.Recoloured(Palette.Pink, colour), 0, -135, 560, order: 1) { LetsPressesThrough = true };
        friend.PutOn(ring, 0, -30);
        (friend.IsVisible, friend.Order, friend.Turn, friend.Scale) = (true, 0, 0, new(1.15f));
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
    /// Now she wants to slide, too: round and round, splash! A cat fits into any glass. Who has a ring to spare is soon joined by a pineapple, and the other fruit
    /// climbs onto the flamingo to see her: there is always some left.
    /// </summary>
    protected internal override async Task LastBite()
    {
        var (start, goal, ring) = (new Vector2(0, 400), Glass.ToScene(0, 120), Guest.Parent!);
        Glass.MakeRoom();
        Play(Effects.Whee);
        Guest.ScaleTo(0.5f, 0.4f);
        await Guest.MoveToPlace(start, 0.4f);
        await SlideRound(Guest, Guest.Parent!.ToLocal(goal), start - goal, wide: 130, turns: 3, seconds: 0.9f);
        Glass.Hold(Guest);
        Glass.MoveTo(0, 210 + 0.25f * Glass.Extent.Y, 0.3f, ease: Ease.Back, scale: 1.25f);
        Play(Effects.Splash);
        Pipkin.Duck();
        await Glass.Squash(0.12f);
        Guest.Cheer(3);
        Alongside(HoldSkewer());
        Alongside(new Image(ring, Sweets.Pineapple, 0, -95, 300) { IsVisible = false }.PopUp());         // her place is taken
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
        var skewer = new Thing(Dish, order: 5) { Position = Dish.ToLocal(new(15, 110)), IsVisible = false };
        _ = new Image(skewer, Pictures.Skewer, width: 30) { Turn = 90, Scale = new(1, 1.3f), LetsPressesThrough = true };
        foreach (var (i, fruit) in feast.Index())
            _ = new Image(skewer, fruit, (i < 3 ? -345 : -135) + 95 * i, 0, fruit.WidthIn(118), order: 1) { LetsPressesThrough = true };
        await skewer.PopUp();
        while (true) await skewer.Wobble(3, 2);
    }
}
