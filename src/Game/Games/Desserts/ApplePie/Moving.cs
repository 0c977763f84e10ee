namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>Somebody lives in the apple. He packs, and moves next door before it is peeled and cut.</summary>
sealed class Moving : Panel<ApplePieGame>
{
    readonly Item Board, NextDoor;
    readonly Food Apple;
    readonly Tool Peeler, Knife;
    readonly Vessel Bowl;
    readonly Worm Here, There;

    public Moving(ApplePieGame game) : base(game)
    {
        Board = new(this, Vessels.CuttingBoard, 0, -300, 700);
        Apple = new(this, Sweets.AppleRed, 0, -190, 380, order: 3) { Looks = [Sweets.AppleRedPeel4] };
        NextDoor = new(this, Worm.NextDoor, -650, -230, 360);
        (Here, There) = (new(Apple, 10, -50), new(NextDoor, 10, -50));
        Peeler = new(this, Craft.Peeling with { Chips = Vegetables.ApplePeel, Strips = 1 }, 440, -230);
        Knife = new(this, Craft.Cutting, 440, -230);
        Bowl = new(this, Ware.BowlTeal, 590, -215, 440);
        ComeLater(Board, NextDoor, Apple, Peeler, Knife, Bowl);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 620, guest: 200);
        await Board.Enter();
        Alongside(NextDoor.Enter());
        await Apple.DropIn();
        await Pack();
        Alongside(Here.MoveTo(There));
        await Peeler.Enter();
        await Peeler.WorkOn(Apple);
        Alongside(Peeler.Leave());
        Thing[] curls = [.. Children.Where(static thing => thing.Name == Vegetables.ApplePeel.Name)];
        foreach (var curl in curls) curl.Order = Apple.Order - 1;
        Cheer(Apple);
        await Knife.Enter();
        Apple.Looks = [Pictures.AppleHalf, Pictures.AppleCut1, Pictures.AppleCut2, Sweets.AppleChopped];
        Apple.Picture = Sweets.AppleRedPeel4;
        await Knife.WorkOn(Apple, each: SweepUp, cuts: [0.5f, 0.7f, 0.5f, 0.3f]);
        Alongside(Knife.Leave());
        await Bowl.Enter();
        await Bowl.Takes(Apple, Voices.Apple);
        await Next(Bowl);

        // With the first cut the peel is gone.
        void SweepUp() => Array.ForEach(curls, static curl => Alongside(curl.FadeTo(0)));
    }

    /// <summary>Good morning! Oh. One moment, please.</summary>
    async Task Pack()
    {
        var suitcase = Game.Suitcase;
        await Here.LookOut();
        await After(0.3f);
        await Here.GoIn();
        suitcase.PutOn(Game.Guest);
        (suitcase.IsVisible, suitcase.Scale, suitcase.Position) = (true, new(0.2f), Game.Guest.ToLocal(Apple.Place));
        Game.Play(Effects.Boing);
        Alongside(suitcase.ScaleTo(1, 0.5f));
        Alongside(suitcase.JumpTo(new(-185, -165), 120, 0.5f));
        Game.Guest.Cheer();
        await Here.LookOut();
    }
}
