namespace Pipkin.Kit;

/// <summary>Who has eaten pays, by card or in cash.</summary>
public sealed class Payment : Paying
{
    static readonly (Picture Button, Picture Mark)[] shapes =
    [
        (Interface.ButtonShapeStar, Interface.ReceiptStar),
        (Interface.ButtonShapeSquare, Interface.ReceiptSquare),
        (Interface.ButtonShapeCircle, Interface.ReceiptCircle),
    ];
    static readonly Sound[] beeps = [Effects.KeyBeep3, Effects.KeyBeep2, Effects.KeyBeep1];
    readonly Image Card, Receipt;
    readonly Thing Reader, Till;
    readonly Image PlacedCard, Drawer;
    readonly Image[] Notes;

    public Payment(Game game) : base(game, Backgrounds.Checkout)
    {
        Reader = new(this, x: 2000, y: -190);
        Receipt = new(Reader, Interface.Receipt, 0, 0, 190, order: -1);
        _ = new Item(Reader, Appliances.CardReader, 0, 0, 300);
        PlacedCard = new(Reader, Appliances.CardReaderCard, 0, 0, 300, order: 2) { IsVisible = false };
        Card = new Flat(this, Appliances.BankCard, -2000, -300, 260);

        Till = new(this, x: 2000, y: -190);
        Drawer = new Item(Till, Appliances.TillClosed, 0, 0, 480);
        Notes = [.. new[] { Interface.Note1, Interface.Note2, Interface.Note3 }.Select(note => new Flat(this, note, -2000, -290, 300))];
    }

    /// <summary>First the notes, and then the card: it is that expensive here.</summary>
    public bool TakesBoth { get; init; }

    protected override async Task Pay()
    {
        if (!TakesBoth)
        {
            await base.Pay();
            return;
        }
        await PayInCash();
        await Till.SlideTo(x: 2000);
        await PayByCard();
    }

    protected override async Task PayByCard()
    {
        Alongside(Reader.SlideTo(x: 480));
        await Card.SlideTo(x: -450);
        await Card.DroppedOn(Reader).Saying(Voices.PutItIn);
        Card.PutOn(Reader);
        Alongside(Card.TurnTo(90, 0.4f));
        await Card.MoveTo(0, -190, 0.4f);
        (Card.IsVisible, PlacedCard.IsVisible) = (false, true);
        Game.Play(Effects.CardSlide);
        await After(0.4f);
        Game.Play(Effects.Receipt);
        await Receipt.MoveTo(0, 300, 0.8f);
        Receipt.PutOn(this);
        Receipt.Order = 4;
        Alongside(Receipt.ScaleTo(1.6f));
        await Receipt.MoveTo(-60, -180);
        if (!TakesBoth) await Stamp();
        await Receipt.MoveTo(-60, 900);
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
        var pressed = 0;
        await Each(buttons, static left => OneOf(left).Pressed(), async button =>
        {
            Game.Play(beeps[^++pressed]);
            var mark = new Image(Receipt, shapes.First(shape => shape.Button == button.Picture).Mark, width: Receipt.Width, order: 1) { Scale = new(1.6f) };
            Alongside(mark.ScaleTo(1, 0.3f));
            await button.ScaleTo(0, 0.25f);
        });
    }

    protected override async Task PayInCash()
    {
        await Till.SlideTo(x: 500);
        Drawer.Picture = Appliances.TillOpen;
        Game.Play(Effects.CashRegister);
        for (var i = 0; i < Notes.Length; i++) await Notes[^(i + 1)].SlideTo(x: -100 - 330 * i, seconds: 0.3f);
        var first = await OneOf(Notes).DroppedOn(Till).Saying(Voices.PleasePay);
        foreach (var (place, note) in Notes.OrderBy(note => note != first).Index()) await PutIn(note, place);      // the others follow
        Drawer.Picture = Appliances.TillClosed;
        foreach (var note in Notes) note.IsVisible = false;
        Game.Play(Effects.Coin);
    }

    async Task PutIn(Image note, int place)
    {
        note.PutOn(Till);
        Alongside(note.ScaleTo(0.3f, 0.3f));
        await note.MoveTo(96 * place - 144, -118, 0.3f);
        Game.Play(Effects.Page);
    }
}
