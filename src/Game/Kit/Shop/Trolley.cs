namespace Pipkin.Kit;

/// <summary>On wheels, and open above. All that was bought is heaped up in it, row behind row.</summary>
/// <param name="Columns">In a row.</param>
/// <param name="Apart">How far these are from each other.</param>
/// <param name="Foot">How high the first row stands.</param>
public sealed record Cart(Picture Back, Picture Front, float Width, int Columns, float Apart, float Foot);

/// <summary>It goes with the child through the whole shop.</summary>
public sealed class Trolley : Thing
{
    const float Room = 128, Rise = 62;               // for one article, and from row to row
    readonly Cart look;
    readonly Image front;
    readonly Thing inside;
    readonly List<Article?> places = [];

    public Trolley(Thing parent, Cart look) : base(parent, order: 3)
    {
        this.look = look;
        _ = new Image(this, look.Back, width: look.Width);
        inside = new(this);
        front = new(this, look.Front, width: look.Width, order: 1);
        _ = new Shadow(this) { Foot = (0.02f * look.Width, -0.47f * front.Height, 0.8f * look.Width) };
    }

    public override Vector2 Extent => front.Extent;
    public IEnumerable<Article> Articles => places.OfType<Article>();

    /// <summary>It rolls to this table with all that is in it.</summary>
    public async Task RollTo(Thing panel, float x, float foot)
    {
        const float away = 1300;
        PutOn(panel, away, foot + front.Height / 2);
        Play(Effects.WhooshIn);
        IsVisible = true;
        await SlideTo(x, 0.8f);
    }

    /// <summary>The article jumps in, and the trolley rattles.</summary>
    public async Task Load(Article article)
    {
        var free = places.IndexOf(null);
        if (free < 0) { free = places.Count; places.Add(null); }
        places[free] = article;
        var (row, column) = (free / look.Columns, free % look.Columns);
        var size = Room / MathF.Max(article.Width, article.Height);
        article.LoseTag();
        article.PutOn(inside);
        article.Order = -row;
        await article.JumpOnto(inside, (column - (look.Columns - 1) / 2f + (row % 2 - 0.5f) * 0.4f) * look.Apart,
            look.Foot + Rise * row + size * article.Height / 2, size, height: 200);
        Wobble(2.5f, 0.3f);
    }

    /// <summary>The article is taken out, and its place is free again.</summary>
    public void Unload(Article article) => places[places.IndexOf(article)] = null;

    /// <summary>What isn't packed hops out, to be weighed.</summary>
    public async Task<Article[]> UnloadLoose(Thing onto, (float X, float Foot)[] spots, float size)
    {
        Article[] loose = [.. Articles.Where(static article => article.Goods.IsWeighed)];
        foreach (var article in loose) Unload(article);
        await Task.WhenAll(loose.Zip(spots, (article, spot) => article.StandOn(onto, spot.X, spot.Foot, size)));
        return loose;
    }
}
