namespace Pipkin.Kit;

/// <summary>A shopping trolley. It goes with the child through the whole shop, and all that was bought piles up in it.</summary>
public sealed class Trolley : Thing
{
    const int Columns = 4;
    const float Room = 0.24f;                        // for one article, as a part of its width
    readonly Image front;
    readonly Thing inside;
    readonly List<Article?> places = [];

    public Trolley(Thing parent, float width) : base(parent, order: 3)
    {
        _ = new Image(this, Appliances.TrolleyBack, width: width);
        inside = new(this);
        front = new(this, Appliances.TrolleyFront, width: width, order: 1);
        _ = new Shadow(this) { Foot = (0.02f * width, -0.48f * width, 0.8f * width) };
    }

    public override Vector2 Extent => front.Extent;
    public IEnumerable<Article> Articles => places.OfType<Article>();

    /// <summary>It rolls to this table with all that is in it.</summary>
    public async Task RollTo(Thing panel, float x, float y)
    {
        const float away = 1300;
        PutOn(panel, away, y);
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
        var (row, column) = (free / Columns, free % Columns);
        var width = front.Width;
        var size = Room * width / MathF.Max(article.Width, article.Height);
        var x = (column - (Columns - 1) / 2f) * 0.14f + (row % 2 - 0.5f) * 0.05f;
        article.PutOn(inside);
        article.Order = -row;
        await article.JumpOnto(inside, x * width, (0.11f * row - 0.05f) * width, size, height: 200);
        await this.Wobble(2.5f, 0.3f);
    }

    /// <summary>The article is taken out, and its place is free again.</summary>
    public void Unload(Article article) => places[places.IndexOf(article)] = null;
}
