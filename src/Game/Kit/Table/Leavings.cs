namespace Pipkin.Kit;

/// <summary>What nobody eats of some food, paper, candles or sticks: it stays where the food came from, until that is served again.</summary>
sealed class Leavings : Thing
{
    // Whatever their colour, they are called so.
    static readonly string[] papers = ["sweets/cupcake-case", "vessels/cupcake-case"];
    static readonly string[] boxes = ["mains/french-fries-box"];
    static readonly string[] sticks = ["sweets/candle", "sweets/cake-topper", "sweets/flag", "sweets/paper-umbrella", "vessels/skewer", "vessels/straw"];
    static readonly string[] dips = ["pantry/green-sauce-bowl", "pantry/ketchup-bowl", "pantry/mayonnaise-bowl", "pantry/mustard-bowl"];
    static readonly string[] others = ["interface/shadow", "interface/star-yellow"];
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

    public static bool Are(Thing part) => ArePaper(part) || AreBoxes(part) || AreSticks(part) || AreDips(part) || Shows(part, others) || IsCrockery(part);
    /// <summary>Whether a cake or a bonbon is taken out of it.</summary>
    public static bool ArePaper(Thing part) => Shows(part, papers, static game => game.Wrapping);
    public static bool AreBoxes(Thing part) => Shows(part, boxes);
    public static bool AreDips(Thing part) => Shows(part, dips);
    /// <summary>Whether it only sticks in the food.</summary>
    public static bool AreSticks(Thing part) => Shows(part, sticks, static game => game.Ornaments);

    // Vessels aren't eaten, but what fills them is.
    static bool IsCrockery(Thing part) => Shows(part, ["vessels/"]) && !((Image)part).Picture.Name.Contains("-fill");

    static bool Shows(Thing part, string[] names, Func<Game, Picture[]>? own = null) =>
        part is Image { Picture.Name: var name } && (Array.Exists(names, name.StartsWith) || own is not null && part.Scene is Game game
            && Array.Exists(own(game), picture => picture.Name == name));

    /// <summary>It lies where the food was taken from. What came from nowhere leaves nothing.</summary>
    public static Leavings? Of(Thing food)
    {
        if (food.Home is not { } home || food.AllVisible().OfType<Image>().Where(Are).ToArray() is not { Length: > 0 } parts) return null;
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
}
