namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>
/// The child takes one muffin off its wagon, and that becomes an engine. It is rolled through the loading hall, under great hoppers: whatever it stops below falls onto
/// it, and a wafer is its chimney.
/// </summary>
sealed class Decorating : Panel<MuffinCupcakeGame>
{
    /// <summary>So much higher lies what is on the muffin when there is cream under it.</summary>
    const float Swirl = 100;
    const float Rails = -310;
    readonly Layer cream, fruit, sprinkles, waffle;
    readonly Thing before, behind;
    readonly Particles steam;
    readonly Tabs tabs;
    Wagon? taken;
    float stop;                                      // where the muffin rolls to

    public Decorating(MuffinCupcakeGame game) : base(game, Pictures.LoadingHall)
    {
        (behind, before) = (new(Dish, 0, -Swirl, order: 2), new(Dish, 0, -Swirl, order: 6));
        waffle = new(behind, 88, 330, 200) { Turn = -5 };
        steam = new(behind, Sprays.Steam, 100, 450, order: -1);
        _ = new Image(Dish, Pictures.Cab, -222, 165, 205, order: 1);
        _ = new Image(Dish, Pictures.Lamp, 290, 35, 150, order: 1);
        cream = new(Dish, 0, 200, 400, order: 5);
        sprinkles = new(before, 0, 262, 250);
        fruit = new(before, 0, 400, 130, order: 2);
        tabs = new(this, HighLine.Signals);
        tabs.Add(Sweets.CreamSwirlPink, [Sweets.CupcakeCreamPink, Sweets.CupcakeCreamBlue, Sweets.CupcakeCreamWhite, Sweets.CupcakeCreamYellow, Sweets.CupcakeCreamChocolate],
            Whip);
        tabs.Add(Sweets.Strawberry, [Sweets.Strawberry, Sweets.Cherry, Sweets.Blueberry, Sweets.Raspberry], choice => Lay(choice, fruit));
        tabs.Add(Sweets.SprinklesHeap, SprinkleColours.Of(Sweets.CakeSprinkles), choice => Lay(choice, sprinkles));
        tabs.Add(Sweets.WaferRoll, [Sweets.WaferRoll, Sweets.WaferStick, Sweets.Waffle], async choice =>
        {
            await Lay(choice, waffle);
            steam.Flows = true;
        });
    }

    protected override async Task Steps()
    {
        var train = Game.Train;
        train.PutOn(this, 0, 0);
        train.ScaleTo(Train.Near);
        Stand(pipkin: -795, guest: 795);             // nothing falls on their heads
        var chosen = await OneOf(train.Wagons).Pressed().Saying(Voices.ChooseOne);
        chosen.Hop();
        await train.SlideTo(x: -1380, ease: Ease.In);                // the large one needs its rails
        await Fetch(0, Rails, scale: 1.22f);
        Dish.Order = 5;
        await Take(chosen);
        Alongside(Depart(train));
        var rails = new Around(this, Rails, new(1360, 300), order: -1) { Position = new(270, Rails), IsFixed = true };      // the hand leads it there, away from signals and faces
        Allow(OneOf<Thing>([Dish]).LetGoOn(rails).Saying(Voices.RollIt).ShownFirst(() => tabs.Opened is { IsUsed: false }), Unload);
        await tabs.Decorate(kinds: 4);
        await Next(withCamera: true);
        await tabs.Hide();
        Game.Treat = new Express(Game);
    }

    /// <summary>Behind the plate the others would hardly be seen. As long as they are there, the child may take one of them instead.</summary>
    async Task Depart(Train train)
    {
        train.Whistle();
        await using (Allow(OneOf(train.Wagons.Where(static wagon => wagon.IsLoaded)).Pressed().TakesBack(), Take))
            await train.SlideTo(x: -2200, 1.6f, ease: Ease.In);
        train.PutOn(Game);                           // for the end of the party
    }

    /// <summary>The child has pushed it there itself.</summary>
    void Unload()
    {
        if (tabs.Opened is { } kind) tabs.Take(kind.Tray.Choices.MinBy(load => MathF.Abs(load.Middle.X - stop))!);
    }

    /// <summary>Its wagon bounces, and so does what the stationmaster hides.</summary>
    async Task Lay(TrayChoice choice, Layer layer)
    {
        const float near = 30;
        if (choice.Dropped is null) stop = choice.Middle.X;
        await Until(() => MathF.Abs(Dish.Position.X - stop) < near);
        await choice.FlyTo(layer);
        Play(Effects.GlassRing);
        Dish.Squash(0.06f);
        Alongside(Game.Stowaway());
    }

    /// <summary>The cream lifts up what lies on the muffin already.</summary>
    async Task Whip(TrayChoice cream)
    {
        await Lay(cream, this.cream);
        foreach (var part in (Thing[])[behind, before]) part.MoveTo(0, 0, 0.4f, ease: Ease.Back);
    }

    /// <summary>Its cup jumps from the wagon onto the plate, and the one that was there goes back.</summary>
    async Task Take(Wagon wagon)
    {
        if (taken is not null) Alongside(taken.Load());
        taken = wagon;
        wagon.Cup.Order = 3;
        await wagon.Cup.JumpOnto(Dish, 0, 200, scale: 1.95f, height: 260);
    }

    // It can't leave its rails, wherever the finger goes.
    protected override void Advance(float seconds)
    {
        if (taken is null || Dish.Parent != this) return;
        if (Game.Loop.Pointer.Held == Dish) stop = Dish.Position.X;
        (Dish.Position, Dish.IsOnTop) = (new(float.Lerp(Dish.Position.X, stop, Ease.Follow(14 * seconds)), Rails), false);
    }
}
