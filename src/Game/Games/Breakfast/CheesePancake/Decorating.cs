namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>Above the clouds everything may go on it.</summary>
sealed class Decorating : PancakeDecoration
{
    static readonly Picture[] poured =
        [Sauce.Sweet[3].Puddle, Sauce.Sweet[1].Puddle, Sweets.CreamSwirlWhite, Sweets.CreamSwirlPink, Sweets.CakeSprinkles, Pantry.SugarBowl];
    static readonly Picture[] toppings =
        [Sweets.Cherry, Sweets.GrapesPurple, Sweets.AppleRedWedge, Sweets.CookieStarIcingBlue, Sweets.Blackberry, Sweets.OrangeSlice, Sweets.MacaronPurple];
    // The wind brings a cloud with room for six, and takes it along. The balloon's ballast hangs over the edge of the basket.
    static readonly TrayLook cloud = new(Pictures.Cloud, 640, new(-95, 390), new(1400, 390), Size: 110,
        [.. TrayLook.Row(3, 145, x: -8, y: 56), .. TrayLook.Row(3, 160, x: -8, y: -66)]) { Gone = new(-1400, 390), Sway = 0.7f, Noise = Effects.WhooshIn };
    static readonly TrayLook sandbags =
        TrayLook.Held(Pictures.Sandbag, 190, toppings.Length, y: -29, size: 133, new(-120, -410)) with { Shut = new(-40, -900), Gone = new(-40, -900), Noise = Effects.DropSoft };
    const int Down = 5;                              // so many toppings bring it there
    static readonly Vector2 onBasket = new(742, 92);
    readonly CheesePancakeGame game;
    readonly Tray ballast;
    int lower;

    public Decorating(CheesePancakeGame game) : base(game, poured, cloud) => (this.game, ballast) = (game, new(this, toppings, sandbags));

    protected override Image Pancake => Dish.Children.OfType<Food>().Single();

    protected override async Task Arrive()
    {
        Game.App.LogEvent("N Honey Pancake Mode Start");             // both pancakes are decorated at the same table
        Stand(pipkin: -560, guest: 435);
        game.OfferMoon();
        await Fetch(0, -135);
        await Dish.MoveTo(0, -135);
    }

    /// <summary>A sandbag runs out for as long as a finger stays on it, or carries what is in it along the pancake.</summary>
    protected override Task Offer(int enough, Func<int> others)
    {
        Allow(OneOf(ballast.Choices).HeldFor(0.3f).Saying(Voices.DecorateIt).ShownFirst(() => Toppings.Count + others() < enough), bag =>
            Toppings.Lay(bag.At(Dish.Covers(Game.Loop.Pointer.Place) ? Game.Loop.Pointer.Place : null)));
        return ballast.Decorate(Toppings, enough, others);
    }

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
