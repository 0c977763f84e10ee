namespace Pipkin.Games.Desserts.Cake;

/// <summary>The best present is alive: a piggy bank. It gulps down chocolate coins, wrapping and all, and burps out the receipt and a sweet.</summary>
sealed class PiggyBank : Thing
{
    readonly CakeGame game;
    readonly Wallet wallet;
    readonly Image bow, card, receipt, lollipop;
    readonly Image[] coins;

    public PiggyBank(CakeGame game, Panel panel) : base(panel, order: 6)
    {
        this.game = game;
        _ = new Image(game.Piglet, Pictures.CoinSlot, 0, 128, 120, order: 1) { LetsPressesThrough = true };
        bow = new(game.Piglet, Pictures.GiftBow, 0, 175, 260, order: 2);
        card = new Flat(panel, Appliances.BankCard, -710, -330, 250);
        coins = [.. new[] { new Vector2(560, -180), new(735, -225), new(590, -345) }.Select(place => new Flat(panel, Pictures.ChocolateCoin, place.X, place.Y, 185))];
        wallet = new(panel, 650, -270, 420);
        receipt = new(this, Interface.Receipt, width: 230);
        lollipop = new(this, Sweets.CandyLollipop, width: Sweets.CandyLollipop.WidthIn(150), order: 1);
        foreach (var thing in (Thing[])[card, .. coins, receipt, lollipop]) thing.IsVisible = false;
    }

    /// <summary>It has smelled something, and unwraps itself.</summary>
    public async Task Come(float x)
    {
        game.Play(Effects.Present);
        await new Hideout(game).GiveBack(game.Piglet, new(x, 150), 0.5f);
        bow.PopOff();
    }

    /// <summary>It wants all three coins. A card is hard to chew: star, square, circle.</summary>
    public async Task Eat()
    {
        var pig = game.Piglet;
        var isCard = await wallet.IsCard();
        pig.OpenMouth(float.PositiveInfinity);
        Image[] money = isCard ? [card] : coins;
        foreach (var piece in money) Alongside(piece.DropIn());
        await Wallet.PutIn(money, pig, piece => pig.Swallow(piece, 60, 0.25f));
        if (isCard) await wallet.PressShapes(async _ =>
        {
            pig.Chew();
            await After(0.17f);
        });
        await Burp();
        game.Say(Voices.ThankYou);                   // it has manners
        Alongside(game.Guest.Taste(lollipop));
        pig.Cheer(3);
    }

    /// <summary>Excuse me! A star, a square and a circle.</summary>
    async Task Burp()
    {
        var pig = game.Piglet;
        pig.OpenMouth(0.6f);
        game.Play(Effects.Burp);
        pig.Wobble(6, 0.5f);
        foreach (var thing in new[] { receipt, lollipop })
        {
            (thing.Position, thing.Scale, thing.IsVisible) = (ToLocal(pig.Mouth), new(0.2f), true);
            thing.ScaleTo(1, 0.4f);
        }
        lollipop.JumpTo(new(600, -250), 200, 0.4f);
        foreach (var mark in Wallet.Marks) Alongside(Wallet.Print(receipt, mark));
        await receipt.JumpTo(new(-690, -290), 60, 0.4f);
    }
}
