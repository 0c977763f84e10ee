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
    /// <summary>A whale blows hot oil, as soon as its wheel goes round.</summary>
    protected internal override Hearth Hearth { get; } = new(Pictures.Whale, Pictures.Whale.Recoloured(Palette.Pink, Palette.Red))
    {
        Fire = Palette.Honey, Flames = (Pictures.Spout, Pictures.SpoutDrops), Knob = Pictures.Helm, On = -360,
    };
    /// <summary>Out of which it blows.</summary>
    internal static Ware Blowhole { get; } = Ware.Pan(Pictures.BlowholeBack, Pictures.BlowholeFront);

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

    /// <summary>It sails with the fish fingers, right behind them.</summary>
    internal void ServeDip() => _ = new Item(Dish, Pantry.MayonnaiseBowl, 308, 114, 160, order: 4);

    /// <summary>One more bite! A fish? No: the octopus again. It has kept fish fingers for later, and builds a lighthouse of them, with a slice of lemon for a lamp.</summary>
    protected internal override async Task LastBite()
    {
        (float X, float Y, float Width, float Turn)[] tower = [(-30, 75, 370, 2), (-30, 158, 325, -3), (-30, 232, 280, 3), (-30, 297, 235, -2)];
        ServeDip();
        await InARow(tower.Index(), 0.16f, one =>
        {
            var (i, (x, y, width, turn)) = one;
            return new Item(Dish, Mains.FishFingerFried, x, y, width, order: 10 + i) { Turn = turn, HasShadow = false, IsVisible = false }
                .PlumpIn(Effects.DropSoft, speed: 0.9f + 0.1f * i);
        });
        foreach (var (x, y) in ((float, float)[])[(-225, 25), (190, 20)])
            Alongside(new Item(Dish, Mains.FishFingerFried, x, y, 300, order: 15) { IsVisible = false }.PopUp());
        var keeper = new Image(Dish, Pictures.Octopus, -30, -100, 165, order: 14);
        _ = new Image(keeper, Sweets.LemonSlice, 0, 55, 190, order: -1) { LetsPressesThrough = true };
        Play(Effects.Splash);
        await keeper.JumpTo(new(-30, 388), 200, 0.5f, turn: 360);
        Play(Effects.Squeak);
        keeper.Wobble(14, 1);
        Guest.OpenMouth(1.2f);
    }
}
