namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>What a milkshake can be made of: how it looks while it is peeled and cut, and the colour that it gives.</summary>
/// <param name="Peel">What comes off it, and lies about.</param>
/// <param name="Cuts">Where the knife falls, from its left edge to its right.</param>
/// <param name="Round">What flies off at each cut.</param>
/// <param name="Slice">What hangs on the rim of the glass.</param>
sealed record Fruit(Sound Name, Palette Colour, Picture Whole, Picture Peel, Picture[] Peeling, Picture[] Cutting, float[] Cuts, Picture Round, Picture Slice)
{
    public static readonly Fruit Apple = new(Voices.Apple, Palette.Pink, Sweets.AppleRed, Vegetables.ApplePeel,
        [Pictures.ApplePeel1, Pictures.ApplePeel2, Pictures.ApplePeel3, Sweets.AppleRedPeel4],
        [Pictures.AppleHalf, Pictures.AppleCut1, Pictures.AppleCut2, Sweets.AppleChopped],
        [0.45f, 0.3f, 0.66f, 0.48f], Pictures.AppleRound, Sweets.AppleRedWedge);
    public static readonly Fruit Banana = new(Voices.Banana, Palette.Vanilla, Pictures.BananaLying, Pictures.BananaFlap,
        [Pictures.BananaPeel1, Pictures.BananaPeel2, Pictures.BananaPeel3, Sweets.BananaBare],
        [Pictures.BananaCut1, Pictures.BananaCut2, Sweets.BananaChopped], [0.3f, 0.57f, 0.8f], Sweets.BananaSlice, Sweets.Banana);

    /// <summary>So slippery is its peel.</summary>
    public Picture Sledge => Pictures.ApplePeelLying.Recoloured(Palette.Red, this == Apple ? Palette.Red : Palette.Honey);
    public Picture Peeled => Peeling[^1];
    public Picture Pieces => Cutting[^1];
    /// <summary>Of its shake.</summary>
    public Picture Lump => Interface.JuiceDrop.Recoloured(Palette.Berry, Colour);
}
