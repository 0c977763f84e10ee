namespace Pipkin.Games.Desserts.Cake;

/// <summary>
/// The best present is alive: a piggy bank. It gulps down chocolate coins, wrapping and all, and is fatter with each, until it burps out the receipt and a sweet, and all of
/// its air.
/// </summary>
sealed class PiggyBank : Thing
{
    readonly CakeGame game;
    readonly Wallet wallet;
    readonly Image bow, card, receipt, lollipop;
    readonly Image[] coins, ways, keys;
    float size = 1;

    public PiggyBank(CakeGame game, Panel panel) : base(panel, order: 6)
    {
        this.game = game;
        _ = new Image(game.Piglet, Pictures.CoinSlot, 0, 128, 120, order: 1) { LetsPressesThrough = true };
        bow = new(game.Piglet, Pictures.GiftBow, 0, 175, 260, order: 2);
        card = new Flat(panel, Appliances.BankCard, -710, -330, 250);
        coins = [.. new[] { new Vector2(560, -180), new(735, -225), new(590, -345) }.Select(place => new Flat(panel, Pictures.ChocolateCoin, place.X, place.Y, 185))];
        wallet = new(panel, 650, -270, 420);
        ways = [new(panel, Appliances.BankCard, 560, -250, 250, order: 7), new(panel, Pictures.ChocolateCoin, 790, -240, 200, order: 7)];
        // On his cheeks and his snout: who presses that hears him.
        keys = [.. new[] { Interface.ButtonShapeStar, Interface.ButtonShapeSquare, Interface.ButtonShapeCircle }.Select((shape, i) =>
            new Image(game.Piglet, shape, 104 * (i - 1), i == 1 ? -28 : -38, i == 1 ? 96 : 84, order: 5))];
        receipt = new(this, Interface.Receipt, width: 230);
        lollipop = new(this, Sweets.CandyLollipop, width: Sweets.CandyLollipop.WidthIn(150), order: 1);
        foreach (var thing in (Thing[])[card, .. coins, .. ways, .. keys, receipt, lollipop]) thing.IsVisible = false;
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
        Alongside(ThinkOfMoney());
        foreach (var way in ways) Alongside(way.PopUp());
        var isCard = await wallet.IsCard(ways);
        pig.OpenMouth(float.PositiveInfinity);
        Image[] money = isCard ? [card] : coins;
        foreach (var piece in money) Alongside(piece.DropIn());
        await Wallet.PutIn(money, pig, async piece =>
        {
            await pig.Swallow(piece, 60, 0.25f);
            Fatten(isCard ? 0.15f : 0.24f);
        });
        if (isCard) await wallet.PressShapes(async _ =>
        {
            pig.Chew();
            game.Play(Effects.RudeLittle, speed: 0.8f + size / 4);
            Fatten(0.2f);
            await After(0.17f);
        }, keys);
        await After(0.3f);                           // can that end well?
        await Burp();
        game.Say(Voices.ThankYou);                   // it has manners
        Alongside(game.Guest.Taste(lollipop));
        pig.Cheer(3);
    }

    /// <summary>He isn't hungry for cake.</summary>
    async Task ThinkOfMoney()
    {
        var thought = new Image(game, Interface.ThoughtBubble, 190, 420, 270, Layers.Controls - 3) { Scale = Vector2.Zero, LetsPressesThrough = true };
        _ = new Image(thought, Pictures.ChocolateCoin, -5, 23, 124) { LetsPressesThrough = true };
        game.Play(Effects.Pop);
        game.Piglet.Hop(60);
        await thought.ScaleTo(1, 0.25f, ease: Ease.Back);
        await After(1.4f);
        await thought.ScaleTo(0, 0.2f).AndGone();
    }

    void Fatten(float by)
    {
        size += by;
        game.Play(Effects.Boing, speed: 1.4f - size / 3);
        game.Piglet.GrowTo(size, 0.3f);
        foreach (var friend in (Character[])[game.Pipkin, game.Guest]) friend.Dodge(MathF.CopySign(90 * (size - 1), friend.Place.X), 0.8f);
    }

    /// <summary>Excuse me! A star, a square and a circle.</summary>
    async Task Burp()
    {
        var pig = game.Piglet;
        pig.OpenMouth(0.6f);
        game.Play(Effects.Burp);
        game.Play(Effects.RudeLong);
        pig.Wobble(14, 1.1f);
        pig.GrowTo(1, 1);
        foreach (var friend in (Character[])[game.Pipkin, game.Guest]) friend.Wobble(12, 0.9f);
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
