using SkiaSharp;
namespace Pipkin.Bench;

/// <summary>Where a picture is shown, by the scene tree and by the bare loop alike.</summary>
readonly record struct Spot(Picture Picture, Vector2 Place, float Width, bool Turns)
{
    public const float Speed = 90;
    public const int Things = 60, Grains = 200;
    static readonly Picture[] food =
    [
        Mains.BaconFried, Mains.Burger, Mains.KebabSlice, Mains.Bone, Mains.MeatBlock, Mains.FishFinger,
        Mains.BreadSlice, Mains.BreadLoaf, Mains.SalmonFillet, Mains.ChickenWhole, Mains.FrenchFries, Mains.DoughBall,
    ];

    public static Picture Grain => Interface.ConfettiCurlPink;
    public const float GrainWidth = 40;

    /// <summary>The background, sixty pictures of which every other one turns, and a text.</summary>
    public static IEnumerable<Spot> All =>
    [
        new(Backgrounds.Kitchen, default, Backgrounds.Kitchen.Size.X, false),
        .. Enumerable.Range(0, Things).Select(i => new Spot(food[i % food.Length], new(i % 10 * 180 - 810, i / 10 * 170 - 425), 150, i % 2 == 0)),
        new(Lettering.Write("Pipkin's Kitchen", SKColors.White, SKColors.Brown), new(0, 480), 900, false),
    ];
}
