namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>The cake stands in the middle, and its friends look on from both sides.</summary>
abstract class Dressing : Panel
{
    protected static readonly Palette[] Colours = [Palette.White, Palette.Pink, Palette.Butter, Palette.Sky, Palette.Chocolate, Palette.Plum];
    protected readonly WeddingCakeGame Wedding;

    protected Dressing(WeddingCakeGame game) : base(game) => Wedding = game;

    /// <summary>The child tries one or the other until it is content.</summary>
    protected async Task Choose(Tabs tabs)
    {
        Stand(pipkin: -585, guest: 585);
        await tabs.DecorateInTurn();
        await CloseOffers();
        tabs.Hide();
    }

    /// <summary>The child moves this over the cake.</summary>
    protected virtual void Rub(TrayChoice choice) { }

    protected override void Advance(float seconds)
    {
        if (Game.Loop.Pointer.Held is TrayChoice choice && choice.Tray.Parent == this && Dish.Covers(choice.Place)) Rub(choice);
    }
}
