namespace Pipkin.Games.Puzzles.FruitSkewer;

/// <summary>Stars that circle round the head of somebody who has looked up and down too often, until there is something better to go round.</summary>
sealed class Dizziness : Thing
{
    readonly Image[] stars;
    float wide = 150;

    public Dizziness(Character whose) : base(whose, 0, 0.55f * whose.Extent.Y, order: 3) =>
        stars = [.. Enumerable.Range(0, 5).Select(_ => new Image(this, Interface.StarYellow, width: 58) { LetsPressesThrough = true })];

    /// <summary>The one that is nearest.</summary>
    public Vector2 First => stars.MaxBy(static star => star.Scale.X)!.Place;

    /// <summary>Pling, pling, they hop over.</summary>
    /// <param name="size">How large they are there.</param>
    /// <param name="wide">From the middle of their circle to its edge.</param>
    public void HopOver(Thing to, Vector2 place, float size, float wide = 150)
    {
        this.wide = wide;
        for (var i = 0; i < stars.Length; i++) Play(Effects.Chime, 0.4f, speed: 1 + 0.12f * i, delay: 0.09f * i);
        PutOn(to);
        ScaleTo(size, 0.5f);
        JumpTo(place, 160, 0.5f);
    }

    protected override void Advance(float seconds)
    {
        for (var i = 0; i < stars.Length; i++)
        {
            var (near, side) = MathF.SinCos(4 * Scene.Clock.Now + i * MathF.Tau / stars.Length);
            (stars[i].Position, stars[i].Scale, stars[i].Opacity) = (new(wide * side, -34 * near), new(0.8f + 0.3f * near), near < -0.5f ? 0.35f : 1);
        }
    }
}
