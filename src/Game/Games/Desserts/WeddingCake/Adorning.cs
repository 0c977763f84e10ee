namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>Strings of pearls, a ring of roses, or each rose where the child lets it go, two candles, and a rain of petals.</summary>
sealed class Adorning(WeddingCakeGame game) : Dressing(game)
{
    static readonly Palette[] candles = [Palette.White, Palette.Pink, Palette.Sky, Palette.Butter, Palette.Leaf, Palette.Plum];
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

    Tab? petals;
    float nextFall;

    protected override async Task Steps()
    {
        var (pearlGarland, buttonhole, tabs) = (new Garland(), new Garland(), new Tabs(this, Gifts.Bells));
        var rim = Enumerable.Range(-3, 7).Select(i => Wedding.Lower.Position + Wedding.Lower.Round(i * 29, 1.1f, radius: 0.84f));
        var roses = new Garnish(Dish, 74, [.. rim.Select(static place => (place.X, place.Y))])
            { ComesTogether = true, Lowest = Wedding.Lower.Position.Y - 60 };
        List<Layer> strewn = [];
        tabs.Add(Pictures.Pearl, pearls, choice => pearlGarland.Wear(choice.Picture, choice.Start), locked: 1, Gifts.Jewels);
        tabs.Add(Pictures.Rose, kinds, choice =>
        {
            Alongside(buttonhole.Wear(choice.Picture));
            return roses.Lay(choice);
        }, locked: 2, Gifts.Arch);
        tabs.Add(Pictures.Candles, [.. candles.Select(colour => Pictures.Candles.Recoloured(Palette.Pink, colour))], Light, locked: 2, Gifts.Chandelier);
        petals = tabs.Add(Pictures.Handful, [.. PetalRain.Colours.Select(colour => Pictures.Handful.Recoloured(Palette.Pink, colour))],
            choice => Wedding.Rain.Strew(strewn, PetalRain.Colours[choice.Index]), locked: 1);
        ComeLater(petals);
        var tiers = Dish.Children.OfType<Tier>().ToArray();
        foreach (var tier in tiers)
        {
            pearlGarland.Hang(tier, Swags(tier), 0.045f * tier.Width, order: 2);
            strewn.Add(new(tier, 0, 0, tier.Width, order: 3));
        }
        // The guests wear the same: a string of pearls, and a rose in the buttonhole.
        pearlGarland.Hang(Game.Guest, Enumerable.Range(-4, 9).Select(static i => new Vector2(19 * i, -142 + 1.6f * i * i)), 24, order: 2);
        buttonhole.Hang(Game.Pipkin, [new(62, -135)], 62, order: 9);
        foreach (var candle in new[] { Wedding.Bride, Wedding.Groom }) candle.Position = new(candle.Position.X, tiers[1].Position.Y + tiers[1].Top.Y - 8);
        await Fetch(0, -264, scale: 1.08f);
        Alongside(Wedding.Witness.Cry());
        Alongside(BreakBeforePetals());
        await Choose(tabs);

        async Task BreakBeforePetals()
        {
            await Until(() => petals.IsVisible);
            Game.App.ShowInterstitial();
        }
    }

    /// <summary>What is shaken loses a few at once.</summary>
    protected override void Rub(TrayChoice choice)
    {
        if (choice.Tray != petals?.Tray || Game.Clock.Now < nextFall) return;
        nextFall = Game.Clock.Now + 0.12f;
        Wedding.Strew(choice);
    }

    /// <summary>Pearls hang in four bows round its front.</summary>
    static IEnumerable<Vector2> Swags(Tier tier) => Enumerable.Range(0, 21).Select(i =>
    {
        var part = i % 5 / 5f;
        return tier.Round(i * 7.6f - 76, 0.82f - 4 * part * (1 - part) * 0.4f, radius: 1.02f);
    });

    Task Light(TrayChoice choice)
    {
        foreach (var candle in new[] { Wedding.Bride, Wedding.Groom }) candle.Light(candles[choice.Index], choice.Start);
        Play(Effects.Sparkle);
        return After(0.5f);
    }
}
