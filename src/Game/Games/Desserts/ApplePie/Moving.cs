namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>Somebody lives in the apple. He packs, and moves next door before it is peeled and cut.</summary>
sealed class Moving(ApplePieGame game) : Panel<ApplePieGame>(game)
{
    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        var board = new Item(this, Vessels.CuttingBoard, 0, -300, 700);
        var apple = new Food(this, Sweets.AppleRed, 0, -190, 380, order: 3) { Looks = [Sweets.AppleRedPeel4] };
        var nextDoor = new Item(this, Worm.NextDoor, -650, -230, 360);
        var here = new Worm(apple, 10, -50);
        var there = new Worm(nextDoor, 10, -50);
        var peeler = new Tool(this, Craft.Peeling with { Chips = Vegetables.ApplePeel, Strips = 1 }, 440, -230);
        var knife = new Tool(this, Craft.Cutting, 440, -230);
        var bowl = new Vessel(this, ApplePieGame.Hat, 590, -215, 440);
        ComeLater(board, nextDoor, apple, peeler, knife, bowl);
        Stand(pipkin: 735, guest: 300);
        await board.Enter();
        Alongside(nextDoor.Enter());
        await apple.DropIn();
        await Pack();
        Alongside(here.MoveTo(there));
        await peeler.Enter();
        await peeler.WorkOn(apple);
        peeler.Leave();
        Thing[] curls = [.. Children.Where(static thing => thing.Name == Vegetables.ApplePeel.Name)];
        foreach (var curl in curls) curl.Order = apple.Order - 1;
        Cheer(apple);
        await knife.Enter();
        apple.Looks = [Pictures.AppleHalf, Pictures.AppleCut1, Pictures.AppleCut2, Sweets.AppleChopped];
        apple.Picture = Sweets.AppleRedPeel4;
        await knife.WorkOn(apple, each: SweepUp, cuts: [0.5f, 0.7f, 0.5f, 0.3f]);
        knife.Leave();
        await bowl.Enter();
        await bowl.Takes(apple, Voices.Apple);
        await Next(bowl);

        // With the first cut the peel is gone.
        void SweepUp() => Array.ForEach(curls, static curl => curl.FadeTo(0));

        // Good morning! Oh. One moment, please.
        async Task Pack()
        {
            var suitcase = Game.Suitcase;
            await here.LookOut();
            await After(0.3f);
            await here.GoIn();
            suitcase.PutOn(Game.Guest);
            (suitcase.IsVisible, suitcase.Scale, suitcase.Position) = (true, new(0.2f), Game.Guest.ToLocal(apple.Place));
            Play(Effects.Boing);
            suitcase.ScaleTo(1, 0.5f);
            suitcase.JumpTo(ApplePieGame.AtHerSide, 120, 0.5f);
            Game.Guest.Cheer();
            await here.LookOut();
        }
    }
}
