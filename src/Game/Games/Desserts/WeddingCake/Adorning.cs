namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>Pearls are led round the cake, roses come in a ring, or each where the child lets it go, two candles are lit, and petals are shaken over all.</summary>
sealed class Adorning(WeddingCakeGame game) : Dressing(game)
{
    static readonly Palette[] candles = [Palette.Pink, Palette.Butter, Palette.Sky, Palette.Coral, Palette.Leaf, Palette.Plum];
    static readonly Picture[] pearls =
    [
        Pictures.Pearl, .. new[] { Palette.Pink, Palette.Butter, Palette.Sky }.Select(colour => Pictures.Pearl.Recoloured(Palette.White, colour)),
        Sweets.CandyHeartRed, Sweets.Blueberry,
    ];
    static readonly Picture[] kinds =
    [
        Pictures.Rose, .. new[] { Palette.White, Palette.Berry, Palette.Butter }.Select(colour => Pictures.Rose.Recoloured(Palette.Pink, colour)),
        Sweets.CreamSwirlPink, Sweets.Strawberry,
    ];

    Tray? baskets;
    float nextFall;

    protected override async Task Steps()
    {
        var (box, arch) = (Offer(pearls, Gifts.Jewels, locked: 1), Offer(kinds, Gifts.Arch, locked: 2));
        var candelabrum = Offer([.. candles.Select(colour => Pictures.Candles.Recoloured(Palette.Pink, colour))], Gifts.Candelabrum, locked: 2);
        baskets = Offer([.. PetalRain.Colours.Select(colour => Pictures.Handful.Recoloured(Palette.Pink, colour))], Gifts.Baskets, locked: 1);
        var tiers = Dish.Children.OfType<Tier>().ToArray();
        await FetchCake();
        Alongside(WearCake(tiers[1]));
        Alongside(Wedding.Witness.Cry());
        await String(box, tiers);
        await Grow(arch);
        Alongside(TakeOffCake());
        await Light(candelabrum, tiers[1]);
        Game.App.ShowInterstitial();
        Layer[] strewn = [.. tiers.Select(static tier => new Layer(tier, 0, 0, tier.Width, order: 3))];
        await Choose(baskets, some => some.RubbedOn(Dish, 350), choice => Wedding.Rain.Strew(strewn, PetalRain.Colours[choice.Index]));
    }

    Tray Offer(Picture[] choices, TrayLook look, int locked)
    {
        var gifts = new Tray(this, choices, look);
        gifts.Lock(locked);
        return gifts;
    }

    /// <summary>Wherever the finger has been along the cake, pearls hang, and the elephant gets the same.</summary>
    async Task String(Tray box, Tier[] tiers)
    {
        var garland = new Garland();
        foreach (var tier in tiers) garland.Hang(tier, Swags(tier), 0.045f * tier.Width, order: 2);
        garland.Hang(Game.Guest, Enumerable.Range(-4, 9).Select(static i => new Vector2(19 * i, -142 + 1.6f * i * i)), 24, order: 2);
        Vector2[] way = [.. Enumerable.Range(-3, 7).Select(i => Wedding.Lower.Position + Wedding.Lower.Round(25 * i, 0.5f))];
        await Choose(box, some => some.Traced(Dish, way, part =>
        {
            if (Game.Loop.Pointer.Held is TrayChoice pearl) garland.Thread(pearl.Picture, part);
        }), choice => garland.Wear(choice.Picture));
    }

    /// <summary>Pearls hang in four bows round its front.</summary>
    static IEnumerable<Vector2> Swags(Tier tier) => Enumerable.Range(0, 21).Select(i =>
    {
        var part = i % 5 / 5f;
        return tier.Round(i * 7.6f - 76, 0.82f - 4 * part * (1 - part) * 0.4f, radius: 1.02f);
    });

    /// <summary>Pipkin gets one in his buttonhole.</summary>
    async Task Grow(Tray arch)
    {
        var buttonhole = new Garland();
        buttonhole.Hang(Game.Pipkin, [new(62, -135)], 62, order: 9);
        var rim = Enumerable.Range(-3, 7).Select(i => Wedding.Lower.Position + Wedding.Lower.Round(i * 29, 1.1f, radius: 0.84f));
        var roses = new Garnish(Dish, 74, [.. rim.Select(static place => (place.X, place.Y))])
            { ComesTogether = true, Lowest = Wedding.Lower.Position.Y - 60 };
        await Choose(arch, static some => some.Pressed(), choice =>
        {
            buttonhole.Thread(choice.Picture, 1);
            return roses.Lay(choice);
        });
    }

    /// <summary>Two white candles wait for a flame. It leaps from one to the other, and they take its colour.</summary>
    async Task Light(Tray candelabrum, Tier top)
    {
        Candle[] couple = [Wedding.Bride, Wedding.Groom];
        await InARow(couple, 0.15f, candle => candle.ComeOnto(top));
        await Choose(candelabrum, some => some.DroppedOn([.. couple.Select(static candle => candle.Body)]), async choice =>
        {
            var from = choice.Start;
            foreach (var candle in couple.OrderBy(candle => Vector2.Distance(candle.Flame, from)))
            {
                await candle.Light(candles[choice.Index], from);
                from = candle.Flame;
            }
        });
    }

    /// <summary>What is shaken loses a few at once.</summary>
    protected override void Rub(TrayChoice choice)
    {
        if (choice.Tray != baskets || Game.Clock.Now < nextFall) return;
        nextFall = Game.Clock.Now + 0.12f;
        Wedding.Strew(choice);
    }
}
