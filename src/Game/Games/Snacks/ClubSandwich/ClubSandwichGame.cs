namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>A mountain of a sandwich, and a penguin who wants to plant his flag on it.</summary>
public sealed class ClubSandwichGame : Game
{
    /// <summary>Of Pipkin: white, steep, and full of snow.</summary>
    internal static readonly Vector2 HatTop = new(12, 250);
    readonly Image flag;

    public ClubSandwichGame(App app) : base(app, Backgrounds.WinterKitchen, Faces.Penguin, Vessels.PlateTeal, 620) =>
        (flag, Alps) = (new(Guest, Sweets.FlagRed, 120, -60, 130) { IsVisible = false, LetsPressesThrough = true }, new(this));

    internal Alps Alps { get; }
    public override string EventName => "Club Sandwich";
    protected override Panel[] LayTables() => [new Slicing(this), new Stacking(this)];

    /// <summary>The penguin hauls it up on his rope.</summary>
    protected override async Task Bring(Thing thing)
    {
        Play(Effects.Squeak);
        Guest.Squash(0.12f, 0.5f);
        await thing.SwingIn(new Rope(this, Palette.Red));
        Play(Effects.DropSoft);
    }

    /// <summary>The knot slips open.</summary>
    protected override void Taken(Thing thing) => Play(Effects.WhooshOut);

    /// <summary>It falls like a stone, and all of the mountain feels it.</summary>
    protected internal override async Task Pile(Image layer, Vector2 place, float size)
    {
        layer.ScaleTo(size, 0.15f);
        layer.TurnTo(0, 0.15f);
        await layer.MoveTo(place, 0.32f, ease: Ease.In);
        Play(Effects.KnockOnce, speed: 0.7f);
        Dish.Squash(0.05f, 0.3f);
    }

    /// <summary>Somebody has been up here.</summary>
    internal async Task PlantFlag(Thing on, Vector2 at)
    {
        (flag.IsVisible, flag.Turn) = (true, 0);
        flag.FadeTo(1, 0.1f);                        // at the party it has fallen
        flag.PutOn(on);
        flag.Order = Layers.Surface;
        await flag.JumpTo(at, 130, 0.35f);
        Play(Effects.KnockOnce);
        flag.Wobble(16, 0.7f);
    }

    /// <summary>This mountain is gone, but there is still another one.</summary>
    protected internal override async Task LastBite()
    {
        Guest.PutOn(Pipkin);
        Guest.Order = -1;
        Guest.ScaleTo(0.5f, 0.5f);
        Pipkin.OpenMouth(1.5f);
        await Guest.JumpTo(HatTop + new Vector2(0, 45), 120, 0.6f);
        Play(Effects.Boing);
        Pipkin.Resize(new(1.2f, 0.8f));
        await PlantFlag(Pipkin, HatTop + new Vector2(145, -20));
        Guest.Cheer(3);
    }
}
