namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>The child takes one muffin off its wagon and decorates it. The others wait at the platform.</summary>
sealed class Decorating : Panel
{
    /// <summary>So much higher lies what is on the muffin when there is cream under it.</summary>
    const float Swirl = 100;
    readonly MuffinCupcakeGame game;
    readonly Layer Cream, Fruit, Sprinkles, Waffle;
    readonly Thing Before, Behind;
    readonly Tabs Tabs;
    (Thing Cup, Wagon Wagon)? Taken;

    public Decorating(MuffinCupcakeGame game) : base(game)
    {
        this.game = game;
        (Behind, Before) = (new(Dish, 0, -Swirl, order: 2), new(Dish, 0, -Swirl, order: 6));
        Waffle = new(Behind, 80, 322, 200) { Turn = -18 };
        Cream = new(Dish, 0, 200, 400, order: 5);
        Sprinkles = new(Before, 0, 270, 170);
        Fruit = new(Before, 0, 400, 130, order: 2);
        Tabs = new(this, HighLine.Signals);
        _ = new Image(Tabs, Pictures.SignalMast, 0, 20, 140, order: -1) { LetsPressesThrough = true };
        Tabs.Add(Sweets.CreamSwirlPink, [Sweets.CupcakeCreamPink, Sweets.CupcakeCreamBlue, Sweets.CupcakeCreamWhite, Sweets.CupcakeCreamYellow, Sweets.CupcakeCreamChocolate],
            Whip);
        Tabs.Add(Sweets.Strawberry, [Sweets.Strawberry, Sweets.Cherry, Sweets.Blueberry, Sweets.Raspberry], choice => choice.FlyTo(Fruit));
        Tabs.Add(Sweets.SprinklesHeap, SprinkleColours.Of(Sweets.CakeSprinkles), choice => choice.FlyTo(Sprinkles));
        Tabs.Add(Sweets.WaferRoll, [Sweets.WaferRoll, Sweets.WaferStick, Sweets.Waffle], choice => choice.FlyTo(Waffle));
    }

    protected override async Task Steps()
    {
        var train = game.Train;
        train.PutOn(this, 0, 0);
        Stand(pipkin: -560);
        Alongside(Game.Guest.MoveTo(560, 150));
        var chosen = await OneOf(train.Wagons).Pressed().Saying(Voices.ChooseOne);
        await chosen.Hop();
        await Fetch(0, -337);
        Dish.Order = 5;
        await Take(chosen);
        Alongside(Depart(train));
        await Tabs.Decorate(kinds: 4);
        await Next(withCamera: true);
        await Tabs.Hide();
    }

    /// <summary>Behind the plate the others would hardly be seen. As long as they are there, the child may take one of them instead.</summary>
    async Task Depart(Train train)
    {
        train.Whistle();
        await using (Allow(OneOf(train.Wagons.Where(static wagon => wagon.IsLoaded)).Pressed().TakesBack(), Take))
            await train.SlideTo(x: -2000, 1.6f, ease: Ease.In);
    }

    /// <summary>The cream lifts up what lies on the muffin already.</summary>
    async Task Whip(TrayChoice cream)
    {
        await cream.FlyTo(Cream);
        foreach (var part in (Thing[])[Behind, Before]) Alongside(part.MoveTo(0, 0, 0.4f, ease: Ease.Back));
    }

    /// <summary>Its cup jumps from the wagon onto the plate.</summary>
    async Task Take(Wagon wagon)
    {
        if (Taken is var (old, home)) Alongside(PutBack(old, home));
        var cup = new Thing(Dish, order: 3) { Position = Dish.ToLocal(wagon.Place) };
        _ = new Image(cup, Sweets.CupcakeCaseWhiteBack.Recoloured(Palette.White, wagon.Colour), width: 400);
        _ = new Image(cup, Sweets.CupcakeSpongeBaked, width: 400);
        _ = new Image(cup, Sweets.CupcakeCaseWhiteFront.Recoloured(Palette.White, wagon.Colour), width: 400);
        (wagon.IsLoaded, Taken) = (false, (cup, wagon));
        cup.Scale = new(0.5f);
        await cup.JumpOnto(Dish, 0, 200, height: 260);
    }

    static async Task PutBack(Thing cup, Wagon wagon)
    {
        cup.PutOn(wagon);                            // which is rolling
        Alongside(cup.ScaleTo(0.5f, 0.4f));
        await cup.JumpTo(default, 200, 0.4f);
        cup.Remove();
        wagon.IsLoaded = true;
    }
}
