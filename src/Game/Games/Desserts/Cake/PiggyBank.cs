namespace Pipkin.Games.Desserts.Cake;

/// <summary>A piggy bank that is alive. It chews the money, burps out the receipt, and a sweet comes along with it.</summary>
sealed class PiggyBank : Paying
{
    const float Big = 1.35f;
    static readonly (Picture Mark, Sound Beep)[] shapes =
        [(Interface.ReceiptStar, Effects.KeyBeep1), (Interface.ReceiptSquare, Effects.KeyBeep2), (Interface.ReceiptCircle, Effects.KeyBeep3)];
    readonly Image Card, Receipt;
    readonly Image[] Notes;

    public PiggyBank(CakeGame game) : base(game, cashier: Faces.Piglet)
    {
        Cashier.Position = new(110, Cashier.Position.Y);
        Cashier.Resize(new(Big));
        _ = new Image(Cashier, Pictures.CoinSlot, 0, 128, 120, order: 1) { LetsPressesThrough = true };
        Card = new Flat(this, Appliances.BankCard, -420, -300, 300);
        Notes = LayNotes(new(480, -250), new(60, -50), 300);
        Receipt = new(this, Interface.Receipt, width: 260, order: 6) { IsVisible = false };
        Change = new(this, Sweets.CandyLollipop, width: Sweets.CandyLollipop.WidthIn(150), order: 7) { IsVisible = false };
    }

    protected override async Task Pay()
    {
        Cashier.OpenMouth(float.PositiveInfinity);
        var taken = await Any(OneOf<Thing>([Card, .. Notes]).DroppedOn(Cashier), OneOf<Thing>([Cashier]).Pressed().TakesBack()).Saying(Voices.PleasePay);
        Image[] money = Notes.Contains(taken) ? [.. Notes.OrderBy(note => note != taken)] : [Card];
        foreach (var piece in money) await Swallow(piece);
        foreach (var (_, beep) in shapes)
        {
            Cashier.Chew();
            Game.Play(beep);
            await After(0.17f);
        }
        await Burp();
        Alongside(Leave([Card, .. Notes]));
    }

    async Task Swallow(Image money)
    {
        const float seconds = 0.22f;
        money.IsOnTop = true;
        Game.Play(Effects.Page);
        Alongside(money.ScaleTo(0.3f, seconds));
        await money.MoveToPlace(Cashier.Mouth, seconds);
        money.IsVisible = false;
        Game.Play(Effects.Gulp);
    }

    /// <summary>Excuse me! A star, a square and a circle.</summary>
    async Task Burp()
    {
        Cashier.OpenMouth(0.6f);
        Game.Play(Effects.Burp);
        Alongside(Cashier.Wobble(6, 0.5f));
        foreach (var thing in new[] { Receipt, Change! }) (thing.Position, thing.Scale, thing.IsVisible) = (ToLocal(Cashier.Mouth), new(0.2f), true);
        foreach (var thing in new[] { Receipt, Change! }) Alongside(thing.ScaleTo(1, 0.4f));
        Alongside(Change!.JumpTo(new(-190, -280), 200, 0.4f));
        await Receipt.JumpTo(new(110, -290), 60, 0.4f);
        foreach (var (mark, beep) in shapes)
        {
            Game.Play(beep);
            Alongside(new Image(Receipt, mark, width: Receipt.Width, order: 1) { Scale = new(1.6f) }.ScaleTo(1, 0.2f));
            await After(0.2f);
        }
    }
}
