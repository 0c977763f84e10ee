namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>Where something was taken from a looking-glass, the cat sees herself in it for a moment.</summary>
sealed class Pose : Mask
{
    static readonly (Picture Face, float Turn)[] all =
    [
        (Faces.Cat.Waiting, -14), (Characters.CatBlink, 14), (Characters.CatHappy, 0),
    ];

    /// <param name="number">Which one of her poses.</param>
    public Pose(TrayChoice taken, int number, Picture smear) : base(taken.Tray, Pictures.Glass, taken.Middle.X, taken.Middle.Y, 142, order: 2)
    {
        const float wide = 132;
        var (look, turn) = all[number % all.Length];
        LetsPressesThrough = true;
        _ = new Image(this, Pictures.Glass, width: Width) { LetsPressesThrough = true };
        var face = new Image(this, look, 0, -8, wide, order: 1) { Turn = turn, LetsPressesThrough = true };
        _ = new Image(face, smear, 0.18f * wide, -0.23f * wide, 0.14f * wide) { LetsPressesThrough = true };
    }

    public async Task Show()
    {
        Scale = Vector2.Zero;
        await ScaleTo(1, 0.25f, ease: Ease.Back);
        await After(0.8f);
        await ScaleTo(0, 0.15f, ease: Ease.In).AndGone();
    }
}
