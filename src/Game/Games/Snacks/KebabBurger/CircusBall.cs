namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>A meatball as large as those that acrobats stand on. As it goes round they have to run, and it grows longer and longer below them.</summary>
sealed class CircusBall : Thing
{
    const float High = 300, Pace = 2.5f, Round = -1080;          // how much of it is rolled in a second; degrees until it is long
    const float Small = 0.86f, Foot = 172, Above = 282, Sunk = 42;        // how friends stand on it, and on each other
    static readonly Vector2 sausage = new(1.7f, 0.5f);
    readonly Thing shape, tower;
    readonly Image meat, kebab;
    readonly List<Thing> acrobats = [];
    float rolled, goal;

    public CircusBall(Panel ring, float x, float y) : base(ring, x, y, order: 2)
    {
        (tower, shape, IsFixed) = (new(this, 0, High - Sunk), new(this, order: 1), true);
        meat = new(shape, Mains.Meatball, 0, High / 2, High) { IsVisible = false };
        kebab = new(this, Mains.KebabRoll, 0, 82, 680, order: 1) { IsVisible = false };
        _ = new Shadow(this) { Foot = (0, 0, 1.2f * High) };
    }

    public override Vector2 Extent => new(High);
    public Thing[] Troupe => [this, .. acrobats];

    protected override bool Shows(Vector2 local, float margin) => MathF.Abs(local.X) < High && local.Y > -margin && local.Y < High + margin;

    static Vector2 Seat(int i) => new(0, Foot + Above * i);

    /// <summary>One more on the tower. There is room for two: the third stands in for who was above, and nobody asks where he is.</summary>
    public async Task Bear(Thing acrobat)
    {
        if (acrobats.Count == 2)
        {
            var missing = acrobats[^1];
            acrobats.Remove(missing);
            missing.PutOn(Parent!);
            missing.JumpTo(new(1300, -300), 300, 0.6f);
        }
        acrobats.Add(acrobat);
        acrobat.PutOn(tower);
        (acrobat.IsVisible, acrobat.Order) = (true, -acrobats.Count);
        acrobat.ScaleTo(Small, 0.3f);
        await acrobat.JumpTo(Seat(acrobats.Count - 1), 150, 0.35f);
        Play(Effects.Boing, speed: 0.8f + 0.15f * acrobats.Count);
        tower.Squash(0.08f);
    }

    /// <summary>It rolls in below them, and is as large as that.</summary>
    public async Task Take(Food ball)
    {
        (rolled, goal) = (0, 0);
        ball.PutOn(this);
        await ball.JumpTo(new(0, High / 2), 60, 0.2f);
        (ball.IsVisible, meat.IsVisible, meat.Turn) = (false, true, 0);
        shape.Scale = new(0.6f);
        await shape.ScaleTo(1, 0.2f, ease: Ease.Back);
    }

    public void Roll(float part) => goal = MathF.Max(goal, part);

    /// <summary>They run on by themselves until it is long enough for a stick.</summary>
    public async Task RollOut()
    {
        goal = 1;
        await Until(() => rolled == 1);
        (meat.IsVisible, kebab.IsVisible) = (false, true);
        Play(Effects.Pop);
        kebab.Squash();
    }

    /// <summary>They jump, and it shoots out below them, behind their backs.</summary>
    public async Task Fling(Food onto)
    {
        var flying = new Image(Parent!, Mains.KebabRoll, width: kebab.Width, order: 1) { Position = Position + kebab.Position };
        kebab.IsVisible = false;
        Play(Effects.Whee, speed: 1.2f);
        tower.Hop(70, 0.4f);
        flying.ScaleTo(onto.Width * onto.ScaleInScene.X / flying.Width, 0.45f);
        await flying.JumpTo(Parent!.ToLocal(onto.Place), 330, 0.45f).AndGone();
        onto.IsVisible = true;
        Play(Effects.ButterPlop);
    }

    protected override void Advance(float seconds)
    {
        var isRunning = rolled < goal;
        rolled = MathF.Min(goal, rolled + Pace * seconds);
        if (isRunning) shape.Scale = Vector2.Lerp(Vector2.One, sausage, rolled);
        meat.Turn = Round * rolled;
        var high = meat.IsVisible ? shape.Scale.Y * High : 155;
        tower.Position = new(0, float.Lerp(tower.Position.Y, high - Sunk, Ease.Follow(16 * seconds)));
        // Left, right, left, right.
        foreach (var (i, acrobat) in acrobats.Index()) acrobat.Turn = isRunning ? (9 - 3 * i) * MathF.Sin(40 * rolled + i) : 0;
    }
}
