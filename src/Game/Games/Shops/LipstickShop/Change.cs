namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>First the child is the customer and pays until it is enough. Then it is the cashier, and counts the change into the frog's dish.</summary>
sealed class Change(LipstickShopGame game) : Panel<LipstickShopGame>(game)
{
    protected override async Task Steps()
    {
        var till = new Item(this, Pictures.JewelBoxOpen, 650, -60, 430);
        var saucer = new Item(this, Vessels.PlatePink, -560, -150, 420);
        var bill = new Bill(this, -125, 290) { IsFixed = true, Scale = Vector2.Zero };
        var (total, cash, back) = (bill.Line(-118, 112), bill.Line(118, 112), bill.Line(0, -112));
        var purse = new Thing(this, -610, -360, order: 4);
        (Money Kind, Supply Slot)[] coins = [.. Money.Coins.Select((kind, i) => (kind, new Supply(purse, kind.Picture, -255 + 170 * i, 0, 155)))];
        ComeLater(till, saucer, purse);
        Game.Trolley.PutOn(this, -30, -200);
        Game.Trolley.Scale = new(0.85f);             // there is room for coins on both sides
        Stand(pipkin: 290, guest: -560);
        Game.Guest.Stares = new(-560, 900);          // he dares not move his head any more
        var due = Game.Trolley.Articles.Sum(static article => article.Goods.Price);
        total.Text = $"Total :{due}$";
        cash.Text = "Cash :0$";
        bill.Ask(due);
        await Task.WhenAll(till.Enter(), purse.PopUp());
        await bill.ScaleTo(1, ease: Ease.Back);
        var paid = 0;
        await Count(due, till, new(-90, -120), Voices.PleasePay, isExact: false, coin => cash.Text = $"Cash :{paid += coin}$");
        Cheer(till);
        if (paid > due) await GiveBack(paid - due);
        back.Text = "Change :0$";
        Game.Guest.Cheer(2);
        Game.Say(Voices.ThankYou);
        purse.Leave();                               // there is room for the buttons now
        OfferAnother();
        await Next();

        async Task GiveBack(int change)
        {
            await saucer.Enter();
            await InARow(coins.Reverse(), 0.06f, coin => coin.Slot.JumpTo(coin.Slot.Position + new Vector2(1130, 0), 330, 0.4f));      // over the trolley
            back.Text = $"Change :{change}$";
            bill.Ask(change);
            await Count(change, saucer, new(-100, 12), Voices.OneMore, isExact: true, coin => back.Text = $"Change :{change -= coin}$");
        }

        // Coin by coin, any that fits, until it is enough. The hand shows the largest.
        async Task Count(int sum, Item into, Vector2 first, Sound words, bool isExact, Action<int> counts)
        {
            var flights = new List<Task>();
            using var tooLarge = Allow(OneOf(coins.Where(coin => isExact && coin.Kind.Value > sum).Select(static coin => coin.Slot.Ready)).Pressed().TakesBack(), coin =>
            {
                coin.Shake();
                Game.Guest.ShakeHead();
            });
            while (sum > 0)
            {
                var fitting = coins.Where(coin => !isExact || coin.Kind.Value <= sum).Select(static coin => coin.Slot.Ready).Reverse();
                var ready = await OneOf(fitting, goodMove: isExact ? fitting.First() : null).Pressed().Saying(words).Quietly(flights.Count > 0);
                var coin = coins.First(coin => coin.Slot.Ready == ready);
                counts(coin.Kind.Value);
                sum -= coin.Kind.Value;
                flights.Add(Give(coin, bill.PictureOf(coin.Kind, sum), isLast: sum <= 0, into, first + new Vector2(60 * (flights.Count % 4), -14 * (flights.Count / 4 % 3))));
            }
            await Task.WhenAll(flights);
        }
    }

    /// <summary>By way of its picture on the bill it flies there and rings, each piece of money in its own voice.</summary>
    async Task Give((Money Kind, Supply Slot) what, Image picture, bool isLast, Thing to, Vector2 place)
    {
        var coin = what.Slot.Ready;
        what.Slot.Refill();
        coin.PutOn(picture.Parent!);
        coin.Order = 3;
        coin.ScaleTo(picture.Scale.X * picture.Width / ((Image)coin).Width, 0.3f);
        await coin.JumpTo(picture.Position, 120, 0.3f, turn: 360);
        picture.Opacity = 1;
        picture.Punch(0.3f);
        coin.PutOn(to);
        coin.ScaleTo(0.6f, 0.3f);
        await coin.JumpTo(place, 90, 0.3f);
        Game.PlayNote(Effects.Coin, Array.IndexOf(Money.Coins, what.Kind) * 2);
        Alongside(Game.Crown.Gild(coin.Place, isLast));
        await coin.Squash(0.25f, 0.25f);
    }
}
