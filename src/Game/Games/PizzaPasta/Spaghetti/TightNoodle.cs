namespace Pipkin.Games.PizzaPasta.Spaghetti;

/// <summary>
/// The last noodle, with an end in each mouth. As many lambs stand on it as the child calls, each fatter than the one before. Whoever plucks it flings them up.
/// </summary>
sealed class TightNoodle : Thing
{
    const int Most = 7;
    const float Row = 880, Low = -430, High = 330;
    const float Slack = -40, Weight = 26;            // how high its middle hangs, and how much deeper by each
    const float Gravity = 2300, Stiff = 170, Calm = 4, Twang = 1500, Patience = 1.8f;
    readonly Game game;
    readonly Band noodle;
    readonly List<Lamb> lambs = [];
    Spring middle = new(Slack);
    float rested;
    bool isHeld;

    public TightNoodle(Game game) : base(game, order: Layers.Controls - 4)
    {
        (this.game, LetsPressesThrough) = (game, true);
        noodle = new(this, Palette.Butter, 44);
    }

    /// <summary>Out of the clouds. The others make room.</summary>
    public void Add()
    {
        if (lambs.Count == Most) return;
        lambs.Insert(lambs.Count % 2 == 0 ? lambs.Count : 0, new(this, 160 + 18 * lambs.Count));
        game.PlayNote(Effects.NoseTrumpet, Most - lambs.Count);
    }

    protected override void Advance(float seconds)
    {
        var before = middle.Value;
        if (game.Loop.Pointer.Leads is { } finger) (middle.Value, isHeld) = (float.Lerp(before, Math.Clamp(finger.Y, Low, High), Ease.Follow(25 * seconds)), true);
        else
        {
            if (isHeld) game.Play(Effects.Twang);
            rested = isHeld ? 0 : rested + seconds;
            isHeld = false;
            if (rested > Patience) Pluck();
            middle.Aim = Slack - Weight * lambs.Count;
            middle.Pull(Stiff, Calm, seconds);
        }
        var way = (middle.Value - before) / seconds;
        if (isHeld) middle.Speed = way;
        var (from, to) = (ToLocal(game.Pipkin.Mouth), ToLocal(game.Guest.Mouth));
        noodle.Lie(from, 2 * new Vector2(0, middle.Value) - (from + to) / 2, to);
        foreach (var (i, lamb) in lambs.Index())
        {
            var x = Row * (i + 0.5f - lambs.Count / 2f) / Most;
            var part = 1 - MathF.Pow(x / ((to.X - from.X) / 2), 2);
            lamb.Fall(x, float.Lerp((from.Y + to.Y) / 2, middle.Value, part), part * way, seconds);
        }
    }

    /// <summary>Both do it themselves, if nobody else does.</summary>
    void Pluck()
    {
        (rested, middle.Speed) = (0, middle.Speed + Twang);
        game.Play(Effects.Twang);
        game.Pipkin.OpenMouth(0.5f);
        game.Guest.OpenMouth(0.5f);
    }

    sealed class Lamb(TightNoodle noodle, float wide) : Image(noodle, Pictures.Sheep, 0, 800, wide, order: 1)
    {
        float speed;

        /// <param name="floor">The noodle below it, and how fast that moves.</param>
        public void Fall(float x, float floor, float rising, float seconds)
        {
            floor += 0.4f * Height;
            speed -= Gravity * seconds;
            var y = Position.Y + speed * seconds;
            if (y < floor) (y, speed) = (floor, MathF.Max(speed, rising));
            Turn = y > floor + 30 ? Turn + 0.2f * speed * seconds : float.Lerp(Turn, 0, Ease.Follow(20 * seconds));
            Position = new(float.Lerp(Position.X, x, Ease.Follow(10 * seconds)), y);
        }
    }
}
