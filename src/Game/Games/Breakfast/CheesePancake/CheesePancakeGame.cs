namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>Fried in the basket of a balloon, flipped up to the moon, and back with cheese.</summary>
public sealed class CheesePancakeGame : Game
{
    /// <summary>How large the moon is before they climb to it.</summary>
    internal const float FarAway = 0.45f;
    /// <summary>Where it is in the sky.</summary>
    internal static readonly Vector2 High = new(765, 345);

    public CheesePancakeGame(App app) : base(app, Backgrounds.BalloonBasket, Faces.Fox, Vessels.PlateBlue, 720)
    {
        Moon = new(this, Pictures.Moon, High.X, High.Y, 330, Layers.Friends - 1);
        Scarf = new(Guest, Pictures.Scarf, 0, -6, 262, order: 3) { LetsPressesThrough = true };
    }

    internal Image Moon { get; }
    /// <summary>As long as it covers his eyes the fox isn't afraid at all.</summary>
    internal Image Scarf { get; }
    protected internal override Hearth Hearth { get; } = new(Pictures.BasketStove, Pictures.BasketStoveGlowing) { Fire = Palette.Orange };
    public override string EventName => "Cheese PanCake";
    protected override Tasting Taste(Thing treat) => PancakeDecoration.Taste(treat);
    protected override Panel[] LayTables() => [new Climbing(this), new Frying(this), new Decorating(this)];

    /// <summary>Who eats wants to see what.</summary>
    protected override Task Finale()
    {
        Guest.TurnTo(0);
        Scarf.MoveTo(0, 88, 0.3f);
        Moon.MoveTo(High, 1);
        return Task.CompletedTask;
    }

    /// <summary>A piece of cheese flies up to the moon, too, and it is round again.</summary>
    protected internal override async Task FirstBite()
    {
        var cheese = new Image(this, Pantry.CheeseWedge, 120, -40, 130, Layers.Controls) { LetsPressesThrough = true };
        Play(Effects.Whee);
        await cheese.JumpTo(Moon.ToScene(-95, 95), 160, 0.9f, turn: 720);
        cheese.Remove();
        Moon.Picture = Pictures.Moon;
        Play(Effects.Pop);
        Celebration.Burst(Moon.Place, 20);
        await Moon.Squash(0.15f, 0.6f);
    }

    /// <summary>It comes over the basket's edge on a red balloon. The fox lifts his scarf: who was that?</summary>
    protected override async Task Bring(Thing thing)
    {
        var line = new Rope(this, Palette.Cream, 4) { Top = 330 };
        _ = new Image(line, Garden.Balloon, 0, 90, 170) { LetsPressesThrough = true };
        await thing.SwingIn(line);
        Play(Effects.Pop);
        Scarf.Hop(30);
    }

    /// <summary>It pulls upwards.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Squeak);

    /// <summary>Up here every mouthful has a balloon of its own.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        await mouthful.RideTo(friend, Garden.Balloon, 105, above: 120);
        Play(Effects.Pop);
    }

    /// <summary>The fox looks down for the first time. So high! Behind the moon nobody can see how he trembles, except for his ears.</summary>
    protected internal override async Task LastBite()
    {
        var (sky, order) = (Moon.Position, Moon.Order);
        Guest.Glance(new(Guest.Place.X, -900), 1);
        Guest.OpenMouth(0.8f);
        Play(Effects.Squeak);
        await Guest.Hop(70, 0.7f);
        Moon.Order = Layers.Friends + 1;
        Play(Effects.WhooshIn);
        await Moon.MoveTo(Guest.Rest.X, Guest.Rest.Y - 45, 0.5f, ease: Ease.Back);
        Guest.Shake(9, 1.2f);
        await Moon.Wobble(5, 1.2f);
        await Moon.MoveTo(Guest.Rest.X, Guest.Rest.Y - 175, 0.4f);           // is it over?
        await After(0.6f);
        await Moon.MoveTo(sky, 0.5f);
        Moon.Order = order;
    }
}
