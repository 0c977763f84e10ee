namespace Pipkin.Games.Desserts.Cake;

/// <summary>The frog mustn't look. But when he hears something it slips down to his mouth, and he makes big eyes.</summary>
sealed class Blindfold : Image
{
    const float Unit = 1 / 452f;                     // of his face's width
    const float High = 26, Low = 96, Askew = 15;     // over his eyes, round his mouth, and in degrees: one eye always peeps out
    readonly Character frog;
    readonly Vector2 tied;
    int slips;

    public Blindfold(Character frog) : base(frog, Pictures.Blindfold, width: 480 * Unit * 2 * frog.Extent.X, order: 3)
    {
        this.frog = frog;
        tied = new Vector2(0, 103 * Unit) * 2 * frog.Extent.X;
        (Position, Turn) = (tied - new Vector2(0, Low), Askew);
    }

    /// <summary>Over his eyes, as soon as everybody has seen them.</summary>
    public void Tie() => Hang(0, 0.3f);

    /// <summary>Did he hear something? It slips a little further each time.</summary>
    public void Loosen()
    {
        slips = Math.Min(slips + 1, 9);              // now he sees everything
        frog.Punch(0.03f * slips);
        Hang(0.11f * slips, 0.2f);
    }

    /// <summary>It smells so good that it can hardly stay where it is.</summary>
    public void Creep()
    {
        frog.Squash(0.06f, 0.5f);
        Hang(0.5f, 2.5f);
    }

    /// <summary>Caught!</summary>
    public void SnapUp()
    {
        slips = 0;
        frog.Squash();
        Hang(0, 0.15f);
    }

    /// <summary>What was that?</summary>
    public async Task Slip(Vector2 place)
    {
        frog.Stares = place;
        frog.Punch(0.12f);
        await Hang(1, 0.15f);
    }

    public async Task Cover()
    {
        slips = 0;
        frog.Stares = null;
        await Hang(0, 0.15f);
    }

    /// <param name="low">From his eyes, 0, to his mouth, 1.</param>
    Motion Hang(float low, float seconds)
    {
        Play(Effects.Boing, speed: 0.8f + 0.5f * low);
        return MoveTo(tied - new Vector2(0, float.Lerp(High, Low, low)), seconds, ease: Ease.Back);
    }

    /// <summary>Now he may look.</summary>
    public async Task FlyOff()
    {
        PutOn(frog.Parent!);
        Play(Effects.Whee);
        FadeTo(0, 0.3f, delay: 0.8f);
        await JumpTo(Position + new Vector2(500, 300), 200, 1.1f, turn: 500);
        IsVisible = false;
    }
}
