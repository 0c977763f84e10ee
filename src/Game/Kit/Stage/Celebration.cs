namespace Pipkin.Kit;

/// <summary>What a child hears and sees when something is done.</summary>
public sealed class Celebration : Thing
{
    const float Jingle = 1.5f, LongJingle = 2.1f;
    static readonly Sound[] praise = [Voices.GreatJob, Voices.WellDone, Voices.Super, Voices.Amazing, Voices.Perfect, Voices.Wow, Voices.Yay];
    readonly Screen screen;
    readonly Particles stars, halo, confetti;
    Sound? praised;

    /// <param name="joy">What flies in place of stars and confetti.</param>
    public Celebration(Screen screen, Picture? joy = null) : base(screen, order: Layers.Celebration)
    {
        this.screen = screen;
        // The face in the middle stays free.
        var small = Sprays.Stars with
        {
            Pictures = joy is null ? Sprays.Stars.Pictures : [joy, joy, joy, Interface.Sparkle], Ring = 170, Area = default, Life = (0.5f, 0.9f),
        };
        stars = new(this, small);
        halo = new(this, small with { Ring = 430 });                 // and so does all that was made
        // It falls behind faces and food.
        confetti = new(screen, joy is null ? Sprays.Confetti : Sprays.Confetti with { Pictures = [joy], Width = (44, 60), Rate = 24 }, y: 580, order: Layers.Friends - 1);
    }

    /// <summary>A small thing is done: stars fly up where it happened, or what else makes glad here.</summary>
    public void Burst(Vector2 place, int count = 16)
    {
        stars.Burst(count, place);
        screen.Play(Effects.Sparkle);
    }

    /// <summary>A step is done: praise comes when its jingle is over, and never the same twice running.</summary>
    public void Cheer()
    {
        halo.Burst(40, Vector2.Zero);
        screen.Play(Effects.Sparkle);
        screen.Play(Effects.Win);
        praised = screen.Loop.Random.GetItems(praise.Where(words => words != praised).ToArray(), 1)[0];
        screen.Speaker.Say(praised, Jingle);
    }

    /// <summary>The whole game is done: confetti, the longest jingle of all, and the best words.</summary>
    public void Triumph()
    {
        Burst(new(0, 330), 60);
        confetti.Flows = true;
        screen.Play(Effects.Victory);
        screen.Speaker.Say(Voices.YouDidIt, LongJingle);
    }
}
