namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>Holds on where it grows, stretches, and comes off with a plop. Onions sit in the earth, all other vegetables hang on their vine.</summary>
sealed class Plant : Thing
{
    const float High = 250;                          // from its root to its other end
    static readonly Spray clods = Sprays.Chips(Pantry.CocoaHeap) with { Width = (60, 30), Speed = (300, 700) };
    static readonly Spray leaves = clods with { Pictures = [Vegetables.BasilLeaf] };
    readonly Thing body;
    readonly int side;                               // 1 where it holds on above, -1 below
    readonly Particles torn;
    bool isOut;

    public Plant(Panel panel, Picture vegetable, float x, Vessel basket) : base(panel, x, -300, order: 5)
    {
        (Basket, body) = (basket, new(this));
        if (vegetable == Vegetables.Onion)
        {
            (side, torn) = (-1, new(panel, clods, x, -430, order: 7));
            _ = new Image(body, Vegetables.Spinach, 0, 45, 170);
            _ = new Image(body, vegetable, 0, -70, 170);
        }
        else
        {
            (side, torn) = (1, new(panel, leaves, x, -230, order: 7));
            _ = new Image(panel, Pictures.Vine, x, -281, 210, order: 4) { LetsPressesThrough = true };
            var isLong = vegetable.Size.X > 1.5f * vegetable.Size.Y;
            _ = new Image(body, vegetable, 0, 0, isLong ? 210 : 165) { Turn = isLong ? 90 : 0 };
        }
        _ = new Image(panel, Pantry.CocoaHeap, x, -445, 230, order: 6) { LetsPressesThrough = true };
    }

    public Vessel Basket { get; }
    public override string Name => body.Children[^1].Name;
    public override Vector2 Extent => new(0.36f * High, High / 2);

    /// <summary>Off it comes, if it isn't off yet, and earth or leaves fly.</summary>
    public void ComeOut()
    {
        if (isOut) return;
        isOut = true;
        torn.Burst(18);
        Play(Effects.ToasterPop);
        body.MoveTo(0, 0, 0.3f, ease: Ease.Back);
        body.TurnTo(0, 0.3f);
        body.ScaleTo(1, 0.5f, ease: Ease.Bounce);
    }

    /// <summary>Into its basket, out of which it looks.</summary>
    public async Task GoIn()
    {
        PutOn(Basket.Inside);
        await JumpTo(new(0, 70), 160, 0.5f);
        Play(Effects.DropSoft);
        await Basket.Squash();
    }

    // Its root stays where it is, and its other end follows the finger.
    protected override void Advance(float seconds)
    {
        if (isOut) return;
        var way = Home is var (_, place) ? Position - place : Vector2.Zero;
        if (way.Length() > 0.76f * High) { ComeOut(); return; }
        var span = -side * (way - new Vector2(0, side * High));
        var stretch = span.Length() / High;
        (body.Position, body.Scale, body.Turn) = (-way / 2, new(1 / MathF.Sqrt(stretch), stretch), float.RadiansToDegrees(MathF.Atan2(-span.X, span.Y)));
    }
}
