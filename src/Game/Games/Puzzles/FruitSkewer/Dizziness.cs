namespace Pipkin.Games.Puzzles.FruitSkewer;

/// <summary>Stars that circle round the head of somebody who has looked up and down too often.</summary>
sealed class Dizziness : Thing
{
    const float Wide = 150;
    readonly Image[] stars;

    public Dizziness(Character whose) : base(whose, 0, 0.55f * whose.Extent.Y, order: 3) =>
        stars = [.. Enumerable.Range(0, 5).Select(_ => new Image(this, Interface.StarYellow, width: 58) { LetsPressesThrough = true })];

    protected override void Advance(float seconds)
    {
        for (var i = 0; i < stars.Length; i++)
        {
            var (near, side) = MathF.SinCos(4 * Scene.Clock.Now + i * MathF.Tau / stars.Length);
            (stars[i].Position, stars[i].Scale, stars[i].Opacity) = (new(Wide * side, -34 * near), new(0.8f + 0.3f * near), near < -0.5f ? 0.35f : 1);
        }
    }
}
