namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>A dog sees something good. The more of it there is, the longer is what hangs from his tongue.</summary>
sealed class Drool : Thing
{
    const float Step = 24, Most = 330;
    readonly Band thread;
    readonly Image drop;
    float length, goal;

    public Drool(Character dog) : base(dog, 21, -95, order: 2)
    {
        thread = new(this, Palette.Mist, 22) { Taper = (1, 0.8f), LetsPressesThrough = true };
        drop = new(this, Interface.WaterDrop, width: 52, order: 1) { LetsPressesThrough = true };
    }

    public void Grow(float length = Step) => goal = MathF.Min(Most, goal + length);

    /// <summary>Up it goes again.</summary>
    public void Slurp()
    {
        goal = 0;
        Play(Effects.Slurp);
    }

    protected override void Advance(float seconds)
    {
        length = float.Lerp(length, goal, Ease.Follow(7 * seconds));
        IsVisible = length > 3;
        drop.Position = new(0.13f * length * MathF.Sin(3.2f * Scene.Clock.Now), -length);
        drop.Scale = new(MathF.Min(1, length / 40));
        thread.Lie(Vector2.Zero, new(0, -0.6f * length), drop.Position);
    }
}
