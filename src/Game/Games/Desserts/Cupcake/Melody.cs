namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>Eight notes from do to do, in the key of the bakery's waltz.</summary>
static class Melody
{
    const int Key = 2;                               // half-tones from the C of the sounds up to D
    static readonly int[] steps = [0, 2, 4, 5, 7, 9, 11, 12];

    /// <summary>"Twinkle, twinkle", as places in the scale.</summary>
    public static readonly int?[] Tune = [0, 0, 4, 4, 5, 5, 4, null, 3, 3, 2, 2, 1, 1, 0, null];

    public static readonly Spray Notes = new(Interface.MusicNote)
    {
        Width = (44, 64), Life = (0.9f, 1.3f), Speed = (140, 220), Spread = 50, Gravity = -40, Spin = 20, Area = new(20, 0),
    };

    extension(Scene scene)
    {
        /// <param name="note">From 0 to 7.</param>
        public void PlayNote(Sound voice, int note) => scene.Speaker.Play(voice, speed: MathF.Pow(2, (Key + steps[note]) / 12f));
    }
}
