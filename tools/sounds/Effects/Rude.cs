namespace Sounds.Effects;

/// <summary>What a sauce bottle says when it is squeezed. Nobody else would say such a thing.</summary>
static class Rude
{
    public static readonly Dictionary<string, Func<Sound>> All = new()
    {
        ["deep-breath"] = () => Rush(.75, 60, Glide(420, 1900, .68), .8).Shape(Swell(.62, .1)) + Tone(.12, Glide(420, 640, .1), 1, .2).Shape(Swell(.03, .08)).At(.62) * .25,
        ["rude-long"] = () => Lips(1.05, 61, Through((0, 105), (.25, 128), (.8, 82), (1.05, 58))),
        ["rude-squeaky"] = () => Lips(.95, 62, Through((0, 130), (.35, 170), (.95, 460)), stuck: .1) + Lips(.1, 63, Glide(300, 220, .1)).At(.93) * .6,
        ["rude-deep"] = () => Lips(1.15, 64, Through((0, 74), (.5, 56), (1.15, 40)), stuck: .5) + Sound.Silence(1.1).Bubbles(65, _ => 22, 190, 520, .25) * .5,
        ["rude-stutter"] = () => Lips(.13, 66, Glide(140, 110, .12)) + Lips(.13, 67, Glide(150, 115, .12)).At(.2) + Lips(.16, 68, Glide(165, 120, .15)).At(.4)
            + Lips(.5, 69, Through((0, 120), (.5, 70))).At(.62),
        ["rude-trumpet"] = () => Lips(.3, 70, _ => 131) + Lips(.3, 71, _ => 165).At(.29) + Lips(.55, 72, Through((0, 196), (.4, 190), (.55, 120))).At(.58),
        ["rude-little"] = () => Lips(.2, 73, Glide(210, 150, .18)),
    };

    /// <summary>Air through something soft that flaps: a wet buzz that wavers, and gets stuck now and then.</summary>
    static Sound Lips(double seconds, int seed, Func<double, double> pitch, double stuck = .25)
    {
        var waver = Wander(seed, seconds, (int)(seconds * 26) + 2, .86, 1.14);
        var flaps = Tone(seconds, t => pitch(t) * waver(t), Buzz(26, .55));
        var grip = Wander(seed + 1, seconds, (int)(seconds * 18) + 2, 1 - stuck, 1);
        var air = Noise(seconds, seed).Shape(t => Max(0, flaps.Samples[Min((int)(t * Sound.Rate), flaps.Samples.Length - 1)]));
        var lips = new Sound([.. flaps.Samples]).BandPass(380, 1.6) + new Sound([.. flaps.Samples]).BandPass(950, 3) * .7 + air.BandPass(1500, .8) * .5;
        return lips.Shape(grip).Bend(x => Tanh(1.6 * x)).Shape(Through((0, 0), (.02, 1), (.8 * seconds, .85), (seconds, 0)));
    }
}
