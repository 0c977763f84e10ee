namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>One of two lipsticks, what makes it soft, and eight jars of glitter.</summary>
sealed class Shelf : SmallShop
{
    readonly Article[] Lipsticks;

    public Shelf(LipstickShopGame game, Goods[][] lists) : base(game, game.Trolley, lists, 150)
    {
        Lipsticks = [.. new[] { Palette.Plum, Palette.Teal }.Select((colour, i) =>
            new Article(this, new(Street.Lipstick.Recoloured(Palette.Plum, colour), Voices.ChooseOne, 5), 50 + 190 * i, -430, 230, order: 2))];
        Wait(Lipsticks);
    }

    protected override async Task Arrive()
    {
        await base.Arrive();
        foreach (var lipstick in Lipsticks) await lipstick.PopUp();
        var chosen = await OneOf(Lipsticks).DroppedOn(Trolley).Saying(Voices.ChooseOne);
        Alongside(Lipsticks.First(other => other != chosen).Leave());
        await Trolley.Load(chosen);
        Cheer(Trolley);
    }
}
