namespace Pipkin.Games.Snacks.Fries;

/// <summary>Potatoes are fetched down from Pipkin's hat, sit on a swing, and fly through the wires of a garden fence: twang! Everything on the table jumps.</summary>
sealed class Cutting(FriesGame game) : Panel<FriesGame>(game)
{
    protected override async Task Steps()
    {
        var cut = 0;
        Food[] potatoes = [.. FriesGame.OnHat.Select(place => Passing(new Food(Game.Pipkin, Vegetables.PotatoPeeled, place.X, place.Y, 156, order: 6) { IsLoose = true }))];
        var swing = new Swing(this, -270, -230);
        var fence = new Item(this, Pictures.WireFence, 165, -150, 590);
        var bowl = new Vessel(this, FriesGame.Tub, 690, -265, 560);
        var heap = bowl.Heap(Mains.FrenchFriesRaw, 0.95f);
        ComeLater(swing, fence, bowl);
        Stand(pipkin: -515, guest: 580);
        await Enter(swing, fence, bowl);
        List<Task> flights = [];
        await PotatoPlate.AreBrought(potatoes, swing, Voices.PutItIn, async potato =>
        {
            potato.ScaleTo(1.9f, 0.3f);
            await swing.Throws(potato, Game.Pipkin);
            flights.Add(Cut(potato));                // the next one may sit down meanwhile
        });
        await Task.WhenAll(flights);
        await Next();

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
}
