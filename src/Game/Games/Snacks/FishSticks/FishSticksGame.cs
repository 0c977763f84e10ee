namespace Pipkin.Games.Snacks.FishSticks;

/// <summary>Fish fingers at the harbour, where a cat isn't hungry at all.</summary>
public sealed class FishSticksGame : Game
{
    public FishSticksGame(App app) : base(app, Backgrounds.HarbourQuay, Faces.Cat, Pictures.BoatDish, 880)
    {
        Sticks = [.. Places.Select(place => new Food(Dish, Mains.FishFinger, place.X, place.Y, 350, order: 5))];
        var gull = new Image(this, Pictures.Seagull, -865, 116, 170, order: Layers.Friends - 1);
        gull.WhenTouched = () => Scream(gull);
    }

    /// <summary>Where they lie on their plate: one on top of two.</summary>
    public static readonly (float X, float Y)[] Places = [(-165, 60), (165, 45), (40, 128)];
    /// <summary>What the batter is made in.</summary>
    public static readonly Ware Boat = new(Pictures.BoatBack, Pictures.BoatFront, Vessels.BowlFill);
    public Food[] Sticks { get; }
    /// <summary>Heave, and drop the anchor.</summary>
    protected internal override Craft Blade { get; } = Craft.Cutting with { Picture = Pictures.Anchor, Width = 190 };
    /// <summary>On top of a lighthouse there is a fire anyway. At a touch its wheel goes all the way round.</summary>
    protected internal override Hearth Hearth { get; } = new(Pictures.LighthouseStove, Pictures.LighthouseStove.Recoloured(Palette.Iron, Palette.Orange))
    {
        Fire = Palette.Orange, Knob = Pictures.Helm, On = -360,
    };

    protected override Palette Crumb => Palette.Shell;
    protected internal override int PartySide => -1;
    public override string EventName => "Fish Sticks";
    protected override string EndEvent => "N Fish Stick Mode End";      // the log has always called it so
    protected override Panel[] LayTables() => [new Batter(this), new Cutting(this) { IsFollowedByBreak = false }, new Dipping(this), new Frying(this), new Topping(this)];

    /// <summary>It would like some, too. The cat is shocked.</summary>
    void Scream(Image gull)
    {
        Play(Effects.NoseTrumpet, speed: 1.7f);
        gull.Hop(90, 0.5f);
        gull.Wobble(16);
        Guest.Glance(gull.Place, 1.5f);
        Guest.OpenMouth(0.8f);
    }

    /// <summary>A bite! But it is hardly ever a fish.</summary>
    protected override async Task Bring(Thing thing)
    {
        Play(Effects.Splash);
        await thing.SwingIn(new Rope(this, Palette.White, 4) { Hook = Pictures.Hook });
        if (thing.Name == Mains.FishBlock.Name) Guest.OpenMouth(1.2f);
        else Guest.ShakeHead();
    }

    /// <summary>It drips.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Bubble);

    /// <summary>Gulls help. For once they bring something.</summary>
    protected internal override Task Deliver(Bit piece, Vector2 place, float seconds) => piece.RideTo(place, Pictures.FlyingGull, 220, above: 120, seconds: 0.5f);

    protected internal override int AtOnce => 2;
    /// <summary>This time it is the friends who bite.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        var rope = new Rope(this, Palette.White, 4) { Hook = Pictures.Hook };
        rope.Order = Layers.Above;
        rope.Hold(mouthful);
        await base.HandOver(mouthful, friend);
        Alongside(rope.LetGo());
    }

    /// <summary>One more bite! A fish? No: the boot again. And who lives in it, and has kept a fish finger for later?</summary>
    protected internal override async Task LastBite()
    {
        var boot = new Item(Dish, Pictures.Boot, -150, 120, 260, order: 9) { IsVisible = false };
        var tenant = new Image(boot, Pictures.Octopus, -45, 60, 150, order: -1) { IsVisible = false };
        await Bring(boot);
        Play(Effects.DropSoft);
        await After(0.5f);
        Play(Effects.Pop);
        tenant.IsVisible = true;
        await tenant.MoveTo(-45, 150, 0.4f, ease: Ease.Back);
        tenant.Wobble(14, 1);
        _ = new Image(Dish, Sweets.LemonSlice, 245, 120, 150, order: 9);
        var kept = new Item(boot, Mains.FishFingerFried, -45, 150, 350, order: 2);
        kept.PutOn(Dish);
        await kept.JumpTo(new(130, 65), 200, 0.5f);
        Guest.OpenMouth(1.2f);
    }
}
