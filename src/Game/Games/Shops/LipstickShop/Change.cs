namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>First the child is the customer and pays until it is enough. Then it is the cashier, and counts the change into the frog's dish.</summary>
sealed class Change : Panel<LipstickShopGame>
{
    readonly Item Till, Saucer;
    readonly Image Paper;
    readonly Sum Total, Cash, Back;
    readonly Thing Purse;
    readonly (Money Kind, Supply Slot)[] Coins;

    public Change(LipstickShopGame game) : base(game)
    {
        Till = new(this, Appliances.TillOpen, 600, -60, 430);
        Saucer = new(this, Vessels.PlatePink, -560, -150, 420);
        Paper = new(this, Interface.PanelPaperWide, -100, 285, 520, order: 2) { IsFixed = true, Scale = Vector2.Zero };
        (Total, Cash, Back) = (new(Paper, "Total", 82), new(Paper, "Cash", 0), new(Paper, "Change", -82));
        Purse = new(this, -480, -360, order: 3);
        Coins = [.. Money.Coins.Select((kind, i) => (kind, new Supply(Purse, kind.Picture, -255 + 170 * i, 0, 155)))];
        ComeLater(Till, Saucer, Purse);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 300, guest: -560);
        var due = Game.Trolley.Articles.Sum(static article => article.Goods.Price);
        Total.Show(due);
        await Enter(Till, Purse);
        await Paper.ScaleTo(1, ease: Ease.Back);
        var (paid, flights) = (0, new List<Task>());
        while (paid < due)
        {
            var ready = await OneOf(Coins.Select(static coin => coin.Slot.Ready).Reverse()).Pressed().Saying(Voices.PleasePay).Quietly(paid > 0);
            var coin = Coins.First(coin => coin.Slot.Ready == ready);
            flights.Add(Give(coin, Till, new(-90 + 60 * (flights.Count % 4), -120 - 14 * (flights.Count / 4 % 3))));
            Cash.Show(paid += coin.Kind.Value);
        }
        await Task.WhenAll(flights);
        Cheer(Till);
        if (paid > due) await GiveBack(paid - due);
        Back.Show(0);
        Game.Guest.Cheer(2);
        Game.Say(Voices.ThankYou);
        OfferAnother();
        await Next();
    }

    async Task GiveBack(int sum)
    {
        await Saucer.Enter();
        await Purse.SlideTo(x: 380);
        var flights = new List<Task>();
        for (var change = sum; change > 0;)
        {
            Back.Show(change);
            var coin = Coins.Last(coin => coin.Kind.Value <= change);        // the largest that isn't too much
            await coin.Slot.Ready.Pressed().Saying(Voices.OneMore).Quietly(change < sum);
            flights.Add(Give(coin, Saucer, new(-75 + 75 * flights.Count, 20)));
            change -= coin.Kind.Value;
        }
        await Task.WhenAll(flights);
    }

    /// <summary>It flies there and rings, each piece of money in its own voice.</summary>
    async Task Give((Money Kind, Supply Slot) what, Thing to, Vector2 place)
    {
        var coin = what.Slot.Ready;
        what.Slot.Refill();
        coin.PutOn(to);
        coin.Order = 3;
        await coin.JumpTo(place, 190, 0.45f, turn: 360);
        Game.PlayNote(Effects.Coin, Array.IndexOf(Money.Coins, what.Kind) * 2);
        await coin.Squash(0.25f, 0.25f);
    }
}
