namespace Pipkin.Games.Puzzles.FruitSkewer;

/// <summary>A tall glass of lemonade, and a skewer in it with all the fruit that has splashed down.</summary>
sealed class Glass : Vessel
{
    public const int Room = 7;
    const float Lowest = -121, Step = 66, Tip = 300, Stuck = 72, Small = 0.78f;       // on it a fruit is so much smaller than in the pool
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

    public int Count => pile.Count;
    /// <summary>From below.</summary>
    public Picture[] Fruit => [.. pile.Select(static fruit => fruit.Picture)];

    public async Task Spear()
    {
        (skewer.Position, skewer.IsVisible) = (new(0, Stuck + Tip), true);
        await skewer.MoveTo(0, Stuck, 0.2f, ease: Ease.In);
        Play(Effects.GlassRing);
        drops.Burst(8);
    }

    /// <summary>Down the skewer, splash, and the whole pile hops.</summary>
    public async Task Catch(Image fruit)
    {
        var place = new Vector2(0, Lowest + Step * pile.Count);
        pile.Add(fruit);
        fruit.PutOn(Inside);
        fruit.Order = 20 + pile.Count;
        fruit.IsOnTop = false;
        fruit.TurnTo(0, 0.12f);
        fruit.ScaleTo(Small, 0.12f);
        await fruit.MoveTo(0, Tip, 0.12f);
        if (!pile.Contains(fruit)) return;           // taken back at once
        Play(Effects.Splash);
        drops.Burst(4 + 4 * pile.Count);
        Settle();
        await fruit.MoveTo(place, 0.18f, ease: Ease.In);
        for (var i = 0; i < pile.Count; i++)
        {
            pile[i].Hop(26 + 8 * i, 0.4f);
            await After(0.03f);
        }
        Play(Effects.Correct);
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

    public void GiveBack(Image fruit)
    {
        if (pile.Remove(fruit)) Settle();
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
