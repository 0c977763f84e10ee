namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>Pipkin runs along behind the rim of the ring, with the burger on his hat. Wherever a finger pushes him, his feet stay on the ground.</summary>
sealed class Waiter : Thing
{
    public const float Ground = -325;
    const float Small = 0.8f, Hat = 332, Leaning = 0.011f, Most = 9;    // degrees for so much speed, and at most
    readonly Thing body;
    readonly Burger burger;
    float before, lean;

    public Waiter(Panel panel, Character friend, Burger burger) : base(panel, 0, Ground, order: 3)
    {
        (this.burger, body, IsLoose) = (burger, new(new Thing(this) { Scale = new(Small) }), true);
        friend.PutOn(body, 0, 25);
        friend.Scale = new(1.12f);
        burger.PutOn(body, 0, Hat);
        burger.Scale = new(1.25f);
        burger.Order = 1;
    }

    /// <summary>A heavy one!</summary>
    public void Bear() => body.Squash(0.07f, 0.4f);

    // The tower leans back as he starts, and forward as he stops.
    protected override void Advance(float seconds)
    {
        IsOnTop = false;                             // behind the rim, also in a hand
        body.Position = new(0, (Ground - Position.Y) / Small);
        var speed = (Position.X - before) / MathF.Max(seconds, 0.001f);
        before = Position.X;
        lean = float.Lerp(lean, Math.Clamp(Leaning * speed, -Most, Most), Ease.Follow(9 * seconds));
        burger.Turn = lean;
        body.Turn = -0.4f * lean;
    }
}
