namespace Pipkin.Kit;

/// <summary>A shop is paid with a card and its code, or with coins and notes that are sorted into the till.</summary>
public sealed class ShopPayment : Paying
{
    readonly CardMachine Machine;
    readonly Image[] Cards;
    readonly Item Till;
    readonly CashRack Rack;
    readonly (Image Piece, Money Kind)[] Cash;

    public ShopPayment(Game game, Picture? backdrop = null) : base(game, (-550, -300, 620), backdrop)
    {
        Machine = new(this, 650, 15, 340);
        Cards = [.. new[] { Palette.Honey, Palette.Pink, Palette.Teal }.Select((colour, i) =>
            new Flat(this, Appliances.BankCard.Recoloured(Palette.Honey, colour), -740 + 320 * i, -280, 270))];

        Till = new(this, Appliances.TillOpen, 660, 70, 400, order: 0);
        Rack = new(this, -480, -265, 880);
        (float X, float Y)[] hands = [(90, -180), (300, -170), (510, -180), (720, -170), (110, -350), (310, -370), (510, -350), (710, -370)];
        game.App.Loop.Random.Shuffle(hands);
        Cash = [.. Rack.Kinds.Select((kind, i) => ((Image)new Flat(this, kind.Picture, hands[i].X, hands[i].Y, kind.Width), kind))];
        ComeLater([Machine, Till, Rack, .. Cards, .. Cash.Select(static cash => cash.Piece)]);
    }

    protected override async Task Pay() => await (await IsCard() ? PayByCard() : PayInCash());

    async Task PayByCard()
    {
        Alongside(Machine.Enter());
        foreach (var card in Cards)
        {
            (card.IsVisible, card.Scale) = (true, Vector2.Zero);
            Alongside(card.ScaleTo(1, 0.3f, ease: Ease.Back));
        }
        var chosen = await OneOf(Cards).Pressed().Saying(Voices.ChooseOne);
        foreach (var other in Cards.Where(other => other != chosen)) Alongside(other.Leave());
        var taken = Machine.Take(chosen);
        await Machine.Code();
        await taken;
        Game.Celebration.Burst(Machine.Place);
        Alongside(Machine.GiveBack(chosen));
    }

    async Task PayInCash()
    {
        Game.Play(Effects.CashRegister);
        Alongside(Cashier.Says("Put it in!", Voices.PutItIn));
        Alongside(Enter([Till, Rack, .. Cash.Select(static cash => cash.Piece)]));
        await Each(Cash.Select(static cash => cash.Piece), left => Any([.. left.Select(piece => OneOf([piece]).FitsInto(Rack, Rack.PlaceOf(KindOf(piece)))),
            OneOf(left).DroppedOn(Cashier, Till).TakesBack()]).Saying(Voices.PutItIn).Quietly(left.Count < Cash.Length), piece => Rack.Take(piece, KindOf(piece)));
        await Rack.CloseInto(Till);
    }

    Money KindOf(Image piece) => Cash.First(cash => cash.Piece == piece).Kind;
}
