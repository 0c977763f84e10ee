namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>As wide as the street. It has fallen on whoever stood there, and they look out behind it. Who eats through it finds one more below.</summary>
sealed class GiantPancake : Thing
{
    const float Wide = 1840, Foot = -345;
    // Without sauce, and with it.
    static readonly (Palette Dough, Palette Sauce, Picture Fruit)[] kinds =
        [(Palette.Crust, Palette.Maple, Sweets.Strawberry), (Palette.Brownie, Palette.Pink, Sweets.Banana), (Palette.Rose, Palette.Chocolate, Sweets.Strawberry)];
    static readonly Faces[] passers = [Faces.Cow, Faces.Monkey];

    public GiantPancake(Game game, int time) : base(game, 0, Foot, order: 4)
    {
        var (dough, sauce, fruit) = kinds.InTurn(time);
        _ = new Image(this, Pictures.GiantPancake.Recoloured(Palette.Crust, dough).Recoloured(Palette.Maple, sauce), width: Wide);
        _ = new Image(this, Pictures.Raft, 0, 100, 430, order: 1);
        foreach (var x in new[] { -90, 80 }) _ = new Image(this, Pictures.Mouse, x, 195, 140, order: 2);
        foreach (var x in new[] { -420, 420 }) _ = new Image(this, fruit, x, 130, fruit.WidthIn(230), order: 1);
        if (time > 0) return;
        foreach (var (i, passer) in passers.Index())
            Alongside(new Onlooker(game, passer.Chewing, 1240 * i - 620, -35, 270, Effects.Gulp) { Order = 3 }.PopUp());
        var below = new Image(game, Pictures.GiantPancake.Recoloured(Palette.Maple, Palette.Honey), 0, Foot - 120, Wide, order: 3) { IsVisible = false, LetsPressesThrough = true };
        Alongside(below.PlumpIn(Effects.DropSoft));
    }
}
