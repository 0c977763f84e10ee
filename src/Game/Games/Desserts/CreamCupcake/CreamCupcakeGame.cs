namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>Out of the freezer and straight to the hairdresser.</summary>
public sealed class CreamCupcakeGame(App app) : Game(app, Backgrounds.BeautyParlour, Faces.Cashier, Vessels.PlatePink, 640)
{
    internal static readonly Palette[] Papers = [Palette.Red, Palette.Sky, Palette.Leaf, Palette.Plum, Palette.Teal];

    static readonly Vector2[] mirrors = [new(-690, 305), new(0, 305), new(690, 305)];         // on the wall

    /// <summary>Where hair is washed. It holds as much as a bowl.</summary>
    internal static readonly Ware Basin = new(CreamCupcake.Pictures.BasinBack, CreamCupcake.Pictures.BasinFront, Vessels.BowlFill);

    readonly Dictionary<Character, Hair> wigs = [];
    Image? smile;
    int blasts;                                      // of hot air

    /// <summary>What gives the batter its colour.</summary>
    internal Palette Flavour { get; set; } = Palette.Cream;
    /// <summary>The one that gets a new hairdo.</summary>
    public Client Client { get; set; } = null!;
    /// <summary>The face belongs to the paper.</summary>
    protected internal override Picture[] Wrapping => [CreamCupcake.Pictures.FaceCold, CreamCupcake.Pictures.FaceGlad, CreamCupcake.Pictures.FaceVain];
    /// <summary>Its last time in the chair.</summary>
    protected override async Task Finale()
    {
        HairOf(Guest).Dye(1);                        // nobody has the same as somebody else at a party
        var chair = new Chair(Client, 200);
        await chair.Rise();
        await After(0.4f);
        await chair.Sink();
    }

    /// <summary>Of a friend, over whatever is on the head.</summary>
    internal Hair HairOf(Character friend)
    {
        if (!wigs.TryGetValue(friend, out var wig)) wigs[friend] = wig = new(friend, 112) { Scale = new(0.54f) };
        return wig;
    }

    /// <summary>That got about: all who were waiting want to look like that, too.</summary>
    protected internal override Task LastBite() => InARow(Papers.Where(paper => paper != Client.Paper).Index(), 0.2f, async next =>
    {
        var (number, paper) = next;
        var client = new Client(Dish, paper, number % 2 == 0 ? 650 : 460, number % 2 == 0 ? -20 : -80) { Flavour = Flavour, Shivers = false, Scale = new(0.45f) };
        client.Position *= new Vector2(number < 2 ? -1 : 1, 1);
        client.Hair.Copy(Client.Hair, dye: number + 1);
        await client.Rise(0);
        await client.PopUp();
        await new Chair(client, 240).Rise();
        await client.Smile();
    });

    /// <summary>Who looks into one of the mirrors on the wall is smiled at, and the basin has water.</summary>
    protected override void Touched(Thing? thing, Vector2 place)
    {
        base.Touched(thing, place);
        var mirror = mirrors.MinBy(mirror => Vector2.Distance(mirror, place));
        if (thing is Vessel { Ware: var ware } && ware == Basin) Answer(Effects.Splash, thing);
        else if (thing is null or Image { IsFixed: true } && Vector2.Distance(mirror, place) < 130)
        {
            smile ??= new(this, CreamCupcake.Pictures.FaceGlad, width: 170, order: Layers.Friends - 1) { LetsPressesThrough = true };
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

    /// <summary>While it pays, it can't have enough of the mirror: from this side, and from that.</summary>
    Task Admire(Character cashier, int taken) => Client.LookInMirror(taken % 2 == 0 ? cashier : Pipkin);

    /// <summary>Its hair is still wet from the shampoo: each touch is a blast of hot air, which blows a lock of it into a mouth, and the rest into a new shape.</summary>
    protected override Tasting Taste(Thing treat) => new Encore(6, Dry);
    protected override View PartyView => View.Closer;

    async Task Dry(Character friend)
    {
        var arm = friend.ArmTowards(Client.Place);
        var dryer = new Image(this, Appliances.HairDryer, friend.Place.X + 150 * arm.Side, -170, 270, Layers.Controls - 2)
            { Scale = new(-arm.Side, 1), Turn = 20 * arm.Side, LetsPressesThrough = true };
        await arm.Poke(dryer.Place - new Vector2(0, 90), 0.2f);
        Play(Effects.WhooshOut, speed: 1.4f - 0.1f * blasts);
        dryer.Wobble();
        Alongside(friend.Taste(Client.Hair.Lock()));
        HairOf(friend).Copy(Client.Hair, dye: 2);
        foreach (var hair in wigs.Values.Append(Client.Hair)) hair.Blow(blasts);
        blasts++;
        Alongside(Client.Smile(0.45f));
        await After(0.4f);
        await arm.DrawBack(0.15f);
        dryer.Remove();
    }

    public override string EventName => "Cream Cupcake";
    protected override Panel[] LayTables() =>
    [
        new Shampooing(this), new Filling(this), new Freezing(this) { IsFollowedByBreak = false }, new Hairdressing(this) { IsFollowedByBreak = false },
        new Payment(this, Faces.Cashier, Sweets.Cherry)
            { PaysAlone = true, TakesBoth = true, Money = CreamCupcake.Pictures.Bow, Receipt = CreamCupcake.Pictures.Receipt, Taking = Admire },
        new Eating(this),
    ];

    /// <summary>Next, please! It rides in on a swivel stool, and is turned round once.</summary>
    protected override async Task Bring(Thing thing)
    {
        Play(Effects.WhooshIn);
        await thing.RideIn(CreamCupcake.Pictures.Stool, width: 250);
        Play(Effects.Spray);
        Guest.Glance(thing.Place);
    }

    /// <summary>A seat is free again.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Boing);
}
