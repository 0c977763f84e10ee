namespace Sounds.Effects;

/// <summary>What the animals say when they have liked something: short and friendly, the lion's roar too.</summary>
static class Cries
{
    public static readonly Dictionary<string, Func<Sound>> All = new()
    {
        // Lips shut, and then open.
        ["moo"] = () => Mouth(1.1, Through((0, 150), (.35, 196), (.8, 185), (1.1, 140)), Through((0, 260), (.25, 300), (.45, 480), (1.1, 380)),
            Through((0, 700), (.45, 950), (1.1, 800))).Shape(Swell(.2, .85)),
        ["baa"] = () => Mouth(.85, t => Glide(430, 330, .8)(t) * (1 + .05 * Sin(2 * PI * 9 * t)), _ => 780, _ => 1750)
            .Shape(t => Swell(.06, .75)(t) * (.62 + .38 * Sin(2 * PI * 9 * t))),
        ["roar"] = () => Mouth(1, Through((0, 130), (.3, 215), (.6, 190), (1, 95)), Through((0, 420), (.3, 800), (1, 450)), Through((0, 1000), (.3, 1350), (1, 900)))
            .Shape(t => Swell(.16, .8)(t) * (.6 + .4 * Sin(2 * PI * 27 * t))) + Rush(.9, 81, Through((0, 500), (.3, 1100), (.9, 500)), 1.2).Shape(Swell(.2, .65)) * .5,
        ["bark"] = () => Woof(82, 1) + Woof(83, 1.12).At(.26),
        ["quack"] = () => Quack(1) + Quack(.94).At(.2) + Quack(.86).At(.42) * .8,
        ["croak"] = () => Ribbit(1) + Ribbit(1.3).At(.27),
        ["meow"] = () => Mouth(.7, Through((0, 520), (.2, 760), (.7, 430)), Through((0, 420), (.25, 900), (.7, 450)), Through((0, 2300), (.3, 1500), (.7, 900))).Shape(Swell(.1, .55)),
        ["oink"] = () => Snort(84, 1) + Snort(85, 1.2).At(.2),
        ["yip"] = () => Mouth(.14, Through((0, 620), (.05, 980), (.14, 700)), _ => 900, _ => 2100).Shape(Swell(.02, .1))
            + (Mouth(.2, Through((0, 700), (.07, 1120), (.2, 620)), _ => 950, _ => 2200).Shape(Swell(.02, .16))).At(.2),
        ["chatter"] = () => new double[] { 1, 1.12, 1.5, 1.68, 1.5 }.Select((height, n) => Hoo(height).At(n * .13)).Aggregate((a, b) => a + b),
        ["squawk"] = () => Mouth(.34, Through((0, 640), (.1, 900), (.34, 560)), _ => 1150, _ => 2500).Shape(t => Swell(.03, .28)(t) * (.55 + .45 * Sin(2 * PI * 38 * t)))
            + (Struck(Wood, 900, .05) + Struck(Wood, 820, .05).At(.08) + Struck(Wood, 900, .05).At(.16)).At(.36) * .8,
        ["snap"] = () => (Struck(Wood, 330, .1, .5) + Struck(Wood, 900, .04) * .5) + (Struck(Wood, 300, .12, .5) + Struck(Wood, 840, .05) * .5).At(.17),
        ["ho-ho"] = () => new double[] { 1, .94, .86 }.Select((height, n) => Mouth(.2, Glide(150 * height, 112 * height, .2), _ => 480, _ => 820).Shape(Swell(.04, .15)).At(n * .22))
            .Aggregate((a, b) => a + b),
        ["toot"] = () => Brass(.16, _ => 392) + Brass(.5, Through((0, 523), (.3, 590), (.5, 480))).At(.17),
        ["honk"] = () => Brass(.17, Glide(300, 330, .1)) * .9 + Brass(.2, Glide(330, 280, .2)).At(.22),
        ["chirr"] = () => Tone(.6, t => 620 + 160 * Sin(2 * PI * 14 * t), 1, .35, .15).Shape(t => Swell(.08, .48)(t) * (.6 + .4 * Sin(2 * PI * 14 * t))),
        ["peep"] = () => Tone(.1, Glide(1500, 2100, .08), 1, .15).Shape(Swell(.02, .07)) + (Tone(.14, Glide(1700, 1300, .12), 1, .15).Shape(Swell(.02, .11))).At(.14),
    };

    static Sound Woof(int seed, double height) => Mouth(.16, Through((0, 260 * height), (.04, 420 * height), (.16, 230 * height)), Through((0, 450), (.05, 880), (.16, 480)), _ => 1300)
        .Shape(Swell(.015, .135)) + Rush(.08, seed, Glide(1500, 600, .07), 1.2).Shape(Hit(.003, .07)) * .5;

    static Sound Quack(double height) => Mouth(.15, Glide(300 * height, 235 * height, .14), Through((0, 700), (.04, 1050), (.15, 850)), _ => 1900).Bend(x => Tanh(2.2 * x))
        .Shape(Swell(.015, .125));

    /// <summary>A throat that rattles: single drops of tone, quickly after each other.</summary>
    static Sound Ribbit(double height) => Tone(.2, Glide(330 * height, 460 * height, .2), 1, .7, .5, .3).BandPass(900 * height, 1.4)
        .Shape(t => Swell(.04, .15)(t) * Pow(Abs(Sin(PI * 34 * t)), 1.6)) * 1.5;

    static Sound Snort(int seed, double height) => Mouth(.15, Glide(190 * height, 260 * height, .14), _ => 520, _ => 1500).Shape(t => Swell(.03, .11)(t) * (.4 + .6 * Pow(Sin(PI * 42 * t), 2)))
        + Rush(.13, seed, Glide(900, 1500, .12), 1.1).Shape(Swell(.04, .08)) * .6;

    static Sound Hoo(double height) => Mouth(.12, Through((0, 330 * height), (.05, 420 * height), (.12, 360 * height)), _ => 420 * height, _ => 950).Shape(Swell(.03, .085));

    /// <summary>A trunk, or a short brass horn.</summary>
    static Sound Brass(double seconds, Func<double, double> pitch) => Tone(seconds, t => pitch(t) * (1 + .012 * Sin(2 * PI * 22 * t)), Buzz(14, .7)).Peak(1300, 8).LowPass(3200)
        .Shape(Swell(.03, seconds - .03));
}
