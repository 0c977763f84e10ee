namespace Pipkin.Games.Puzzles.MemoryPairs;

/// <summary>The cards of one board, as large as there is room for them.</summary>
sealed class CardTable : Thing
{
    const float Wide = 1380, High = 850;
    /// <summary>What one gets up for at night. No two are alike in shape or colour.</summary>
    static readonly Picture[] food =
    [
        Sweets.CookieRound, Sweets.Banana, Sweets.MuffinBlueberry, Sweets.MacaronGreen, Sweets.CroissantBaked, Sweets.CandyLollipop, Sweets.Pancakes,
        Pantry.CheeseWedge, Pantry.ChocolateBar, Pantry.EggFried, Pantry.MilkBottle, Mains.PizzaSlice, Pictures.Donut, Pictures.IceCream,
    ];
    /// <summary>Both of a pair wear the same, and nobody else does.</summary>
    static readonly Palette[] caps =
    [
        Palette.Berry, Palette.Sky, Palette.Leaf, Palette.Plum, Palette.Butter, Palette.Pink, Palette.Teal, Palette.Chocolate, Palette.Orange, Palette.Iron, Palette.Pistachio,
        Palette.Mist,
    ];
    readonly MemoryCard[] cards;
    readonly Vector2[] places;
    readonly Random random;

    /// <param name="rows">How many cards lie in each row.</param>
    public CardTable(Thing parent, Random random, int[] rows, Palette colour, float x, float y) : base(parent, x, y)
    {
        this.random = random;
        var columns = rows.Max();
        var width = MathF.Min(Wide / columns, High / rows.Length / MemoryCard.Shape);
        var step = new Vector2(MathF.Min(Wide / columns, 1.08f * width), -MemoryCard.Shape * width);
        places = [.. rows.SelectMany((count, row) => Enumerable.Range(0, count).Select(column =>
            step * new Vector2(column - (count - 1) / 2f, row - (rows.Length - 1) / 2f)))];
        Picture[] chosen = [.. food];
        random.Shuffle(chosen);
        cards = [.. places.Select((_, i) => new MemoryCard(this, chosen[i / 2], colour, caps[i / 2], 0.92f * width))];
        for (var i = 0; i < cards.Length; i++) cards[i].Twin = cards[i ^ 1];
    }

    public int Pairs => cards.Length / 2;
    public IEnumerable<MemoryCard> FaceDown => cards.Where(card => !card.IsFlipped);

    /// <summary>They fly out of here one by one, each to its place.</summary>
    public async Task Deal(Vector2 from)
    {
        foreach (var card in cards) (card.Position, card.Scale) = (ToLocal(from), Vector2.Zero);
        await InARow(cards.Zip(places), 1.5f / cards.Length, async dealt =>
        {
            Play(Effects.CardSlide);
            dealt.First.ScaleTo(1, 0.5f);
            await dealt.First.JumpTo(dealt.Second, 200, 0.5f);
        });
    }

    /// <summary>Nobody stays at the same window: who has watched only one of them would have an easy time.</summary>
    public async Task ShuffleAndMove()
    {
        const float seconds = 0.6f;
        Vector2[] before = [.. places];
        do random.Shuffle(places);
        while (places.Zip(before).Any(static place => place.First == place.Second));
        Play(Effects.Shuffle);
        for (var i = 0; i < cards.Length; i++) cards[i].MoveTo(places[i], seconds, ease: Ease.InOut);
        await After(seconds);
    }
}
