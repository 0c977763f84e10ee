/*
 * Tests the mixer by ear, without a sound device: Listen draws samples from the mix by hand, so
 * for most tests time passes only as far as they listen. Decode comes first for sounds whose
 * timing or loudness is measured, because a sound may otherwise not be ready when it is played.
 * Spoken records words on their own, as the pattern that later mixtures are compared with. WaitFor
 * is for what happens in its own time, such as music getting ready or the machine's output.
 */
using System.Collections.Concurrent;
using NVorbis;
using Pipkin.Sounds;
using SDL;
namespace Pipkin.Tests;

public sealed class SoundTests : IDisposable
{
    readonly Mix mix = new();
    readonly Mixer mixer;
    readonly Speaker speaker;

    /// <summary>
    /// Assert.Fail receives the mixer's problem reports, so an unexpected one fails the test.
    /// </summary>
    public SoundTests() => speaker = (mixer = new(mix, Assert.Fail)).Open();

    [Fact]
    public void ALoopGoesRoundWithoutAGap()
    {
        var length = Decode(Loops.Stir);
        speaker.Loop(Loops.Stir);
        Listen(0.1f);
        // Two stretches of exactly one round must agree sample by sample; a gap or a lost sample
        // at the seam would shift the second.
        Assert.Equal(Listen(length), Listen(length));
    }

    [Fact]
    public void EveryFileCanBeHeard()
    {
        foreach (var file in (Sound[])[.. Effects.All, .. Loops.All, .. Music.All, .. Voices.All])
        {
            using var reader = new VorbisReader(file.Open());
            // TotalSamples counts each channel once, while the buffer holds the channels
            // interleaved, hence the product.
            var samples = new float[reader.TotalSamples * reader.Channels];
            Assert.Equal(samples.Length, reader.ReadSamples(samples));
            Assert.True(samples.Max() > 0.01f, $"{file} is silent");
        }
    }

    [Fact]
    public void AStoppedSoundFadesInATenthOfASecond()
    {
        Decode(Loops.Sizzle);
        var sizzling = speaker.Loop(Loops.Sizzle);
        Listen(0.5f);
        sizzling.Stop();
        Assert.True(Loudness(Listen(0.05f)) > 0);
        // A second Stop must not start the fade again: 0.05 + 0.051 seconds is just over a tenth,
        // whereas a new fade would last until 0.15.
        sizzling.Stop();
        Listen(0.051f);
        Assert.True(sizzling.IsOver);
        Assert.Equal(0, Loudness(Listen(0.1f)));
    }

    /// <summary>
    /// Volumes are multiplied, 0.5 * 0.5 = 0.25, and the switch makes it 0. Loudness is taken over
    /// a full round of the loop, so it doesn't matter where in the loop the measuring begins.
    /// </summary>
    [Theory]
    [InlineData(true, 1, 1, 1)]
    [InlineData(true, 0.5f, 1, 0.5f)]
    [InlineData(true, 0.5f, 0.5f, 0.25f)]
    [InlineData(false, 1, 1, 0)]
    public void SwitchAndVolumesActOnWhatIsPlaying(bool isOn, float volume, float own, float expected)
    {
        var length = Decode(Loops.Sizzle);
        var sizzling = speaker.Loop(Loops.Sizzle);
        Listen(0.1f);
        var before = Loudness(Listen(length));
        (mixer.EffectsOn, mixer.EffectsVolume, sizzling.Volume) = (isOn, volume, own);
        Listen(0.1f);
        Assert.Equal(expected * before, Loudness(Listen(length)), 0.001f);
    }

    [Fact]
    public void APausedSpeakerIsSilentAndGoesOnWhereItWas()
    {
        var length = Decode(Voices.LetsCook);
        var words = speaker.Play(Voices.LetsCook);
        Listen(0.3f);
        speaker.IsPaused = true;
        Listen(0.1f);
        Assert.Equal(0, Loudness(Listen(15)));
        speaker.IsPaused = false;
        // The tenth of a second after the pause still counts as played: 0.3 + 0.1 + length - 0.45
        // is 0.05 short of the end, and the next tenth goes 0.05 past it. Had the words run on
        // through the 15 silent seconds, they would be over already.
        Listen(length - 0.45f);
        Assert.False(words.IsOver);
        Listen(0.1f);
        Assert.True(words.IsOver);
    }

    [Fact]
    public void ASceneTakesItsSoundsWithItAndLeavesTheMusic()
    {
        Decode(Loops.Sizzle);
        mixer.PlayMusic(Music.Menu);
        var (now, later) = (speaker.Loop(Loops.Sizzle), speaker.Play(Effects.Pop, delay: 1));
        Listen(0.2f);
        speaker.Dispose();
        Listen(0.11f);
        // Disposing ends what is playing as well as what has yet to begin, and a disposed speaker
        // gives back a sound that is already over.
        Assert.True(now.IsOver && later.IsOver && speaker.Play(Effects.Pop).IsOver);
        WaitFor(() => Loudness(Listen(0.1f)) > 0);
        mixer.PlayMusic(null, fade: 0.1f);
        Listen(0.11f);
        Assert.Equal(0, Loudness(Listen(1)));
    }

    [Fact]
    public void EverythingElseStepsBackWhileSomebodySpeaks()
    {
        var (length, welcome) = (Decode(Loops.Sizzle), Spoken(Voices.Welcome));
        speaker.Loop(Loops.Sizzle);
        Listen(0.1f);
        var before = Loudness(Listen(length));
        speaker.Say(Voices.Welcome);
        Listen(0.1f);                                // the voice waits until it is quiet
        // Taking the words away sample by sample leaves the sizzling alone. This needs the voice
        // to begin exactly when the tenth above ends; one sample off, and some of it would remain.
        var during = Listen(0.5f).Zip(welcome, static (all, voice) => all - voice).ToArray();
        Assert.InRange(Loudness(during) / before, 0.17f, 0.23f);
        Listen(1.5f);
        Assert.Equal(before, Loudness(Listen(length)), 0.001f);
    }

    [Fact]
    public void WordsAreUnderstoodHoweverManyChew()
    {
        var welcome = Spoken(Voices.Welcome);
        Decode(Effects.Chew);
        // The chews start over 39 * 0.03 = 1.17 seconds, longer than the 0.7 that are listened to,
        // so new ones keep coming while the words are spoken.
        for (var i = 0; i < 40; i++) speaker.Play(Effects.Chew, delay: i * 0.03f);
        speaker.Say(Voices.Welcome);
        Listen(0.1f);
        var chewing = Listen(0.6f).Zip(welcome, static (all, voice) => all - voice).ToArray();
        Assert.InRange(Loudness(chewing) / Loudness(welcome), 0.05f, 0.3f);
    }

    /// <summary>
    /// PeelIt takes the place of CutIt, which is still waiting, and is heard after the thanks
    /// although it was asked for in between. The name comes last, finds a task waiting and is
    /// dropped.
    /// </summary>
    [Fact]
    public void WhatIsToBeDoneWaitsForThanksAndGivesWayToTheNextButNeverToAName()
    {
        float[] expected = [.. Spoken(Voices.Yummy), .. Spoken(Voices.ThankYou), .. Spoken(Voices.PeelIt)];
        speaker.Say(Voices.Yummy);
        speaker.Ask(Voices.CutIt, static () => true);
        speaker.Say(Voices.ThankYou);
        speaker.Ask(Voices.PeelIt, static () => true);
        speaker.Say(Voices.Peeler, isWanted: static () => true);
        AssertSaid(expected);
    }

    /// <summary>
    /// Three lines must vanish: the same words said twice in a row, a line no longer wanted when
    /// its turn comes, and one whose speaker is gone.
    /// </summary>
    [Fact]
    public void PointlessLinesAreLeftOut()
    {
        var (yummy, isWanted, gone) = (Spoken(Voices.Yummy), true, mixer.Open());
        Decode(Voices.StirIt);
        speaker.Say(Voices.Yummy);
        speaker.Say(Voices.Yummy);
        speaker.Say(Voices.StirIt, isWanted: () => isWanted);
        gone.Say(Voices.StirIt);
        Listen(0.1f);
        isWanted = false;
        gone.Dispose();
        AssertSaid(yummy);
    }

    /// <summary>
    /// The same word is asked for six times. As a name it is left out 5 and 13 seconds after it was
    /// last heard, and comes again after 28 and 25; as a task it is heard each time.
    /// </summary>
    [Theory]
    [InlineData(false, new[] { 0, 28, 53, 78 })]
    [InlineData(true, new[] { 0, 5, 13, 28, 53, 78 })]
    public void NamesAreNotHeardAgainAndAgainButWhatIsToBeDoneIs(bool isTask, int[] expected)
    {
        Decode(Voices.Peeler);
        List<int> heard = [];
        foreach (var second in Enumerable.Range(0, 80))
        {
            var isAsked = second is 0 or 5 or 13 or 28 or 53 or 78;
            if (isAsked && isTask) speaker.Ask(Voices.Peeler, static () => true);
            else if (isAsked) speaker.Say(Voices.Peeler, isWanted: static () => true);
            if (Loudness(Listen(1)) > 0) heard.Add(second);
        }
        Assert.Equal(expected, heard);
    }

    [Fact]
    public void WordsFadeWithTheirScene()
    {
        Decode(Voices.TheBasketIsFull);
        speaker.Say(Voices.TheBasketIsFull);
        Assert.True(Loudness(Listen(0.5f)) > 0);
        speaker.Dispose();
        // Words may take longer to fade than other sounds, which must be silent after 0.11
        // seconds.
        Listen(0.32f);
        Assert.Equal(0, Loudness(Listen(1)));
    }

    /// <summary>
    /// A copy 0.02 seconds late and 5 percent faster is dropped at once; 0.05 seconds or a speed 25
    /// percent higher makes it a sound of its own.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 1)]
    [InlineData(0.02f, 1.05f, 1)]
    [InlineData(0.05f, 1, 2)]
    [InlineData(0, 1.25f, 2)]                        // a chord
    public void TheSameSoundTwiceAtOnceIsHeardOnce(float delay, float speed, int heard)
    {
        Decode(Effects.Chime);
        Playing[] chimes = [speaker.Play(Effects.Chime), speaker.Play(Effects.Chime, speed: speed, delay: delay)];
        Listen(0.1f);
        Assert.Equal(heard, chimes.Count(static chime => !chime.IsOver));
    }

    /// <summary>
    /// Pausing holds up sounds from Play, but a greeting that has been asked for must come through
    /// whole.
    /// </summary>
    [Fact]
    public void APopupDoesNotTearAGreetingApart()
    {
        var welcome = Spoken(Voices.Welcome);
        speaker.Say(Voices.Welcome);
        Listen(0.1f);
        speaker.IsPaused = true;
        AssertSaid(welcome);
    }

    [Fact]
    public void ManySoundsAtOnceDoNotClip()
    {
        Decode(Effects.Pop);
        // Speeds run from about 0.18 to 4.9, since pops that are alike would be heard as one.
        for (var i = 0; i < 30; i++) speaker.Play(Effects.Pop, speed: MathF.Pow(1.12f, i - 15));
        Assert.InRange(Listen(0.5f).Max(MathF.Abs), 0.5f, 1);
    }

    [Fact]
    public void TheSameMusicAgainGoesOn()
    {
        var heard = new List<Sound>();
        mixer.Heard += heard.Add;
        mixer.PlayMusic(Music.Shop);
        mixer.PlayMusic(Music.Shop);
        mixer.PlayMusic(Music.Menu);
        Assert.Equal([Music.Shop, Music.Menu], heard);
    }

    [Fact]
    public void ASoundThatCannotBeReadIsReportedAndOver()
    {
        // Reports may come from another thread, hence the concurrent queue. The broken sound is
        // played twice but reported once.
        var problems = new ConcurrentQueue<string>();
        using var other = new Mixer(mix, problems.Enqueue);
        var (theirs, broken) = (other.Open(), new Sound("broken", static () => new MemoryStream([1, 2, 3])));
        var (once, again) = (theirs.Play(broken), theirs.Loop(broken));
        // Listening inside the wait keeps the mix going; the other mixer plays into the same one.
        WaitFor(() => { Listen(0.01f); return once.IsOver && again.IsOver; });
        Assert.StartsWith("broken can't be played", Assert.Single(problems));
    }

    [Fact]
    public void TheMachinesOwnOutputPlaysToTheEnd()
    {
        // Has to be set before the mixer is made. SDL's dummy driver takes the samples by itself,
        // so nothing here calls Listen.
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "dummy"u8);
        using var machine = new Mixer(Assert.Fail);
        var pop = machine.Open().Play(Effects.Pop);
        Assert.False(pop.IsOver);
        WaitFor(() => pop.IsOver);
    }

    public void Dispose() => mixer.Dispose();

    /// <summary>Has the whole sound decoded, and tells how long it is.</summary>
    float Decode(Sound sound)
    {
        // Plays the sound without volume until two runs are equally long, so it takes at least
        // two. The count includes the step in which the end shows, hence the 1 taken off: 48001
        // steps at a rate of 48000 would be 1 second.
        for (var last = 0; ;)
        {
            var (once, length) = (speaker.Play(sound, volume: 0), 0);
            for (; !once.IsOver; length++) mix.Fill(new float[2]);
            if (length == last) return (length - 1f) / Mix.Rate;
            last = length;
        }
    }

    float[] Listen(float seconds)
    {
        // Two floats, left and right, for each step of time; the mix is asked for at most 1000
        // floats at once, and the last piece takes the rest.
        var heard = new float[(int)MathF.Round(seconds * Mix.Rate) * 2];
        for (var i = 0; i < heard.Length; i += 1000) mix.Fill(heard.AsSpan(i, Math.Min(1000, heard.Length - i)));
        return heard;
    }

    /// <summary>How these words sound when nothing else is heard.</summary>
    float[] Spoken(Sound words)
    {
        var length = Decode(words);
        // Play instead of Say, so the words begin with the first sample and don't wait for quiet.
        speaker.Play(words);
        return Listen(length);
    }

    /// <summary>
    /// Zeros are left out on both sides, so pauses don't matter, but every other sample must agree,
    /// in order. What is expected has to fit into 5 seconds.
    /// </summary>
    void AssertSaid(float[] expected) =>
        Assert.Equal(expected.Where(static sample => sample != 0), Listen(5).Where(static sample => sample != 0));

    /// <summary>
    /// The root of the mean square, so that the two halves of a wave don't cancel out: 0.5 and -0.5
    /// give 0.5. An empty array throws.
    /// </summary>
    static float Loudness(float[] heard) => MathF.Sqrt(heard.Average(static sample => sample * sample));

    static void WaitFor(Func<bool> hasCome) => Assert.True(SpinWait.SpinUntil(hasCome, TimeSpan.FromSeconds(10)));
}
