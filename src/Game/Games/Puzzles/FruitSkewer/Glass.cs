namespace Pipkin.Games.Puzzles.FruitSkewer;

/// <summary>A tall glass of lemonade, and a skewer in it with all the fruit that has been speared.</summary>
sealed class Glass : Vessel
{
    public const int Room = 7;
    const float Lowest = -121, Step = 66, Stuck = 72, Small = 0.78f;       // on it a fruit is so much smaller than in the pool
    static readonly Ware slim = new(Vessels.SlimGlassBack, Vessels.SlimGlassFront, Vessels.SlimGlassFill)
        { Surface = (0, 0.385f, 0.76f), Bottom = 0.78f, Narrow = 0.82f, Rest = 0 };
    readonly List<Image> pile = [];
    readonly Content water;
    readonly Particles drops;
    readonly Image skewer;

    public Glass(Thing dish, float x, float y) : base(dish, slim, x, y, 220, order: 2)
    {
        water = Fill(Palette.Pink);
        skewer = new(Inside, Pictures.Skewer, 0, Stuck, 30, order: 2) { LetsPressesThrough = true, IsVisible = false };
        Settle();
        drops = new(this, Sprays.Spatter(Interface.OilDrop.Recoloured(Palette.Honey, Palette.Pink)), y: 100, order: 3);
    }

    /// <summary>From below.</summary>
    public Picture[] Fruit => [.. pile.Select(static fruit => fruit.Picture)];

    /// <summary>So it stands in the glass, with all that is on it.</summary>
    public void Take(IEnumerable<Image> fruit)
    {
        skewer.IsVisible = true;
        foreach (var one in fruit)
        {
            one.PutOn(Inside);
            (one.Position, one.Scale, one.Turn, one.Order) = (new(0, Lowest + Step * pile.Count), new(Small), 0, 20 + pile.Count);
            pile.Add(one);
        }
        Settle();
    }

    /// <summary>From high above it falls into the water, splash, and the whole pile hops.</summary>
    public async Task Plunge()
    {
        foreach (var part in (Image[])[skewer, .. pile])
        {
            var place = part.Position;
            part.Position += new Vector2(0, 1100);
            part.MoveTo(place, 0.4f, ease: Ease.In);
        }
        await After(0.4f);
        Play(Effects.Splash);
        drops.Burst(30);
        foreach (var (i, one) in pile.Index()) one.Hop(26 + 12 * i, 0.5f);
    }

    /// <summary>The skewer is taken out, and what adorns the glass leans to the side, where an ear will be.</summary>
    public void MakeRoom()
    {
        Alongside(skewer.HopOff());
        foreach (var fruit in pile) fruit.IsVisible = false;
        foreach (var layer in Inside.Children.OfType<Layer>().ToArray()) (layer.Position, layer.Turn, layer.Order) = (new(118, 318), -14, 0);
    }

    /// <summary>A cat takes the form of whatever she is in.</summary>
    public void Hold(Character cat)
    {
        _ = new Image(Inside, Pictures.LiquidCat, width: Width, order: 59);
        cat.PutOn(Inside, 0, 228);
        (cat.Order, cat.Scale, cat.Turn) = (60, new(0.6f), 0);
    }

    // What sinks lifts the water, and the skewer: its tip is always seen.
    void Settle()
    {
        water.StandAt(Height);
        skewer.Position = new(0, Stuck + 14 * pile.Count);
    }

    float Height => 0.5f + 0.06f * pile.Count;

    /// <summary>Only the water is drunk: the fruit stays on its skewer.</summary>
    public override Motion SinkTo(float part, float seconds) => water.SinkTo(part * Height, seconds);
}
