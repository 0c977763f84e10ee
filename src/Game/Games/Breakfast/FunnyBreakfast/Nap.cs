namespace Pipkin.Games.Breakfast.FunnyBreakfast;

/// <summary>Somebody sleeps on her feet: she sways, snores, and a bubble at her nose comes and goes with every breath.</summary>
sealed class Nap : Thing
{
    /// <summary>So many seconds. She snores at every third.</summary>
    public const float Breath = 2.8f;
    const float Still = 0.01f;
    readonly Character sleeper;
    readonly Particles suds;
    float size = 1, nextSnore = Breath, awake;
    int pokes, snores;
    Spring lungs;                                    // how full they are

    public Nap(Character sleeper) : base(sleeper, 4, -32, order: 3)
    {
        this.sleeper = sleeper;
        _ = new Image(this, Interface.Bubble, 46, -30, 110) { LetsPressesThrough = true };
        suds = new(sleeper, Sprays.Suds, 40, -50, order: 4);
        sleeper.Sleep();
    }

    /// <summary>The middle between two of her snores.</summary>
    public Moment Pause() => Until(() => nextSnore - Scene.Clock.Now < 1.5f * Breath);

    /// <summary>How high flies what she snores away: higher each time.</summary>
    public float Strength => 150 + 60 * snores;

    /// <summary>She swells, and something comes nearer to her nose.</summary>
    public void BreatheIn(Thing food, float part)
    {
        if (lungs.Aim == 0) Play(Effects.DeepBreath);
        (lungs.Aim, size) = (MathF.Max(0.1f, part), 0);
        food.Position = Vector2.Lerp(food.Rest, food.Parent!.ToLocal(Place), part * part);
    }

    /// <summary>Whatever hangs on her nose, or comes there in a hurry, is snored away.</summary>
    public async Task Snore(Thing food)
    {
        food.IsOnTop = true;
        await food.MoveTo(food.Parent!.ToLocal(Place), 0.15f);
        lungs.Aim = 0;
        Play(Effects.Snore, speed: 1.3f - 0.1f * ++snores);
        Alongside(Burst());
    }

    /// <summary>That smells good! But not good enough.</summary>
    public async Task Sniff()
    {
        Play(Effects.Sniff);
        for (var i = 0; i < 3; i++) await sleeper.Squash(-0.04f, 0.25f);
    }

    /// <summary>Music gets into her arms, and she sleeps on.</summary>
    public async Task Dance(int beat)
    {
        var (arm, side) = beat % 2 == 0 ? (sleeper.Left, -1) : (sleeper.Right, 1);
        sleeper.Hop(30, 0.25f);
        await arm.Raise(190 * side, 90, 0.14f);
        await arm.DrawBack(0.14f);
    }

    /// <summary>Both arms up, and a great yawn. Now she'll wake, everybody thinks.</summary>
    public async Task Stretch()
    {
        Play(Effects.Yawn);
        sleeper.OpenMouth(1.6f);
        Alongside(sleeper.Left.Raise(-175, 120, 0.5f));
        await sleeper.Right.Raise(175, 120, 0.5f);
        await After(1);
        sleeper.Sleep();
        sleeper.LayDownPaws(0.6f);
    }

    /// <summary>What does she dream of? She reaches for it.</summary>
    public async Task Dream()
    {
        await sleeper.Left.Raise(-190, 20, 0.5f);
        await sleeper.Squash(-0.04f, 0.5f);
        sleeper.LayDownPaws(0.6f);                   // before the plate comes back
    }

    /// <summary>Whoever pokes her bursts the bubble, and she sleeps on. At each third time she sneezes a whole bath of them.</summary>
    public async Task Burst()
    {
        Play(Effects.Pop);
        size = 0;
        await sleeper.Squash(0.06f);
        if (++pokes % 3 != 0) return;
        Play(Effects.Sneeze);
        suds.Burst(16);
        await sleeper.Hop(70);
    }

    /// <summary>Bless you! That wakes anybody, but not for long.</summary>
    public async Task Start()
    {
        Alongside(Burst());
        sleeper.OpenMouth(1);
        Alongside(sleeper.Left.Raise(-175, 100, 0.2f));
        Alongside(sleeper.Right.Raise(175, 100, 0.2f));
        await sleeper.Hop(90);
        await After(0.7f);
        sleeper.LayDownPaws(0.5f);
    }

    public async Task End()
    {
        pokes = 0;
        await Burst();
        IsVisible = false;
        sleeper.LayDownPaws();
        sleeper.Turn = 0;
        sleeper.Cheer();
    }

    protected override void Advance(float seconds)
    {
        if (!IsShown) return;
        awake = sleeper.IsAsleep ? 0 : awake + seconds;
        if (awake > 1.8f) sleeper.Sleep();           // whatever it was that opened her eyes
        lungs.Pull(160, 11, seconds);
        if (lungs.Aim > 0 || MathF.Abs(lungs.Value) > Still)
        {
            var view = ((Game)Scene).View;
            var full = view.Friend * (1 + 0.08f * lungs.Value);
            (sleeper.Scale, sleeper.Position) = (new(full), sleeper.Position with { Y = sleeper.HeightAt(view, full) });
        }
        var now = Scene.Clock.Now;
        size = MathF.Min(1, size + seconds / Breath);
        Scale = new(size * (1 + 0.12f * snores) * (0.6f - 0.4f * MathF.Cos(now * MathF.Tau / Breath)));       // with each snore it becomes larger
        sleeper.Turn = 3 * MathF.Sin(now * MathF.PI / Breath);
        if (now < nextSnore) return;
        nextSnore = now + 3 * Breath;
        Play(Effects.Snore);
    }
}
