namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>The cake stands large in the middle, gifts come from its left, and its friends look on from the right.</summary>
abstract class Dressing : Panel
{
    protected static readonly Palette[] Colours = [Palette.White, Palette.Pink, Palette.Butter, Palette.Sky, Palette.Chocolate, Palette.Plum];
    protected readonly WeddingCakeGame Wedding;

    protected Dressing(WeddingCakeGame game) : base(game) => Wedding = game;

    protected Task FetchCake()
    {
        Stand(pipkin: 785, guest: 455);
        return Fetch(-90, -240, WeddingCakeGame.Near);
    }

    /// <summary>The child takes one or the other until it is content. Who only taps has meant it, too.</summary>
    /// <param name="take">What the hand does with this kind.</param>
    protected async Task Choose(Tray gifts, Func<Choice<TrayChoice>, Invitation<TrayChoice>> take, Func<TrayChoice, Task> serve)
    {
        var all = OneOf(gifts.Choices);
        var taken = Any(take(all), Any(all.LetGoOn(Dish), all.Pressed()).TakesBack());
        gifts.Open();
        await serve(gifts.Take(await taken.Saying(Voices.DecorateIt)));
        await using (Allow(taken.TakesBack(), choice => serve(gifts.Take(choice)))) await Tick();
        gifts.Close();
    }

    /// <summary>The child moves this over the cake.</summary>
    protected virtual void Rub(TrayChoice choice) { }

    protected override void Advance(float seconds)
    {
        if (Game.Loop.Pointer.Held is TrayChoice choice && choice.Tray.Parent == this && Dish.Covers(choice.Place)) Rub(choice);
    }
}
