namespace Pipkin.Games.Meals.Paella;

/// <summary>A lion, a cow and a crocodile are invited, there is only one table, and the pan gets larger and larger.</summary>
public sealed class PaellaGame : Game
{
    static readonly Picture[] afters = [Pictures.RiceMountain, Pictures.Flan, Pictures.GuitarCake];
    Carousel? carousel;
    Image[] shrimps = [];                            // they dance at last

    public PaellaGame(App app) : base(app, Backgrounds.Terrace, Faces.Lion, Pan, 1240)
    {
        Crowd = new(this, Pipkin, Guest, new(this, Faces.Cow, 0, 150, 330, Layers.Friends), new(this, Faces.Crocodile, 0, 150, 330, Layers.Friends));
        Gull = new(Wall!, Pictures.Gull, 0, 15, 110, Effects.Squeak);
        foreach (var (i, layer) in Layered.Index()) _ = new Image(Dish, layer, width: Dish.Width, order: 2 * i) { LetsPressesThrough = true };
    }

    /// <summary>Rice shines in a red pan.</summary>
    internal static Picture Enamelled(Drawing pan) => pan.Recoloured(Palette.Iron, Palette.Red);

    /// <summary>Empty, it still shines of all that was in it.</summary>
    internal static readonly Picture Pan = new Collage("paella pan", Enamelled(Mains.PaellaPan), Pictures.PanInside);

    /// <summary>The finished paella, from below: all in register with its pan.</summary>
    internal static Picture[] Layered { get; } =
    [
        Mains.PaellaRice, Pictures.PaellaMeat,
        Pictures.PaellaChicken.Recoloured(Palette.MeatRaw, Palette.Crust), Pictures.PaellaShrimps,
    ];

    internal Crowd Crowd { get; }
    internal Onlooker Gull { get; }
    public override string EventName => "Paella";
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Iron);
    protected internal override Picture? Herald => Pictures.Gull;
    protected internal override Picture[] Wrapping => [Pictures.GullInside];
    /// <summary>Such a pan has a burner of its own, on three legs. It is strummed like a guitar, and a hand on its strings puts it out.</summary>
    protected internal override Hearth Hearth { get; } =
        new(Pictures.FireRing.Recoloured(Palette.Teal, Palette.Coral), Pictures.FireRingGlowing.Recoloured(Palette.Teal, Palette.Coral))
        {
            Knob = Pictures.Strings, On = 0, Flames = (Appliances.StoveFlamesBack, Pictures.LowFlames),
            Lit = static ring => ring.RubbedOn(ring, 260, part => ring.Glow.Opacity = part, isStrummed =>
            {
                for (var chord = 0; isStrummed && chord < 4; chord++) ring.Play(Effects.Twang, speed: 0.8f + 0.2f * chord, delay: 0.07f * chord);
            }).ShownAtOnce(),
            PutOut = static ring => OneOf([ring.Switch, ring]).HeldFor(0.5f, filling: part => ring.Heat = 1 - 0.8f * part, round: new(0.01f)),
        };
    protected override Panel[] LayTables() => [new Cutting(this), new Cooking(this), new Topping(this)];

    /// <summary>One of them has brought it.</summary>
    protected override Task Bring(Thing thing) => thing.JumpOut(Crowd.All.MinBy(friend => MathF.Abs(friend.Place.X - thing.Place.X))!.ToScene(0, -190), height: 20);
    protected internal override bool ServesFlat => true;
    protected override Character[] Friends => Crowd.All;

    /// <summary>So large a pan is good for more than eating.</summary>
    protected override Task Finale()
    {
        Play(Effects.Organ);
        Treat = carousel = new(this);
        return Task.CompletedTask;
    }

    /// <summary>So wide is the pan at last, and so high its middle.</summary>
    internal const float Full = 1760, Middle = -246;
    /// <summary>There is nothing but pan, and friends look over its rim.</summary>
    internal static readonly View Table = new(40, new(1.45f, 1.2f), 1);
    /// <summary>From above, where it is a dance floor and a merry-go-round.</summary>
    internal static readonly View Floor = new(75, new(1.1f, 1.5f), 1);
    protected override View PartyView => View.Down;
    protected override Tasting Taste(Thing treat) => new Whirling(this, carousel!, base.Taste(Dish)!);        // and not the pan

    /// <summary>Each bite gives it a push.</summary>
    protected internal override Task HandOver(Thing mouthful, Character friend)
    {
        carousel!.Push();
        return mouthful.JumpTo(friend.ToLocal(friend.Mouth), 180, 0.4f, turn: mouthful.Turn + 360);
    }

    /// <summary>What sounds like a drum is one. At the last beat out come the shrimps that the crocodile had hidden, and dance to whatever the finger drums.</summary>
    protected internal override async Task LastBite()
    {
        const int count = 5;
        await Crowd.DrumOn(Dish);                    // once round: nobody looks into an empty pan for long
        Play(Effects.Gong);
        Dish.Hop(60, 0.6f);
        Crowd.LeanBack();
        Crowd.Crocodile.Hop(160, 0.6f);
        shrimps = [.. Enumerable.Range(0, count).Select(static i => MathF.SinCos(2 * MathF.PI * i / count)).Select(way =>
            new Image(Dish, Pictures.ShrimpPiece, 310 * way.Sin, 175 + 75 * way.Cos, 230, order: 200 - (int)(85 * way.Cos)) { IsVisible = false })];
        foreach (var shrimp in shrimps) _ = new Dancer(shrimp);
        await InARow(shrimps, 0.1f, async shrimp =>
        {
            var place = shrimp.Position;
            (shrimp.Position, shrimp.IsVisible) = (Dish.ToLocal(Crowd.Crocodile.Place), true);
            Play(Effects.Boing, speed: 1.2f);
            await shrimp.JumpTo(place, 260, 0.6f, turn: -360);
        });
        Crowd.Crocodile.ShakeHead();
        Alongside(Dance());
    }

    /// <summary>
    /// Out of so large a pan comes a mountain of rice, then a flan, and a guitar to be eaten. The shrimps dance before it, and in the middle sits the gull, who is rather full.
    /// </summary>
    protected internal override Thing ServeAfters(int time)
    {
        const float ground = -120, high = 650;
        var dish = ServeHot(afters.InTurn(time), 0, ground, high, order: 100);
        _ = new Image(dish, Pictures.GullInside, 0, -150, 250, order: -1);
        dish.PutOn(Dish, 0, ground + high / 2);
        carousel!.MakeRoom();
        foreach (var (i, shrimp) in shrimps.Index())
        {
            shrimp.Order = 200;
            shrimp.JumpTo(new(155 * (i - (shrimps.Length - 1) / 2f), -205 + 12 * MathF.Abs(i - 2)), 100, 0.5f);
            shrimp.ScaleTo(0.72f, 0.5f);
        }
        return dish;
    }

    /// <summary>Each touch is a beat, and at every fourth they whirl up high. Olé!</summary>
    async Task Dance()
    {
        for (var beat = 1; ; beat++)
        {
            var isLast = beat % 4 == 0;
            Play(Effects.Drum, speed: isLast ? 0.7f : 0.9f + 0.1f * (beat % 4));
            Play(Effects.Castanet);
            Dish.SquashDown(0.15f, 0.3f);
            carousel!.Push();
            foreach (var (i, shrimp) in shrimps.Index())
            {
                shrimp.Hop(isLast ? 260 : 70 + 60 * ((i + beat) % 2), 0.5f);
                shrimp.Turn = 0;
                if (isLast) shrimp.TurnTo(i % 2 == 0 ? 360 : -360, 0.5f);
            }
            await Loop.Pointer.NextTouch();
        }
    }
}
