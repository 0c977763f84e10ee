namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>
/// The penguin keeps his money cold: it sticks in snowballs, and the child throws them at a snowman, who gets his face, his hair and his bow tie of it. For the
/// code of a card it heaps up four scoops. All that prints slips of paper, and somebody beside the till finds out what it likes to eat.
/// </summary>
sealed class PaperFeast : ShopPayment
{
    static readonly Desk desk = new(Faces.Penguin, new Collage("cold till", Appliances.FreezerBody, Appliances.FreezerDoorClosed),
        new Collage("open cold till", Appliances.FreezerBody, Appliances.FreezerDoorOpen), Pictures.Snowman)
    {
        Place = (50, -40, 440),
        Money = [(-790, -195), (-500, -170), (-760, -410), (-440, -430), (520, -170), (800, -195), (480, -430), (780, -410)],
    };
    // Notes are his hat and his bow tie, coins the badge on that and his buttons.
    static readonly (float X, float Y, float Turn, float Size)[] places =
    [
        (-72, 272, 112, 0.72f), (0, 290, 90, 0.72f), (72, 272, 68, 0.72f), (0, 2, 0, 0.85f), (0, 226, 0, 0.6f), (0, -72, 0, 0.66f), (0, -138, 0, 0.66f), (0, -204, 0, 0.66f),
    ];
    static readonly Spray snow = Sprays.Chips(Pictures.Snowball);
    readonly IceCreamShopGame game;
    int thrown;

    public PaperFeast(IceCreamShopGame game) : base(game, desk)
    {
        (this.game, Machine) = (game, new(this, Cashier, 825, -60) { Scale = new(0.6f) });
        Rack.Scale = new(1.55f);                     // as tall as the stall
        foreach (var (kind, (x, y, turn, size)) in Rack.Kinds.Zip(places))
        {
            var place = Rack.PlaceOf(kind);
            (place.Position, place.Turn, place.Scale, place.Opacity) = (new(x, y), turn, new(size), 0.75f);
        }
        foreach (var piece in Cash) _ = new Image(piece, Pictures.Snowball, 0, 28, 150, order: -1) { Scale = new(1, 1.4f) };        // they lie flat
    }

    protected override ConeStand Machine { get; }

    /// <summary>What had to make room for the money comes back.</summary>
    protected override async Task Pay()
    {
        await base.Pay();
        if (thrown > 0) Game.Dish.Position = new(490, -245);       // beside the snowman
        await Game.Dish.Enter();
    }

    protected override void MakeRoom()
    {
        base.MakeRoom();
        Till.Leave();                                // somebody else stands there now
        foreach (var piece in Cash) piece.Scale = new(1.35f);
    }

    /// <summary>Splat! It sticks where it belongs.</summary>
    protected override async Task Take(Image piece)
    {
        var place = Rack.PlaceOf(KindOf(piece));
        piece.IsOnTop = true;
        Play(Effects.Whee, volume: 0.5f, speed: 1.6f);
        await piece.JumpTo(ToLocal(place.Place), 160, 0.35f, turn: 360);
        (piece.IsVisible, place.Opacity) = (false, 1);
        new Particles(this, snow, piece.Position.X, piece.Position.Y, order: Layers.Celebration).Burst(12);
        Game.PlayNote(Effects.Coin, thrown++);
        Play(Effects.FlourPuff);
        Rack.Wobble(5, 0.4f);
        Rings(Palette.Butter);
    }

    /// <summary>He is so beautiful that he may keep it on.</summary>
    protected override async Task Shut()
    {
        Play(Effects.CashRegister);
        await Rack.Hop(90);
    }

    /// <summary>"I'll pay!" "No, I will!" The child decides between them, and then all go to their places.</summary>
    protected override async Task<bool> ChoosesCard()
    {
        const float aside = 230;
        var (pipkin, guest) = (Game.Pipkin, Game.Guest);
        Till.IsVisible = Machine.IsVisible = game.Dustbin.IsVisible = false;
        foreach (var thing in (Thing[])[Cashier, Bubble]) thing.Position -= new Vector2(aside, 0);
        (Game.Dish.Position, Game.Dish.Scale) = (new(0, -345), new(0.45f));
        (pipkin.Position, guest.Position) = (new(-700, 150), new(725, 150));
        var decision = IsCard([Offer(pipkin.Right, Appliances.BankCard), Offer(guest.Left, Interface.Note1, Interface.Note2, Interface.Note3)]);
        Alongside(Argue(decision));
        var isCard = await decision;
        (isCard ? (Thing)Machine : Till).IsVisible = true;
        if (!isCard) Bubble.Leave();                 // there is a snowman to come
        Thing[] all = [pipkin, guest, Game.Dish, Cashier, Bubble];
        float[] places = isCard ? [-720, -320, 170, 230, 500] : [-780, 480, 170, -440, -440];
        foreach (var (thing, x) in all.Zip(places)) thing.SlideTo(x);
        Game.Dish.ScaleTo(0.36f);                    // the cashier looks over it
        pipkin.LayDownPaws();
        guest.LayDownPaws();
        Alongside(game.Dustbin.LookOut(game.BehindCounter, isCard ? -45 : 790));
        return isCard;
    }

    /// <summary>Held out to the cashier, and higher than the other's.</summary>
    static Image Offer(Arm arm, params Picture[] money)
    {
        Alongside(arm.Raise(arm.Side * 235, -30));
        return Fan(arm.Paw, new(0, 75), 250, money);
    }

    /// <summary>In turn, and the cashier looks from one to the other.</summary>
    async Task Argue(Task decision)
    {
        for (var friend = Game.Pipkin; !decision.IsCompleted; friend = friend == Game.Pipkin ? Game.Guest : Game.Pipkin)
        {
            friend.Hop(50);
            Cashier.Glance(friend.Place);
            await After(1);
        }
    }

    /// <summary>"With mine!" "No, with mine!" Somebody else has one, too, and nobody asks from where.</summary>
    protected override Invitation<Image> Chosen(Choice<Image> cards)
    {
        Image[] all = [.. cards.Things];
        Alongside(Present(Game.Pipkin, Game.Pipkin.Right, all[0]));
        Alongside(Present(Game.Guest, Game.Guest.Left, all[1]));
        game.Dustbin.HoldsOut(all[2]);
        return cards.DroppedOn(Machine);
    }

    /// <summary>Slapped on the counter, with a paw on it.</summary>
    async Task Present(Character friend, Arm arm, Image card)
    {
        card.PutOn(arm.Paw, 0, 75);
        card.Turn = 180;                             // the paw points down
        await arm.Poke(friend.Place + new Vector2(70 * arm.Side, -330));     // wherever that one has got to
        card.PutOn(this);
        Play(Effects.DropSoft);
    }

    protected override Invitation<Image> PutAway(IReadOnlyList<Image> money) => OneOf(money).Played();

    protected override void Rings(Palette colour)
    {
        Game.Pipkin.LayDownPaws();
        Game.Guest.LayDownPaws();
        Alongside(game.Dustbin.Try(new Image(this, Interface.Receipt, 560, 190, 90, order: 5)));
    }
}
