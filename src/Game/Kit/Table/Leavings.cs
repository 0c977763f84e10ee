namespace Pipkin.Kit;

/// <summary>What nobody eats of some food, paper, candles or sticks: it stays where the food came from, until that is served again.</summary>
sealed class Leavings : Thing
{
    static readonly HashSet<string> wrapping = ["vessels", "interface", "case", "paper", "box", "bowl", "coupe"], ornaments = ["candle", "candles", "umbrella", "flag", "topper", "skewer", "straw", "holly"];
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
            if (!AreOrnaments(part.Picture)) continue;
            copy.TurnTo(copy.Turn + 75, 0.3f);
            copy.MoveTo(copy.Position.X, ToLocal(food.ToScene(food.Outline().Low)).Y + 0.35f * copy.Width * copy.Scale.X, 0.3f, ease: Ease.In);
        }
    }

    /// <summary>Whether it is no food. Pictures tell by their names what they show.</summary>
    public static bool Are(Picture part) => AreOrnaments(part) || part.Name.Split('/', '-') is var words && words.Any(wrapping.Contains) && !words.Contains("fill");
    public static bool AreWrapping(Picture part) => part.Name.Split('/', '-') is var words && words.Contains("case");
    public static bool AreBoxes(Picture part) => part.Name.Split('/', '-').Contains("box");
    /// <summary>Whether it only sticks in the food.</summary>
    public static bool AreOrnaments(Picture part) => part.Name.Split('/', '-').Any(ornaments.Contains);

    /// <summary>It lies where the food was taken from. What came from nowhere leaves nothing.</summary>
    public static Leavings? Of(Thing food)
    {
        if (food.Home is not { } home || Parts(food).Where(static part => Are(part.Picture)).ToArray() is not { Length: > 0 } parts) return null;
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
