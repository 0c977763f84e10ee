namespace Pipkin.Games.Breakfast.Omelette;

/// <summary>Who tickles her is given an egg. What is in it surprises her most of all.</summary>
sealed class Hen : Thing
{
    static readonly Picture[] eggs =
        [.. new[] { Palette.Pink, Palette.Shell, Palette.Shell, Palette.Butter, Palette.Leaf }.Select(static colour => Pantry.Egg.Recoloured(Palette.Shell, colour))];
    readonly Image bird;
    int laid;

    public Hen(Panel panel, float x, float y) : base(panel, x, y)
    {
        bird = new(this, Pictures.Hen, width: 520);
        _ = new Item(this, Pictures.Nest, 0, -205, 580, order: 2) { IsLoose = false, LetsPressesThrough = true };
    }

    public override Vector2 Extent => bird.Extent;

    /// <summary>Up she goes with a shriek, each time higher, and an egg flies here.</summary>
    public async Task Lay(Vector2 place)
    {
        var (egg, shriek) = (eggs[laid % eggs.Length], ++laid);
        bird.Picture = Pictures.HenLaying;
        Play(Effects.Squeak, speed: 0.7f + 0.12f * laid);
        Play(Effects.Pop, delay: 0.1f);
        bird.Hop(45 + 25 * laid, 0.45f);
        await new Image(Parent!, egg, Position.X + 60, Position.Y - 90, 135, order: 5) { LetsPressesThrough = true }.JumpTo(place, 230, 0.4f, turn: -360).AndGone();
        if (shriek == laid) bird.Picture = Pictures.Hen;
    }
}
