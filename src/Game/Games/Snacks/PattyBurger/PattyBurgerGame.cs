namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>Pipkin the magician saws a bun in half without touching the knife, and a burger is conjured up from it.</summary>
public sealed class PattyBurgerGame : Game
{
    public PattyBurgerGame(App app) : base(app, Backgrounds.Theatre, Faces.Rabbit, Vessels.PlateWhite, 560)
    {
        (Hat, Levitation) = (new(this), new(this));
        Pipkin.Left.IsClosed = true;
        _ = new Image(Pipkin.Left.Paw, Pictures.Wand, 20, 130, 260, order: -1) { Turn = 110 };
    }

    /// <summary>The rabbit waits in it for her turn.</summary>
    internal TopHat Hat { get; }
    internal Levitation Levitation { get; }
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

    protected internal override Task Pile(Image layer, Vector2 place, float size) => Levitation.Take(layer, place, size);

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
