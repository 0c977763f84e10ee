namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>The cat is the dancer on her own jewel box. With each bonbon she is rounder, turns longer, and the spring below her squeaks deeper.</summary>
sealed class Dancer : Thing
{
    const float Size = 0.44f, High = 290, Stiff = 90, Slack = 3.5f;
    static readonly int[] tune = [0, 2, 4, 7, 4, 2, 4, 5, 3, 1, 3, 5, 4, 2, 0, 4];
    readonly Character cat;
    readonly Image spring, tutu;
    Spring lift;                                     // how far she is above her place
    float angle, turns;                              // what is left to turn
    int notes, eaten;
    Vector2 place = new(0, High), aside = new(0, High);      // where she is, and where she will be
    float? pulled;                                   // as low, by hand

    public Dancer(Thing box, Character cat) : base(box, 0, High, order: 5)
    {
        this.cat = cat;
        spring = new(this, Pictures.Spring, width: 80) { IsVisible = false, LetsPressesThrough = true };
        tutu = new(this, Pictures.Tutu, 0, -92, 262, order: 3) { IsVisible = false, LetsPressesThrough = true };
    }

    /// <summary>One leap, and she has always been that.</summary>
    public async Task GetOn()
    {
        spring.IsVisible = true;
        await cat.GetOn(this, Vector2.Zero, Size, order: 1);
        Play(Effects.Boing);
        Alongside(tutu.PopUp());
        Whirl(1);
    }

    /// <summary>So far down, and no further than the spring can be pressed.</summary>
    public void Pull(float by) => pulled = MathF.Max(-95, by);

    public void LetGo() => pulled = null;

    /// <summary>Boing!</summary>
    public void Fling()
    {
        Play(Effects.Boing, speed: 0.9f);
        Play(Effects.Whee, volume: 0.6f);
        lift.Speed = 1300;
        Whirl(2);
    }

    /// <summary>That was a heavy one.</summary>
    public void Gulp()
    {
        Play(Effects.Boing, speed: 1.2f - 0.1f * ++eaten);
        cat.ScaleTo(cat.FullScale * new Vector2(1.06f, 1.02f), 0.4f, ease: Ease.Back);
        lift.Speed -= 260 + 60 * eaten;
        Whirl(1 + eaten);
    }

    /// <summary>Her tutu gives way, and so does the spring: up she goes, and again at each touch.</summary>
    public Image Burst()
    {
        Leap();
        WhenTouched = Leap;
        Whirl(4);
        return tutu;

        void Leap()
        {
            Play(Effects.Boing, speed: 0.7f);
            Play(Effects.Whee);
            lift.Speed += 1500;
        }
    }

    /// <summary>Something larger needs the middle.</summary>
    public void StepAside()
    {
        aside = new(338, 236);
        lift.Speed += 600;
    }

    void Whirl(int times) => turns = MathF.Min(5, MathF.Ceiling(turns) + times);

    protected override void Advance(float seconds)
    {
        const float narrow = 0.14f;
        if (pulled is { } hand) (lift.Value, lift.Speed) = (float.Lerp(lift.Value, hand, Ease.Follow(20 * seconds)), 0);
        lift.Pull(Stiff, Slack, seconds);
        place = Vector2.Lerp(place, aside, Ease.Follow(6 * seconds));
        (Position, spring.Position, spring.Scale) = (place + new Vector2(0, lift.Value), new(0, -150 - lift.Value / 2), new(1, 1 + lift.Value / 120));
        if (turns <= 0) return;
        var part = MathF.Min(turns, (0.8f + 0.6f * turns) * seconds);
        turns -= part;
        var before = (int)(8 * angle);
        angle += part;
        if ((int)(8 * angle) != before) Scene.PlayNote(Effects.Chime, tune[notes++ % tune.Length], 0.6f);
        var side = MathF.Cos(MathF.Tau * turns);     // she ends facing us, as she does most of the time
        Scale = new(MathF.CopySign(MathF.Max(narrow, MathF.Pow(MathF.Abs(side), 0.4f)), side), 1);
    }
}
