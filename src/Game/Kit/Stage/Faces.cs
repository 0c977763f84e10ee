using static Pipkin.Art.Characters;
namespace Pipkin.Kit;

/// <summary>How somebody looks: two faces whose eyes can move, and some for a moment.</summary>
public sealed partial record Faces(Picture Idle, Picture IdleGaze, Picture Hungry, Picture HungryGaze, Picture Blink, Picture Happy, Picture Chewing, Picture Chewing2)
{
    const float Usual = 658f / 452;                  // of a picture, from its foot to its ears

    /// <summary>Its hands: on the counter, reaching out, and round a handle. Most have paws.</summary>
    (Drawing Lying, Drawing Open, Drawing Closed) Hands { get; init; } = (Paw, PawOpen, PawClosed);
    /// <summary>At the table.</summary>
    public required Manners Manners { get; init; }
    /// <summary>Of its hands.</summary>
    public required Palette Fur { get; init; }
    /// <summary>Of its sleeves.</summary>
    public required Palette Cloth { get; init; }
    /// <summary>What is knitted into them.</summary>
    public Palette? Rings { get; init; }
    /// <summary>How high its mouth is above its middle, if it is as wide as 1.</summary>
    public float Mouth { get; init; } = -0.2f;
    /// <summary>By how much a long neck lifts the middle of its pictures.</summary>
    public float Neck => (Idle.Size.Y / Idle.Size.X - Usual) / 2;

    /// <summary>The same with fur of another colour.</summary>
    public Faces Dyed(Palette from, Palette to)
    {
        return this with { Idle = Dye(Idle), Hungry = Dye(Hungry), Blink = Dye(Blink), Happy = Dye(Happy), Chewing = Dye(Chewing), Chewing2 = Dye(Chewing2) };
        Picture Dye(Picture face) => ((Drawing)face).Recoloured(from, to);
    }

    /// <summary>As it lies on the counter.</summary>
    public Picture LyingPaw => Hands.Lying.Recoloured(Palette.Crust, Fur);
    /// <summary>With the end of its sleeve.</summary>
    public Picture OpenPaw => Reaching(Hands.Open);
    public Picture ClosedPaw => Reaching(Hands.Closed);
    Picture Reaching(Drawing hand) => hand.Recoloured(Palette.Crust, Fur).Recoloured(Palette.Teal, Cloth);

    /// <summary>The whole face, where it is but a picture.</summary>
    public Picture Waiting => new Collage($"{Idle.Name}-waiting", Idle, IdleGaze);

    /// <summary>Glad, with both paws before it.</summary>
    public Picture Portrait()
    {
        var paw = LyingPaw;
        return new Collage($"{Happy.Name}-portrait", Happy.Size, (Happy, 0, 0, Happy.Size.X), (paw, -137, -284, paw.Size.X), (paw, 137, -284, paw.Size.X));
    }
}
