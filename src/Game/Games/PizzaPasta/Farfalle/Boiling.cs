namespace Pipkin.Games.PizzaPasta.Farfalle;

/// <summary>The sun wakes up above the bird bath, and its water boils. The pasta flies after the feather, and dives in.</summary>
sealed class Boiling : Panel<FarfalleGame>
{
    static readonly Ware birdBath = new(Pictures.BirdBathBack, Pictures.BirdBathFront, Pictures.BirdBathFill) { Surface = (0, 0.14f, 0.8f) };
    static readonly Ingredient shower = Ingredient.Water with { Packet = Snacks.VeggieBurger.Pictures.WateringCan, Width = 400, Emptied = null };
    readonly Sun sun;
    readonly Pot bath;
    readonly Image bird;
    readonly Portion water;
    readonly Item feather, leaf;
    readonly Food pasta;

    public Boiling(FarfalleGame game) : base(game)
    {
        sun = new(this, -150, 335) { Stops = sun => leaf!.DroppedOn(sun, bath!) };
        bath = new(sun, new(this, -150, -225), birdBath, 0, 0, 760);
        bird = new(bath, Pictures.BathingBird, -200, 285, 175, order: -2) { WhenTouched = Chirp };
        water = new(this, shower, bath, -730, -300);
        feather = new(this, Pictures.Feather, 330, -410, 165, order: 6) { Lies = Item.Lying };
        leaf = new(this, Pictures.Leaf, -730, -310, 330, order: 5);
        pasta = new(this, Mains.PastaBowHeap, 600, -255, 420, order: 4) { HasShadow = false };
        FarfalleGame.FillGaps(pasta);
        ComeLater(sun, bath, water, feather, leaf);
    }

    protected internal override View View => View.Nearer;

    protected override async Task Steps()
    {
        Stand(pipkin: -640, guest: 745);
        // On the cat there may be one that had nearly settled.
        foreach (var butterfly in Dish.Children.Concat(Game.Guest.Children).OfType<Butterfly>().ToArray()) butterfly.Remove();
        Serve(600, -320, scale: 0.75f);
        Alongside(sun.DropIn());
        await Enter(bath, water);
        Alongside(feather.Enter());
        await Task.WhenAll(Steams(Portion.GoIn(water)), Steams(sun.TurnedOn()));
        bath.IsHot = true;
        var swarm = new Swarm(this, feather, pasta);
        await Any(feather.DroppedOn(bath), pasta.DroppedOn(bath).TakesBack(), OneOf<Thing>([pasta, Dish]).Pressed().TakesBack()).Saying(Voices.Pasta).ShownAtOnce();
        Alongside(PutAnEndToIt());
        Alongside(leaf.Enter());
        await Task.WhenAll(Dive(swarm), bath.Cook(pasta));          // the first is in hot water before the last has jumped
        Alongside(BoilAway());
        await sun.TurnedOff();
        Alongside(leaf.JumpOnto(sun, 0, 120, height: 90));
        await bath.EmptiedOnto(Dish, Game.Pasta, Mains.PastaBow);
        await Next(Dish);

        async Task Steams(Task step)
        {
            await step;
            Game.Tie.SmellSteam();
        }

        async Task PutAnEndToIt()
        {
            var home = bath.Place;
            await Until(() => Vector2.Distance(bath.Place, home) > 250);
            Game.Tie.LetGo();
        }

        // Nothing but pasta is left in it when it is emptied.
        async Task BoilAway()
        {
            await bath.Done();
            await water.Placed.FadeTo(0, 0.8f);
        }
    }

    async Task Dive(Swarm swarm)
    {
        await swarm.DiveInto(bath);
        feather.Leave();
        pasta.PutOn(bath.Bottom, 0, 35);
        (pasta.Scale, pasta.IsVisible) = (new(1.35f), true);
        pasta.Squash(0.2f);
        Game.Tie.SmellSteam();
    }

    void Chirp()
    {
        Play(Effects.Whistle, speed: 1.6f);
        bird.Hop(50);
    }
}
