namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>Sits down wherever somebody is about to swat, and is always quicker.</summary>
sealed class Butterfly(Thing on, float x, float y) : Image(on, Garden.Butterfly, x, y, 124, order: 9)
{
    /// <summary>Up, and down again here.</summary>
    public void FlyTo(Vector2 place)
    {
        Play(Effects.Sparkle, speed: 1.3f);
        JumpTo(Parent!.ToLocal(place), 190, 0.45f);
    }

    // Its wings beat, slowly when it sits.
    protected override void Advance(float seconds) => Scale = new(0.5f + 0.5f * MathF.Abs(MathF.Cos((IsJumping ? 14 : 3) * Scene.Clock.Now)), 1);
}
