/*
 * Hangs a cloud on a character, and on each advance sets how high the rider floats and whether the
 * paws on the edge show.
 */
namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>Bears whoever sits on it, up and down, with both paws on its edge.</summary>
sealed class Cloud : Image
{
    readonly Character rider;
    readonly (Arm Arm, Image Paw)[] paws;

    public Cloud(Character rider) : base(rider, Pictures.Cloud, 0, -285, 500, order: 5)
    {
        this.rider = rider;
        paws = [(rider.Left, Paw(rider.Left, -100)), (rider.Right, Paw(rider.Right, 100))];

        Image Paw(Arm arm, float x) => new(this, arm.Lying, x, 80, 76, order: 1) { LetsPressesThrough = true };
    }

    protected override void Advance(float seconds)
    {
        // Swings between -16 and 16. The resting place shifts the phase, so that two riders side
        // by side needn't bob in step.
        rider.Aloft = 16 * MathF.Sin(1.8f * Scene.Clock.Now + 0.01f * rider.Rest.X);
        // A painted paw stands in for a resting arm, and goes as soon as that arm is busy.
        foreach (var (arm, paw) in paws) paw.IsVisible = arm.IsResting;
    }
}
