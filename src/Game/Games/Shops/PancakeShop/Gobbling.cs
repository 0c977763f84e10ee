namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>Whoever the child means, each pancake goes to the piglet, and he grows with it. Now and then Pipkin thinks that it is his turn.</summary>
sealed class Gobbling(PancakeShopGame game) : Tasting
{
    static readonly Vector2 more = new(0.15f, 0.07f);         // rounder rather than taller

    public override bool IsOver => game.Tower.IsEmpty;

    public override async Task Give(Character friend, Vector2? near)
    {
        var piglet = game.Guest;
        if (game.Tower.Take() is not { } pancake) return;
        if (friend != piglet) friend.OpenMouth(0.9f);
        game.Play(Effects.ToasterPop);
        await piglet.Taste(pancake);
        game.Snout.Honk(Palette.Pink);
        var size = piglet.FullScale + more;
        piglet.ScaleTo(size, ease: Ease.Back);
        piglet.MoveTo(piglet.Position.X, piglet.HeightAt(game.View, size.Y), 0.4f, ease: Ease.Back);
        if (friend != piglet) friend.ShakeHead();
    }
}
