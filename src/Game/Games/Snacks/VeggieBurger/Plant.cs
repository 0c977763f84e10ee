namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>Onions sit in the earth, all other vegetables hang on their vine.</summary>
sealed class Plant : Rooted
{
    const float High = 250;
    public static readonly Spray Clods = Sprays.Chips(Pantry.CocoaHeap) with { Width = (60, 30), Speed = (300, 700) };
    static readonly Spray leaves = Clods with { Pictures = [Vegetables.BasilLeaf] };

    public Plant(Panel panel, Picture vegetable, float x, Vessel basket)
        : base(panel, x, -300, High, IsInEarth(vegetable) ? -High / 2 : High / 2,
            IsInEarth(vegetable) ? new(panel, Clods, x, -430, order: 7) : new(panel, leaves, x, -230, order: 7), order: 5)
    {
        Basket = basket;
        if (IsInEarth(vegetable))
        {
            _ = new Image(Body, Vegetables.Spinach, 0, 45, 170);
            _ = new Image(Body, vegetable, 0, -70, 170);
        }
        else
        {
            _ = new Image(panel, Pictures.Vine, x, -281, 210, order: 4) { LetsPressesThrough = true };
            var isLong = vegetable.Size.X > 1.5f * vegetable.Size.Y;
            _ = new Image(Body, vegetable, 0, 0, isLong ? 210 : 165) { Turn = isLong ? 90 : 0 };
        }
        _ = new Image(panel, Pantry.CocoaHeap, x, -445, 230, order: 6) { LetsPressesThrough = true };
    }

    static bool IsInEarth(Picture vegetable) => vegetable == Vegetables.Onion;

    public Vessel Basket { get; }

    /// <summary>Into its basket, out of which it looks.</summary>
    public async Task GoIn()
    {
        PutOn(Basket.Inside);
        await JumpTo(new(0, 70), 160, 0.5f);
        Play(Effects.DropSoft);
        await Basket.Squash();
    }
}
