using SkiaSharp;
namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>
/// First the child is the customer: with each coin the frog grows, until he reaches the heart on the wall. Then it is the cashier: if he has grown too
/// large, he shrinks with each coin that it gives back.
/// </summary>
sealed class Change : Panel<LipstickShopGame>
{
    const float Small = 0.6f, Right = 0.85f, Largest = 1.06f;      // the frog
    static readonly Picture empty = Interface.Heart.Recoloured(Palette.Berry, Palette.White);
    readonly Item till, saucer;
    readonly Image bill, heart;
    readonly Label total, cash, back;
    readonly Thing purse;
    readonly (Money Kind, Supply Slot)[] coins;

    public Change(LipstickShopGame game) : base(game)
    {
        till = new(this, Pictures.JewelBoxOpen, 650, -60, 430);
        saucer = new(this, Vessels.PlatePink, -560, -150, 420);
        bill = new(this, Interface.PanelPaperWide, -45, 300, 450) { IsFixed = true, Scale = Vector2.Zero };
        (total, cash, back) = (Line(84), Line(40), Line(-4));
        heart = new(new Image(this, Pictures.GrowthChart, -345, 145, 130) { IsFixed = true }, Interface.Heart, -8, 115, 95);
        purse = new(this, -610, -360, order: 4);
        coins = [.. Money.Coins.Select((kind, i) => (kind, new Supply(purse, kind.Picture, -255 + 180 * i, 0, 172)))];
        ComeLater(till, saucer, purse);

        Label Line(float y) => new(bill, "", -14, y, 30, Palette.Plum.Base, SKColors.Transparent, order: 1);
    }

    protected override async Task Steps()
    {
        Game.Trolley.PutOn(this, 10, -165);
        Game.Trolley.Scale = new(1.05f);             // there is room for coins on both sides
        Game.Guest.MoveTo(-560, Game.Guest.HeightAt(View, Small), 0, scale: Small);
        Game.Guest.Stares = new(-560, 900);          // he dares not move his head any more
        Stand(pipkin: 345);
        var (due, paid) = (Game.Trolley.Articles.Sum(static article => article.Goods.Price), 0);
        (total.Text, cash.Text) = ($"Total :{due}$", "Cash :0$");
        Image[] hearts = [.. Enumerable.Range(0, due).Select(i => HeartOf(i, due))];
        bill.ScaleTo(1, ease: Ease.Back);
        await Task.WhenAll(till.Enter(), purse.PopUp());
        await Count(due, till, new(-90, -120), Voices.PleasePay, isExact: false, coin =>
        {
            foreach (var full in hearts.Skip(paid).Take(coin))
            {
                full.Picture = Interface.Heart;
                full.Punch(0.3f);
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

    /// <summary>One for each that is to be paid, in two rows: who can't read sees how many are still empty.</summary>
    Image HeartOf(int number, int due)
    {
        var columns = (due + 1) / 2;
        var each = MathF.Min(50, 380f / columns);
        var (row, column) = Math.DivRem(number, columns);
        return new(bill, empty, -10 + (column - (columns - 1) / 2f) * each, -55 - 44 * row, MathF.Min(44, 0.95f * each), order: 1);
    }

    async Task GiveBack(int change, int due)
    {
        await saucer.Enter();
        await InARow(coins.Reverse(), 0.06f, coin => coin.Slot.JumpTo(coin.Slot.Position + new Vector2(1130, 0), 330, 0.4f));      // over the trolley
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
