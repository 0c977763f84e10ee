namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>A mountain of a sandwich, and a penguin who wants to plant his flag on it.</summary>
public sealed class ClubSandwichGame(App app) : Game(app, Backgrounds.WinterKitchen, Faces.Penguin, Vessels.PlateTeal, 620)
{
    public override string Title => "Club Sandwich";
    protected override Panel[] Panels => [new Slicing(this), new Stacking(this)];
}
