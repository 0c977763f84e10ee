namespace Pipkin.Games.PizzaPasta.Farfalle;

/// <summary>Whoever is tickled with the feather wakes up: the caterpillar under the pot, and the pasta, which flies into it. Under a leaf he falls asleep again.</summary>
sealed class Boiling : Panel<FarfalleGame>
{
    readonly Stove stove;
    readonly Pot pot;
    readonly Portion water;
    readonly Item feather, leaf;
    readonly Food pasta;

    public Boiling(FarfalleGame game) : base(game)
    {
        stove = new(this, -420, -225, game.Hearth with { Lit = Tickled, PutOut = _ => leaf!.DroppedOn(stove!) });
        pot = new(stove);
        water = new(this, Ingredient.Water, pot, 10, -255);
        feather = new(this, Pictures.Feather, 90, -440, 150, order: 6) { Lies = Item.Lying };
        leaf = new(this, Pictures.Leaf, 60, -270, 330, order: 5);
        pasta = new(this, Mains.PastaBowHeap, 450, -250, 456, order: 4) { HasShadow = false };
        FarfalleGame.FillGaps(pasta);
        ComeLater(stove, water, feather, leaf);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -70, guest: 800);             // the pot is emptied between them
        foreach (var butterfly in Dish.Children.OfType<Butterfly>().ToArray()) butterfly.Remove();
        Serve(450, -320, scale: 0.8f);
        await Enter(stove, water, feather);
        await Task.WhenAll(Steams(Portion.GoIn(water)), Steams(Wake()));
        await Any(feather.DroppedOn(pasta), pasta.DroppedOn(pot).TakesBack(), OneOf<Thing>([pasta, Dish]).Pressed().TakesBack()).Saying(Voices.Pasta).ShownAtOnce();
        feather.Leave();
        await FlyIntoPot();
        Game.Tie.SmellSteam();
        Alongside(BoilAway());
        Alongside(PutAnEndToIt());
        Alongside(leaf.Enter());
        await pot.Cook(pasta);
        await stove.TurnedOff();
        await FallAsleep();
        await pot.EmptiedOnto(Dish, Game.Pasta, Mains.PastaBow);
        await Next(Dish);

        async Task Steams(Task step)
        {
            await step;
            Game.Tie.SmellSteam();
        }

        async Task PutAnEndToIt()
        {
            await Until(() => Vector2.Distance(pot.Place, stove.Top.Place) > 250);
            Game.Tie.LetGo();
        }

        // Nothing but pasta is left in it when it is emptied.
        async Task BoilAway()
        {
            await pot.Done();
            await water.Placed.FadeTo(0, 1.2f);
        }
    }

    Invitation<Thing> Tickled(Stove stove) =>
        feather.RubbedOn(stove, 350, part => stove.Turn = 5 * MathF.Sin(part * 3 * MathF.Tau), stove.Heard(Effects.Giggle)).ShownAtOnce();

    async Task Wake()
    {
        await stove.TurnedOn();
        feather.GoHome();
    }

    /// <summary>All of them after the first.</summary>
    async Task FlyIntoPot()
    {
        const int swarm = 7;
        Play(Effects.Giggle, speed: 1.5f);
        pasta.FadeTo(0, 0.1f * swarm);
        await InARow([.. Enumerable.Range(0, swarm)], 0.1f, async i =>
        {
            var butterfly = new Butterfly(this, pasta.Position + new Vector2(45 * (i - swarm / 2), 40));
            butterfly.Tire();
            await butterfly.Flutter(pot.Bottom, new(30 * (i - swarm / 2), 20), 0.5f);
            butterfly.Remove();
        });
        pasta.PutOn(pot.Bottom, 0, 10);
        (pasta.Scale, pasta.Opacity) = (new(0.74f), 1);
        pasta.Squash(0.2f);
    }

    async Task FallAsleep()
    {
        Play(Effects.Yawn);
        await leaf.JumpOnto(stove, 60, -105, height: 90);
    }
}
