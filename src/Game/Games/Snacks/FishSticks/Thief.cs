namespace Pipkin.Games.Snacks.FishSticks;

/// <summary>A grey paw that creeps over the counter. At any touch it whips back, and the cat whistles at the clouds.</summary>
sealed class Thief : Thing
{
    const float Patience = 1.6f, Seconds = 6, Near = 0.82f;
    static readonly Vector2 clouds = new(900, 900);
    readonly Character cat;
    readonly Arm arm;
    readonly Thing table;
    readonly Thing[] fish;
    readonly Particles notes;
    Predicate<Thing>? isThere;
    float waited, part, innocent;

    /// <param name="fish">What the paw is after, as long as it lies on this plate or board.</param>
    public Thief(Panel panel, Character cat, Thing table, params Thing[] fish) : base(panel)
    {
        (this.cat, this.table, this.fish) = (cat, table, fish);
        arm = cat.ArmTowards(table.Place);
        notes = new(cat, Sprays.Notes with { Ring = 50, Spread = 140 }, 60, 130);
    }

    protected override void Advance(float seconds)
    {
        if (cat.Stares is not null && (innocent -= seconds) < 0) cat.Stares = null;
        var prey = Array.FindLast(fish, isThere ??= thing => thing.Parent == table && thing is { IsShown: true, IsOnTop: false });
        var isWatched = Scene.Loop.Pointer.IsDown || prey is null || !IsShown;
        waited = isWatched ? 0 : waited + seconds;
        if (isWatched && part > 0.15f) Whistle();
        part = isWatched ? MathF.Max(0, part - 5 * seconds) : waited < Patience ? part : part + seconds / Seconds;
        if (prey is not null && part > 0) arm.Creep(prey.Place, part);
        else if (!arm.IsResting) arm.Creep(cat.Place, 0);
        if (part < Near) return;
        // It gives way under the paw, and both get a fright.
        (part, waited) = (0.14f, 0);
        prey?.Wobble(14);
        Play(Effects.Squeak);
        Whistle();
    }

    void Whistle()
    {
        if (cat.Stares is not null) return;
        (cat.Stares, innocent) = (clouds, 1.6f);
        Play(Effects.Whistle);
        notes.Burst(3);
    }
}
