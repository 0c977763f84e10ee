namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>Water down the slide, and all the pasta after it, into the tub. Who shoots over its edge meets the cat, who hates water.</summary>
sealed class Boiling : Panel<PastaGame>
{
    static readonly Ware tub = new(Pictures.TubBack, Pictures.TubFront, Pictures.TubWater) { Surface = (0, 0.072f, 0.71f) };
    readonly Slide slide;
    readonly Stove stove;
    readonly Pot pot;
    readonly Content water;
    readonly Image cork;
    readonly Food jug;
    readonly Strainer strainer;
    readonly Particles drops, drips;                 // from what falls into the water, and from the cat
    readonly List<Image> pasta = [];

    public Boiling(PastaGame game) : base(game)
    {
        slide = new(this, -245, 125);
        stove = new(this, 190, -290) { Scale = new(0.8f), Meanwhile = Leap, Bar = 910 };
        stove.Measure(40, 100);
        pot = new(stove, y: 170, width: 850, tub);
        water = pot.Fill(Palette.Sky);
        cork = new(pot, Pictures.Cork, 377, -62, 84, order: 2);
        jug = new(this, Pantry.WaterJug, -415, -300, 230);
        strainer = new(this, 600, -265, Palette.Sky);
        (strainer.Bowl.Order, strainer.Bowl.Scale) = (0, new(0.9f));           // below the cork
        drops = new(this, Sprays.Spatter(Interface.WaterDrop), order: 9);
        drips = Passing(new Particles(game.Guest, Sprays.Dripping(Interface.WaterDrop) with { Width = (34, 24), Area = new(100, 8), Rate = 12 }, y: -82, order: 3));
        ComeLater(slide, stove, jug, strainer.Bowl);
    }

    /// <summary>The slide needs a deep table, and whoever hates water a large face.</summary>
    protected internal override View View { get; } = new(-110, new(1.2f), 1.45f);

    protected override async Task Steps()
    {
        Stand(pipkin: -1500, guest: 635);
        await Enter(slide, stove, jug);
        Alongside(slide.Seat(Game.Shape.Piece, Cranking.Count));
        await Task.WhenAll(stove.TurnedOn(), FillUp());       // in the child's own order
        stove.StaysInReach();
        var coming = slide.Flush(Land);
        await Until(() => pasta.Count > Cranking.Count / 2);
        Alongside(strainer.Bowl.SlideIn());          // from above it would fall on the cat
        await pot.Cook();
        await coming;
        slide.Leave();
        Alongside(stove.TurnOff());
        var beacon = new Beacon(cork);
        await Any(OneOf<Thing>([cork, pot]).Pressed(), cork.PulledOut()).Saying(Voices.PullIt);
        beacon.Remove();
        await Drain();
        stove.MoveTo(-1500, stove.Position.Y);
        await strainer.Bowl.SlideTo(x: 0);
        await Next(strainer.Bowl);
    }

    async Task FillUp()
    {
        await slide.Watered(jug, pot);
        Alongside(water.Rise(2));
    }

    async Task Land(Image rider)
    {
        pasta.Add(rider);
        var number = pasta.Count;
        if (number % 3 == 1) await Soak(rider);
        rider.Order = number;
        await rider.JumpOnto(pot.Bottom, 120 * (number % 4 - 1.5f), 26 - 40 * (number / 4), height: 150);
        Splash(rider);
        pot.Squash(0.04f);
    }

    /// <summary>Right into her face. She shakes it off.</summary>
    async Task Soak(Image rider)
    {
        var cat = Game.Guest;
        cat.OpenMouth(0.5f);
        rider.Order = 3;
        await rider.JumpOnto(cat, 0, -20, height: 240);
        Splash(rider);
        Alongside(drips.Flow(1.2f));
        cat.ShakeHead();
        await After(0.5f);
    }

    void Splash(Thing rider)
    {
        Play(Effects.Splash);
        drops.Burst(12, ToLocal(rider.Place));
    }

    /// <summary>For a moment the cat thinks that it is fish.</summary>
    async Task Leap()
    {
        while (stove.IsOn)
        {
            var piece = new Image(this, Game.Shape.Piece, width: 110, order: 9) { Position = ToLocal(pot.ToScene(pot.Middle)) };
            Play(Effects.Splash);
            Alongside(Game.Guest.Swallow(piece, height: 170));
            await After(0.4f);
        }
        Game.Guest.ShakeHead();
    }

    /// <summary>Pop: the cork is out, and all the water, and all that swims in it.</summary>
    async Task Drain()
    {
        var (spout, colander, liquid) = (cork.Place + new Vector2(0, 20), strainer.Colander, (Liquid)Ingredient.Water.Flow);
        Alongside(Fly());
        var stream = new Trickle(colander.Inside, liquid, colander.Inside.ToLocal(spout), () => colander.Middle.Y);
        water.FadeTo(0, 1.2f);
        var below = strainer.LetThrough(liquid);
        foreach (var (i, piece) in pasta.Index())
        {
            piece.PutOn(colander.Inside);
            (piece.Position, piece.Order) = (colander.Inside.ToLocal(spout), 60 + i);
            Play(Effects.Pop, speed: 0.9f + 0.08f * i);
            piece.JumpTo(colander.Middle + new Vector2(62 * (i % 4 - 1.5f), 30 - 34 * (i / 4)), 50, 0.35f);
            await After(0.12f);
        }
        await stream.RunDry();
        await below;
    }

    async Task Fly()
    {
        Play(Effects.ToasterPop);
        cork.PutOn(this);
        cork.IsOnTop = true;
        await cork.JumpTo(ToLocal(Game.Guest.ToScene(0, 190)), 150, 0.6f, turn: 700);
        Play(Effects.Boing);
        Game.Guest.Duck();
        cork.Remove();
    }
}
