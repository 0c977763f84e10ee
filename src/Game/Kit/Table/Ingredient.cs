namespace Pipkin.Kit;

/// <summary>What recipes ask for: how it stands on the table, how it gets out of its packet, and what becomes of it in a bowl.</summary>
public sealed partial record Ingredient(Picture Packet, float Width, Sound Name, Flow Flow)
{
    /// <summary>It fills its vessel as a liquid of this colour...</summary>
    public Palette? Colour { get; init; }
    /// <summary>... or lies in it, as wide as this part of the surface; without one it is drawn in register with the vessel.</summary>
    public (Picture? Picture, float Part) Heap { get; init; }
    public bool IsForFrying { get; init; }
    /// <summary>What is left of its packet.</summary>
    public Picture? Emptied { get; init; }

    /// <summary>A heap that stands ready in a bowl.</summary>
    /// <param name="ware">Which small bowl, if not the white one.</param>
    public static Ingredient InBowl(Picture heap, Sound name, float part = 0.5f, Ware? ware = null)
    {
        const float bottom = -50, high = 235;        // the heap begins behind the front rim, and ends within the picture
        var wide = MathF.Min(310, high / heap.DrawnAround(1).Height);
        ware ??= Ware.SmallBowlWhite;
        return new(Bowl($"bowl of {heap.Name}", (heap, 0, bottom + heap.DrawnAround(wide).Bottom, wide)), 300, name, new Pieces(heap)) { Heap = (heap, part),
            Emptied = Bowl("empty bowl") };

        Collage Bowl(string name, params (Picture, float, float, float)[] inside) => new(name, new(401, 380), [(ware.Back, 0, -36, 401), .. inside, (ware.Front, 0, -36, 401)]);
    }

    /// <summary>Something cut that lies ready on a small plate.</summary>
    public static Ingredient OnPlate(Picture heap, Sound name)
    {
        const float bottom = -92, high = 205;        // in the middle of the plate
        var wide = MathF.Min(230, high / heap.DrawnAround(1).Height);
        return new(Plate($"plate of {heap.Name}", (heap, 0, bottom + heap.DrawnAround(wide).Bottom, wide)), 260, name, new Pieces(heap))
        {
            Heap = (heap, 0.5f),
            Emptied = Plate("empty plate"),
        };

        static Collage Plate(string name, params (Picture, float, float, float)[] heap) => new(name, new(400, 240), [(Vessels.PlateDots, 0, -50, 400), .. heap]);
    }
}
