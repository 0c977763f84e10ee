namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>A vegetable that holds on, stretches, and comes off with a plop. Onions sit in the earth, all others hang on their vine.</summary>
sealed class Plant : Thing
{
    const float High = 250, Grip = 190;
    static readonly Spray clods = Sprays.Chips(Pantry.CocoaHeap) with { Width = (60, 30), Speed = (300, 700) };
    static readonly Spray leaves = clods with { Pictures = [Vegetables.BasilLeaf] };
    readonly Thing body;
    readonly Vector2 root;                           // where it holds on, seen from its middle
    readonly Particles torn;
    bool isOut;

    public Plant(Panel panel, Picture vegetable, float x, Vessel basket) : base(panel, x, -300, order: 5)
    {
        Basket = basket;
        body = new(this);
        var isInEarth = vegetable == Vegetables.Onion;
        root = new(0, isInEarth ? -High / 2 : High / 2);
        if (isInEarth)
        {
            _ = new Image(body, Vegetables.Spinach, 0, 45, 170);
            _ = new Image(body, vegetable, 0, -70, 170);
        }
        else
        {
            _ = new Image(panel, Pictures.Vine, x, -281, 210, order: 4) { LetsPressesThrough = true };
            var isLong = vegetable.Size.X > 1.5f * vegetable.Size.Y;
            _ = new Image(body, vegetable, 0, 0, isLong ? 210 : 165) { Turn = isLong ? 90 : 0 };
        }
        torn = new(panel, isInEarth ? clods : leaves, x, isInEarth ? -430 : -230, order: 7);
        _ = new Image(panel, Pantry.CocoaHeap, x, -445, 230, order: 6) { LetsPressesThrough = true };
    }

    /// <summary>The one it belongs into.</summary>
    public Vessel Basket { get; }
    public override Vector2 Extent => new(90, High / 2);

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
        var way = Home is var (_, bed) ? Position - bed : Vector2.Zero;
        if (way.Length() > Grip) { ComeOut(); return; }
        var span = (way - 2 * root) * -MathF.Sign(root.Y);
        var stretch = span.Length() / High;
        (body.Position, body.Scale, body.Turn) = (-way / 2, new(1 / MathF.Sqrt(stretch), stretch), float.RadiansToDegrees(MathF.Atan2(-span.X, span.Y)));
    }
}
