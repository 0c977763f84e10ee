namespace Pipkin.Games.Desserts.Cake;

/// <summary>The frog mustn't look. But when he hears something he lifts it, over one eye and then over the other.</summary>
sealed class Blindfold : Image
{
    const float Unit = 1 / 452f;                     // of his face's width
    readonly Character frog;
    readonly Vector2 tied;
    int side = 1;

    public Blindfold(Character frog) : base(frog, Pictures.Blindfold, width: 480 * Unit * 2 * frog.Extent.X, order: 3)
    {
        this.frog = frog;
        Position = tied = new Vector2(0, 103 * Unit) * 2 * frog.Extent.X;
    }

    /// <summary>What was that?</summary>
    public async Task Peep(Vector2 place)
    {
        const float lifted = 32;
        side = -side;
        Scene.Speaker.Play(Effects.Boing, speed: 1.3f);
        frog.Glance(place, 1.4f);
        Alongside(frog.Punch(0.05f));
        Alongside(TurnTo(-side * lifted, 0.15f));
        await MoveTo(tied + new Vector2(side * 12, 42), 0.15f);
        await After(1.1f);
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
