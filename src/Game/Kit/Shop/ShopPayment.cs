namespace Pipkin.Kit;

/// <summary>A shop is paid with a card and its code, or with coins and notes that are sorted into the till.</summary>
public class ShopPayment : Paying
{
    readonly Thing bought;
    readonly CardMachine machine;
    readonly Image[] cards;
    readonly Item till;
    readonly CashRack rack;
    readonly (Image Piece, Money Kind)[] cash;

    public ShopPayment(ShopGame game, Picture? backdrop = null) : base(game, (-550, -300, 620), backdrop)
    {
        bought = game.Bought;
        machine = new(this, 825, -35, 340) { Scale = new(0.6f) };
        cards = [.. new[] { Palette.Honey, Palette.Pink, Palette.Teal }.Select((colour, i) =>
            new Flat(this, Appliances.BankCard.Recoloured(Palette.Honey, colour), -800 + 295 * i, -280, 270))];

        till = new(this, Appliances.TillClosed, 560, 40, 400, order: 0) { Scale = new(0.8f) };
        rack = new(this, -480, -265, 880);
        (float X, float Y)[] hands = [(90, -180), (300, -170), (510, -180), (720, -170), (110, -350), (310, -370), (510, -350), (710, -370)];
        game.App.Loop.Random.Shuffle(hands);
        cash = [.. rack.Kinds.Select((kind, i) => ((Image)new Flat(this, kind.Picture, hands[i].X, hands[i].Y, kind.Width), kind))];
        ComeLater([rack, .. cards, .. cash.Select(static cash => cash.Piece)]);
    }

    protected override async Task Pay()
    {
        bought.PutOn(this, 170, -245);
        await (await IsCard() ? PayByCard() : PayInCash());
    }

    /// <summary>A key was pressed, or a piece of money lies in its place.</summary>
    protected virtual void Rings(Palette colour) { }

    /// <summary>Of till and card machine the one that is needed comes forward.</summary>
    static void ComeForward(Thing one, float y, Thing other)
    {
        other.Leave();
        one.MoveTo(655, y, 0.4f);
        one.ScaleTo(1, 0.4f, ease: Ease.Back);
    }

    async Task PayByCard()
    {
        ComeForward(machine, 15, till);
        foreach (var card in cards)
        {
            (card.IsVisible, card.Scale) = (true, Vector2.Zero);
            card.ScaleTo(1, 0.3f, ease: Ease.Back);
        }
        var chosen = await OneOf(cards).Pressed().Saying(Voices.ChooseOne);
        Card = chosen.Picture;
        foreach (var other in cards.Where(other => other != chosen)) other.Leave();
        var taken = machine.Take(chosen);
        await machine.Code(Rings);
        await taken;
        Game.Celebration.Burst(machine.Place);
        Alongside(machine.GiveBack(chosen));
    }

    async Task PayInCash()
    {
        bought.Leave();                              // the table is full of money now
        Play(Effects.CashRegister);
        till.Picture = Appliances.TillOpen;
        ComeForward(till, 70, machine);
        Alongside(Cashier.Says("Put it in!", Voices.PutItIn));
        Alongside(Enter([rack, .. cash.Select(static cash => cash.Piece)]));
        await Each(cash.Select(static cash => cash.Piece), left => Any([.. left.Select(piece => OneOf([piece]).FitsInto(rack, rack.PlaceOf(KindOf(piece)))),
            OneOf(left).DroppedOn(Cashier, till).TakesBack()]).Saying(Voices.PutItIn).Quietly(left.Count < cash.Length), Take);
        await rack.CloseInto(till);
    }

    async Task Take(Image piece)
    {
        await rack.Take(piece, KindOf(piece));
        Rings(Palette.Butter);
    }

    Money KindOf(Image piece) => cash.First(cash => cash.Piece == piece).Kind;
}
