namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>Pipkin the magician saws a bun in half without touching the knife, and a burger is conjured up from it.</summary>
public sealed class PattyBurgerGame : Game
{
    readonly Image[] stars;                          // gold on the curtain

    public PattyBurgerGame(App app) : base(app, Backgrounds.Theatre, Faces.Rabbit, Vessels.PlateWhite, 660)
    {
        Hat = new(this);
        stars = [.. new Vector2[] { new(-375, 425), new(375, 425), new(-860, 320), new(860, 425) }
            .Select(place => new Image(this, Interface.StarYellow, place.X, place.Y, 120, Layers.Backdrop + 1))];
        Pipkin.Left.IsClosed = true;
        _ = new Image(Pipkin.Left.Paw, Pictures.Wand, 20, 130, 260, order: -1) { Turn = 110 };
    }

    /// <summary>The rabbit waits in it for her turn.</summary>
    internal TopHat Hat { get; }
    /// <summary>Where the child has hung up what came out of the hat.</summary>
    internal Dictionary<Trick, Vector2> Hooks { get; } = [];
    internal Image[] FreeStars => [.. stars.Where(star => !Hooks.ContainsValue(star.Position))];
    public override string EventName => "Patty Burger";

    protected override Task Finale()
    {
        Hat.IsVisible = false;
        return Task.CompletedTask;
    }

    protected override Panel[] LayTables() => [new Frying(this), new Sawing(this), new Building(this)];

    /// <summary>Out of the hat it jumps.</summary>
    protected override async Task Bring(Thing thing)
    {
        Play(Effects.Sparkle);
        Celebration.Burst(Hat.WayIn, 8);
        await thing.JumpOut(Hat.WayIn, height: 160);
    }

    /// <summary>The smallest cymbal in the world.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Cymbal, speed: 2);

    /// <summary>It falls onto the others, wherever down is by now.</summary>
    protected internal override async Task Pile(Image layer, Vector2 place, float size)
    {
        Play(Effects.Sparkle);
        Celebration.Burst(layer.Place, 8);
        layer.ScaleTo(size, 0.2f);
        await layer.MoveTo(place, 0.4f, ease: Ease.In);
        Play(Effects.Drum, speed: 1 + place.Y / 500);
    }

    /// <summary>Gone! And there it is again, right before the mouth.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        Play(Effects.Sparkle);
        Celebration.Burst(mouthful.Place, 6);
        mouthful.IsVisible = false;
        await After(0.2f);
        var mouth = friend.ToLocal(friend.Mouth);
        (mouthful.IsVisible, mouthful.Position) = (true, mouth - new Vector2(0, 110));
        Celebration.Burst(mouthful.Place, 6);
        await mouthful.MoveTo(mouth, 0.35f, ease: Ease.In);
    }

    /// <summary>The magician's greatest trick needs an empty plate.</summary>
    protected internal override async Task LastBite()
    {
        await Hat.Encore(Dish);
        Guest.Cheer(3);
    }
}
