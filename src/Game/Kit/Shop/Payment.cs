namespace Pipkin.Kit;

/// <summary>Who has eaten pays, by card or in cash. A friend sits at the till.</summary>
public sealed class Payment : Paying
{
    static readonly (Picture Button, Picture Mark)[] shapes =
    [
        (Interface.ButtonShapeStar, Interface.ReceiptStar),
        (Interface.ButtonShapeSquare, Interface.ReceiptSquare),
        (Interface.ButtonShapeCircle, Interface.ReceiptCircle),
    ];
    static readonly Sound[] beeps = [Effects.KeyBeep3, Effects.KeyBeep2, Effects.KeyBeep1];
    readonly Thing Reader;
    readonly Image Card, PlacedCard, Receipt;
    readonly Item Till;
    readonly Image[] Notes;

    public Payment(Game game, Faces cashier, Picture change) : base(game, cashier: cashier)
    {
        Change = new(this, change, 230, 60, change.WidthIn(150), order: 6) { IsVisible = false };
        Reader = new(this, -420, -255);
        Receipt = new(Reader, Interface.Receipt, 0, 0, 150, order: -1);
        _ = new Item(Reader, Appliances.CardReader, 0, 0, 230);
        PlacedCard = new(Reader, Appliances.CardReaderCard, 0, 0, 230, order: 2) { IsVisible = false };
        Card = new Flat(this, Appliances.BankCard, -740, -340, 260);
        Till = new(this, Appliances.TillOpen, 600, -200, 480);
        Notes = LayNotes(new(130, -300), new(45, -45), 280);
    }

    /// <summary>First the notes, and then the card: it is that expensive here.</summary>
    public bool TakesBoth { get; init; }

    protected override async Task Pay()
    {
        var (byCard, inCash) = (OneOf([Card]).DroppedOn(Reader).Saying(Voices.PleasePay), OneOf(Notes).DroppedOn(Till).Saying(Voices.PleasePay));
        var taken = await (TakesBoth ? inCash : Any(byCard, inCash));
        if (taken != Card) await PutIn(taken);
        Alongside(Leave([Till, .. Notes]));
        if (TakesBoth) taken = await byCard;
        if (taken == Card) await Read();
        else Alongside(Leave([Reader, Card]));
    }

    /// <summary>The reader swallows the card and prints a receipt.</summary>
    async Task Read()
    {
        Card.PutOn(Reader);
        Alongside(Card.TurnTo(90, 0.25f));
        await Card.MoveTo(0, -150, 0.25f);
        (Card.IsVisible, PlacedCard.IsVisible) = (false, true);
        Game.Play(Effects.CardSlide);
        await After(0.2f);
        Game.Play(Effects.Receipt);
        await Receipt.MoveTo(0, 300, 0.4f);
        Receipt.PutOn(this);
        Receipt.Order = 4;
        Alongside(Reader.Leave());
        Alongside(Receipt.ScaleTo(2));
        await Receipt.MoveTo(140, -180);
        if (!TakesBoth) await Stamp();
        Alongside(Receipt.MoveTo(140, 900));
    }

    /// <summary>Three shapes to press, and each of them appears on the receipt.</summary>
    async Task Stamp()
    {
        var buttons = shapes.Select((shape, i) => new Image(this, shape.Button, -740 + 190 * i, -370, 170) { Scale = Vector2.Zero }).ToArray();
        foreach (var button in buttons)
        {
            Alongside(button.ScaleTo(1, 0.25f, ease: Ease.Back));
            await After(0.12f);
        }
        var first = await OneOf(buttons).Pressed().Saying(Voices.PressIt);
        foreach (var (i, button) in buttons.OrderBy(button => button != first).Index())        // the others follow
        {
            Game.Play(beeps[i]);
            var mark = new Image(Receipt, shapes.First(shape => shape.Button == button.Picture).Mark, width: Receipt.Width, order: 1) { Scale = new(1.6f) };
            Alongside(mark.ScaleTo(1, 0.3f));
            await button.ScaleTo(0, 0.25f);
        }
    }

    /// <summary>One note brings the others.</summary>
    async Task PutIn(Thing first)
    {
        Game.Play(Effects.CashRegister);
        foreach (var (place, note) in Notes.OrderBy(note => note != first).Index())
        {
            note.PutOn(Till);
            Alongside(note.ScaleTo(0.3f, 0.3f));
            await note.MoveTo(96 * place - 144, -118, 0.3f);
            Game.Play(Effects.Page);
        }
        Till.Picture = Appliances.TillClosed;
        foreach (var note in Notes) note.IsVisible = false;
        Game.Play(Effects.Coin);
    }
}
