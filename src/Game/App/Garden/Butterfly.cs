namespace Pipkin;

/// <summary>Flutters about its flowers, and away from a finger.</summary>
sealed class Butterfly : Toy
{
    const float Wide = 190, High = 70;
    readonly Image wings;
    readonly float phase = 100 * Random.Shared.NextSingle();

    public Butterfly(FrontGarden garden, Picture picture, float x, float y) : base(garden, x, y) => wings = new(this, picture, width: 76);

    public override async Task Answer()
    {
        Play(Effects.Sparkle);
        var home = Position;
        await MoveTo(home.X + 260, home.Y + 320, 0.7f);
        await After(1.5f);
        await MoveTo(home, 2.5f, ease: Ease.InOut);
    }

    protected override void Advance(float seconds)
    {
        var time = Scene.Clock.Now + phase;
        wings.Position = new(Wide * MathF.Sin(0.5f * time), High * MathF.Sin(0.83f * time) + 12 * MathF.Sin(5 * time));
        wings.Turn = -25 * MathF.Cos(0.5f * time);
        wings.Scale = new(0.35f + 0.65f * MathF.Abs(MathF.Cos(9 * time)), 1);
    }
}
