using SkiaSharp;
namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>
/// First the child is the customer: each coin prints its kisses on the bill, and the frog grows with them, until he reaches the heart that hangs over him.
/// Then it is the cashier: if he has grown too large, he shrinks with each coin that it gives back.
/// </summary>
sealed class Change : Panel<LipstickShopGame>
{
    const float Small = 0.8f, Right = 1.12f, Largest = 1.28f;        // the frog
    const float Middle = 85;                         // where he stands, between the till and the bill
    const int Columns = 4;                           // of kisses
    static readonly Picture empty = Pictures.Kiss.Recoloured(Palette.Pink, Palette.White);
    static readonly Picture[] kisses = [.. new[] { Palette.Red, Palette.Pink, Palette.Plum, Palette.Sky }.Select(static colour => Pictures.Kiss.Recoloured(Palette.Pink, colour))];
    readonly Item till, saucer;
    readonly Image bill, heart;
    readonly Label total, cash, back;
    readonly Thing purse;
    readonly (Money Kind, Supply Slot)[] coins;

    public Change(LipstickShopGame game) : base(game)
    {
        till = new(this, Pictures.JewelBoxOpen, -385, 55, 530);
        saucer = new(this, Vessels.PlatePink, 530, -390, 400, order: 4);
        bill = new(this, Pictures.Bill, 655, 125, 480) { IsFixed = true, Scale = Vector2.Zero };
        (total, cash, back) = (Line(289), Line(234), Line(179));
        heart = new(this, Interface.Heart, Middle, 462, 140, order: 2) { IsFixed = true };
        purse = new(this, -325, -385, order: 4);
        coins = [.. Money.Coins.Select((kind, i) => (kind, new Supply(purse, kind.Picture, -450 + 300 * i, 0, 300)))];
        ComeLater(till, saucer, purse);

        Label Line(float y) => new(bill, "", 0, y, 37, Palette.Plum.Line, SKColors.Transparent, order: 1);
    }

    protected override async Task Steps()
    {
        Game.Backdrop = Pictures.LilyPondNight;
        Game.Kisses.Wipe();
        Game.Trolley.IsVisible = false;              // it is in the way of the money
        Game.Guest.MoveTo(Middle, Game.Guest.HeightAt(View, Small), 0, scale: Small);
        Game.Guest.Stares = new(0, 900);             // he dares not move his head any more
        Stand(pipkin: -800);
        var (due, paid) = (Game.Trolley.Articles.Sum(static article => article.Goods.Price), 0);
        (total.Text, cash.Text) = ($"Total :{due}$", "Cash :0$");
        Image[] prints = [.. Enumerable.Range(0, due).Select(i => KissOf(i, due))];
        bill.ScaleTo(1.17f, ease: Ease.Back);
        await Task.WhenAll(till.Enter(), purse.PopUp());
        await Count(due, till, new(-120, -160), Voices.PleasePay, isExact: false, coin =>
        {
            Play(Effects.Kiss);
            foreach (var print in prints.Skip(paid).Take(coin))
            {
                print.Picture = kisses[paid % kisses.Length];
                print.Punch(0.2f, 0.6f);
            }
            cash.Text = $"Cash :{paid += coin}$";
            Grow((float)paid / due);
        });
        Cheer(till);
        if (paid > due) await GiveBack(paid - due, due);
        back.Text = "Change :0$";
        heart.Punch(0.5f, 0.8f);                     // just right!
        Game.Celebration.Burst(heart.Place);
        Game.Guest.Cheer(2);
        Game.Say(Voices.ThankYou);
        purse.Leave();                               // there is room for the buttons now
        OfferAnother();
        await Next();
    }

    /// <summary>One for each that is to be paid, pale until then: who can't read sees how many are missing.</summary>
    Image KissOf(int number, int due)
    {
        var rows = (due + Columns - 1) / Columns;
        var (row, column) = Math.DivRem(number, Columns);
        var high = MathF.Min(88, 390f / rows);
        return new(bill, empty, 88 * (column - (Columns - 1) / 2f), 75 - high * row, MathF.Min(84, 1.4f * high), order: 1) { Turn = 9 * (number % 3 - 1) };
    }

    async Task GiveBack(int change, int due)
    {
        Alongside(saucer.Enter());
        back.Text = $"Change :{change}$";
        await Count(change, saucer, new(-100, 12), Voices.OneMore, isExact: true, coin =>
        {
            back.Text = $"Change :{change -= coin}$";
            Grow(1 + (float)change / due);
        });
    }

    /// <summary>At 1 he is as tall as he should be.</summary>
    void Grow(float part)
    {
        Play(Effects.Whee, volume: 0.5f, speed: 1.7f - 0.5f * part);
        Game.Guest.GrowTo(MathF.Min(Largest, float.Lerp(Small, Right, part)));
    }

    /// <summary>Coin by coin, any that fits, until it is enough. The hand shows the largest.</summary>
    async Task Count(int sum, Item into, Vector2 first, Sound words, bool isExact, Action<int> counts)
    {
        var flights = new List<Task>();
        using var tooLarge = Allow(OneOf(coins.Where(coin => isExact && coin.Kind.Value > sum).Select(static coin => coin.Slot.Ready)).Pressed().TakesBack(), async coin =>
        {
            var home = coin.Position;
            await coin.JumpTo(coin.Parent!.ToLocal(into.Place), 260, 0.4f, turn: 360);
            Play(Effects.Boing, speed: 0.8f);        // off it bounces, and home again: those are right
            into.Squash(0.2f);
            Game.Pipkin.ShakeHead();
            Game.Guest.ShakeHead();
            foreach (var (kind, slot) in coins) if (kind.Value <= sum) slot.Ready.Punch(0.3f, 0.7f);
            await coin.JumpTo(home, 260, 0.4f, turn: 0);
        });
        while (sum > 0)
        {
            if (isExact) foreach (var (kind, slot) in coins) slot.FadeTo(kind.Value <= sum ? 1 : 0.4f, 0.2f);         // who can't count sees which are right
            var fitting = coins.Where(coin => !isExact || coin.Kind.Value <= sum).Select(static coin => coin.Slot.Ready).Reverse();
            var ready = await OneOf(fitting, goodMove: isExact ? fitting.First() : null).Pressed().Saying(words).Quietly(flights.Count > 0);
            var coin = coins.First(coin => coin.Slot.Ready == ready);
            counts(coin.Kind.Value);
            sum -= coin.Kind.Value;
            flights.Add(Give(coin, isLast: sum <= 0, into, first + new Vector2(60 * (flights.Count % 4), -14 * (flights.Count / 4 % 3))));
        }
        await Task.WhenAll(flights);
    }

    /// <summary>Each piece of money rings in its own voice, and gilds the crown.</summary>
    async Task Give((Money Kind, Supply Slot) what, bool isLast, Thing to, Vector2 place)
    {
        var coin = what.Slot.Ready;
        what.Slot.Refill();
        coin.PutOn(to);
        coin.Order = 3;
        coin.ScaleTo(0.6f, 0.4f);
        await coin.JumpTo(place, 260, 0.45f, turn: 360);
        Game.PlayNote(Effects.Coin, Array.IndexOf(Money.Coins, what.Kind) * 2);
        Alongside(Game.Crown.Gild(coin.Place, isLast));
        await coin.Squash(0.25f, 0.25f);
    }
}
