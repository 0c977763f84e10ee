namespace Pipkin.Games.Puzzles.FruitSkewer;

/// <summary>Stars that circle round the head of somebody who has looked up and down too often.</summary>
sealed class Dizziness : Thing
{
    const float Wide = 150;
    readonly Queue<Image> stars;

    public Dizziness(Character whose) : base(whose, 0, 0.55f * whose.Extent.Y, order: 3) =>
        stars = new(Enumerable.Range(0, 6).Select(_ => new Image(this, Interface.StarYellow, width: 58) { LetsPressesThrough = true }));

    public int Count => stars.Count;

    public async Task Leave(Thing perch, Vector2 top)
    {
        var star = stars.Dequeue();
        star.PutOn(perch);
        (star.Opacity, star.IsOnTop) = (1, true);
        star.ScaleTo(0.9f, 0.5f);
        await star.JumpTo(top, 120, 0.5f, turn: 360);
        star.IsOnTop = false;
        Play(Effects.Sparkle, speed: 1.6f - 0.1f * Count);
    }

    protected override void Advance(float seconds)
    {
        var angle = 4 * Scene.Clock.Now;
        foreach (var star in stars)
        {
            var (near, side) = MathF.SinCos(angle += MathF.Tau / Count);
            (star.Position, star.Scale, star.Opacity) = (new(Wide * side, -34 * near), new(0.8f + 0.3f * near), near < -0.5f ? 0.35f : 1);
        }
    }
}
