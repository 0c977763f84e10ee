/*
 * Lets the child recolour the game's own fillet, which lies on a board for now and goes on to the
 * later panels in the chosen colour. Each choice on the tray calls Wear until Next is done.
 */
namespace Pipkin.Games.Meals.Salmon;

/// <summary>Which fish is it today? A conjurer lets everybody draw a card.</summary>
sealed class FishChoice(SalmonGame game) : Panel<SalmonGame>(game)
{
    protected internal override View View { get; } = new(-330, new(1.5f), 1.3f);

    protected internal override void TidyUp() => Game.Town.Stand(View.Usual);

    protected override async Task Steps()
    {
        var board = new Item(this, Vessels.CuttingBoard, 0, -285, 800);
        var (fish, fishes) = (Game.Fish, SalmonGame.Fishes);
        // Made from Fishes in order, so a choice's index finds its colour in Wear; the key is the
        // one under which the game looks up the colour when it starts.
        var salver = new Tray(this, [.. fishes.Select(fish => Mains.SalmonFillet.Recoloured(Palette.Coral, fish))],
            TrayLook.Held(Pictures.Card, 222, fishes.Length, y: 0, size: 180, open: new(-70, 385)) with { Noise = Effects.CardSlide, Sway = 1.5f }) { Key = "Fish" };
        salver.Lock(last: 2);
        ComeLater(board);
        Game.Town.Stand(View);
        fish.PutOn(board, 0, 70);
        fish.Scale = new(1.5f);
        fish.IsVisible = true;
        await board.Enter();
        Game.Speaker.Say(Voices.Welcome);
        await Game.Bow();
        // Only after the bow, because Carry reckons the paw's place from where the waiter stands.
        Game.Carry();
        await using (await salver.TryOn(Wear)) await Next();
        await Game.Guest.Left.DrawBack();

        Task Wear(TrayChoice choice)
        {
            fish.Colour(fishes[choice.Index]);
            Play(Effects.DropPlate);
            Cheer(fish);
            fish.Hop();
            return Task.CompletedTask;
        }
    }
}
