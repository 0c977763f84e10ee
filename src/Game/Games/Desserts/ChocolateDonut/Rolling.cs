namespace Pipkin.Games.Desserts.ChocolateDonut;

/// <summary>All three donuts are there as soon as a shape is chosen, and change when the child likes another one better.</summary>
sealed class Rolling(ChocolateDonutGame game) : DonutDough(game, Palette.MeatCooked)
{
    protected override async Task Steps()
    {
        await using (await Roll(Choose)) await Next();
    }

    Task Choose(TrayChoice choice)
    {
        game.Shape = ShapeOf(choice);
        game.Stored.Set("DonutShape", choice.Index);
        if (Dough.IsVisible) Game.Play(Effects.Squeak);
        Dough.IsVisible = false;
        foreach (var donut in Cut)
        {
            donut.Picture = game.Shape.Raw;
            (donut.IsVisible, donut.Scale) = (true, new(0.3f));
            donut.ScaleTo(1, 0.4f, ease: Ease.Back);
        }
        return Task.CompletedTask;
    }
}
