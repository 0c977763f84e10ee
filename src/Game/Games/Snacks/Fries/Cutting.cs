namespace Pipkin.Games.Snacks.Fries;

/// <summary>
/// Pipkin swings, with a potato from his hat in his lap. When he is let go it flies through the wires of a garden fence: twang! The third time he forgets to hold on.
/// </summary>
sealed class Cutting(FriesGame game) : Panel<FriesGame>(game)
{
    protected override async Task Steps()
    {
        var cut = 0;
        Food[] potatoes = [.. FriesGame.OnHat.Select(place => Passing(new Food(Game.Pipkin, Vegetables.PotatoPeeled, place.X, place.Y, 156, order: 6) { IsLoose = true }))];
        var swing = new Swing(this, -400, -180, Game.Pipkin);
        var fence = new Item(this, Pictures.WireFence, 190, -175, 590);
        var bowl = new Vessel(this, FriesGame.Tub, 690, -265, 560);
        Game.Guest.PutOn(fence, 0, 352);             // he looks over it
        (Game.Guest.Order, Game.Guest.IsVisible, Game.Guest.IsOnItsFeet) = (-2, true, false);
        var heap = bowl.Heap(Mains.FrenchFriesRaw, 0.95f);
        ComeLater(swing, fence, bowl);
        await Enter(swing, fence, bowl);
        List<Task> flights = [];
        await PotatoPlate.AreBrought(potatoes, swing, Voices.PutItIn, async potato =>
        {
            potato.ScaleTo(1.7f, 0.3f);
            await swing.Throws(potato);
            flights.Add(Cut(potato));                // the next one may sit down meanwhile
        });
        Alongside(LetGo());
        await Task.WhenAll(flights);
        await Next();

        // Over the fence, and head over heels among all that is cut.
        async Task LetGo()
        {
            Play(Effects.Whee, speed: 1.3f);
            Game.Pipkin.TurnTo(-360, 0.4f);
            await Game.Pipkin.GetOn(bowl, new(0, 262), 0.95f, order: 0);
            Play(Effects.Splash);
            _ = new Image(bowl, Mains.FrenchFriesRaw, 0, 68, 430) { LetsPressesThrough = true };
            bowl.Wobble(9);
            Game.Guest.Cheer();
            Game.Pipkin.Cheer(3);
        }

        async Task Cut(Food potato)
        {
            await FlyThrough(potato);
            Alongside(heap.Rise(0.3f, to: 0.3f + 0.7f * ++cut / potatoes.Length));
            Cheer(bowl);
        }

        async Task FlyThrough(Food potato)
        {
            potato.PutOn(fence);
            potato.Order = -1;
            potato.TurnTo(360, 0.3f);
            await potato.MoveTo(0, 0, 0.3f, ease: Ease.Linear);
            Scene.PlayNote(Effects.Twang, 2 * cut);
            fence.Wobble(8);
            foreach (var thing in (Thing[])[Game.Pipkin, Game.Guest, bowl]) thing.Hop(50, 0.35f);
            Game.Guest.Cheer();
            (potato.Picture, potato.Width, potato.Order, potato.IsOnTop) = (Mains.FrenchFriesRaw, 360, 1, true);
            await potato.JumpTo(fence.ToLocal(bowl.Place + new Vector2(0, 60)), 220, 0.45f);
            potato.IsVisible = false;
            Play(Effects.DropSoft);
        }
    }

    protected internal override void TidyUp()
    {
        Game.Pipkin.ComeBack(Game, -515);
        Game.Guest.ComeBack(Game, 580);
    }
}
