namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>
/// No cat can leave anything lying on a table, money least of all. The penguin sells the pasta, stamps whatever arrives before him, swallows it,
/// has a herring for her, and takes the rest home in a tin.
/// </summary>
sealed class Pushing : Paying
{
    const float Push = 0.3f, Between = 0.25f, StepBack = 0.5f, Wide = 230;
    static readonly Vector2 atPenguin = new(-300, -285);
    readonly PastaGame game;
    readonly Hideout below;
    readonly Flat card;
    readonly Flat[] notes;
    readonly Image receipt, meal;
    readonly Item keys;                              // what the buttons belong to
    readonly Vessel takeaway;                        // the penguin's

    public Pushing(PastaGame game) : base(game, (520, -300, 560), cashier: Faces.Penguin)
    {
        this.game = game;
        below = new(game);
        Passing(Cashier);
        card = new(this, Appliances.BankCard, 400, -290, 290);
        notes = LayNotes(new(560, -240), new(50, -60), 290);
        keys = new(this, Pictures.Keypad, 520, -290, 640, order: 1) { IsLoose = false };
        receipt = new(this, Interface.Receipt, width: Wide, order: 4);
        Change = new(this, Pictures.Herring, width: 230, order: 6);
        takeaway = new(this, PastaGame.Tin, -655, -300, 400, order: 2);
        meal = new(takeaway.Inside, game.Shape.Served, 0, 155, 380, Layers.Surface);
        ComeLater([card, .. notes, receipt, keys, Change, takeaway]);
    }

    protected override async Task Steps()
    {
        Game.Finish();
        var cat = Game.Guest;
        Stand(pipkin: -700);             // behind the tin
        below.Take(Cashier, atPenguin.X, 520);
        meal.Picture = game.Shape.Served;
        Alongside(Open());
        Alongside(keys.PopUp());
        await Pay();
        keys.Leave();
        (Change!.Position, Change.IsVisible) = (ToLocal(Cashier.Mouth), true);
        Game.Say(Voices.ThankYou);
        Alongside(cat.Taste(Change));
        Alongside(takeaway.JumpOnto(Cashier, 0, 190, height: 200));
        Alongside(below.Swallow(Cashier));
    }

    /// <summary>Until the room has moved back, the table's edge is elsewhere. Once he is up his flippers lie on the table.</summary>
    async Task Open()
    {
        await After(StepBack);
        Alongside(takeaway.PopUp());
        await Cashier.MoveTo(Cashier.Position.X, below.Height(0), 0.2f, ease: Ease.Out);
        Cashier.PutOn(game);
    }

    protected override async Task Pay() => await (await Wallet.IsCard() ? ByCard() : InCash());

    /// <summary>He takes it for a fish. All that comes out again is the receipt.</summary>
    async Task ByCard()
    {
        Alongside(Game.Guest.ArmTowards(card.Place).Bring(card));
        await card.DroppedOn(Cashier).Saying(Voices.PutItIn);
        var receipt = GiveReceipt();
        await Wallet.PressShapes(async mark =>
        {
            await receipt;
            await Stamp(this.receipt, default, mark);
        });
        Alongside(Cashier.Swallow(this.receipt));
    }

    async Task GiveReceipt()
    {
        await Shove(card, default);
        await Cashier.Swallow(card);
        (receipt.Position, receipt.Scale, receipt.IsVisible) = (ToLocal(Cashier.Mouth), new(0.2f), true);
        Play(Effects.Receipt);
        receipt.ScaleTo(1, 0.3f);
        await receipt.JumpTo(atPenguin, 60, 0.3f);
    }

    /// <summary>A stamp on each: that is how he likes them.</summary>
    async Task InCash()
    {
        Alongside(Game.Guest.ArmTowards(notes[0].Place).Bring(notes[0]));
        foreach (var note in notes[1..]) Alongside(note.SlideIn());
        var taken = 0;
        await Wallet.PutIn(notes, Cashier, async money =>
        {
            var (note, mark, aside) = ((Image)money, Wallet.Marks[taken], new Vector2(200 * (taken++ - 1), 0));
            await Shove(note, aside);
            await Stamp(note, -Shape(mark), mark);
            await Cashier.Swallow(note);
        });
    }

    /// <summary>Along the table, while she looks at the ceiling.</summary>
    async Task Shove(Image money, Vector2 aside)
    {
        var arm = Game.Guest.Left;
        await arm.Poke(money.Place);
        Game.Guest.Glance(new(480, 900));
        Play(Effects.CardSlide);
        Alongside(arm.Poke(ToScene(atPenguin + aside + new Vector2(100, 0))));
        money.IsOnTop = false;
        await money.MoveTo(atPenguin + aside, Push);
        Alongside(arm.DrawBack());
    }

    /// <summary>Where it is on the receipt, seen from the middle.</summary>
    static Vector2 Shape(Picture mark) => Wide * new Vector2(0.27f * (Array.IndexOf(Wallet.Marks, mark) - 1), -0.41f);

    /// <summary>Bang, with his flipper.</summary>
    async Task Stamp(Image on, Vector2 place, Picture mark)
    {
        var there = on.ToScene(place + Shape(mark));
        var flipper = Cashier.ArmTowards(there);
        Alongside(flipper.Poke(there));
        await After(Between);
        Play(Effects.KnockOnce);
        _ = new Image(on, mark, place.X, place.Y, Wide, order: 1);
        await After(0.1f);
        Alongside(flipper.DrawBack());
    }
}
