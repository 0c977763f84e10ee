namespace Pipkin.Games.Snacks.Nachos;

/// <summary>A chip is a boat on a sea of tomato. Who sits in it leaps after all that flies by, head over heels, and falls back into it.</summary>
sealed class Boat : Mount
{
    const float Afloat = 30, Size = 0.95f;
    readonly float x;
    readonly Action? landed;
    int leaps;

    /// <param name="landed">Told whenever it hits the waves.</param>
    public Boat(Game game, Character friend, float x, Action? landed = null) : base(game, friend, Size, Layers.Friends + 3)
    {
        (this.x, this.landed) = (x, landed);
        Alongside(new Image(this, Pictures.Chip, 0, -262, 450, order: 3) { Turn = 180, Scale = new(1, 0.62f), LetsPressesThrough = true }.PopUp());
    }

    /// <summary>Somebody has it in his mouth, or it flies.</summary>
    public bool IsAway { get; set; }

    /// <summary>Head over heels, high over the sea.</summary>
    public async Task FlyHome()
    {
        const float seconds = 0.9f;
        Play(Effects.Whee);
        ScaleTo(Size, seconds / 2);
        await JumpTo(new(x, Afloat), 420, seconds, turn: -720 * MathF.Sign(x));
        (Turn, leaps) = (0, 0);
        Rider.Cheer();
        await Land();
        IsAway = false;
    }

    protected override void Advance(float seconds)
    {
        if (!IsAway) base.Advance(seconds);
    }

    public override async Task Snatch(Thing mouthful)
    {
        leaps++;
        Play(Effects.Whee, 0.5f);
        await base.Snatch(mouthful);
        Alongside(Land());
    }

    async Task Land()
    {
        await After(0.4f);
        Play(Effects.Splash, 0.6f);
        landed?.Invoke();
    }

    protected override (Vector2, float) Go(float seconds)
    {
        var sin = MathF.Sin(1.7f * Scene.Clock.Now + x);
        return (new(x, Afloat + 16 * sin), 6 * sin - 360 * leaps * MathF.Sign(x));
    }
}
