namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>A vegetable in its bed: it holds on, stretches, and comes out with a plop.</summary>
sealed class Plant : Thing
{
    const float Wide = 220, Grip = 190;
    static readonly Spray clods = Sprays.Chips(Pantry.CocoaHeap) with { Width = (60, 30), Speed = (300, 700) };
    readonly Image body;
    readonly Particles earth;
    bool isOut;

    public Plant(Panel panel, Picture vegetable, float x, Vessel basket) : base(panel, x, -318, order: 5)
    {
        Basket = basket;
        body = new(this, Sprouting(vegetable), width: Wide);
        earth = new(panel, clods, x, -430, order: 7);
        _ = new Image(panel, Pantry.CocoaHeap, x, -445, 230, order: 6) { LetsPressesThrough = true };
    }

    /// <summary>The one it belongs into.</summary>
    public Vessel Basket { get; }
    public override Vector2 Extent => body.Extent;

    static Collage Sprouting(Picture vegetable)
    {
        const float wide = 230, middle = -70;
        var leaves = middle + wide / 2 * vegetable.Size.Y / vegetable.Size.X + 55;
        return new($"{vegetable.Name} in its bed", new(300, 400), (Vegetables.Spinach, 0, leaves, wide), (vegetable, 0, middle, wide));
    }

    /// <summary>Out it comes, if it isn't out yet, and earth flies.</summary>
    public void ComeOut()
    {
        if (isOut) return;
        isOut = true;
        earth.Burst(18);
        Scene.Speaker.Play(Effects.ToasterPop);
        body.MoveTo(0, 0, 0.3f, ease: Ease.Back);
        body.TurnTo(0, 0.3f);
        body.ScaleTo(1, 0.5f, ease: Ease.Bounce);
    }

    /// <summary>Into its basket, where its leaves look out.</summary>
    public async Task GoIn()
    {
        PutOn(Basket.Inside);
        await JumpTo(new(0, 70), 160, 0.5f);
        Scene.Speaker.Play(Effects.DropSoft);
        await Basket.Squash();
    }

    // Its foot stays in the earth, and its head follows the finger.
    protected override void Advance(float seconds)
    {
        if (isOut) return;
        var way = Home is var (_, bed) ? Position - bed : Vector2.Zero;
        if (way.Length() > Grip) { ComeOut(); return; }
        var high = way + new Vector2(0, body.Height);
        var stretch = high.Length() / body.Height;
        (body.Position, body.Scale, body.Turn) = (-way / 2, new(1 / MathF.Sqrt(stretch), stretch), MathF.Atan2(-high.X, high.Y) * (180 / MathF.PI));
    }
}
