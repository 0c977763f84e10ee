namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>No cat can leave anything lying on a table, money least of all. The penguin stamps whatever arrives, and has a herring for her.</summary>
sealed class Pushing : Paying
{
    const float Push = 0.4f, Between = 0.25f, Wide = 230;
    static readonly Vector2 atPenguin = new(230, -250);
    readonly Flat Card;
    readonly Flat[] Notes;
    readonly Image Receipt;

    public Pushing(PastaGame game) : base(game, cashier: Faces.Penguin)
    {
        Card = new(this, Appliances.BankCard, -640, -320, 270);
        Notes = LayNotes(new(-300, -260), new(50, -60), 290);
        Receipt = new(this, Interface.Receipt, width: Wide, order: 4) { IsVisible = false };
        Change = new(this, Pictures.Herring, 230, 60, 230, order: 6) { IsVisible = false };
    }

    protected override async Task Pay()
    {
        var taken = await Any(OneOf<Thing>([Card, .. Notes]).DroppedOn(Cashier), Game.Guest.PressedFor<Thing>(() => Card)).Saying(Voices.PleasePay);
        if (taken == Card) await ByCard();
        else await InCash();
    }

    /// <summary>He takes it for a fish. All that comes out again is the receipt.</summary>
    async Task ByCard()
    {
        await Shove(Card);
        Cashier.OpenMouth(0.5f);
        Card.IsOnTop = true;
        Alongside(Card.ScaleTo(0.3f, 0.3f));
        await Card.JumpTo(ToLocal(Cashier.Mouth), 60, 0.3f);
        Card.IsVisible = false;
        Game.Play(Effects.Gulp);
        (Receipt.Position, Receipt.Scale, Receipt.IsVisible) = (ToLocal(Cashier.Mouth), new(0.2f), true);
        Game.Play(Effects.Receipt);
        Alongside(Receipt.ScaleTo(1, 0.35f));
        await Receipt.JumpTo(atPenguin, 60, 0.35f);
        await Stamp(i => atPenguin + Shape(i));
    }

    /// <summary>One long push for all three.</summary>
    async Task InCash()
    {
        await Shove(Notes);
        await Stamp(i => Notes[i].Position);
    }

    /// <summary>Along the table, while she looks at the ceiling.</summary>
    async Task Shove(params Flat[] money)
    {
        var arm = Game.Guest.Right;
        await arm.Poke(money[0].Place);
        Game.Guest.Glance(new(480, 900));
        Game.Play(Effects.CardSlide);
        Alongside(arm.Poke(ToScene(atPenguin - new Vector2(money.Length * 145, 0))));
        foreach (var (i, thing) in money.Index())
        {
            thing.IsOnTop = false;
            Alongside(thing.MoveTo(atPenguin + new Vector2(300 * (i - (money.Length - 1) / 2f), 0), Push));
        }
        await After(Push);
        Alongside(arm.DrawBack());
    }

    /// <summary>Where it is on the receipt, seen from the middle.</summary>
    static Vector2 Shape(int number) => Wide * new Vector2(0.27f * (number - 1), -0.41f);

    /// <summary>Bang, bang, bang, with his flipper.</summary>
    async Task Stamp(Func<int, Vector2> place)
    {
        foreach (var (i, stamp) in Marks.Index())
        {
            var there = place(i);
            var flipper = Cashier.ArmTowards(ToScene(there));
            Alongside(flipper.Poke(ToScene(there)));
            await After(Between);
            Game.Play(Effects.KnockOnce);
            var middle = there - Shape(i);
            _ = new Image(this, stamp, middle.X, middle.Y, Wide, order: 5);
            await After(0.1f);
            Alongside(flipper.DrawBack());
        }
    }
}
