namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>An engine that pushes its wagons. It goes with the finger, heavily, goes on by itself as long as it is held, and even a tap is good for a puff.</summary>
sealed class GoodsTrain : Thing
{
    const float Step = 240, Wide = 235, Bed = 28, Puff = 170, Inertia = 5, Recoil = 150, Slow = 150, Fast = 500;
    readonly Image[] wagons;
    readonly Engine engine;
    float goal, finger, way, pace = Slow;            // pace: how fast it goes by itself while it is held
    int bumps;
    bool isHeld, recoils, rollsBack;

    public GoodsTrain(Panel panel, float x, int count) : base(panel, x, -379, order: 4)
    {
        wagons = [.. Enumerable.Range(0, count).Select(i => new Image(this, Pictures.Wagon, 251 + Step * (count - 1 - i), width: Wide, order: 2))];
        engine = new(this, 0, 48);
        (Start, goal, End, IsFixed) = (x, x, x, true);
    }

    public float Start { get; }
    /// <summary>As far as it can go.</summary>
    public float End { get; set; }
    public override Vector2 Extent => new(Wide / 2, 80);

    /// <summary>Something to stand on one of its wagons, counted from the foremost.</summary>
    public Portion Load(Ingredient kind, Vessel into, int wagon, float x, float width) => Portion.Standing(this, kind, into, wagons[wagon].Position.X + x, Bed, width);

    /// <summary>From now on the child may push it as it likes.</summary>
    public Standing StaysInReach(Sound words)
    {
        Scene.Speaker.Say(words);
        Alongside(Rattle());
        return Allow(this.RubbedOn(this, float.PositiveInfinity).Saying(words).Quietly(), static () => { });
    }

    /// <summary>It can hardly wait: from its engine to its foremost wagon everything hops.</summary>
    async Task Rattle()
    {
        engine.Whistle();
        foreach (var part in Children.OrderBy(static part => part.Position.X).ToArray())
        {
            Alongside(part.Hop(30, 0.35f));
            await After(0.04f);
        }
    }

    public void Push() => goal += recoils ? 2 * Recoil : Puff;

    /// <summary>It runs against something here from now on, and rolls back each time.</summary>
    public void RunsAgainst(float place) => (End, pace, recoils) = (place, Fast, true);

    /// <summary>Until it has run against it once more.</summary>
    /// <param name="filling">Hears how far it has come, from 0 to 1.</param>
    public Moment Bumps(Action<float> filling)
    {
        var (from, before) = (way, bumps);
        return Until(() =>
        {
            var part = MathF.Min(1, (way - from) / (2 * Recoil));
            filling(part);
            if (part == 1 && !rollsBack) goal = End;         // however short the child's pushes are
            return bumps > before;
        });
    }

    /// <summary>Until this wagon is here.</summary>
    public Moment Brings(int wagon, float x) => Until(() => wagons[wagon].Place.X >= x);

    public async Task Tip(int wagon)
    {
        await wagons[wagon].TurnTo(-30, 0.12f);
        await wagons[wagon].TurnTo(0, 0.4f, ease: Ease.Bounce);
    }

    public async Task GoBack()
    {
        (goal, End) = (Start, Start);
        await Until(() => Position.X < Start + 20);
    }

    // Whoever touches the rails means the train: it may have rolled on from under the finger.
    protected override bool Shows(Vector2 local, float margin) => MathF.Abs(local.Y) < Extent.Y;

    protected override void Advance(float seconds)
    {
        var (before, wasHeld) = (finger, isHeld);
        (finger, isHeld) = (Scene.Loop.Pointer.Place.X, Scene.Loop.Pointer.Hand == this);
        rollsBack &= Position.X > goal + 0.2f * Recoil;
        if (isHeld && !rollsBack) goal += wasHeld ? finger - before + pace * seconds : Puff;
        goal = Math.Clamp(goal, recoils ? End - Recoil : Start, End);
        var step = (goal - Position.X) * (1 - MathF.Exp(-Inertia * seconds));
        Position += new Vector2(step, 0);
        way += MathF.Abs(step);
        if (!recoils || rollsBack || Position.X < End - 30) return;
        (goal, rollsBack) = (End - Recoil, true);
        bumps++;
    }
}
