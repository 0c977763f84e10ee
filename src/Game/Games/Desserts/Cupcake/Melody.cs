namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>What the cupcakes sing.</summary>
static class Melody
{
    /// <summary>"Twinkle, twinkle", as places in the scale.</summary>
    public static readonly int[][] Verses = [[0, 0], [4, 4], [5, 5, 4]];

    public static readonly Drawing Note = Interface.MusicNote.Recoloured(Palette.Plum, Palette.Butter);

    public static readonly Spray Notes = new(Note)
    {
        Width = (44, 64), Life = (0.5f, 0.8f), Speed = (140, 220), Spread = 50, Gravity = -40, Spin = 20, Area = new(20, 0),
    };
}
