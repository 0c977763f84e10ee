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
    static readonly (float X, float Y)[] masts = [(-240, 150), (-85, 185), (85, 185), (240, 150)];
    public Food[] Sticks { get; }
    Image? octopus;                                  // who bears the boat at the party
    Item? dip;
    bool isAfloat;
    float depth, load;                               // how deep it swims, and how deep its load will press it
    /// <summary>Heave, and drop the anchor.</summary>
    protected internal override Craft Blade { get; } = Craft.Cutting with { Picture = Pictures.Anchor, Width = 275, Lies = 0 };
    /// <summary>A whale blows hot oil, as soon as its wheel goes round.</summary>
    protected internal override Hearth Hearth { get; } = new(Pictures.Whale, Pictures.Whale.Recoloured(Palette.Pink, Palette.Red))
    {
        Fire = Palette.Honey, Flames = (Pictures.Spout, Pictures.SpoutDrops), Knob = Pictures.Helm, On = -360,
    };
    /// <summary>Out of which it blows.</summary>
    internal static Ware Blowhole { get; } = Ware.Pan(Pictures.BlowholeBack, Pictures.BlowholeFront);

    protected override Palette Crumb => Palette.Shell;
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Butter);
    protected internal override Picture? Herald => Pictures.Octopus;
    public override string EventName => "Fish Sticks";
    protected override string EndEvent => "N Fish Stick Mode End";      // the log has always called it so
    protected override Panel[] LayTables() => [new Batter(this), new Cutting(this) { IsFollowedByBreak = false }, new Dipping(this), new Frying(this), new Squirting(this)];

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

    /// <summary>The tide is in, and somebody comes with it who has waited for this: the boat is on its head, and friends are in its arms.</summary>
    protected override async Task Finale()
    {
        const float surface = -590;
        Treat = new(this, 0, -900, Layers.Friends + 1) { IsFixed = true };
        octopus = new(Treat, Pictures.Giant, 0, -150, 900);
        var sea = new Image(this, Pictures.Sea, 0, surface - 600, 1980, Layers.Friends + 2) { IsFixed = true };
        Play(Effects.Splash);
        Dish.HasShadow = false;
        Dish.Hop(400, 0.8f);
        Dish.PutOn(Treat);
        Dish.ScaleTo(0.98f);
        Dish.MoveTo(0, 175);
        // It has brought some, too.
        Image[] more = [.. masts.Select(place => new Image(Dish, Mains.FishFingerFried, place.X, place.Y, 340, order: 1) { Turn = 90 - 0.04f * place.X })];
        Alongside(Task.WhenAll(more.Select(static stick => stick.PopUp())));
        sea.MoveTo(0, surface, 0.5f, ease: Ease.Back);
        _ = new Grip(this, Pipkin, new(-690, 90), 0, new(-330, -470));
        _ = new Grip(this, Guest, new(690, 150), 180, new(330, -470));
        await Treat.MoveTo(0, 0, 0.7f, ease: Ease.Back);
        Play(Effects.Giggle, speed: 0.6f);
        isAfloat = true;
    }

    protected override void Advance(float seconds)
    {
        if (!isAfloat) return;
        depth = float.Lerp(depth, load, Ease.Follow(5 * seconds));
        Treat!.Position = new(0, 12 * MathF.Sin(1.7f * Clock.Now) - depth);
        Dish.Turn = 3 * MathF.Sin(1.7f * Clock.Now + 1);
    }

    protected override Tasting Taste(Thing treat) => new Tickling(this, octopus!,
        new Nibbling(Dish, Dish.Children.Where(static part => part is not (Shadow or Particles) && !Leavings.Are(part)), Crumb, mouthful: 74));

    /// <summary>It sails with the fish fingers, right behind them.</summary>
    internal void ServeDip() => dip = new(Dish, Pantry.MayonnaiseBowl, 308, 114, 160, order: 4);

    /// <summary>The last bite tickles most. Now it can't hold its ink any more.</summary>
    protected internal override async Task LastBite()
    {
        var ink = new Ink(this, octopus!);
        if (dip is not null) Alongside(dip.HopOff());
        foreach (var rest in Dish.Children.OfType<Bites>()) rest.IsVisible = false;
        octopus!.Picture = Pictures.GiantLaughing;
        Play(Effects.Giggle, speed: 0.6f);
        await octopus.Squash(0.12f, 0.6f);
        ink.Squirt();
        await After(0.5f);
        foreach (var friend in Friends) _ = new Image(friend, Pictures.Moustache, 0, -52, 170, order: 7) { LetsPressesThrough = true };
        await ink.Clear();
    }

    /// <summary>Under so large a load it swims deeper: what else floats or stands in a harbour is built in the boat.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        Picture[] harbour = [Pictures.Lighthouse, Pictures.Clipper, Pictures.Submarine];
        (octopus!.Picture, load) = (Pictures.Giant, 190);
        var cargo = new Thing(Dish, 0, 246, order: 9);
        _ = new Image(cargo, harbour.InTurn(time), width: 920);
        return cargo;
    }
}
