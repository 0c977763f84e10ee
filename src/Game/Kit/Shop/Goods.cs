namespace Pipkin.Kit;

/// <summary>What a shop sells: the till adds up its price, and a tag says its weight.</summary>
/// <param name="Weight">Zero for what has no tag.</param>
/// <param name="Size">Beside the largest of them.</param>
public sealed record Goods(Picture Picture, Sound Name, int Price, int Weight = 0, float Size = 1)
{
    /// <summary>It comes without tag and barcode, and gets them on the scale.</summary>
    public bool IsWeighed { get; init; }
    /// <summary>What a customer thinks of, if something else would do as well.</summary>
    public Picture Wish { get => field ?? Picture; init; }
}
