namespace Pipkin.Games.Meals.ChristmasHam;

/// <summary>A ham is glazed, baked while a snowman thaws beside the oven, and carved.</summary>
public sealed class ChristmasHamGame : Game
{
    public ChristmasHamGame(App app) : base(app, Backgrounds.WinterKitchen, Faces.Panda, Vessels.PlateLongCoral, 800) =>
        Ham = new(Dish, Mains.HamJoint, 10, 130, 580, order: 5);

    internal Food Ham { get; }
    /// <summary>The glaze that the child chose has coloured it.</summary>
    internal Palette Crust { get; set; } = Palette.Crust;

    public override string Title => "Christmas Hum";
    protected override Panel[] LayTables() =>
        [new Baking(this) { IsFollowedByBreak = false }, new Carving(this)];
}
