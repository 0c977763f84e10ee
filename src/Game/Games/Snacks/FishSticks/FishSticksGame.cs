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
    bool isAfloat;
    /// <summary>Heave, and drop the anchor.</summary>
    protected internal override Craft Blade { get; } = Craft.Cutting with { Picture = Pictures.Anchor, Width = 190 };
    /// <summary>On top of a lighthouse there is a fire anyway. At a touch its wheel goes all the way round.</summary>
    protected internal override Hearth Hearth { get; } = new(Pictures.LighthouseStove, Pictures.LighthouseStove.Recoloured(Palette.Iron, Palette.Orange))
    {
        Fire = Palette.Orange, Knob = Pictures.Helm, On = -360,
    };

    protected override Palette Crumb => Palette.Shell;
    public override string EventName => "Fish Sticks";
    protected override string EndEvent => "N Fish Stick Mode End";      // the log has always called it so
    protected internal override bool IsFedByHand => true;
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

    /// <summary>The tide is in: the boat floats, and so do they.</summary>
    protected override async Task Finale()
    {
        const float surface = -300;
        var sea = new Image(this, Pictures.Sea, 0, surface - 600, 1980, Layers.Friends + 1) { IsFixed = true };
        Play(Effects.Splash);
        Dish.Order = Layers.Friends + 2;
        Dish.HasShadow = false;
        await sea.MoveTo(0, surface, 0.8f, ease: Ease.Back);
        foreach (var friend in Friends)
        {
            foreach (var (order, part) in new[] { (-1, 1f), (3, 0.5f) })
                _ = new Image(friend, Pictures.Hoop, 0, -165, 190, order) { Turn = 90, Fill = part, LetsPressesThrough = true };
            friend.Squash(0.15f);
        }
        Play(Effects.ButterPlop);
        isAfloat = true;
        await After(0.4f);
    }

    protected override void Advance(float seconds)
    {
        if (!isAfloat) return;
        Dish.Turn = 4 * MathF.Sin(1.7f * Clock.Now);
        foreach (var (i, friend) in Friends.Index()) friend.Aloft = 14 * MathF.Sin(2.1f * Clock.Now + 2 * i);
    }

    /// <summary>At sea they are fish again: each bite leaps, and somebody leaps for it.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        const float high = 210, seconds = 0.5f;
        var side = MathF.Sign(friend.Place.X - Dish.Place.X);
        mouthful.PutOn(this);
        mouthful.IsOnTop = true;
        Play(Effects.Splash, 0.6f, speed: 1.4f);
        friend.Hop(high, 2 * seconds);
        mouthful.TurnTo(mouthful.Turn + 220 * side, seconds);
        await mouthful.JumpTo(friend.Mouth + new Vector2(0, 0.7f * high), 130, seconds);
    }

    /// <summary>One more bite! A fish? No: the boot again. And who lives in it, and has kept fish fingers for later?</summary>
    protected internal override async Task LastBite()
    {
        (float X, float Turn)[] kept = [(-112, -20), (-76, -6), (-40, 8), (-4, 22)];
        var boot = new Item(Dish, Pictures.Boot, -110, 165, 330, order: 9) { IsVisible = false };
        await Bring(boot);
        Play(Effects.DropSoft);
        await After(0.3f);
        await InARow(kept.Index(), 0.15f, async one =>
        {
            var (i, (x, turn)) = one;
            var stick = new Image(boot, Mains.FishFingerFried, -60, 20, 250, order: -2 - i % 2) { Turn = 90 + turn };
            Play(Effects.Pop, speed: 0.9f + 0.1f * i);
            await stick.MoveTo(x, 225 - MathF.Abs(turn), 0.35f, ease: Ease.Back);
        });
        foreach (var (x, y) in ((float, float)[])[(215, 75), (190, 20)])
            Alongside(new Item(Dish, Mains.FishFingerFried, x, y, 350, order: 10) { IsVisible = false }.PopUp());
        var tenant = new Image(boot, Pictures.Octopus, -52, 80, 165, order: -1);
        Play(Effects.Squeak);
        await tenant.MoveTo(-52, 178, 0.4f, ease: Ease.Back);
        tenant.Wobble(14, 1);
        Guest.OpenMouth(1.2f);
    }
}
