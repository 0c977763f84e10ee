namespace Pipkin.Kit;

/// <summary>What nobody eats of some food, paper, candles or sticks: it stays where the food came from, until that is served again.</summary>
sealed class Leavings : Thing
{
    static readonly HashSet<string> papers = Names(
        Sweets.CupcakeCaseWhiteBack, Sweets.CupcakeCaseWhiteFront, Sweets.CupcakeCaseBlueBack, Sweets.CupcakeCaseBlueFront, Sweets.CupcakeCasePinkBack,
        Sweets.CupcakeCasePinkFront, Sweets.CupcakeCaseYellowBack, Sweets.CupcakeCaseYellowFront, Vessels.CupcakeCasePinkBack, Vessels.CupcakeCasePinkFront);
    static readonly HashSet<string> boxes = Names(Mains.FrenchFriesBoxBack, Mains.FrenchFriesBoxFront);
    static readonly HashSet<string> sticks = Names(
        Sweets.CandleBlue, Sweets.CandleGreen, Sweets.CandlePink, Sweets.CandleYellow, Sweets.CakeTopperHeart, Sweets.CakeTopperStar,
        Sweets.FlagBlue, Sweets.FlagRed, Sweets.FlagYellow, Sweets.PaperUmbrellaOrange, Sweets.PaperUmbrellaPink, Sweets.PaperUmbrellaTeal,
        Vessels.Skewer, Vessels.Straw, Vessels.StrawTeal);
    static readonly HashSet<string> crockery = Names(
        Vessels.PlateBlue, Vessels.PlateCoral, Vessels.PlateDots, Vessels.PlateGreen, Vessels.PlatePink, Vessels.PlateTeal, Vessels.PlateWhite, Vessels.PlateYellow,
        Vessels.PlateLongCoral, Vessels.PlateLongTeal, Vessels.PlateLongWhite,
        Vessels.GlassBack, Vessels.GlassFront, Vessels.SlimGlassBack, Vessels.SlimGlassFront,
        Vessels.ShakeGlassBack, Vessels.ShakeGlassFront, Vessels.EggCupBack, Vessels.EggCupFront, Vessels.WoodenSpoon, Vessels.Tablecloth,
        Vessels.BowlRedFront, Vessels.SoupBowlBack, Vessels.SoupBowlFront, Vessels.Chopsticks, Interface.Shadow, Interface.StarYellow);
    static readonly HashSet<string> dips = Names(Pantry.GreenSauceBowl, Pantry.KetchupBowl, Pantry.MayonnaiseBowl, Pantry.MustardBowl);
    readonly Thing food;
    readonly Image[] originals;
    bool isEaten;

    Leavings(Thing parent, Thing food, Image[] originals) : base(parent, order: food.Order)
    {
        (this.food, this.originals, LetsPressesThrough) = (food, originals, true);
        foreach (var part in originals)
        {
            var copy = new Image(food, part.Picture, width: part.Width, order: part.Order);
            (copy.Position, copy.Turn, copy.Scale) = (food.ToLocal(part.Place), part.TurnInScene - food.TurnInScene, part.ScaleInScene / food.ScaleInScene);
            copy.PutOn(this);
            part.IsVisible = false;
            if (!AreSticks(part)) continue;
            copy.TurnTo(copy.Turn + 75, 0.3f);
            copy.MoveTo(copy.Position.X, ToLocal(food.ToScene(food.Outline().Low)).Y + 0.35f * copy.Width * copy.Scale.X, 0.3f, ease: Ease.In);
        }
    }

    public static bool Are(Thing part) => ArePaper(part) || AreBoxes(part) || AreSticks(part) || AreDips(part) || Shows(part, crockery);
    /// <summary>Whether a cake or a bonbon is taken out of it.</summary>
    public static bool ArePaper(Thing part) => Shows(part, papers, static game => game.Wrapping);
    public static bool AreBoxes(Thing part) => Shows(part, boxes);
    public static bool AreDips(Thing part) => Shows(part, dips);
    /// <summary>Whether it only sticks in the food.</summary>
    public static bool AreSticks(Thing part) => Shows(part, sticks, static game => game.Ornaments);

    // In another colour a drawing keeps its name.
    static HashSet<string> Names(params Picture[] pictures) => [.. pictures.Select(static picture => picture.Name)];
    static bool Shows(Thing part, HashSet<string> names, Func<Game, Picture[]>? own = null) =>
        part is Image { Picture.Name: var name } && (names.Contains(name) || own is not null && part.Scene is Game game
            && Array.Exists(own(game), picture => picture.Name == name));

    /// <summary>It lies where the food was taken from. What came from nowhere leaves nothing.</summary>
    public static Leavings? Of(Thing food)
    {
        if (food.Home is not { } home || Parts(food).Where(Are).ToArray() is not { Length: > 0 } parts) return null;
        var place = food.Position;
        food.Position = home.Position;               // for a moment it is back at home
        var leavings = new Leavings(home.Parent, food, parts);
        food.Position = place;
        return leavings;
    }

    /// <summary>The food is gone, but may come back.</summary>
    public void Stay()
    {
        isEaten = true;
        foreach (var part in originals) part.IsVisible = true;
    }

    protected override void Advance(float seconds)
    {
        if (isEaten && food.IsShown) Remove();
    }

    static IEnumerable<Image> Parts(Thing thing) => thing.Children.Where(static part => part.IsVisible).SelectMany(Parts).Concat(thing is Image image ? [image] : []);
}
