namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>
/// The hippo sells the pasta, and he is the till: he sits on the table and swallows whatever is paid. Star, square and circle are the buttons over his tummy, and there is
/// less and less room below them. Out comes a herring, and the rest of the pasta is his hat.
/// </summary>
sealed class Feeding : Paying
{
    const float High = 152, Fatter = 0.07f;
    static readonly Sound[] noises = [Effects.RudeSqueaky, Effects.RudeLittle, Effects.RudeTrumpet];
    static readonly Picture cash = new Collage("banknotes", new(420, 330), (Interface.Note1, -30, 45, 330), (Interface.Note2, 0, 0, 330), (Interface.Note3, 30, -45, 330));
    readonly PastaGame game;
    readonly Flat card;
    readonly Flat[] notes;
    readonly Image tummy, receipt, meal;
    readonly Image[] ways, buttons;
    readonly Vessel takeaway;                        // the hippo's
    int swallowed;

    public Feeding(PastaGame game) : base(game, (520, -300, 560), cashier: Faces.Hippo)
    {
        this.game = game;
        (Cashier.Order, Cashier.Position) = (2, new(0, 1100));
        tummy = new(Cashier, Pictures.Tummy, 0, -407, 584, order: -1);
        buttons = [Button(Pictures.CoatStar, -105, -350), Button(Pictures.CoatSquare, 0, -455), Button(Pictures.CoatCircle, 105, -350)];
        ways = [new(this, Appliances.BankCard, 480, -320, 270), new(this, cash, 770, -320, 300)];
        card = new(this, Appliances.BankCard, 560, -310, 330);
        notes = LayNotes(new(430, -400), new(150, 80), 300);
        receipt = new(this, Interface.Receipt, 400, -230, 230, order: 4);
        Change = new(this, Pictures.Herring, width: 230, order: 6);
        takeaway = new(this, PastaGame.Tin, -580, -300, 510, order: 1);
        meal = new(takeaway.Inside, game.Shape.Served, 0, 190, 486, Layers.Surface);
        ComeLater([.. ways, card, .. notes, receipt, Change, takeaway]);
    }

    Image Button(Picture look, float x, float y) => new(Cashier, look, x, y, 118, order: 3);

    protected internal override View View => View.Nearer;

    protected override async Task Steps()
    {
        Game.Finish();
        Stand(pipkin: -700, guest: 620);
        meal.Picture = game.Shape.Served;
        Alongside(takeaway.PopUp());
        await Cashier.MoveTo(0, High, 0.5f, ease: Ease.Bounce);
        Play(Effects.Drum, speed: 0.7f);
        foreach (var friend in (ReadOnlySpan<Character>)[Game.Pipkin, Game.Guest]) friend.Hop(90, 0.4f);
        foreach (var way in ways) Alongside(way.PopUp());
        await Pay();
        Play(Effects.Burp, speed: 0.6f);
        Cashier.OpenMouth(0.6f);
        (Change!.Position, Change.IsVisible) = (ToLocal(Cashier.Mouth), true);
        Game.Say(Voices.ThankYou);
        Alongside(Game.Guest.Taste(Change));
        await takeaway.JumpOnto(Cashier, 0, 224, scale: 0.36f, height: 200);
        Cashier.Cheer(3);
    }

    protected override async Task Pay() => await (await Wallet.IsCard(ways) ? ByCard() : InCash());

    /// <summary>He takes it for a fish. All that comes out again is the receipt, and with each button he has to let some air out.</summary>
    async Task ByCard()
    {
        Alongside(card.SlideIn());
        await card.DroppedOn(Cashier).Saying(Voices.PutItIn);
        var printed = Print();
        await Wallet.PressShapes(async mark =>
        {
            Alongside(Swell());
            await printed;
            await Wallet.Print(receipt, mark);
        }, buttons);
        Alongside(Cashier.Swallow(receipt));
    }

    async Task Print()
    {
        await Cashier.Swallow(card);
        var place = receipt.Position;
        (receipt.Position, receipt.Scale, receipt.IsVisible) = (ToLocal(Cashier.Mouth), new(0.2f), true);
        Play(Effects.Receipt);
        receipt.ScaleTo(1, 0.3f);
        await receipt.JumpTo(place, 60, 0.3f);
    }

    async Task InCash()
    {
        foreach (var note in notes) Alongside(note.SlideIn());
        await Wallet.PutIn(notes, Cashier, async note =>
        {
            await Cashier.Swallow(note);
            await Swell();
        });
    }

    /// <summary>Pardon!</summary>
    async Task Swell()
    {
        var size = 1 + Fatter * ++swallowed;
        Play(noises[(swallowed - 1) % noises.Length]);
        Cashier.OpenMouth(0.4f);
        Game.Guest.Glance(new(480, 900));
        tummy.ScaleTo(size, 0.3f, ease: Ease.Back);
        tummy.MoveTo(0, 226 * size - 633, 0.3f, ease: Ease.Back);              // on its feet
        await After(0.3f);
    }
}
