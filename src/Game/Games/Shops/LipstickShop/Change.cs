namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>First the child is the customer and pays until it is enough. Then it is the cashier, and counts the change into the frog's dish.</summary>
sealed class Change(LipstickShopGame game) : Panel<LipstickShopGame>(game)
{
    protected override async Task Steps()
    {
        var till = new Item(this, Appliances.TillOpen, 600, -60, 430);
        var saucer = new Item(this, Vessels.PlatePink, -560, -150, 420);
        var paper = new Image(this, Interface.PanelPaperWide, -100, 285, 520, order: 2) { IsFixed = true, Scale = Vector2.Zero };
        var total = new Sum(paper, "Total", 82);
        var cash = new Sum(paper, "Cash", 0);
        var back = new Sum(paper, "Change", -82);
        var purse = new Thing(this, -480, -360, order: 3);
        (Money Kind, Supply Slot)[] coins = [.. Money.Coins.Select((kind, i) => (kind, new Supply(purse, kind.Picture, -255 + 170 * i, 0, 155)))];
        ComeLater(till, saucer, purse);
        Stand(pipkin: 300, guest: -560);
        var due = Game.Trolley.Articles.Sum(static article => article.Goods.Price);
        total.Show(due);
        await Enter(till, purse);
        await paper.ScaleTo(1, ease: Ease.Back);
        var (paid, flights) = (0, new List<Task>());
        while (paid < due)
        {
            var ready = await OneOf(coins.Select(static coin => coin.Slot.Ready).Reverse()).Pressed().Saying(Voices.PleasePay).Quietly(paid > 0);
            var coin = coins.First(coin => coin.Slot.Ready == ready);
            flights.Add(Give(coin, till, new(-90 + 60 * (flights.Count % 4), -120 - 14 * (flights.Count / 4 % 3))));
            cash.Show(paid += coin.Kind.Value);
        }
        await Task.WhenAll(flights);
        Cheer(till);
        if (paid > due) await GiveBack(paid - due);
        back.Show(0);
        Game.Guest.Cheer(2);
        Game.Say(Voices.ThankYou);
        OfferAnother();
        await Next();

        async Task GiveBack(int sum)
        {
            await saucer.Enter();
            await purse.SlideTo(x: 380);
            var flights = new List<Task>();
            for (var change = sum; change > 0;)
            {
                back.Show(change);
                var coin = coins.Last(coin => coin.Kind.Value <= change);        // the largest that isn't too much
                await coin.Slot.Ready.Pressed().Saying(Voices.OneMore).Quietly(change < sum);
                flights.Add(Give(coin, saucer, new(-75 + 75 * flights.Count, 20)));
                change -= coin.Kind.Value;
            }
            await Task.WhenAll(flights);
        }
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
