namespace Pipkin.Games.Meals.Sushi;

/// <summary>The plate changes its colour under the sushi.</summary>
sealed class PlateChoice : Panel
{
    readonly Tray Plates;

    public PlateChoice(SushiGame game) : base(game)
    {
        Plates = new(this, SushiGame.Plates, size: 170);
        foreach (var choice in Plates.Choices.TakeLast(2)) choice.Lock();
    }

    protected override async Task Steps()
    {
        Serve(0, -330, scale: 1.15f);
        await Plates.Open();
        var isChosen = false;
        await using (Allow(OneOf(Plates.Choices).Pressed().Saying(Voices.ChooseOne), Wear))
        {
            await Until(() => isChosen);
            await Next(withCamera: true);
        }

        async Task Wear(TrayChoice choice)
        {
            if (!await choice.Unlock(Game.App)) return;
            Game.App.Backstage.Values.PlateId = choice.Index;
            (Dish.Picture, isChosen) = (choice.Picture, true);
            Game.Play(Effects.DropPlate);
            Cheer(Dish);
            await Dish.Hop();
        }
    }
}
