namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>One of two lipsticks, what makes it soft, and eight jars of glitter.</summary>
sealed class Shelf : Shopping
{
    readonly Article[] Lipsticks;

    public Shelf(LipstickShopGame game, Goods[][] lists) : base(game, game.Trolley, new(game, 330, 330, 380), lists, [.. Places()], 150)
    {
        _ = new Image(this, Appliances.ShopShelf, -440, -110, 680) { IsFixed = true };
        Lipsticks = [.. new[] { Palette.Plum, Palette.Teal }.Select((colour, i) =>
            new Article(this, new(Pictures.Lipstick.Recoloured(Palette.Plum, colour), Voices.ChooseOne, 5), 50 + 190 * i, -430, 230, order: 2))];
        Wait(Lipsticks);
    }

    /// <summary>Four on each of the three boards.</summary>
    static IEnumerable<(float, float)> Places() =>
        from row in Enumerable.Range(0, 3)
        from column in Enumerable.Range(0, 4)
        select (-650f + 140 * column, 30f - 189 * row);

    protected override async Task Arrive()
    {
        Alongside(Game.Pipkin.SlideTo(x: 40));
        Game.Guest.Position = new(690, 150);
        Alongside(Game.Guest.Enter(0.8f));
        await Trolley.RollTo(this, 600, -190);
        foreach (var lipstick in Lipsticks) await lipstick.PopUp();
        var chosen = await OneOf(Lipsticks).DroppedOn(Trolley).Saying(Voices.ChooseOne);
        Alongside(Lipsticks.First(other => other != chosen).Leave());
        await Trolley.Load(chosen);
        Cheer(Trolley);
    }
}
