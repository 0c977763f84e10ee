namespace Pipkin.Kit;

/// <summary>Bears whoever sits on it, up and down, with both paws on its edge.</summary>
public sealed class Raft : Image
{
    readonly Character rider;
    readonly (Arm Arm, Image Paw)[] paws;

    /// <param name="steep">How high what lies flat on the water is seen.</param>
    public Raft(Character rider, Picture picture, float y, float width, float steep = 1) : base(rider, picture, 0, y, width, order: 5)
    {
        (this.rider, Scale) = (rider, new(1, steep));
        paws = [(rider.Left, Paw(rider.Left, -100)), (rider.Right, Paw(rider.Right, 100))];

        Image Paw(Arm arm, float x) => new(this, arm.Lying, x, (-205 - y) / steep, 76, order: 1) { Scale = new(1, 1 / steep), LetsPressesThrough = true };
    }

    /// <summary>How high it floats.</summary>
    public float Level { get; set; }

    protected override void Advance(float seconds)
    {
        rider.Aloft = Level + 16 * MathF.Sin(1.8f * Scene.Clock.Now + 0.01f * rider.Rest.X);
        foreach (var (arm, paw) in paws) paw.IsVisible = arm.IsResting;
    }
}
