namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>Made among balloons, up to the moon on one of them, and back with cheese.</summary>
public sealed class CheesePancakeGame : Game
{
    /// <summary>One like theirs, for batter.</summary>
    internal static Ware Basket { get; } = Ware.Bowl(Palette.Chocolate, Pictures.BalloonBasketFront);
    /// <summary>How large the moon is before they climb to it.</summary>
    internal const float FarAway = 0.45f;
    /// <summary>Where it is in the sky.</summary>
    internal static readonly Vector2 High = new(765, 345);
    /// <summary>In the moon, as a dish.</summary>
    const float Gap = 175;
    static readonly Vector2 mouth = new(0, -150);

    readonly Gondola[] gondolas;

    public CheesePancakeGame(App app) : base(app, Backgrounds.BalloonBasket, Faces.Fox, Vessels.PlateBlue.Recoloured(Palette.Sky, Palette.Plum), 720)
    {
        Moon = new(this, Pictures.Moon, High.X, High.Y, 330, Layers.Friends - 1) { Turn = 45 };
        Scarf = new(Guest, Pictures.Scarf, 0, -6, 262, order: 3) { LetsPressesThrough = true };
        gondolas = [new(Pipkin, Palette.Sky), new(Guest, Palette.Plum)];
    }

    internal Image Moon { get; }
    /// <summary>As long as it covers his eyes the fox isn't afraid at all.</summary>
    internal Image Scarf { get; }
    /// <summary>There is nothing but sky.</summary>
    protected override View PartyView { get; } = new(-420, new(1.65f), 0.8f);
    protected internal override float PlaceAtParty(int friend) => friend == 0 ? -680 : 680;
    public override string EventName => "Cheese PanCake";
    protected internal override Picture[] Refills => [Pictures.MoonCheese];
    /// <summary>There is so much on it that everybody takes large bites, and the moon has some of its cheese back.</summary>
    protected override Tasting Taste(Thing treat) =>
        new Sharing(new(treat, treat.Children.Where(static part => part is not Shadow), crumb: Palette.Cream, mouthful: 85), Feed);
    protected override Panel[] LayTables() => [new Climbing(this), new Frying(this), new Decorating(this)];

    /// <summary>Out in the open everybody has a balloon of their own, and no table. Or back to it.</summary>
    internal void Fly(float? height)
    {
        Wall!.Picture = height is null ? Backgrounds.BalloonBasket : Pictures.OpenSky;
        foreach (var gondola in gondolas) gondola.Fly(height);
    }

    /// <summary>Up here nobody has plates. The pancake just fits into the moon where a piece of it is missing.</summary>
    protected override async Task Finale()
    {
        Fly(270);
        Guest.TurnTo(0);
        Scarf.MoveTo(0, 88, 0.3f);                   // who eats wants to see what
        Moon.IsVisible = Dish.HasShadow = false;
        Dish.Picture = Pictures.HungryMoon;
        foreach (var part in Dish.Children.Where(static part => part is not Shadow)) part.Position += new Vector2(0, Gap);
        Play(Effects.Boing);
        Speaker.Say(Voices.IAmHungry);
        await Dish.Squash(0.15f, 0.5f);
    }

    /// <summary>What falls off is for the moon.</summary>
    async Task Feed(Thing piece)
    {
        piece.IsOnTop = true;
        await piece.JumpTo(Dish.ToScene(mouth), 160, 0.5f, turn: 360).AndGone();
        Play(Effects.Chew, speed: 0.7f);
        Dish.Squash(0.06f, 0.4f);
    }

    /// <summary>It comes over the basket's edge on a red balloon. The fox lifts his scarf: who was that?</summary>
    protected override async Task Bring(Thing thing)
    {
        var line = new Rope(this, Palette.Cream, 4) { Top = 330 };
        _ = new Image(line, Garden.Balloon, 0, 90, 170) { LetsPressesThrough = true };
        await thing.SwingIn(line);
        Play(Effects.Pop);
        Scarf.Hop(64);
    }

    /// <summary>It pulls upwards.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Squeak);

    /// <summary>The moon is ticklish, and a crumb of its cheese flies to the fox.</summary>
    internal void OfferMoon() => Allow(Moon.Pressed().TakesBack(), () =>
    {
        Tickle();
        Alongside(Guest.Swallow(new Image(this, Pictures.MoonCheese, Loop.Pointer.Place.X, Loop.Pointer.Place.Y, 110, Layers.Controls) { LetsPressesThrough = true }));
    });

    void Tickle()
    {
        Play(Effects.Giggle);
        Moon.Squash(0.15f, 0.5f);
    }

    /// <summary>By way of the moon, who heads it.</summary>
    protected internal override async Task Deliver(Bit piece, Vector2 place, float seconds)
    {
        await piece.JumpTo(piece.Parent!.ToLocal(Moon.Place + new Vector2(0, 0.5f * Moon.Height)), 40, 0.45f * seconds);
        Play(Effects.Boing, 0.6f, speed: 1.3f);
        Moon.Squash(0.2f, 0.3f);
        await piece.JumpTo(place, 60, 0.55f * seconds, turn: 360);
    }

    /// <summary>Up here every mouthful has a balloon of its own.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        await mouthful.RideTo(friend, Garden.Balloon, 105, above: 120);
        Play(Effects.Pop);
    }

    /// <summary>The fox is sorry for the moon. His scarf makes a fine bandage, and it has cheese for one more pancake. Now he sees for the first time
    /// how high they are.</summary>
    protected internal override async Task LastBite()
    {
        Scarf.PutOn(Dish);
        Play(Effects.WhooshOut);
        Scarf.ScaleTo(1.6f, 0.8f);
        await Scarf.JumpTo(new(0, Gap), 120, 0.8f, turn: 0);
        (Scarf.Picture, Scarf.Width, Scarf.Scale, Scarf.Position) = (Pictures.Bandage, 1.25f * Dish.Width, Vector2.One, Vector2.Zero);
        Play(Effects.Kiss);
        new Particles(Dish, Sprays.Hearts).Burst(6);
        Dish.Squash(0.15f, 0.6f);
        var pancake = new Image(Dish, Sweets.PancakeHalf, mouth.X, mouth.Y, 430, order: 4) { Scale = new(0.3f) };
        _ = new Image(pancake, Pictures.MoonCheese, 0, -4, 403, order: 1);
        foreach (var (x, topping) in new[] { (-95, Sweets.CookieStarIcingBlue), (95, Sweets.GrapesPurple), (0, Sweets.Cherries) })
            _ = new Image(pancake, topping, x, 60, topping.WidthIn(115), order: 2);
        pancake.ScaleTo(1, 0.7f);
        await pancake.JumpTo(new(0, -285), 90, 0.7f, turn: 360);
        Play(Effects.DropPlate);
        Guest.Glance(new(Guest.Place.X, -900), 1.5f);
        Guest.OpenMouth(1.2f);
        Play(Effects.Squeak);
        await Guest.Hop(70, 0.7f);
        await Guest.Shake(9, 0.8f);
    }
}
