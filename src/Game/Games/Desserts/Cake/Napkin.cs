namespace Pipkin.Games.Desserts.Cake;

/// <summary>It covers one of the frog's eyes. As soon as nobody looks it covers the other one.</summary>
sealed class Napkin : Image
{
    const float Patience = 4.5f, Peep = 1.6f;
    readonly Character frog;
    float idle;
    int side = 1;
    bool hasPeeped;

    public Napkin(Character frog) : base(frog, Pictures.Napkin, width: 0.4f * 2 * frog.Extent.X, order: 3)
    {
        this.frog = frog;
        Position = Eye;
    }

    Vector2 Eye => frog.Extent * new Vector2(0.5f * side, 0.4f);
    bool IsOff => Parent != frog;

    /// <summary>He has just found out that he has another eye.</summary>
    public bool IsPeeping => idle < Peep && hasPeeped;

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

    protected override void Advance(float seconds)
    {
        if (IsOff || !frog.IsShown || (idle += seconds) < Patience) return;
        (idle, side, hasPeeped) = (0, -side, true);
        Scene.Speaker.Play(Effects.Boing, speed: 1.3f);
        JumpTo(Eye, 70, 0.45f);
        frog.Punch(0.05f);
    }
}
