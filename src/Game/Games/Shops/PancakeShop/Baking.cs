namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>
/// Whoever is paid in pancakes needs no drawer. Each coin and note has its own ring on the hot plate: there it becomes a pancake with its picture, which
/// is flipped onto somebody's head. A card has four to flip. The piglet's snout shines in all their colours.
/// </summary>
sealed class Baking : ShopPayment
{
    static readonly Desk desk = new(Faces.Cashier, Appliances.TillClosed, Appliances.TillOpen, Pictures.HotPlate)
    {
        Place = (-330, -275, 1160),
        Money = [(450, -105), (575, -95), (705, -95), (830, -105), (460, -185), (580, -195), (700, -195), (820, -185)],
    };
    static readonly Dictionary<Picture, Picture> prints = new()
    {
        [Interface.Note1] = Pictures.PrintRabbit, [Interface.Note2] = Pictures.PrintCat, [Interface.Note3] = Pictures.PrintChick, [Interface.Note4] = Pictures.PrintBear,
        [Interface.Coin1] = Pictures.PrintStar, [Interface.Coin2] = Pictures.PrintStars2, [Interface.Coin5] = Pictures.PrintStars5, [Interface.Coin10] = Pictures.PrintStars10,
    };
    readonly PancakeShopGame game;
    readonly Image basket;
    Tower[] towers = [];
    int baked;

    public Baking(PancakeShopGame game) : base(game, desk, Backgrounds.Checkout)
    {
        (this.game, Machine) = (game, new(this, game));
        Bubble.IsVisible = false;                    // what smells so good asks enough
        basket = new(this, Appliances.ShoppingBasketBack, 640, -270, 640, order: 1);
        _ = new Image(basket, Appliances.ShoppingBasketFront, width: basket.Width, order: 4) { LetsPressesThrough = true };
        _ = new Shadow(basket) { Foot = (0, -0.37f * basket.Width, 0.85f * basket.Width) };
    }

    protected override Griddle Machine { get; }

    /// <summary>The griddle, which takes cards, or all that lies in the piglet's basket.</summary>
    protected override async Task<bool> ChoosesCard()
    {
        game.Bowl.ScaleTo(0.5f, 0.4f);               // it stands further back
        game.Bowl.MoveTo(-45, -50, 0.4f);
        var griddle = new Item(this, PancakeShop.Pictures.Griddle, -560, -310, 520);
        var decision = IsCard([griddle, Fan(basket, new(0, 130), 370, Interface.Note1, Interface.Note2, Interface.Note3)]);
        Alongside(Toss(decision, new(-560, -150), new(640, -10)));
        var isCard = await decision;
        if (isCard) basket.Leave();
        return isCard;
    }

    /// <summary>This one, or that one? It leaps from one to the other until the child knows.</summary>
    async Task Toss(Task decision, Vector2 here, Vector2 there)
    {
        var pancake = new Image(this, Pictures.Pancake, here.X, here.Y, 230, order: 5) { LetsPressesThrough = true };
        while (!decision.IsCompleted)
        {
            await pancake.Squash();
            (here, there) = (there, here);
            await pancake.JumpTo(here, 90, 0.8f, turn: pancake.Turn + 360);
        }
        await pancake.ScaleTo(0, 0.2f).AndGone();
    }

    /// <summary>There are heads enough.</summary>
    protected override void MakeRoom()
    {
        foreach (var piece in Cash)
        {
            piece.PutOn(basket);
            Rack.PlaceOf(KindOf(piece)).Opacity = 0.6f;          // the plate is dark
        }
        towers = [game.Tower, new(Cashier), new(Game.Pipkin, 185)];
    }

    /// <summary>They lie beside the hot plates, and on each is what it pays for. Who touches the griddle or the batter means the next one.</summary>
    protected override Invitation<Image> Chosen(Choice<Image> cards)
    {
        Machine.Heat();
        foreach (var (i, card) in cards.Things.Index())
        {
            (card.Position, card.Width, card.Turn) = (new(735 + 20 * i, -150 - 130 * i), 290, 6 - 6 * i);
            _ = new Image(card, Sweets.Pancakes, 40, -15, 165, order: 1) { LetsPressesThrough = true };
        }
        return Any(base.Chosen(cards), cards.MeantBy(Machine, game.Bowl));
    }

    protected override void Rings(Palette colour) => game.Snout.Honk(colour);

    protected override async Task Take(Image piece)
    {
        var tower = towers[baked++ % towers.Length];
        await base.Take(piece);
        var pancake = Tower.Raw(Rack, Rack.ToLocal(game.Bowl.Place), 225);
        Play(Effects.PourThick);
        await pancake.JumpTo(piece.Position, 160, 0.35f);
        piece.IsVisible = Rack.PlaceOf(KindOf(piece)).IsVisible = false;
        pancake.Picture = new Collage("pancake", Pictures.Pancake, prints[piece.Picture]);
        await pancake.Squash(0.3f, 0.5f);
        await tower.Flip(pancake);
    }

    /// <summary>One tower of them all.</summary>
    protected override async Task Shut()
    {
        await Task.WhenAll(towers[1..].Select(game.Tower.Gather));
        Rack.Leave();
        basket.Leave();
    }
}
