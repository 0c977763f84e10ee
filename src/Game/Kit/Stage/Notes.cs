namespace Pipkin.Kit;

/// <summary>Things that ring or sing in tune with the music.</summary>
public static class Notes
{
    const int Key = 2;                               // half-tones from the C of the sounds up to D
    static readonly int[] scale = [0, 2, 4, 5, 7, 9, 11, 12, 11, 9, 7, 5, 4, 2];

    extension(Scene scene)
    {
        /// <param name="note">From 0 to 7: do to do. Whoever counts on goes down again, and up.</param>
        public void PlayNote(Sound voice, int note, float volume = 1) => scene.Play(voice, volume, speed: MathF.Pow(2, (Key + scale[Math.Abs(note) % scale.Length]) / 12f));
    }
}
