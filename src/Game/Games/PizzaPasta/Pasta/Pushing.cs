namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>
/// No cat can leave anything lying on a table, money least of all. The penguin comes for the empty plate, stamps whatever arrives on it, swallows it,
/// and has a herring for her.
/// </summary>
sealed class Pushing : Paying
{
    const float Push = 0.3f, Between = 0.25f, Wide = 230;
    static readonly Vector2 atPenguin = new(-300, -285);
    readonly PastaGame game;
    readonly Flat Card;
    readonly Flat[] Notes;
    readonly Image Receipt;

    public Pushing(PastaGame game) : base(game, cashier: Faces.Penguin)
    {
        this.game = game;
        Cashier.Position = new(atPenguin.X, Cashier.Position.Y);
        Card = new(this, Appliances.BankCard, 220, -320, 270);
        Notes = LayNotes(new(560, -240), new(50, -60), 290);
        Receipt = new(this, Interface.Receipt, width: Wide, order: 4);
        Change = new(this, Pictures.Herring, width: 230, order: 6);
        ComeLater([Cashier, Card, .. Notes, Receipt, Change]);
    }

    protected override async Task Steps()
    {
        var cat = Game.Guest;
        Dish.PutOn(this);
        Stand(pipkin: -750);
        Alongside(Cashier.Enter());
        Alongside(cat.Left.Bring(Card));
        await cat.Right.Bring(Notes[0]);
        foreach (var note in Notes[1..]) Alongside(note.PopUp());
        await Pay();
        (Change!.Position, Change.IsVisible) = (ToLocal(Cashier.Mouth), true);
        Game.Say(Voices.ThankYou);
        Alongside(cat.Taste(Change));
        await Leave(Dish, Cashier);
        game.FillPlate();
    }

    protected override async Task Pay()
    {
        Flat[] all = [Card, .. Notes];
        var taken = await Any([OneOf(all).DroppedOn(Cashier), OneOf(all).DroppedOn(Dish).TakesBack(),
            .. new Thing[] { Game.Guest, Cashier, Dish }.Select(other => other.PressedFor(() => Card).TakesBack())]).Saying(Voices.PleasePay);
        if (taken == Card) await ByCard();
        else await InCash();
    }

    /// <summary>He takes it for a fish. All that comes out again is the receipt.</summary>
    async Task ByCard()
    {
        Alongside(Leave(Notes));
        await Shove(Card);
        await Swallow(Card);
        (Receipt.Position, Receipt.Scale, Receipt.IsVisible) = (ToLocal(Cashier.Mouth), new(0.2f), true);
        Game.Play(Effects.Receipt);
        Alongside(Receipt.ScaleTo(1, 0.3f));
        await Receipt.JumpTo(atPenguin, 60, 0.3f);
        await Stamp(_ => (Receipt, default));
        Alongside(Swallow(Receipt));
    }

    /// <summary>One long push for all three.</summary>
    async Task InCash()
    {
        Alongside(Card.Leave());
        await Shove(Notes);
        await Stamp(i => (Notes[i], -Shape(i)));
        foreach (var note in Notes) Alongside(Swallow(note));
    }

    /// <summary>Along the table, while she looks at the ceiling.</summary>
    async Task Shove(params Flat[] money)
    {
        var arm = Game.Guest.Left;
        await arm.Poke(money[0].Place);
        Game.Guest.Glance(new(480, 900));
        Game.Play(Effects.CardSlide);
        Alongside(arm.Poke(ToScene(atPenguin + new Vector2(money.Length * 100, 0))));
        foreach (var (i, thing) in money.Index())
        {
            thing.IsOnTop = false;
            Alongside(thing.MoveTo(atPenguin + new Vector2(200 * (i - (money.Length - 1) / 2f), 0), Push));
        }
        await After(Push);
        Alongside(arm.DrawBack());
    }

    async Task Swallow(Image money)
    {
        Cashier.OpenMouth(0.5f);
        money.IsOnTop = true;
        Alongside(money.ScaleTo(0.3f, 0.3f));
        await money.JumpTo(ToLocal(Cashier.Mouth), 60, 0.3f);
        money.IsVisible = false;
        Game.Play(Effects.Gulp);
    }

    /// <summary>Where it is on the receipt, seen from the middle.</summary>
    static Vector2 Shape(int number) => Wide * new Vector2(0.27f * (number - 1), -0.41f);

    /// <summary>Bang, bang, bang, with his flipper.</summary>
    async Task Stamp(Func<int, (Image On, Vector2 Place)> where)
    {
        foreach (var (i, mark) in Marks.Index())
        {
            var (on, place) = where(i);
            var there = on.ToScene(place + Shape(i));
            var flipper = Cashier.ArmTowards(there);
            Alongside(flipper.Poke(there));
            await After(Between);
            Game.Play(Effects.KnockOnce);
            _ = new Image(on, mark, place.X, place.Y, Wide, order: 1);
            await After(0.1f);
            Alongside(flipper.DrawBack());
        }
    }
}
