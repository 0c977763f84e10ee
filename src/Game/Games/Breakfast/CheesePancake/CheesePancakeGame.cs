namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>The moon is hungry, and lifts its hat. The batter is stirred in its belly, and what is fried of that comes back to it for cheese.</summary>
public sealed class CheesePancakeGame : Game
{
    /// <summary>Without its hat the moon is a bowl.</summary>
    internal static Ware Hollow { get; } = Ware.Bowl(Palette.Honey, Pictures.MoonBowl);
    const float Gap = 165, Fit = 1.25f;              // where the moon lacks a piece, and how much larger the pancake is there
    static readonly Vector2 mouth = new(0, -150);
    // What wells up in the moon.
    static readonly Picture[] towers = [Pictures.CheeseTower, Pictures.CheeseFondue, Pictures.CheeseSaucer];
    // What she brings down from the sky, and where it sticks: on each horn, and between them.
    static readonly (Picture Look, float X, float Y, float Width)[] finds =
        [(Interface.StarYellow, -98, 176, 92), (Interface.StarYellow, 98, 176, 92), (Interface.StarPink, 0, 214, 108)];

    readonly Dictionary<Character, Gondola> gondolas;
    int leaps;

    public CheesePancakeGame(App app) : base(app, Backgrounds.BalloonBasket, Faces.Cow, Vessels.PlateBlue.Recoloured(Palette.Sky, Palette.Plum), 720)
    {
        Moon = new(this, Pictures.Moon, width: 330, order: Layers.Friends - 1) { IsVisible = false };
        _ = new Legs(Guest);
        gondolas = new() { [Pipkin] = new(Pipkin, Palette.Sky), [Guest] = new(Guest, Palette.Plum) };
    }

    internal Image Moon { get; }
    /// <summary>The way home hangs beside a balloon, and not on it.</summary>
    internal static readonly View Beside = View.Usual with { Friend = 1.02f };
    protected override Outfit? Outfit { get; } = new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Sky);
    protected internal override Picture? Herald => Pictures.MoonMouse;
    /// <summary>There is nothing but sky.</summary>
    protected override View PartyView { get; } = new(-420, new(1.65f), 0.8f);
    public override string EventName => "Cheese PanCake";
    /// <summary>There is so much on it that everybody takes large bites, and the moon has some of its cheese back.</summary>
    protected override Tasting Taste(Thing treat) => new Tickling(new(new(Dish, Food, crumb: Palette.Cream, mouthful: 66), Feed), Dish);
    protected override IEnumerable<Thing> Food => Dish.Children.Where(static part => part is not Shadow && !part.Children.OfType<Character>().Any());
    protected override Panel[] LayTables() => [new Climbing(this), new Frying(this), new Decorating(this)];

    /// <summary>The plate flies, and they look over its rim.</summary>
    internal void Board()
    {
        GoOut();
        foreach (var gondola in gondolas.Values) gondola.Land();
    }

    internal void GoOut() => Wall!.Picture = Pictures.OpenSky;

    /// <summary>Out in the open everybody has a balloon of their own, and no table.</summary>
    internal void Fly(float height)
    {
        GoOut();
        foreach (var gondola in gondolas.Values) gondola.Fly(height);
    }

    /// <summary>Below them, and the lower the higher they are.</summary>
    internal Image LayValley(float y) => new(this, Pictures.Valley, 0, y, 1920, Layers.Backdrop + 1) { LetsPressesThrough = true };

    /// <summary>The bell under the cow's chin.</summary>
    internal async Task Ring()
    {
        Play(Effects.GlassRing, speed: 0.6f);
        await Guest.Shake(8, 0.5f);
    }

    /// <summary>Over the moon she jumps, out of the picture, and each time something comes back on her horns.</summary>
    internal async Task Leap()
    {
        const float high = 620, seconds = 1;
        if (!Guest.IsOnItsFeet) return;              // she is still up there
        TakeOff();
        Alongside(Find(seconds / 2));
        await Guest.JumpTo(Guest.Position, high, seconds, turn: -360);
        Land(turn: 0);
    }

    void TakeOff()
    {
        Play(Effects.Whee);
        Guest.IsOnItsFeet = false;
        Guest.OpenMouth(1);
    }

    void Land(float turn)
    {
        (Guest.Turn, Guest.IsOnItsFeet) = (turn, true);
        Alongside(Ring());
        Guest.Squash(0.15f);
    }

    async Task Find(float seconds)
    {
        await After(seconds);
        if (leaps == finds.Length) return;
        var (look, x, y, width) = finds[leaps++];
        _ = new Image(Guest, look, x, y, width, order: 3) { Turn = -0.15f * x, LetsPressesThrough = true };
    }

    /// <summary>Up here nobody has plates. The pancake just fits onto the moon where a piece of it is missing, and there is room for two beside it.</summary>
    protected override async Task Finale()
    {
        Hold(new(0, -150), 1.15f);
        Dish.Picture = Pictures.HungryMoon;
        foreach (var part in Dish.Children.Where(static part => part is not Shadow))
            (part.Position, part.Scale) = (Fit * part.Position + new Vector2(0, Gap), Fit * part.Scale);
        Play(Effects.Boing);
        Speaker.Say(Voices.IAmHungry);
        await InARow(Friends, 0.25f, Land);
        await Dish.Squash(0.15f, 0.5f);
    }

    /// <summary>Without a balloon somebody falls on the moon, sticks in its side, and stretches up from there.</summary>
    async Task Land(Character friend)
    {
        const float size = 1.28f, slope = 82, round = 385, bend = 44;
        var side = friend == Guest ? 1 : -1;
        var (x, y) = MathF.SinCos(side * float.DegreesToRadians(slope));
        var pit = new Thing(Dish, round * x, round * y, order: -2) { Turn = -slope * side };
        gondolas[friend].Burst();
        friend.PutOn(new Thing(pit, order: -1) { Turn = bend * side });
        friend.IsOnItsFeet = false;
        friend.ScaleTo(size, 0.5f);
        await friend.JumpTo(new(0, 178 * size), 160, 0.6f, turn: 0);
        friend.IsOnItsFeet = true;
        _ = new Image(pit, Pictures.Pit, 0, -8, 490) { LetsPressesThrough = true };
        Play(Effects.ButterPlop);
        friend.Squash(0.2f);
    }

    /// <summary>What falls off is for the moon.</summary>
    async Task Feed(Thing piece)
    {
        piece.PutOn(Dish);
        piece.IsOnTop = true;
        await piece.JumpTo(mouth, 160, 0.5f, turn: 360).AndGone();
        Play(Effects.Chew, speed: 0.7f);
        Dish.Squash(0.06f, 0.4f);
    }

    /// <summary>On a red balloon, which bursts. What was that?</summary>
    protected override async Task Bring(Thing thing)
    {
        var line = new Rope(this, Palette.Cream, 4) { Top = 330 };
        _ = new Image(line, Garden.Balloon, 0, 90, 170) { LetsPressesThrough = true };
        await thing.SwingIn(line);
        Play(Effects.Pop);
        Alongside(Ring());
    }

    /// <summary>It pulls upwards.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Squeak);

    /// <summary>The moon is ticklish, and a crumb of its cheese flies to the cow.</summary>
    internal void OfferMoon() => Allow(Moon.Pressed().TakesBack(), () =>
    {
        Play(Effects.Giggle);
        Moon.Squash(0.15f, 0.5f);
        Alongside(Guest.Swallow(new Image(this, Pictures.MoonCheese, Loop.Pointer.Place.X, Loop.Pointer.Place.Y, 110, Layers.Controls) { LetsPressesThrough = true }));
    });

    /// <summary>Up here nothing is heavy, and everybody hops with it.</summary>
    protected internal override async Task Deliver(Bit piece, Vector2 place, float seconds)
    {
        foreach (var friend in Friends) friend.Hop(50, 0.8f);
        await piece.JumpTo(place, 330 * seconds, 1.4f * seconds, turn: 360);
    }

    /// <summary>The cow jumps over the moon, onto Pipkin's hat and back. It has the hiccups from laughing, and something comes up.</summary>
    protected internal override async Task LastBite()
    {
        Dish.TurnTo(360 * MathF.Round(Dish.Turn / 360), 0.3f);
        foreach (var eaten in Dish.Children.OfType<Bites>().ToArray()) eaten.Remove();
        Dish.MoveTo(0, -105);                        // what comes now is high
        await JumpAcross();
    }

    protected internal override Thing ServeAfters(int time)
    {
        const float widest = 640, highest = 610, foot = 90;
        var look = towers.InTurn(time);
        var wide = look.WidthIn(widest, highest);
        var tower = new Thing(Dish, 0, foot + wide * look.Size.Y / look.Size.X / 2, order: -1);
        _ = new Image(tower, look, width: wide);
        Hiccup();
        return tower;
    }

    void Hiccup()
    {
        Play(Effects.Hiccup, speed: 0.75f);
        Dish.Squash(0.15f, 0.6f);
    }

    /// <summary>There is more in the moon than anybody can eat: hic, and once all of it is there again.</summary>
    protected internal override void ShareAfters(Bites rest, int mouthful)
    {
        const int enough = 5;
        if (mouthful != enough) return;
        rest.Heal();
        rest.Squash(0.2f, 0.5f);
        Hiccup();
    }

    async Task JumpAcross()
    {
        const float high = 230, seconds = 0.65f;
        var (seat, place, turn) = (Guest.Parent!, Guest.Position, Guest.Turn);
        Guest.PutOn(this);
        var home = Guest.Position;
        TakeOff();
        Guest.Order = Layers.Friends + 1;
        await Guest.JumpTo(Pipkin.Place + new Vector2(0, 330), high, seconds, turn: 360);
        Play(Effects.Boing);
        Pipkin.Squash(0.25f);
        await Guest.JumpTo(home, high, seconds, turn: -360);
        Guest.PutOn(seat, place.X, place.Y);
        Guest.Order = 0;
        Land(turn);
    }

    /// <summary>Nobody sees them behind a counter.</summary>
    sealed class Legs(Character cow) : Image(cow, Pictures.CowLegs, 0, -290, 380, order: -6)
    {
        protected override void Advance(float seconds) => IsVisible = !cow.IsOnItsFeet;
    }
}
