namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>
/// As wide as the street, and steaming. The first one has fallen on whoever stood there, and they look out behind it. Who eats through it finds one more below. Then
/// comes one that is rolled up, and one that looks back.
/// </summary>
sealed class GiantPancake : Thing
{
    const float Wide = 1840, Foot = -395;
    // Two mice are on each: on a raft of butter, on top and in the hole, and beside the cheeks.
    static readonly (Picture Look, Vector2[] Mice, float[] Berries)[] kinds =
    [
        (Pictures.GiantPancake, [new(-90, 195), new(80, 195)], [-420, 420]), (Pictures.Roll, [new(15, 285), new(-696, 10)], [-420, 420]),
        (Pictures.Bear, [new(-640, 105), new(640, 105)], []),
    ];

    public GiantPancake(Game game, int time) : base(game, 0, Foot, order: 4)
    {
        var (look, mice, berries) = kinds.InTurn(time);
        _ = new Image(this, look, width: Wide);
        foreach (var place in mice) _ = new Image(this, Pictures.Mouse, place.X, place.Y, 140, order: 2);
        foreach (var x in berries) _ = new Image(this, Sweets.Strawberry, x, 130, Sweets.Strawberry.WidthIn(230), order: 1);
        if (look == Pictures.GiantPancake) _ = new Image(this, Pictures.Raft, 0, 100, 430, order: 1);
        _ = new Particles(this, Sprays.Steam with { Area = new(90, 40) }, y: 230, order: -1) { Flows = true };       // between two faces
        if (time > 0) return;
        var below = new Image(game, Pictures.GiantPancake.Recoloured(Palette.Maple, Palette.Honey), 0, Foot - 120, Wide, order: 3) { IsVisible = false, LetsPressesThrough = true };
        Alongside(below.PlumpIn(Effects.DropSoft));
    }
}
