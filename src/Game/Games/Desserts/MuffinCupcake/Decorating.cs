namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>
/// The child takes one muffin off its wagon. On the buffer of an engine that comes straight at the child it drives through a wash hall: each gate drops on it what the
/// child has chosen, brushes both friends, and blows up their fur. A wafer is its chimney.
/// </summary>
sealed class Decorating : Panel<MuffinCupcakeGame>
{
    /// <summary>So much higher lies what is on the muffin when there is cream under it.</summary>
    const float Swirl = 100;
    readonly Layer cream, fruit, sprinkles, waffle;
    readonly Thing before, behind;
    readonly Particles steam;
    readonly Tabs tabs;
    readonly Oncoming engine;

    public Decorating(MuffinCupcakeGame game) : base(game)
    {
        (behind, before) = (new(Dish, 0, -Swirl, order: 2), new(Dish, 0, -Swirl, order: 6));
        waffle = new(behind, 92, 345, 200) { Turn = -5 };
        steam = new(Dish, Sprays.Steam, 104, 465, order: 1);
        cream = new(Dish, 0, 296, 285, order: 5);      // chocolate looks out all round it
        sprinkles = new(before, 0, 298, 190);
        fruit = new(before, 0, 398, 130, order: 2);
        engine = new(this, game);
        tabs = new(this, HighLine.Signals);
        Palette[] creams = [Palette.White, Palette.Pink, Palette.Sky, Palette.Vanilla, Palette.Chocolate];
        tabs.Add(Pictures.Cloud, [.. creams.Select(static colour => Pictures.Cloud.Recoloured(Palette.Pink, colour))], Whip);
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
        train.Whistle();
        await train.SlideTo(x: -2200, 0.8f, ease: Ease.In);
        Serve(0, -345, 1.32f);
        await engine.Come();
        chosen.Cup.Order = 3;
        await chosen.Cup.JumpOnto(Dish, 0, 200, scale: 1.95f, height: 260);
        await tabs.Decorate(kinds: 4);
        await Next(withCamera: true);
        steam.Flows = false;                         // somebody eats its chimney
        await tabs.Hide();
        Game.Treat = engine;
    }

    /// <summary>The buffer gives, and so does what the inspector hides.</summary>
    async Task Lay(TrayChoice choice, Layer layer)
    {
        Alongside(engine.Wash());
        await choice.FlyTo(layer);
        Play(Effects.GlassRing);
        Dish.Squash(0.06f);
        Alongside(Game.Stowaway());
    }

    /// <summary>Cream is what the engine puffs out: a cloud, which lifts up what lies on the muffin already.</summary>
    async Task Whip(TrayChoice cream)
    {
        await Lay(cream, this.cream);
        foreach (var part in (Thing[])[behind, before]) part.MoveTo(0, 0, 0.4f, ease: Ease.Back);
    }
}
