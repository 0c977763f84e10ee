namespace Pipkin.Kit;

/// <summary>Who sits at the till, and what the money goes into.</summary>
public sealed record Desk(Faces Cashier, Picture Till, Picture TillOpen, Picture Drawer)
{
    /// <summary>Where coins and notes lie until they are in there.</summary>
    public (float X, float Y)[] Money { get; init; } = [(90, -180), (300, -170), (510, -180), (720, -170), (110, -350), (310, -370), (510, -350), (710, -370)];
    /// <summary>Where the drawer lies, and how wide it is.</summary>
    public (float X, float Y, float Width) Place { get; init; } = (-480, -265, 880);
}

/// <summary>A shop is paid with a card and its code, or with coins and notes, each of which has its place.</summary>
public abstract class ShopPayment : Paying
{
    readonly Thing bought;
    readonly Desk desk;
    readonly Image[] cards;
    readonly (Image Piece, Money Kind)[] cash;

    protected ShopPayment(ShopGame game, Desk desk, Picture? backdrop = null) : base(game, (-550, -300, 620), backdrop, desk.Cashier)
    {
        (this.desk, bought) = (desk, game.Bought);
        cards = [.. new[] { Palette.Honey, Palette.Pink, Palette.Teal }.Select((colour, i) =>
            new Flat(this, Appliances.BankCard.Recoloured(Palette.Honey, colour), -800 + 295 * i, -280, 270))];

        Till = new(this, desk.Till, 560, 40, 400, order: 0) { Scale = new(0.8f) };
        Rack = new(this, desk.Drawer, desk.Place.X, desk.Place.Y, desk.Place.Width);
        (float X, float Y)[] hands = [.. desk.Money];
        game.App.Loop.Random.Shuffle(hands);
        cash = [.. Rack.Kinds.Select((kind, i) => ((Image)new Flat(this, kind.Picture, hands[i].X, hands[i].Y, kind.Width), kind))];
        ComeLater([Rack, .. cards, .. Cash]);
    }

    /// <summary>Stands beside the till until it is needed.</summary>
    protected abstract CardMachine Machine { get; }
    protected CashRack Rack { get; }
    /// <summary>All coins and notes.</summary>
    protected IEnumerable<Image> Cash => cash.Select(static cash => cash.Piece);
    protected Item Till { get; }

    /// <summary>Cards or money to choose from: the first lies on top.</summary>
    protected static Image Fan(Thing parent, Vector2 place, float width, params Picture[] pictures)
    {
        var fan = new Image(parent, pictures[0], place.X, place.Y, width, order: 2) { Scale = Vector2.Zero, Turn = -16 };
        for (var i = 1; i < pictures.Length; i++) _ = new Image(fan, pictures[i], -45 * i, -10 * i, width, order: -i) { Turn = 18 * i };
        fan.ScaleTo(1, 0.3f, ease: Ease.Back);
        return fan;
    }

    /// <summary>How the child takes one of the cards.</summary>
    protected virtual Invitation<Image> Chosen(Choice<Image> cards) => cards.Pressed();
    /// <summary>Whether it pays by card: with two buttons, if the game has nothing else to choose from.</summary>
    protected virtual Task<bool> ChoosesCard() => IsCard();
    /// <summary>How it puts the money away.</summary>
    protected virtual Invitation<Image> PutAway(IReadOnlyList<Image> money) =>
        Any([.. money.Select(piece => OneOf([piece]).FitsInto(Rack, Rack.PlaceOf(KindOf(piece)))), OneOf(money).DroppedOn(Cashier, Till).TakesBack(),
            .. money.Select(piece => OneOf([piece]).MeantBy(Rack.PlaceOf(KindOf(piece))))]);

    protected override async Task Pay()
    {
        bought.PutOn(this, 170, -245);
        await (await ChoosesCard() ? PayByCard() : PayInCash());
    }

    /// <summary>A key was pressed, or a piece of money lies in its place.</summary>
    protected virtual void Rings(Palette colour) { }

    /// <summary>The table is full of money now, and the till opens.</summary>
    protected virtual void MakeRoom()
    {
        bought.Leave();
        Machine.Leave();
        Play(Effects.CashRegister);
        Till.Picture = desk.TillOpen;
        ComeForward(Till, 70);
    }

    /// <summary>All of it has been put away.</summary>
    protected virtual Task Shut() => Rack.CloseInto(Till, desk.Till);

    /// <summary>Of till and card machine the one that is needed.</summary>
    static void ComeForward(Thing one, float y)
    {
        one.MoveTo(655, y, 0.4f);
        one.ScaleTo(1, 0.4f, ease: Ease.Back);
    }

    async Task PayByCard()
    {
        Till.Leave();
        ComeForward(Machine, Machine.Extent.Y + Machine.Foot);
        foreach (var card in cards)
        {
            (card.IsVisible, card.Scale) = (true, Vector2.Zero);
            card.ScaleTo(1, 0.3f, ease: Ease.Back);
        }
        var chosen = await Chosen(OneOf(cards)).Saying(Voices.ChooseOne);
        Card = chosen.Picture;
        foreach (var other in cards.Where(other => other != chosen)) other.Leave();
        var taken = Machine.Take(chosen);
        await Machine.Code(Rings);
        await taken;
        Game.Celebration.Burst(Machine.Place);
        Alongside(Machine.GiveBack(chosen));
    }

    async Task PayInCash()
    {
        MakeRoom();
        Alongside(Enter([Rack, .. Cash]));
        await Each(Cash, left => PutAway(left).Saying(Voices.PutItIn).Quietly(left.Count < cash.Length), Take);
        await Shut();
    }

    protected virtual async Task Take(Image piece)
    {
        await Rack.Take(piece, KindOf(piece));
        Rings(Palette.Butter);
    }

    protected Money KindOf(Image piece) => cash.First(cash => cash.Piece == piece).Kind;
}
