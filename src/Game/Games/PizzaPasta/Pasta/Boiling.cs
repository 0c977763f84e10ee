namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>Water down the slide, and all the pasta after it, into the tub. Who shoots over its edge meets the cat, who hates water.</summary>
sealed class Boiling : Panel<PastaGame>
{
    static readonly Ware tub = new(Pictures.TubBack, Pictures.TubFront, Pictures.TubWater) { Surface = (0, 0.072f, 0.71f) };
    readonly Slide Slide;
    readonly Stove Stove;
    readonly Pot Tub;
    readonly Content Water;
    readonly Image Cork;
    readonly Food Jug;
    readonly Strainer Strainer;
    readonly Particles Drops, Drips;                 // from what falls into the water, and from the cat
    readonly List<Image> Pasta = [];

    public Boiling(PastaGame game) : base(game)
    {
        Slide = new(this, -300, 125);
        Stove = new(this, 135, -290) { Scale = new(0.8f), Meanwhile = Leap, Bar = 910 };
        Stove.Measure(40, 100);
        Tub = new(Stove, y: 170, width: 850, tub);
        Water = Tub.Holds(Palette.Sky);
        Cork = new(Tub, Pictures.Cork, 377, -62, 84, order: 2);
        Jug = new(this, Pantry.WaterJug, -470, -300, 230);
        Strainer = new(this, 560, -265, Palette.Sky);
        (Strainer.Bowl.Order, Strainer.Bowl.Scale) = (0, new(0.9f));           // below the cork
        Drops = new(this, Sprays.Spatter(Interface.WaterDrop), order: 9);
        Drips = Passing(new Particles(game.Guest, Sprays.Dripping(Interface.WaterDrop) with { Width = (34, 24), Area = new(100, 8), Rate = 12 }, y: -82, order: 3));
        ComeLater(Slide, Stove, Jug, Strainer.Bowl);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -810, guest: 690);
        await Enter(Slide, Stove, Jug);
        Alongside(Slide.Seat(Game.Shape.Piece, Cranking.Count));
        await Stove.TurnedOn();
        Stove.StaysInReach();
        await Slide.Watered(Jug, Tub);
        Alongside(Water.Rise(2));
        var coming = Slide.Flush(Land);
        await Until(() => Pasta.Count > Cranking.Count / 2);
        Alongside(Strainer.Bowl.SlideIn());          // from above it would fall on the cat
        await Tub.Cook();
        await coming;
        Slide.Leave();
        Alongside(Stove.TurnOff());
        var beacon = new Beacon(Cork);
        await Any(OneOf<Thing>([Cork, Tub]).Pressed(), Cork.PulledOut()).Saying(Voices.PullIt);
        beacon.Remove();
        await Drain();
        Stove.MoveTo(-1500, Stove.Position.Y);
        await Strainer.Bowl.SlideTo(x: 0);
        Cheer(Strainer.Bowl);
        await Next();
    }

    async Task Land(Image rider)
    {
        Pasta.Add(rider);
        var number = Pasta.Count;
        if (number % 3 == 1) await Soak(rider);
        rider.Order = number;
        await rider.JumpOnto(Tub.Bottom, 120 * (number % 4 - 1.5f), 26 - 40 * (number / 4), height: 150);
        Splash(rider);
        Tub.Squash(0.04f);
    }

    /// <summary>Right into her face. She shakes it off.</summary>
    async Task Soak(Image rider)
    {
        var cat = Game.Guest;
        cat.OpenMouth(0.5f);
        rider.Order = 3;
        await rider.JumpOnto(cat, 0, -20, height: 240);
        Splash(rider);
        Alongside(Drips.Flow(1.2f));
        cat.ShakeHead();
        await After(0.5f);
    }

    void Splash(Thing rider)
    {
        Game.Play(Effects.Splash);
        Drops.Burst(12, ToLocal(rider.Place));
    }

    /// <summary>For a moment the cat thinks that it is fish.</summary>
    async Task Leap()
    {
        while (Stove.IsOn)
        {
            Alongside(LeapToCat());
            await After(0.4f);
        }
        Game.Guest.ShakeHead();
    }

    async Task LeapToCat()
    {
        var piece = new Image(this, Game.Shape.Piece, width: 110, order: 9) { Position = ToLocal(Tub.ToScene(Tub.Middle)) };
        Game.Play(Effects.Splash);
        await Game.Guest.Swallow(piece, height: 170);
    }

    /// <summary>Pop: the cork is out, and all the water, and all that swims in it.</summary>
    async Task Drain()
    {
        var (spout, colander, liquid) = (Cork.Place + new Vector2(0, 20), Strainer.Colander, (Liquid)Ingredient.Water.Flow);
        Alongside(Fly());
        var stream = new Trickle(colander.Inside, liquid, colander.Inside.ToLocal(spout), () => colander.Middle.Y);
        Water.FadeTo(0, 1.2f);
        var below = Strainer.LetThrough(liquid);
        foreach (var (i, piece) in Pasta.Index())
        {
            piece.PutOn(colander.Inside);
            (piece.Position, piece.Order) = (colander.Inside.ToLocal(spout), 60 + i);
            Game.Speaker.Play(Effects.Pop, speed: 0.9f + 0.08f * i);
            piece.JumpTo(colander.Middle + new Vector2(62 * (i % 4 - 1.5f), 30 - 34 * (i / 4)), 50, 0.35f);
            await After(0.12f);
        }
        await stream.RunDry();
        await below;
    }

    async Task Fly()
    {
        Game.Play(Effects.ToasterPop);
        Cork.PutOn(this);
        Cork.IsOnTop = true;
        await Cork.JumpTo(ToLocal(Game.Guest.ToScene(0, 190)), 150, 0.6f, turn: 700);
        Game.Play(Effects.Boing);
        Game.Guest.Duck();
        Cork.Remove();
    }
}
