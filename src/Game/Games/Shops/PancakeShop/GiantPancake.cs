namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>
/// As wide as the street, and steaming. The first one has fallen on whoever stood there, and they look out behind it. Who eats through it finds one more below. Then
/// comes one that is rolled up, and one that looks back.
/// </summary>
sealed class GiantPancake : Thing
{
    const float Wide = 1840, Foot = -345;
    static readonly Picture[] kinds = [Pictures.GiantPancake, Pictures.Roll, Pictures.Bear];
    // Two mice are on each: on a raft of butter, on top and in the hole, and beside the cheeks.
    static readonly Vector2[][] mice = [[new(-90, 195), new(80, 195)], [new(15, 285), new(-696, 10)], [new(-640, 105), new(640, 105)]];

    public GiantPancake(Game game, int time) : base(game, 0, Foot, order: 4)
    {
        _ = new Image(this, kinds.InTurn(time), width: Wide);
        foreach (var place in mice[time % kinds.Length]) _ = new Image(this, Pictures.Mouse, place.X, place.Y, 140, order: 2);
        _ = new Particles(this, Sprays.Steam with { Area = new(0.12f * Wide, 40) }, y: 230, order: -1) { Flows = true };
        if (time % kinds.Length == 0) _ = new Image(this, Pictures.Raft, 0, 100, 430, order: 1);
        if (time % kinds.Length < 2)
            foreach (var x in new[] { -420, 420 }) _ = new Image(this, Sweets.Strawberry, x, 130, Sweets.Strawberry.WidthIn(230), order: 1);
        if (time > 0) return;
        var below = new Image(game, Pictures.GiantPancake.Recoloured(Palette.Maple, Palette.Honey), 0, Foot - 120, Wide, order: 3) { IsVisible = false, LetsPressesThrough = true };
        Alongside(below.PlumpIn(Effects.DropSoft));
    }
}
