namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>
/// On the night train. An apple as large as a house is one: it has windows, a door and a chimney. Who lives there packs, and moves next door before it is peeled and cut.
/// </summary>
sealed class Moving(ApplePieGame game) : Panel<ApplePieGame>(game, Pictures.Compartment)
{
    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        var board = new Item(this, Vessels.CuttingBoard, 0, -335, 900);
        var apple = new Food(this, Sweets.AppleRed, 0, -95, 660, order: 3) { Looks = [Pictures.ApplePeeled] };
        var house = new Image(apple, Pictures.AppleHouse, width: apple.Width, order: 1) { LetsPressesThrough = true };
        var smoke = new Particles(house, Sprays.Steam with { Width = (30, 90), Area = new(12, 4), Rate = 4 }, -175, 280, order: -1) { Flows = true };
        var nextDoor = new Item(this, Worm.NextDoor, -690, -255, 360);
        var here = new Worm(new Thing(apple, -36, -188, order: 2) { Scale = new(1.75f) }, 0, 0);
        var there = new Worm(nextDoor, 10, -50);
        var peeler = new Tool(this, Craft.Peeling with { Chips = Vegetables.ApplePeel, Strips = 1 }, 500, -230);
        var knife = new Tool(this, Craft.Cutting, 500, -230);
        var bowl = new Vessel(this, ApplePieGame.Hat, 590, -215, 440);
        ComeLater(board, nextDoor, apple, peeler, knife, bowl);
        Stand(pipkin: -600, guest: 620);
        Game.House.IsVisible = false;                // here it is, from near
        await board.Enter();
        Alongside(nextDoor.Enter());
        await apple.DropIn();
        await Pack();
        Alongside(here.MoveTo(there));
        smoke.Flows = false;
        house.PopOff();                              // he takes all of it along
        await peeler.Enter();
        await peeler.WorkOn(apple);
        peeler.Leave();
        Thing[] curls = [.. Children.Where(static thing => thing.Name == Vegetables.ApplePeel.Name)];
        Alongside(InARow(curls, 0.15f, Spike));
        Cheer(apple);
        await knife.Enter();
        apple.Looks = [Pictures.AppleHalf, Pictures.AppleCut1, Pictures.AppleCut2, Sweets.AppleChopped];
        apple.Picture = Pictures.ApplePeeled;
        await knife.WorkOn(apple, cuts: [0.5f, 0.7f, 0.5f, 0.3f]);
        knife.Leave();
        apple.ScaleTo(0.62f);
        apple.MoveTo(-60, -205);
        await bowl.Enter();
        await bowl.Takes(apple, Voices.Apple);
        await Next(bowl);

        // Whatever flies near his spikes sticks there, and peel makes fine curls.
        async Task Spike(Thing curl)
        {
            var place = new Vector2(Game.Loop.Random.Next(-80, 80), Game.Loop.Random.Next(120, 165));
            curl.PutOn(Game.Guest);
            curl.Order = 6;
            await curl.JumpTo(place, 160, 0.45f, turn: 360);
            Play(Effects.Thwip);
            Game.Guest.Smile();
        }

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
            suitcase.JumpTo(ApplePieGame.AtHisSide, 120, 0.5f);
            Game.Guest.Cheer();
            await here.LookOut();
        }
    }
}
