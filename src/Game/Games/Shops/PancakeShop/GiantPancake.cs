namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>As wide as the street. It has fallen on whoever stood there, and they look out behind it.</summary>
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
        Alongside(Fall(time == 0 ? game : null));
    }

    async Task Fall(Game? onto)
    {
        Play(Effects.Whistle);
        Position = new(0, 900);
        await MoveTo(0, Foot, 0.4f, ease: Ease.In);
        Play(Effects.ButterPlop, speed: 0.6f);
        Squash(0.15f, 0.6f);
        if (onto is null) return;
        foreach (var (i, passer) in passers.Index())
            Alongside(new Onlooker(onto, passer.Chewing, 1240 * i - 620, -35, 270, Effects.Gulp) { Order = 3, IsVisible = false }.PopUp());
    }
}
