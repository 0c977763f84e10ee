using SkiaSharp;
namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>
/// The price is a way of lily leaves across the pond, one for each coin's worth, and Pipkin waits at its end. With each coin the frog leaps as many leaves as
/// that is worth. Who pays too much lands on Pipkin's hat, and the change brings him down again.
/// </summary>
sealed class Crossing : Panel<LipstickShopGame>
{
    const float Size = 0.7f, Sitting = 158;          // the frog's, and how high above his leaf he is
    const float Largest = 210;                       // of the leaves
    static readonly Vector2 end = new(735, -50), hat = new(735, 285);
    static readonly Picture faint = Pictures.Kiss.Recoloured(Palette.Pink, Palette.Leaf);
    static readonly Picture[] kisses = [.. new[] { Palette.Red, Palette.Pink, Palette.Plum, Palette.Sky }.Select(static colour => Pictures.Kiss.Recoloured(Palette.Pink, colour))];
    readonly Image sign;
    readonly Label total, cash, back;
    readonly Thing purse;
    readonly (Money Kind, Supply Slot)[] coins;
    Image[] leaves = [];                             // each with its kiss
    Task leaps = Task.CompletedTask;

    public Crossing(LipstickShopGame game) : base(game, Pictures.MoonPond)
    {
        sign = new(this, Pictures.WishMirror, 330, -375, 390, order: 1) { IsFixed = true, Scale = Vector2.Zero };
        (total, cash, back) = (Line(46), Line(-2), Line(-50));
        purse = new(this, -450, -405, order: 4);
        coins = [.. Money.Coins.Select((kind, i) => (kind, new Supply(purse, kind.Picture, 240 * (i - 1.5f), 0, 235)))];
        ComeLater(purse);

        Label Line(float y) => new(sign, "", 0, y, 29, Palette.Plum.Line, SKColors.Transparent, order: 1);
    }

    protected override async Task Steps()
    {
        var (frog, pipkin) = (Game.Guest, Game.Pipkin);
        Game.Backdrop = Pictures.LilyPondNight;
        Game.Kisses.Wipe();
        Game.Trolley.IsVisible = false;              // it stays ashore
        var (due, paid) = (Game.Trolley.Articles.Sum(static article => article.Goods.Price), 0);
        (total.Text, cash.Text) = ($"Total :{due}$", "Cash :0$");
        leaves = Lay(due);
        Float(pipkin, end, 0.8f, order: 2);
        Float(frog, new(-800, leaves[0].Position.Y + Sitting), Size, order: 3);
        sign.ScaleTo(1, ease: Ease.Back);
        Alongside(purse.PopUp());
        await Count(due, pipkin, Voices.PleasePay, isExact: false, coin =>
        {
            var first = paid;
            cash.Text = $"Cash :{paid += coin}$";
            leaps = Leap(first, paid, after: leaps);
        });
        if (paid > due) await GiveBack(paid - due);
        await leaps;
        Cheer(pipkin);
        back.Text = "Change :0$";
        Game.Celebration.Burst(frog.Place);
        frog.Cheer(2);
        Game.Say(Voices.ThankYou);
        purse.Leave();                               // there is room for the buttons now
        OfferAnother();
        await Next();
    }

    /// <summary>In a boat of petals.</summary>
    void Float(Character friend, Vector2 place, float size, int order)
    {
        friend.PutOn(this);
        friend.ScaleTo(size, 0);
        friend.MoveTo(place, 0);
        friend.Order = order;
        Passing(new Raft(friend, Pictures.LilyBoat, -250, 440));
    }

    /// <summary>As far from each other along the waves, however many they are.</summary>
    Image[] Lay(int count)
    {
        const int steps = 400;
        var way = Enumerable.Range(0, steps + 1).Select(static i => new Vector2(-640 + 1110f * i / steps, -15 + 165 * MathF.Sin(10.5f * i / steps))).ToArray();
        var lengths = new float[steps + 1];
        for (var i = 1; i <= steps; i++) lengths[i] = lengths[i - 1] + Vector2.Distance(way[i - 1], way[i]);
        var apart = lengths[^1] / (count - 1);
        return [.. Enumerable.Range(0, count).Select(i =>
        {
            var place = way[Array.FindIndex(lengths, length => length >= apart * i - 1)];
            var leaf = new Image(this, Pictures.Leaf, place.X, place.Y, MathF.Min(Largest, 1.35f * apart), order: 1);
            _ = new Image(leaf, faint, width: 0.5f * leaf.Width, order: 1) { LetsPressesThrough = true };
            leaf.Squash(0.2f);
            return leaf;
        })];
    }

    /// <summary>Leaf by leaf, and each is kissed. The more there are, the faster he is.</summary>
    async Task Leap(int from, int to, Task after)
    {
        await after;
        var frog = Game.Guest;
        var seconds = Math.Clamp(0.5f / (to - from), 0.05f, 0.16f);
        for (var i = from; i < Math.Min(to, leaves.Length); i++)
        {
            var leaf = leaves[i];
            await frog.JumpTo(leaf.Position + new Vector2(0, Sitting), 70, seconds);
            var kiss = (Image)leaf.Children[0];
            kiss.Picture = kisses[i % kisses.Length];
            kiss.Punch(0.3f, 0.5f);
            leaf.Squash(0.25f, 0.4f);
            Game.PlayNote(Effects.Kiss, i);
        }
        if (to <= leaves.Length) return;
        Play(Effects.Whee);                          // too far!
        frog.IsOnItsFeet = false;                    // or he would only lean, further and further
        await frog.JumpTo(hat, 120, 0.3f, turn: -360);
        (frog.Turn, frog.IsOnItsFeet) = (0, true);
        Play(Effects.Boing);
        Game.Pipkin.Squash(0.25f);
    }

    async Task GiveBack(int change)
    {
        var all = change;
        back.Text = $"Change :{change}$";
        await Count(change, Game.Guest, Voices.OneMore, isExact: true, coin =>
        {
            back.Text = $"Change :{change -= coin}$";
            leaps = ComeDown((float)change / all, after: leaps);
        });

        async Task ComeDown(float left, Task after)
        {
            await after;
            Play(Effects.Whee, volume: 0.5f, speed: 1.5f);
            await Game.Guest.JumpTo(Vector2.Lerp(leaves[^1].Position + new Vector2(0, Sitting), hat, left), 60, 0.3f);
        }
    }

    /// <summary>Coin by coin, any that fits, until it is enough. The hand shows the largest.</summary>
    async Task Count(int sum, Character to, Sound words, bool isExact, Action<int> counts)
    {
        var flights = new List<Task>();
        using var tooLarge = Allow(OneOf(coins.Where(coin => isExact && coin.Kind.Value > sum).Select(static coin => coin.Slot.Ready)).Pressed().TakesBack(), async coin =>
        {
            var home = coin.Position;
            await coin.JumpTo(coin.Parent!.ToLocal(to.Place), 260, 0.4f, turn: 360);
            Play(Effects.Boing, speed: 0.8f);        // off it bounces, and home again: those are right
            to.ShakeHead();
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
            flights.Add(Give(coin, isLast: sum <= 0, to));
        }
        await Task.WhenAll(flights);
    }

    /// <summary>Each piece of money rings in its own voice, and sets a jewel in the crown.</summary>
    async Task Give((Money Kind, Supply Slot) what, bool isLast, Character to)
    {
        var coin = what.Slot.Ready;
        what.Slot.Refill();
        coin.PutOn(this);
        coin.Order = 6;
        coin.ScaleTo(0.5f, 0.4f);
        await coin.JumpTo(ToLocal(to.Place) - new Vector2(0, 110), 260, 0.45f, turn: 360).AndGone();       // into the boat
        Game.PlayNote(Effects.Coin, Array.IndexOf(Money.Coins, what.Kind) * 2);
        Alongside(Game.Crown.Adorn(coin.Place, isLast));
        to.Smile();
    }
}
