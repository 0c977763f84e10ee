namespace Pipkin.Kit;

/// <summary>Who has eaten pays, by card or in cash. A friend sits at the till.</summary>
public sealed class Payment : Paying
{
    readonly Thing reader;
    readonly Image card, placedCard, receipt, bill;
    readonly Item till, plate;
    readonly Flat[] notes;

    public Payment(Game game, Faces cashier, Picture change) : base(game, (5, -340, 560), cashier: cashier)
    {
        Change = new(this, change, 230, 60, change.WidthIn(150), order: 6);
        reader = new(this, 420, -190) { Scale = new(1.05f) };
        receipt = new(reader, Interface.Receipt, 0, 0, 150, order: -1);
        _ = new Item(reader, Appliances.CardReader, 0, 0, 250);
        placedCard = new(reader, Appliances.CardReaderCard, 0, 0, 250, order: 2) { IsVisible = false };
        card = new Flat(this, Appliances.BankCard, 30, -330, 350);
        till = new(this, Till.Shut, 725, -80, 390);
        plate = new(this, game.Dish.Picture, -390, -190, 480);
        bill = new(plate, Interface.Receipt, 0, 40, 175) { Scale = new(1, 0.6f), Turn = -8 };
        notes = LayNotes(new(-30, -170), new(150, -95), 430);
        ComeLater([Change, card, .. notes]);
    }

    /// <summary>What the children pay with, if not with banknotes: drawn in green.</summary>
    public Drawing Money { init => Mint(value, notes); }

    /// <summary>What the money goes into, if not the till of this room.</summary>
    public (Picture Shut, Picture Open) Till
    {
        private get => field == default ? (Enamelled(Appliances.TillClosed), Enamelled(Appliances.TillOpen)) : field;
        init => till.Picture = (field = value).Shut;
    }

    /// <summary>Star, square and circle, and where they are on the till: it takes cards as well, is that much larger, and there is no reader.</summary>
    public (Picture Look, float X, float Y)[] Keys
    {
        private get;
        init
        {
            field = value;
            reader.IsVisible = false;
            receipt.PutOn(till, 0, 0);
            (till.Position, till.Scale) = (new(630, -95), new(1.5f));
        }
    } = [];

    /// <summary>What else happens at each note or shape, told who sits at the till, and how many there were before.</summary>
    public Func<Character, int, Task> Taking { get; init; } = static (_, _) => Task.CompletedTask;

    /// <summary>With each note or shape the guest pushes the empty plate a little further over the counter. What there is to nibble flies right over it,
    /// and the money lies in front of all that.</summary>
    public bool IsStillHungry
    {
        get;
        init
        {
            field = value;
            if (!value) return;
            plate.Position -= new Vector2(130, 0);
            card.Position = new(30, -425);
            foreach (var (i, note) in notes.Index()) note.Position = new(395 * (i - 1) - 10, -425);
        }
    }

    /// <summary>As all is in this room.</summary>
    Drawing Enamelled(Drawing till) => Game.Kitchen.Enamel is { } enamel ? till.Recoloured(Palette.Plum, enamel) : till;

    protected override async Task Pay()
    {
        Game.Finish();
        plate.Picture = Dish.Picture;                // the child may have chosen it
        await (await IsCard() ? PayByCard() : PayInCash());
    }

    async Task PayInCash()
    {
        if (Keys is []) reader.Leave();           // one way to pay at a time
        Open();
        foreach (var note in notes) Alongside(note.SlideIn());
        var taken = 0;
        await Wallet.PutIn(notes, till, async note =>
        {
            Alongside(Taking(Cashier, taken));
            Beg();
            var place = new Vector2(78 * taken++ - 117, -96);
            note.PutOn(till);
            note.ScaleTo(0.28f, 0.3f);
            await note.MoveTo(place, 0.3f);
            Play(Effects.Page);
        });
        till.Picture = Till.Shut;
        foreach (var note in notes) note.IsVisible = false;
        Play(Effects.Coin);
    }

    /// <summary>The shapes can be pressed while the receipt is still on its way.</summary>
    async Task PayByCard()
    {
        Alongside(card.SlideIn());
        if (Keys is not []) Open();
        await card.DroppedOn(Keys is [] ? reader : till).Saying(Voices.PutItIn);
        var receipt = Print();
        var pressed = 0;
        await Wallet.PressShapes(mark =>
        {
            Alongside(Taking(Cashier, pressed++));
            Beg();
            if (Keys is not []) till.Squash();
            return Wallet.Print(this.receipt, mark);
        }, [.. Keys.Select(key => new Image(till, key.Look, key.X, key.Y, 105, order: 3))]);
        await receipt;
    }

    void Open()
    {
        Play(Effects.CashRegister);
        till.Picture = Till.Open;
        till.Squash();
    }

    /// <summary>The card is swallowed, and the receipt flies onto the plate, to the bill.</summary>
    async Task Print()
    {
        if (Keys is []) await GoIntoReader();
        else await GoIntoTill();
        Bubble.FadeTo(0);
        Play(Effects.CardSlide);
        Play(Effects.Receipt, delay: 0.2f);
        await receipt.MoveTo(0, 300, 0.35f);
        receipt.PutOn(this);
        receipt.Order = 4;
        receipt.ScaleTo(new Vector2(1.3f, 0.85f), 0.3f);
        await receipt.MoveTo(plate.Rest + new Vector2(0, 10), 0.3f);
        bill.IsVisible = false;
    }

    async Task GoIntoReader()
    {
        card.PutOn(reader);
        card.TurnTo(90, 0.2f);
        await card.MoveTo(0, -150, 0.2f);
        (card.IsVisible, placedCard.IsVisible) = (false, true);
    }

    async Task GoIntoTill()
    {
        card.PutOn(till);
        card.ScaleTo(0.2f, 0.2f);
        await card.MoveTo(0, 0, 0.2f).AndGone();
        till.Picture = Till.Shut;
        till.Squash();
    }

    void Beg()
    {
        if (!IsStillHungry) return;
        Play(Effects.Squeak);
        plate.SlideTo(plate.Rest.X + 45);
        Game.Guest.Glance(Cashier.Place);
    }

    protected override async Task Nibble(Character friend, Image change)
    {
        if (!IsStillHungry) { await base.Nibble(friend, change); return; }
        await friend.Swallow(change, height: 330, seconds: 0.9f);
        friend.Glance(plate.Place, 2);               // still empty
    }
}
