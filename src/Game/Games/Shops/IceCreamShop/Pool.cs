/*
 * Shows weight as a water level. Receive and Leave change the sum through Weigh, which only sets
 * the aim of a spring; Advance pulls that spring and hangs the water, the floating ring and the
 * number on its value, so they move together. Receive also notes where an article comes to lie,
 * and Suck and Leave begin their way there, so an article has to be received first. Suck shows it
 * at whatever part it is given, and Leave carries on from such a part to the end.
 */
using SkiaSharp;
namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>A glass as large as a swimming pool. What dives in raises the water by as much as it weighs, and the dustbin with it. Through a trunk it leaves again.</summary>
sealed class Pool : Thing
{
    const float Wide = 760, Swollen = 1.3f, Low = -70, Gram = 2.6f;     // how high the water stands, and what each gram adds
    const float Crest = 32;                          // from its upper edge to where one sees it
    /// <summary>
    /// One resting place for each dive, so there is room for four articles.
    /// </summary>
    static readonly Vector2[] ground = [new(-130, -150), new(75, -165), new(205, -145), new(-30, -10)];
    static readonly Vector2 inlet = new(235, -150), peak = new(335, 590), knee = new(428, 290);         // of the trunk
    readonly Thing ring;
    readonly Image water;
    readonly Label count;                            // beside the glass, as high as the water
    readonly Band trunk, root;
    readonly Particles drops;
    readonly Character guest;
    readonly Dustbin dustbin;
    readonly Dictionary<Article, Vector2> sunk = [];
    Spring level = new(Low);
    int weight, dives;

    public Pool(Thing parent, float x, float y, Dustbin dustbin, Character guest) : base(parent, x, y, order: 2)
    {
        const float bathing = 390;
        (this.dustbin, this.guest) = (dustbin, guest);
        _ = new Image(this, Pictures.PoolBack, width: Wide, order: -5);
        ring = new(this, 30, order: -2);
        _ = new Image(ring, Sweets.DonutRingPink, width: bathing, order: -1) { Scale = new(1, 0.36f) };
        // The ring once more, cut to its lower half. The crop sits a quarter of the width down and
        // the picture in it as much up, so both rings coincide, and what is drawn between them
        // seems to sit in the hole.
        var front = new Crop(ring, 0, -bathing / 4, bathing, bathing / 2, order: 3) { LetsPressesThrough = true };
        _ = new Image(front, Sweets.DonutRingPink, 0, bathing / 4, bathing) { Scale = new(1, 0.36f) };
        // The water reaches 190 beyond the glass on either side, so swaying by 40 never bares an
        // edge.
        water = new(new Mask(this, Pictures.PoolBack, width: Wide, order: -1) { LetsPressesThrough = true }, Pictures.PoolWater, width: 1140);
        (trunk, root) = (Tube(), Tube());
        _ = new Image(this, Pictures.PoolFront, width: Wide, order: 7) { LetsPressesThrough = true };
        // Same sum as in Weigh, so 30 grams come to rest at their mark: -70 + 2.6 * 30 = 8.
        for (var mark = 30; mark <= 90; mark += 30)
            _ = new Label(this, $"– {mark}", -0.38f * Wide, Low + Gram * mark, 38, SKColors.White, Palette.Sky.Line, order: 10);
        count = new(this, "", -0.5f * Wide - 75, Low, 88, SKColors.White, Palette.Sky.Line, order: 10);
        drops = new(this, Sprays.Spatter(Interface.OilDrop.Recoloured(Palette.Honey, Palette.Sky)) with { Width = (70, 30), Speed = (400, 1000), Opacity = 1 }, order: 9);
        _ = new Shadow(this) { Foot = (0, -335, 0.85f * Wide) };
    }

    public override Vector2 Extent => new(Wide / 2, 348);

    public void SeatsDustbin() => dustbin.Bathe(ring);

    /// <summary>Splash! The heavier, the higher.</summary>
    public async Task Receive(Article article)
    {
        article.PutOn(this);
        article.Order = dives;
        Play(Effects.Whee, speed: 1.4f - 0.01f * article.Goods.Weight);
        // The count goes up before the jump: the first diver turns once, the second twice, and the
        // place is then looked up with dives - 1.
        await article.JumpTo(new(-190, level.Value), 170, 0.45f, turn: -360 * ++dives);
        article.Turn = 0;
        Play(Effects.Splash, speed: 1.4f - 0.015f * article.Goods.Weight);
        drops.Burst(8 + article.Goods.Weight, new(-190, level.Value));
        Weigh(article.Goods.Weight);
        article.ScaleTo(Swollen, 0.4f, ease: Ease.Back);
        dustbin.Hop(40 + 3 * article.Goods.Weight, 0.5f);
        // Noted as the move begins, since WayOf looks it up and fails for an article without one.
        await article.MoveTo(sunk[article] = ground[dives - 1], 0.25f);
    }

    /// <summary>So far up the trunk it is.</summary>
    public void Suck(Article article, float part)
    {
        article.Order = 6;
        (article.Position, article.Scale) = (WayOf(article, part), new(float.Lerp(Swollen, 0.6f, MathF.Min(1, 3 * part))));
    }

    /// <summary>Out at the other end, and the cheeks are full.</summary>
    public async Task Leave(Article article, float part)
    {
        // Taken off first, so the water sinks while the article is still on its way.
        Weigh(-article.Goods.Weight);
        guest.OpenMouth(0.4f);
        while (part < 1)
        {
            Suck(article, part = MathF.Min(1, part + 0.1f));
            await After(0.02f);
        }
        Play(Effects.Gulp);
        article.IsVisible = false;
        await guest.Squash(0.15f + 0.004f * article.Goods.Weight, 0.25f);
        (article.IsVisible, article.IsOnTop) = (true, false);
        Play(Effects.Pop, speed: 0.8f);
    }

    /// <summary>What is left in there is for somebody else.</summary>
    public void Squirt(Character friend)
    {
        var place = ToLocal(friend.Place);
        Play(Effects.Splash);
        drops.Burst(40, place + new Vector2(0, 60));
        friend.ShakeHead();
        friend.Squash(0.2f);
    }

    Band Tube() => new(this, Palette.Lilac, 78, order: 6) { LetsPressesThrough = true };

    Vector2 WayOf(Article article, float part)
    {
        // Each stretch is scaled to its own 0 to 1. A part of 0.45 is (0.45 - 0.25) / 0.4 = 0.5 of
        // the way over the rim, near (333, 330).
        const float below = 0.25f, upTo = 0.65f;     // until it is in the trunk, and over the rim
        return part < below ? Vector2.Lerp(sunk[article], inlet, part / below)
            : part < upTo ? Curve((inlet, peak, knee), (part - below) / (upTo - below))
            : Curve(LastPart, (part - upTo) / (1 - upTo));

        static Vector2 Curve((Vector2 From, Vector2 Bend, Vector2 To) way, float part) =>
            Vector2.Lerp(Vector2.Lerp(way.From, way.Bend, part), Vector2.Lerp(way.Bend, way.To, part), part);
    }

    /// <summary>Level up to where it grows: her eyes stay free.</summary>
    (Vector2 From, Vector2 Bend, Vector2 To) LastPart
    {
        get
        {
            // Worked out at each call, so the end of the trunk follows the guest.
            var nose = ToLocal(guest.ToScene(0, -18));
            return (knee, new(knee.X + 10, nose.Y - 10), nose);
        }
    }

    void Weigh(int more) => level.Aim = Low + Gram * (weight += more);

    protected override void Advance(float seconds)
    {
        var time = Scene.Clock.Now;
        // Pulled first, as all below reads the new value. The number is worked back from the
        // level, so it counts along with the water and stays empty below four grams.
        level.Pull(stiffness: 90, drag: 7, seconds);
        (count.Position, count.Text) = (count.Position with { Y = level.Value }, level.Value < Low + 4 * Gram ? "" : $"{MathF.Round((level.Value - Low) / Gram)}");
        water.Position = new(40 * MathF.Sin(1.3f * time), level.Value + Crest - water.Height / 2);
        (ring.Position, ring.Turn) = (new(40, level.Value + 5 * MathF.Sin(3 * time)), 4 * MathF.Sin(2 * time));
        trunk.Lie(inlet, peak, knee);
        var (from, bend, to) = LastPart;
        root.Lie(from, bend, to);
    }
}
