namespace Pipkin.Games.Puzzles.FruitSkewer;

/// <summary>Seven fruits slide down onto the skewer, and the cat's head follows each of them.</summary>
sealed class Sliding : Panel<FruitSkewerGame>
{
    const float Slot = 170;
    readonly Glass Glass;
    readonly Slide Slide;
    readonly Thing LeftBoard, RightBoard;
    readonly Supply[] Supplies;
    readonly Image BinButton;
    readonly Character Cat;
    readonly List<Image> sent = [];                  // down the slide, and not taken back

    public Sliding(FruitSkewerGame game) : base(game)
    {
        (Glass, Cat) = (game.Glass, game.Guest);
        (LeftBoard, RightBoard) = (new(this, -800, -40), new(this, 800, 40));
        Supplies =
        [
            .. Fill(LeftBoard, Sweets.Strawberry, Sweets.Orange, Sweets.KiwiHalf, Sweets.Plum),
            .. Fill(RightBoard, Sweets.Peach, Sweets.LimeSlice, Sweets.Raspberry, Sweets.LemonSlice),
        ];
        Slide = new(this, 0, 305);
        BinButton = new(this, Interface.ButtonBin, 420, -400, 140, Layers.Controls);
        ComeLater(LeftBoard, RightBoard, BinButton);
    }

    static Supply[] Fill(Thing board, params Picture[] fruit) => [.. fruit.Select((picture, i) => new Supply(board, picture, 0, Slot * (1.5f - i), Slot - 14))];

    protected override async Task Steps()
    {
        Stand(pipkin: -430);
        Alongside(Cat.Enter());
        await Fetch(0, -371);
        Alongside(Glass.Spear());
        await Enter(LeftBoard, RightBoard);
        while (sent.Count < Glass.Room)
        {
            var taken = await Any(OneOf(Supplies.Select(static supply => supply.Ready)).DroppedOn(Slide, Glass).Saying(Voices.PutItIn).Quietly(),
                OneOf([BinButton]).Pressed().TakesBack());
            if (taken == BinButton) { await TakeBack(); continue; }
            Supplies.Single(supply => supply.Ready == taken).Refill();
            sent.Add(taken);
            Alongside(Whizz(taken));
            if (!BinButton.IsVisible) Alongside(BinButton.PopUp());
        }
        await Until(() => Glass.IsFull);
        BinButton.Leave();
        Game.Stars.Add(new(Cat));
        Cat.Wobble(14, 3);
        await Next();
    }

    async Task Whizz(Image fruit)
    {
        await Slide.Ride(fruit);
        if (sent.Contains(fruit)) await Glass.Catch(fruit);
    }

    async Task TakeBack()
    {
        if (sent.Count == 0) { Glass.Wobble(); return; }
        var last = sent[^1];
        sent.Remove(last);
        Glass.GiveBack(last);
        last.PutOn(this);
        Game.Play(Effects.Select);
        await last.JumpTo(BinButton.Position, 300, 0.5f);
        last.Remove();
    }

    // Down, up, down: she can't help it.
    protected override void Advance(float seconds)
    {
        if (IsVisible) Cat.Stares = Slide.Latest;
    }
}
