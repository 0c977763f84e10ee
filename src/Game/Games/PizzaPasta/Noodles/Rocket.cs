namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>A vegetable on a chopstick. Lit, it rises and swells, and can hardly hold it any longer.</summary>
sealed class Rocket : Image
{
    const float Foot = -350, High = 270, Swollen = 1.35f;
    readonly Vector2 goal;
    readonly float upright;                          // how far a carrot has to be turned for that
    readonly Image stick;
    readonly Particles fire;

    /// <param name="goal">Where it waits in the sky.</param>
    public Rocket(Panel panel, Firework firework, float x, Vector2 goal) : base(panel, firework.Whole, x, Foot, firework.Whole.WidthIn(High), order: 3)
    {
        (this.goal, Firework) = (goal, firework);
        upright = Turn = Width > 1.3f * Height ? 90 : 0;
        var below = upright > 0 ? new Vector2(-140, 0) : new(0, -140);
        stick = new(this, Vessels.Chopsticks, below.X, below.Y, 62, order: -1) { Turn = -upright, LetsPressesThrough = true };
        fire = new(this, Firework.Flames with { Direction = -90 - upright, Width = (30, 70), Speed = (150, 300), Rate = 50 }, below.X, below.Y, order: -2);
    }

    public Firework Firework { get; }
    public bool IsLit { get; private set; }
    /// <summary>For so long nobody can touch it.</summary>
    public bool IsRising { get; private set; }

    public async Task Rise(int number)
    {
        IsLit = IsRising = fire.Flows = true;
        Play(Effects.Whee, speed: 0.9f + 0.1f * number);
        ScaleTo(Swollen, 0.45f, ease: Ease.Back);
        await MoveTo(goal, 0.45f, ease: Ease.Out);
        IsRising = fire.Flows = stick.IsVisible = false;
    }

    protected override void Advance(float seconds) => Turn = upright + (IsLit ? 9 : 3) * MathF.Sin((IsLit ? 24 : 4) * Scene.Clock.Now + goal.X);
}
