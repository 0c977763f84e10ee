namespace Pipkin.Games.Desserts.Cake;

/// <summary>The best present is alive: a piggy bank. It gulps down chocolate coins, wrapping and all, and burps out the receipt and a sweet.</summary>
sealed class PiggyBank : Thing
{
    const float Deep = 520;
    static readonly (Picture Mark, Sound Beep)[] shapes =
        [(Interface.ReceiptStar, Effects.KeyBeep1), (Interface.ReceiptSquare, Effects.KeyBeep2), (Interface.ReceiptCircle, Effects.KeyBeep3)];
    readonly CakeGame game;
    readonly Image Bow, Card, Receipt, Lollipop;
    readonly Image[] Coins;

    public PiggyBank(CakeGame game, Panel panel) : base(panel, order: 6)
    {
        this.game = game;
        _ = new Image(game.Piglet, Pictures.CoinSlot, 0, 128, 120, order: 1) { LetsPressesThrough = true };
        Bow = new(game.Piglet, Pictures.GiftBow, 0, 175, 260, order: 2);
        Card = new Flat(panel, Appliances.BankCard, -710, -330, 250);
        Coins = [.. new[] { new Vector2(560, -180), new(735, -225), new(590, -345) }.Select(place => new Flat(panel, Pictures.ChocolateCoin, place.X, place.Y, 185))];
        Receipt = new(this, Interface.Receipt, width: 230);
        Lollipop = new(this, Sweets.CandyLollipop, width: Sweets.CandyLollipop.WidthIn(150), order: 1);
        foreach (var thing in (Thing[])[Card, .. Coins, Receipt, Lollipop]) thing.IsVisible = false;
    }

    /// <summary>It has smelled something, and unwraps itself.</summary>
    public async Task Come(float x)
    {
        var hideout = new Hideout(game);
        hideout.Take(game.Piglet, x, Deep);
        game.Play(Effects.Present);
        foreach (var sweet in (Thing[])[.. Coins, Card]) Alongside(sweet.DropIn());
        await game.Piglet.MoveTo(x, hideout.Height(0), 0.5f, ease: Ease.Back);
        game.Piglet.PutOn(game);
        Bow.PopOff();
    }

    /// <summary>Whatever the child gives it, it wants all of that.</summary>
    public async Task Eat()
    {
        var pig = game.Piglet;
        pig.OpenMouth(float.PositiveInfinity);
        var taken = await Any(OneOf<Thing>([.. Coins, Card]).DroppedOn(pig), OneOf<Thing>([pig]).Pressed().TakesBack()).Saying(Voices.PleasePay);
        Image[] money = taken == Card ? [Card] : [.. Coins.OrderBy(coin => coin != taken)];
        foreach (var piece in money) await Swallow(piece);
        foreach (var thing in Coins.Append(Card)) Alongside(thing.Leave());
        foreach (var (_, beep) in shapes)
        {
            pig.Chew();
            game.Play(beep);
            await After(0.17f);
        }
        await Burp();
        Alongside(game.Guest.Taste(Lollipop));
        pig.Cheer(3);
    }

    async Task Swallow(Image piece)
    {
        const float seconds = 0.22f;
        piece.IsOnTop = true;
        game.Play(Effects.Coin);
        Alongside(piece.ScaleTo(0.3f, seconds));
        await piece.MoveToPlace(game.Piglet.Mouth, seconds);
        piece.IsVisible = false;
        game.Play(Effects.Gulp);
    }

    /// <summary>Excuse me! A star, a square and a circle.</summary>
    async Task Burp()
    {
        var pig = game.Piglet;
        pig.OpenMouth(0.6f);
        game.Play(Effects.Burp);
        Alongside(pig.Wobble(6, 0.5f));
        foreach (var thing in new[] { Receipt, Lollipop }) (thing.Position, thing.Scale, thing.IsVisible) = (ToLocal(pig.Mouth), new(0.2f), true);
        foreach (var thing in new[] { Receipt, Lollipop }) Alongside(thing.ScaleTo(1, 0.4f));
        Alongside(Lollipop.JumpTo(new(600, -250), 200, 0.4f));
        await Receipt.JumpTo(new(-690, -290), 60, 0.4f);
        foreach (var (mark, beep) in shapes)
        {
            game.Play(beep);
            Alongside(new Image(Receipt, mark, width: Receipt.Width, order: 1) { Scale = new(1.6f) }.ScaleTo(1, 0.2f));
            await After(0.2f);
        }
    }
}
