namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>Out of the freezer and straight to the hairdresser.</summary>
public sealed class CreamCupcakeGame(App app) : Game(app, Backgrounds.BeautyParlour, Faces.Lion, Vessels.PlatePink, 640)
{
    internal static readonly Palette[] Papers = [Palette.Red, Palette.Sky, Palette.Leaf, Palette.Plum, Palette.Teal];

    static readonly Vector2[] mirrors = [new(-690, 305), new(0, 305), new(690, 305)];         // on the wall

    /// <summary>Where hair is washed. It holds as much as a bowl.</summary>
    internal static readonly Ware Basin = new(Pictures.BasinBack, Pictures.BasinFront, Vessels.BowlFill);

    readonly Dictionary<Character, Hair> wigs = [];
    Image? smile, mane;

    /// <summary>What gives the batter its colour.</summary>
    internal Palette Flavour { get; set; } = Palette.Cream;
    /// <summary>The one that gets a new hairdo.</summary>
    public Client Client { get; set; } = null!;
    /// <summary>The face belongs to the paper.</summary>
    protected internal override Picture[] Wrapping => [Pictures.FaceCold, Pictures.FaceGlad, Pictures.FaceVain];
    /// <summary>In the front row.</summary>
    protected internal override Spot PlaceAtParty(int friend) => new(1350 * friend - 700, -300, 1.05f);

    /// <summary>Whoever has such hair belongs on a catwalk.</summary>
    protected override Task Finale()
    {
        Dish.IsVisible = false;
        Treat = new Catwalk(this);
        return Task.CompletedTask;
    }

    /// <summary>Of a friend, over whatever is on the head.</summary>
    internal Hair HairOf(Character friend)
    {
        if (!wigs.TryGetValue(friend, out var wig)) wigs[friend] = wig = new(friend, 112) { Scale = new(0.54f) };
        return wig;
    }

    protected internal override Task LastBite() => ((Catwalk)Treat!).Show(Friends);

    /// <summary>Who has eaten so much cream wants to wear it, too.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        foreach (var wig in wigs.Values) wig.IsVisible = false;
        return ((Catwalk)Treat!).Crown(time);
    }

    /// <summary>Who looks into one of the mirrors on the wall is smiled at, and the basin has water.</summary>
    protected override void Touched(Thing? thing, Vector2 place)
    {
        base.Touched(thing, place);
        var mirror = mirrors.MinBy(mirror => Vector2.Distance(mirror, place));
        if (thing is Vessel { Ware: var ware } && ware == Basin) Answer(Effects.Splash, thing);
        else if (thing is null or Image { IsFixed: true } && Vector2.Distance(mirror, place) < 130)
        {
            smile ??= new(this, Pictures.FaceGlad, width: 170, order: Layers.Friends - 1) { LetsPressesThrough = true };
            (smile.Position, smile.Opacity) = (mirror, 1);
            smile.FadeTo(0, 0.4f, delay: 1);
            Answer(Effects.Giggle, smile);
        }

        void Answer(Sound sound, Thing toy)
        {
            Play(sound);
            toy.Squash(0.08f);
            Celebration.Burst(place, 6);
        }
    }

    protected override Outfit Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Sky);
    protected internal override Picture? Herald => Pictures.Poodle;
    protected override Tasting Taste(Thing treat) => new Catwalk.Snack((Catwalk)treat);
    public override string EventName => "Cream Cupcake";
    protected override Panel[] LayTables() =>
    [
        new Shampooing(this), new Filling(this), new Freezing(this) { IsFollowedByBreak = false }, new Hairdressing(this) { IsFollowedByBreak = false },
        new Adorning(this),
        new Eating(this),
    ];

    /// <summary>Next, please! It rides in on a swivel stool, and is turned round once.</summary>
    protected override async Task Bring(Thing thing)
    {
        Play(Effects.WhooshIn);
        await thing.RideIn(Pictures.Stool, width: 250);
        Play(Effects.Spray);
        Guest.Glance(thing.Place);
        Alongside(Ruffle());
    }

    /// <summary>A lion among hair dryers: his mane stands on end, and falls again.</summary>
    internal async Task Ruffle()
    {
        const float flat = 0.55f;                    // it is behind his head
        mane ??= new(Guest, Pictures.Mane, 0, 22, 440, order: -2) { Scale = new(flat), LetsPressesThrough = true };
        Play(Effects.WhooshOut);
        Guest.Smile();
        mane.ScaleTo(1, 0.35f, ease: Ease.Back);
        await After(1.2f);
        mane.ScaleTo(flat, 0.4f, ease: Ease.In);
    }

    /// <summary>A seat is free again.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Boing);
}
