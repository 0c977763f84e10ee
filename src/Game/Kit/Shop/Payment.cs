namespace Pipkin.Kit;

/// <summary>Who has eaten pays, by card or in cash. A friend sits at the till.</summary>
public sealed class Payment : Paying
{
    readonly Wallet Wallet;
    readonly Thing Reader;
    readonly Image Card, PlacedCard, Receipt;
    readonly Item Till;
    readonly Flat[] Notes;

    public Payment(Game game, Faces cashier, Picture change) : base(game, cashier: cashier)
    {
        Wallet = new(this, -550, -300, 620);
        Change = new(this, change, 230, 60, change.WidthIn(150), order: 6);
        Reader = new(this, 600, -230);
        Receipt = new(Reader, Interface.Receipt, 0, 0, 150, order: -1);
        _ = new Item(Reader, Appliances.CardReader, 0, 0, 250);
        PlacedCard = new(Reader, Appliances.CardReaderCard, 0, 0, 250, order: 2) { IsVisible = false };
        Card = new Flat(this, Appliances.BankCard, -550, -300, 300);
        Till = new(this, Appliances.TillOpen, 600, -200, 480);
        Notes = LayNotes(new(-700, -300), new(320, 0), 300);
        ComeLater([Change, Reader, Card, Till, .. Notes]);
    }

    /// <summary>First the notes, and then the card: it is that expensive here.</summary>
    public bool TakesBoth { get; init; }

    protected override async Task Pay()
    {
        var isCard = !TakesBoth && await Wallet.IsCard();
        if (!isCard) await PayInCash();
        if (TakesBoth) Alongside(Till.Leave());
        if (TakesBoth || isCard) await PayByCard();
    }

    async Task PayInCash()
    {
        Game.Play(Effects.CashRegister);
        foreach (var thing in (Thing[])[Till, .. Notes]) Alongside(thing.SlideIn());
        var taken = 0;
        await Wallet.PutIn(Notes, Till, async note =>
        {
            var place = new Vector2(96 * taken++ - 144, -118);
            note.PutOn(Till);
            Alongside(note.ScaleTo(0.3f, 0.3f));
            await note.MoveTo(place, 0.3f);
            Game.Play(Effects.Page);
        }, TakesBoth ? Voices.PleasePay : Voices.PutItIn);
        Till.Picture = Appliances.TillClosed;
        foreach (var note in Notes) note.IsVisible = false;
        Game.Play(Effects.Coin);
    }

    /// <summary>The shapes can be pressed while the receipt is still on its way.</summary>
    async Task PayByCard()
    {
        foreach (var thing in new[] { Reader, Card }) Alongside(thing.SlideIn());
        await Card.DroppedOn(Reader).Saying(Voices.PutItIn);
        var receipt = Print();
        if (!TakesBoth) await Wallet.PressShapes(mark => Wallet.Print(Receipt, mark));
        await receipt;
    }

    /// <summary>The reader swallows the card, and a receipt comes out.</summary>
    async Task Print()
    {
        Card.PutOn(Reader);
        Alongside(Card.TurnTo(90, 0.2f));
        await Card.MoveTo(0, -150, 0.2f);
        (Card.IsVisible, PlacedCard.IsVisible) = (false, true);
        Game.Play(Effects.CardSlide);
        Game.Play(Effects.Receipt, delay: 0.2f);
        await Receipt.MoveTo(0, 300, 0.35f);
        Receipt.PutOn(this);
        Receipt.Order = 4;
        Alongside(Receipt.ScaleTo(1.7f, 0.3f));
        await Receipt.MoveTo(-85, -215, 0.3f);
    }
}
