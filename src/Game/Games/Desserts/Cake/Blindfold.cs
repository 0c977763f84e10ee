namespace Pipkin.Games.Desserts.Cake;

/// <summary>The frog mustn't look. But when he hears something it slips up onto his forehead, and he makes big eyes.</summary>
sealed class Blindfold : Image
{
    const float Unit = 1 / 452f;                     // of his face's width
    const float High = 26, Off = -100, Askew = 12;    // over his eyes, on his forehead, and in degrees: one eye always peeps out
    readonly Character frog;
    readonly Vector2 tied;
    static readonly Vector2 away = new(1200, 900);
    bool isLoose;
    int slips;

    public Blindfold(Character frog) : base(frog, Pictures.Blindfold, width: 480 * Unit * 2 * frog.Extent.X, order: 3)
    {
        this.frog = frog;
        tied = new Vector2(0, 103 * Unit) * 2 * frog.Extent.X;
        (Position, Turn) = (tied - new Vector2(0, Off), Askew);
    }

    /// <summary>Over his eyes, as soon as everybody has seen them.</summary>
    public void Tie() => Hang(0, 0.3f);

    /// <summary>It won't hold any longer, and he promises to look elsewhere. How innocently he does that!</summary>
    public void GiveUp()
    {
        (isLoose, frog.Stares) = (true, away);
        Hang(1, 0.3f);
    }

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
        frog.Stares = isLoose ? away : null;
        await Hang(0, 0.15f);
    }

    /// <param name="up">From his eyes, 0, to his forehead, 1.</param>
    Motion Hang(float up, float seconds)
    {
        if (isLoose) up = 1;
        Play(Effects.Boing, speed: 0.8f + 0.5f * up);
        return MoveTo(tied - new Vector2(0, float.Lerp(High, Off, up)), seconds, ease: Ease.Back);
    }

    /// <summary>Now he may look.</summary>
    public async Task FlyOff()
    {
        frog.Stares = null;
        PutOn(frog.Parent!);
        Play(Effects.Whee);
        FadeTo(0, 0.3f, delay: 0.8f);
        await JumpTo(Position + new Vector2(500, 300), 200, 1.1f, turn: 500);
        IsVisible = false;
    }
}
