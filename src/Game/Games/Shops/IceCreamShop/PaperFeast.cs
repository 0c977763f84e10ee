namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>
/// The penguin keeps his money cold. For the code the child heaps up four scoops, and coins are swept over the ice. All that prints slips of paper, and
/// somebody beside the till finds out what it likes to eat.
/// </summary>
sealed class PaperFeast : ShopPayment
{
    static readonly Desk desk = new(Faces.Penguin, new Collage("cold till", Appliances.FreezerBody, Appliances.FreezerDoorClosed),
        new Collage("open cold till", Appliances.FreezerBody, Appliances.FreezerDoorOpen), Pictures.IceTray)
    {
        Money = [(120, -150), (405, -140), (690, -150), (205, -285), (490, -290), (775, -285), (260, -425), (560, -430)],
    };
    readonly IceCreamShopGame game;

    public PaperFeast(IceCreamShopGame game) : base(game, desk) => (this.game, Machine) = (game, new(this, Cashier, 825, -60) { Scale = new(0.6f) });

    protected override ConeStand Machine { get; }

    /// <summary>What had to make room for the money comes back.</summary>
    protected override async Task Pay()
    {
        await base.Pay();
        Alongside(Game.Dish.Enter());
    }

    protected override void MakeRoom()
    {
        base.MakeRoom();
        foreach (var piece in Cash) piece.Scale = new(1.4f);
    }

    /// <summary>"I'll pay!" "No, I will!" The child decides between them, and then all go to their places.</summary>
    protected override async Task<bool> ChoosesCard()
    {
        const float aside = 230;
        var (pipkin, guest) = (Game.Pipkin, Game.Guest);
        Till.IsVisible = Machine.IsVisible = game.Dustbin.IsVisible = false;
        foreach (var thing in (Thing[])[Cashier, Bubble]) thing.Position -= new Vector2(aside, 0);
        (Game.Dish.Position, Game.Dish.Scale) = (new(0, -315), new(0.6f));
        (pipkin.Position, guest.Position) = (new(-700, 150), new(725, 150));
        var decision = IsCard([Offer(pipkin.Right, Appliances.BankCard), Offer(guest.Left, Interface.Note1, Interface.Note2, Interface.Note3)]);
        Alongside(Argue(decision));
        var isCard = await decision;
        (isCard ? (Thing)Machine : Till).IsVisible = true;
        foreach (var (thing, x) in ((Thing, float)[])[(Cashier, 230), (Bubble, 500), (pipkin, -720), (guest, -320), (Game.Dish, 170)]) thing.SlideTo(x);
        Game.Dish.ScaleTo(0.48f);                    // the cashier looks over it
        pipkin.LayDownPaws();
        guest.LayDownPaws();
        Alongside(game.Dustbin.LookOut(game.BehindCounter, -45));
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
