using SkiaSharp;
namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>Fruit is heaped up on one end, and up goes the dustbin on the other, the higher the heavier that is. When all has left, it thumps down again.</summary>
sealed class Seesaw : Thing
{
    const float Seat = 262, Surface = 26, Slope = 15, Gram = 0.3f;         // degrees: the dustbin is heavier than nothing
    public const float Large = 1.4f;                 // than usual, with all that is on it
    static readonly Vector2[] heap = [new(-62, 0), new(58, 0), new(-8, 92), new(14, 178)];
    readonly Dustbin dustbin;
    readonly Image plank, needle;
    readonly Label number;
    Spring tilt = new(Slope);
    readonly List<Article> fruit = [];               // the lowest first
    int weight;

    public Seesaw(Thing parent, float x, float y, Dustbin dustbin) : base(parent, x, y, order: 1)
    {
        (this.dustbin, Scale) = (dustbin, new(Large));
        plank = new(this, Pictures.Plank, width: 760) { WhenTouched = () => tilt.Speed += 150 };
        Pan = new Image(plank, Pictures.Pan, -Seat, Surface, 270, order: 2);
        var dial = new Image(this, Pictures.Pivot, 0, -26, 230, order: 1);
        number = new(dial, "0", 0, -10, 34, Palette.White.Line, SKColors.Transparent, order: 1);
        needle = new(dial, Pictures.Needle, 0, 26, 34, order: 2);
        _ = new Shadow(this) { Foot = (0, -145, 230) };
    }

    public override Vector2 Extent => new(plank.Extent.X, 190);       // whoever lets go anywhere over it has meant it

    /// <summary>Where fruit is put.</summary>
    public Thing Pan { get; }

    public void SeatsDustbin() => dustbin.SitOn(plank, Seat, Surface);

    /// <summary>On top of what lies there. It counts on.</summary>
    public async Task Receive(Article article)
    {
        const int steps = 12;
        var before = weight;
        article.PutOn(plank);
        fruit.Add(article);
        await article.JumpTo(PlaceOf(article), 220, 0.35f, turn: 0);
        Play(Effects.DropPlate, speed: 1.3f - 0.01f * article.Goods.Weight);
        article.Squash();
        var flight = dustbin.Soar(article.Goods.Weight);
        for (var step = 1; step <= steps; step++)
        {
            Weigh(before + article.Goods.Weight * step / steps);
            Play(Effects.Tick, speed: 0.8f + 0.01f * weight);
            await After(0.04f);
        }
        await flight;
    }

    /// <summary>The upper ones lean on the others from behind.</summary>
    Vector2 PlaceOf(Article article)
    {
        var number = fruit.IndexOf(article);
        article.Order = 1 - number / 2;
        return heap[number] + new Vector2(-Seat, Surface + article.Height / 2);
    }

    /// <summary>Off it flies, and what lay on it drops. The last one lets the dustbin down.</summary>
    public void Fling(Article article)
    {
        Weigh(weight - article.Goods.Weight);
        tilt.Speed += 260;
        Play(Effects.Twang);
        Play(Effects.Whee, speed: 1.4f);
        article.Wobble(60, 0.6f);
        fruit.Remove(article);
        foreach (var other in fruit)
            if (Scene.Loop.Pointer.Held == other) other.Home = (plank, PlaceOf(other));
            else other.JumpTo(PlaceOf(other), 30, 0.3f);
        if (fruit.Count > 0) return;
        Play(Effects.Boing, 0.2f, speed: 0.8f);
        dustbin.Squash(0.2f);
    }

    void Weigh(int all)
    {
        number.Text = $"{weight = all}";
        tilt.Aim = Slope - Gram * all;
    }

    protected override void Advance(float seconds)
    {
        tilt.Pull(stiffness: 130, drag: 9, seconds);
        plank.Turn = -tilt.Value;
        needle.Turn = 130 - 2.6f * weight;
    }
}
