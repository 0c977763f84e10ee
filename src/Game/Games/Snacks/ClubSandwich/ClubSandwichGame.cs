namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>A mountain of a sandwich, and a penguin who wants to plant his flag on it.</summary>
public sealed class ClubSandwichGame(App app) : Game(app, Backgrounds.WinterKitchen, Faces.Penguin, Vessels.PlateTeal, 620)
{
    public override string EventName => "Club Sandwich";
    /// <summary>The edge of a ski is quite sharp, and what it cuts takes off like a ski jumper.</summary>
    protected internal override Craft Blade { get; } = Craft.Cutting with { Picture = Pictures.Ski, Width = 92, Noise = Effects.Slice };
    protected internal override async Task Clear(Food slices, Vessel bowl)
    {
        slices.Hop(120, 0.35f);
        slices.TurnTo(slices.Turn - 360, 0.35f);
        await bowl.Catches(slices);
    }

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
}
