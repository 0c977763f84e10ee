namespace Pipkin.Games.Desserts.ChocolateDonut;

/// <summary>All three donuts are there as soon as a shape is chosen, and change when the child likes another one better.</summary>
sealed class Rolling(ChocolateDonutGame game) : DonutDough(game, Palette.MeatCooked, look: static _ => Feathers.Few, ball: Pictures.Dough)
{
    const string HasChosen = "oneTime";

    protected override async Task Steps()
    {
        game.Stored.Set(HasChosen, 0);
        await using (await Roll(Choose)) await Next();
    }

    Task Choose(TrayChoice choice)
    {
        game.Shape = ShapeOf(choice);
        game.Stored.Set("DonutShape", choice.Index);
        game.Stored.Set(HasChosen, 1);
        if (Dough.IsVisible) Game.Play(Effects.Squeak);
        Dough.IsVisible = false;
        foreach (var donut in Cut)
        {
            donut.Picture = game.Shape.Raw;
            Alongside(donut.PopUpAnew());
        }
        return Task.CompletedTask;
    }
}
