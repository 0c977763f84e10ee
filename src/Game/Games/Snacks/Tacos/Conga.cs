namespace Pipkin.Games.Snacks.Tacos;

/// <summary>Three dancers, one behind the other. The first hops to wherever the finger runs, and the more they have eaten, the heavier they tread.</summary>
sealed class Conga : Thing
{
    const float Apart = 330, Haste = 6, High = 46, Beat = 9, Small = 1.05f, Large = 1.55f;
    static readonly (Vector2 Low, Vector2 High) floor = (new(-740, -310), new(740, 40));
    readonly Thing[] dancers;                        // under each taco, as large as that has become
    readonly Taco[] tacos;
    readonly Action<float> tread;
    readonly List<Image> shoes = [];
    float way;

    /// <param name="tread">Told how heavily, from 0 to 1, whenever they come down.</param>
    public Conga(Panel panel, Taco[] tacos, Action<float> tread) : base(panel, order: 6)
    {
        (this.tacos, this.tread) = (tacos, tread);
        dancers = [.. tacos.Select((taco, i) => new Thing(this, Small * Apart * (i - 1), -150) { Scale = new(Small) })];
        foreach (var (dancer, taco) in dancers.Zip(tacos))
        {
            _ = new Image(dancer, Interface.Shadow, 0, -120, 330, order: -1) { Scale = new(1, Shadow.Flat), LetsPressesThrough = true };
            taco.PutOn(dancer, 0, 0);
            taco.Scale = Vector2.One;
            shoes.Add(new(taco, Pictures.Shoes, 0, -112, 190, order: -1));
        }
        Goal = dancers[^1].Position;
    }

    public Vector2 Goal { private get; set; }
    /// <summary>How full they are, from 0 to 1.</summary>
    public float Fullness
    {
        private get;
        set
        {
            field = MathF.Min(1, value);
            foreach (var dancer in dancers) dancer.ScaleTo(float.Lerp(Small, Large, field), 0.4f, ease: Ease.Back);
        }
    }

    /// <summary>Whether the first of them can reach that.</summary>
    public bool IsAt(Vector2 place) => Vector2.Distance(Vector2.Clamp(place, floor.Low, floor.High), dancers[^1].Position) < 130;

    /// <summary>Side by side, for the picture: the first stays on its side of the others.</summary>
    public void LineUp() => Goal = new(dancers[^1].Position.X > 0 ? 450 : -450, -190);

    /// <summary>The dance is over.</summary>
    public void TakeShoesOff() => shoes.ForEach(static pair => pair.Remove());

    /// <summary>Nobody dances on somebody else's toes for long.</summary>
    /// <param name="side">Where the floor is empty.</param>
    static void StepAside(Thing dancer, Thing before, int side, float room, float seconds)
    {
        if (side * (dancer.Position.X - before.Position.X) >= room) return;
        var x = float.Lerp(dancer.Position.X, before.Position.X + room * side, Ease.Follow(6 * seconds));
        dancer.Position = dancer.Position with { X = Math.Clamp(x, floor.Low.X, floor.High.X) };
    }

    protected override void Advance(float seconds)
    {
        if (!IsShown) return;
        if (Scene.Loop.Pointer.Leads is { } finger) Goal = finger;
        var (first, before) = (dancers[^1], way);
        var step = (Vector2.Clamp(Goal, floor.Low, floor.High) - first.Position) * Ease.Follow(Haste * seconds);
        first.Position += step;
        way += MathF.Min(step.Length() / 40, 3 * Beat * seconds) + Beat / 3 * seconds;          // nobody who dances stands still
        for (var i = dancers.Length - 2; i >= 0; i--)
        {
            var gap = dancers[i + 1].Position - dancers[i].Position;
            var apart = Apart * dancers[i].Scale.X;
            if (gap.Length() > apart) dancers[i].Position += gap * (1 - apart / gap.Length());
            else StepAside(dancers[i], dancers[i + 1], first.Position.X > 0 ? -1 : 1, 0.9f * apart, seconds);
        }
        foreach (var (i, dancer) in dancers.Index())
        {
            var (sin, cos) = MathF.SinCos(way + i);
            (tacos[i].Position, tacos[i].Turn) = (new(0, High * MathF.Abs(sin)), 7 * cos);
            dancer.Order = (int)((floor.High.Y - dancer.Position.Y) / 10);       // the nearer, the further in front
        }
        if ((int)(before / MathF.PI) != (int)(way / MathF.PI)) tread(Fullness);
    }
}
