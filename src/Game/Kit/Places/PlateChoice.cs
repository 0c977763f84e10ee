/*
 * Runs a panel on which pressing a plate passes its number to keep, puts the plate under the dish
 * and lets Steps go on.
 */
namespace Pipkin.Kit;

/// <summary>A panel: the child chooses the plate, which changes under the dish.</summary>
public sealed class PlateChoice : Panel
{
    readonly Action<int> keep;
    readonly Tray Plates;

    /// <param name="keep">Told the number of the plate.</param>
    public PlateChoice(Game game, Picture[] plates, Action<int> keep) : base(game)
    {
        this.keep = keep;
        Plates = new(this, plates, size: 170);
        // The last two start locked; with two plates or fewer, that is all of them.
        foreach (var choice in Plates.Choices.TakeLast(2)) choice.Lock();
    }

    protected override async Task Steps()
    {
        Serve(0, -330, scale: 1.15f);
        StandAside();
        await Plates.Open();
        var isChosen = false;
        await using (Allow(OneOf(Plates.Choices).Pressed().Saying(Voices.ChooseOne), Wear))
        {
            await Until(() => isChosen);
            // Still inside the using, so another plate can be pressed until this is over.
            await Next(withCamera: true);
        }

        async Task Wear(TrayChoice choice)
        {
            // On false nothing is kept, and isChosen stays as it was.
            if (!await choice.Unlock(Game.App)) return;
            keep(choice.Index);
            (Dish.Picture, isChosen) = (choice.Picture, true);
            Game.Play(Effects.DropPlate);
            Cheer(Dish);
            await Dish.Hop();
        }
    }
}
