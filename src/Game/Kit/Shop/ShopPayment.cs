namespace Pipkin.Kit;

/// <summary>A shop is paid with a card and its code, or with coins and notes that are sorted into the till.</summary>
public class ShopPayment : Paying
{
    readonly CardMachine Machine;
    readonly Image[] Cards;
    readonly Item Till;
    readonly CashRack Rack;
    readonly (Image Piece, Money Kind)[] Cash;

    public ShopPayment(Game game, Picture? backdrop = null) : base(game, (-550, -300, 620), backdrop)
    {
        Machine = new(this, 825, -35, 340) { Scale = new(0.6f) };
        Cards = [.. new[] { Palette.Honey, Palette.Pink, Palette.Teal }.Select((colour, i) =>
            new Flat(this, Appliances.BankCard.Recoloured(Palette.Honey, colour), -740 + 320 * i, -280, 270))];

        Till = new(this, Appliances.TillClosed, 560, 40, 400, order: 0) { Scale = new(0.8f) };
        Rack = new(this, -480, -265, 880);
        (float X, float Y)[] hands = [(90, -180), (300, -170), (510, -180), (720, -170), (110, -350), (310, -370), (510, -350), (710, -370)];
        game.App.Loop.Random.Shuffle(hands);
        Cash = [.. Rack.Kinds.Select((kind, i) => ((Image)new Flat(this, kind.Picture, hands[i].X, hands[i].Y, kind.Width), kind))];
        ComeLater([Rack, .. Cards, .. Cash.Select(static cash => cash.Piece)]);
    }

    protected override async Task Pay() => await (await IsCard() ? PayByCard() : PayInCash());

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
        ComeForward(Machine, 15, Till);
        foreach (var card in Cards)
        {
            (card.IsVisible, card.Scale) = (true, Vector2.Zero);
            card.ScaleTo(1, 0.3f, ease: Ease.Back);
        }
        var chosen = await OneOf(Cards).Pressed().Saying(Voices.ChooseOne);
        foreach (var other in Cards.Where(other => other != chosen)) other.Leave();
        var taken = Machine.Take(chosen);
        await Machine.Code(Rings);
        await taken;
        Game.Celebration.Burst(Machine.Place);
        Alongside(Machine.GiveBack(chosen));
    }

    async Task PayInCash()
    {
        Game.Play(Effects.CashRegister);
        Till.Picture = Appliances.TillOpen;
        ComeForward(Till, 70, Machine);
        Alongside(Cashier.Says("Put it in!", Voices.PutItIn));
        Alongside(Enter([Rack, .. Cash.Select(static cash => cash.Piece)]));
        await Each(Cash.Select(static cash => cash.Piece), left => Any([.. left.Select(piece => OneOf([piece]).FitsInto(Rack, Rack.PlaceOf(KindOf(piece)))),
            OneOf(left).DroppedOn(Cashier, Till).TakesBack()]).Saying(Voices.PutItIn).Quietly(left.Count < Cash.Length), Take);
        await Rack.CloseInto(Till);
    }

    async Task Take(Image piece)
    {
        await Rack.Take(piece, KindOf(piece));
        Rings(Palette.Butter);
    }

    Money KindOf(Image piece) => Cash.First(cash => cash.Piece == piece).Kind;
}
