namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>Fried in the basket of a balloon, up to the moon on another one, and back with cheese.</summary>
public sealed class CheesePancakeGame : Game
{
    /// <summary>One like theirs, for batter.</summary>
    internal static Ware Basket { get; } = Ware.Bowl(Palette.Chocolate, Pictures.BalloonBasketFront);
    /// <summary>How large the moon is before they climb to it.</summary>
    internal const float FarAway = 0.45f;
    /// <summary>Where it is in the sky.</summary>
    internal static readonly Vector2 High = new(765, 345);

    const float Fullest = 2.1f;
    float size = 1.6f;                               // of the moon at the party

    public CheesePancakeGame(App app) : base(app, Backgrounds.BalloonBasket, Faces.Fox, Vessels.PlateBlue.Recoloured(Palette.Sky, Palette.Plum), 720)
    {
        Moon = new(this, Pictures.Moon, High.X, High.Y, 330, Layers.Friends - 1) { Turn = 45 };
        Scarf = new(Guest, Pictures.Scarf, 0, -6, 262, order: 3) { LetsPressesThrough = true };
    }

    internal Image Moon { get; }
    /// <summary>As long as it covers his eyes the fox isn't afraid at all.</summary>
    internal Image Scarf { get; }
    /// <summary>So high up the moon fills the sky, and everybody else is small.</summary>
    protected override View PartyView { get; } = new(-230, new(1.5f), 0.8f);
    public override string EventName => "Cheese PanCake";
    protected internal override Picture[] Refills => [Pictures.MoonCheese];
    /// <summary>There is so much on it that everybody takes large bites, and the moon has some of its cheese back.</summary>
    protected override Tasting Taste(Thing treat) =>
        new Sharing(new(treat, treat.Children.Where(static part => part is not Shadow), crumb: Palette.Cream, mouthful: 85), Feed);
    protected override Panel[] LayTables() => [new Climbing(this), new Frying(this), new Decorating(this)];

    /// <summary>The moon is hungry, too: it has lost a piece.</summary>
    protected override async Task Finale()
    {
        Guest.TurnTo(0);
        Scarf.MoveTo(0, 88, 0.3f);                   // who eats wants to see what
        Alongside(new Image(Moon, Pictures.MoonFace, width: Moon.Width, order: 2) { IsVisible = false, LetsPressesThrough = true }.PopUp());
        Moon.WhenTouched = Tickle;
        Moon.TurnTo(-12, 0.8f);
        Moon.ScaleTo(size, 0.8f, ease: Ease.Back);
        await Moon.MoveTo(0, 270, 0.8f, ease: Ease.Back);
        Speaker.Say(Voices.IAmHungry);
    }

    /// <summary>With each piece it is fuller.</summary>
    async Task Feed(Thing piece)
    {
        piece.IsOnTop = true;
        await piece.JumpTo(Moon.ToScene(0, -45), 160, 0.5f, turn: 360).AndGone();
        Play(Effects.Chew, speed: 0.7f);
        size = MathF.Min(Fullest, size + 0.07f);
        Moon.ScaleTo(size, 0.4f, ease: Ease.Back);
        Moon.Squash(0.12f, 0.4f);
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

    /// <summary>The fox is sorry for the moon. His scarf makes a fine bandage, and it smiles: there is cheese for one more pancake. Now he sees for the first time
    /// how high they are.</summary>
    protected internal override async Task LastBite()
    {
        Scarf.PutOn(Moon);
        Play(Effects.WhooshOut);
        Scarf.ScaleTo(0.8f, 0.8f);
        await Scarf.JumpTo(Vector2.Zero, 120, 0.8f, turn: -45);
        (Scarf.Picture, Scarf.Width, Scarf.Scale, Scarf.Turn) = (Pictures.Bandage, Moon.Width, Vector2.One, 0);
        Play(Effects.Kiss);
        new Particles(Moon, Sprays.Hearts).Burst(6);
        Moon.Squash(0.15f, 0.6f);
        var pancake = new Image(Dish, Sweets.PancakeHalf, width: 430, order: 1) { Position = Dish.ToLocal(Moon.Place), Scale = new(0.3f) };
        _ = new Image(pancake, Pictures.MoonCheese, 0, -4, 403, order: 1);
        foreach (var (x, topping) in new[] { (-95, Sweets.CookieStarIcingBlue), (95, Sweets.GrapesPurple), (0, Sweets.Cherries) })
            _ = new Image(pancake, topping, x, 60, topping.WidthIn(115), order: 2);
        pancake.ScaleTo(1.05f, 0.7f);
        await pancake.JumpTo(new(0, 50), 90, 0.7f, turn: 360);
        Play(Effects.DropPlate);
        Guest.Glance(new(Guest.Place.X, -900), 1.5f);
        Guest.OpenMouth(1.2f);
        Play(Effects.Squeak);
        await Guest.Hop(70, 0.7f);
        await Guest.Shake(9, 0.8f);
    }
}
