namespace Pipkin.Kit;

/// <summary>What a shop sells: the scale counts up to its weight, the till adds up its price.</summary>
/// <param name="Weight">Zero for what comes packed and has its barcode already.</param>
/// <param name="Size">Beside the largest of them.</param>
public sealed record Goods(Picture Picture, Sound Name, int Price, int Weight = 0, float Size = 1);
