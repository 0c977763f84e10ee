namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>Above the clouds everything may go on it.</summary>
sealed class Decorating : PancakeDecoration
{
    static readonly Picture[] toppings =
        [Sweets.Cherry, Sweets.GrapesPurple, Sweets.AppleRedWedge, Sweets.CookieStarIcingBlue, Sweets.Blackberry, Sweets.OrangeSlice, Sweets.MacaronPurple];
    const int Down = 5;                              // so many toppings bring it there
    static readonly Vector2 onBasket = new(742, 92);
    readonly CheesePancakeGame game;
    readonly Tray ballast;
    int lower;

    public Decorating(CheesePancakeGame game) : base(game, Sky.Cloud) => (this.game, ballast) = (game, new(this, toppings, Sky.Sandbags(toppings.Length)));

    protected override Image Pancake => Dish.Children.OfType<Food>().Single();

    protected override async Task Arrive()
    {
        Game.App.LogEvent("N Honey Pancake Mode Start");             // both pancakes are decorated at the same table
        Stand(pipkin: -560, guest: 435);
        await Fetch(0, -190);
        await Dish.MoveTo(0, -190);
    }

    protected override Task Offer(int enough, Func<int> others) => ballast.Decorate(Toppings, enough, others);
    protected override async Task PutAway() => await ballast.Close();

    /// <summary>
    /// The moon wants its cheese back: with each topping it comes down a little, until it rests on the basket's edge beside the fox. He can't see
    /// anything, leans his head on it, finds it soft, and sighs.
    /// </summary>
    protected override void Lands(Bit topping)
    {
        if (lower == Down) return;
        game.Moon.MoveTo(Vector2.Lerp(CheesePancakeGame.High, onBasket, ++lower / (float)Down), 0.7f, ease: Ease.Back);
        if (lower == Down) Alongside(Lean());
    }

    async Task Lean()
    {
        await After(0.7f);
        Play(Effects.DropSoft);
        game.Moon.Squash(0.12f);
        Game.Guest.TurnTo(-14, 0.8f);
        await After(0.8f);
        game.Moon.Squash(0.08f);
        Game.Guest.Smile();
        Play(Effects.Sigh);
    }
}
