namespace Pipkin.Games.Desserts.Cake;

/// <summary>The frog mustn't look. But when he hears something he lifts it, over one eye, over the other, or over both.</summary>
sealed class Blindfold : Image
{
    const float Unit = 1 / 452f;                     // of his face's width
    const float High = 84;                           // on his forehead
    readonly Character frog;
    readonly Vector2 tied;
    int side = 1;

    public Blindfold(Character frog) : base(frog, Pictures.Blindfold, width: 480 * Unit * 2 * frog.Extent.X, order: 3)
    {
        this.frog = frog;
        tied = new Vector2(0, 103 * Unit) * 2 * frog.Extent.X;
        Position = tied + new Vector2(0, High);
    }

    /// <summary>Down over his eyes, as soon as everybody has seen them.</summary>
    public void SlipDown()
    {
        Scene.Speaker.Play(Effects.Boing, speed: 0.8f);
        MoveTo(tied, 0.3f, ease: Ease.Bounce);
    }

    /// <summary>It smells so good that it can hardly stay where it is.</summary>
    public void Creep()
    {
        Scene.Speaker.Play(Effects.Sniff);
        frog.Squash(0.06f, 0.5f);
        MoveTo(tied - new Vector2(0, 0.6f * High), 2.5f);
    }

    /// <summary>What was that?</summary>
    public async Task Lift(Vector2 place, bool withBothEyes)
    {
        side = -side;
        var (turn, lift) = withBothEyes ? (0, new Vector2(0, High)) : (side * 24, new(0, -40));
        Scene.Speaker.Play(Effects.Boing, speed: 1.3f);
        frog.Stares = place;
        Alongside(frog.Punch(0.05f));
        Alongside(TurnTo(turn, 0.15f));
        await MoveTo(tied + lift, 0.15f);
    }

    public async Task Cover()
    {
        frog.Stares = null;
        Alongside(TurnTo(0, 0.15f));
        await MoveTo(tied, 0.15f);
    }

    /// <summary>Now he may look.</summary>
    public async Task FlyOff()
    {
        PutOn(frog.Parent!);
        Scene.Speaker.Play(Effects.Whee);
        Alongside(TurnTo(500, 1.1f));
        Alongside(FadeTo(0, 0.3f, delay: 0.8f));
        await JumpTo(Position + new Vector2(500, 300), 200, 1.1f);
        IsVisible = false;
    }
}
