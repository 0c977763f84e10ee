namespace Pipkin.Games.Meals.Paella;

/// <summary>A skirt and two legs: whatever wears them dances. In a hand they kick, and on a hot floor even more.</summary>
sealed class Dancer : Thing
{
    readonly Thing body;
    readonly Image[] legs;
    readonly float wide;
    bool isBurning;

    public Dancer(Image body) : base(body, 0, 0.12f * body.Width - body.Extent.Y, order: 1)
    {
        (this.body, wide, LetsPressesThrough) = (body, MathF.Max(200, 0.95f * body.Width), true);
        legs = [.. ((int[])[-1, 1]).Select(side => new Image(this, Pictures.Leg, 0.17f * side * wide, 0, 0.26f * wide) { Scale = new(side, 1) })];
        _ = new Image(this, Pictures.Skirt, 0, 0, wide, order: 1);
    }

    /// <summary>Whoever has danced on a hot pan is in a hurry.</summary>
    public void Burn()
    {
        isBurning = true;
        new Particles(this, Sprays.Steam, 0, -0.45f * wide, order: 2).Burst(6);
        Play(Effects.Squeak, speed: 1.4f);
    }

    protected override void Advance(float seconds)
    {
        var isKicking = isBurning || Scene.Loop.Pointer.Held == body;
        for (var i = 0; i < legs.Length; i++)
        {
            var step = MathF.Sin((isKicking ? 26 : 9) * Scene.Clock.Now + MathF.PI * i);
            legs[i].Position = legs[i].Position with { Y = (-0.33f + 0.07f * MathF.Max(0, step)) * wide };
            legs[i].Turn = isKicking ? 28 * step : 0;
        }
    }
}
