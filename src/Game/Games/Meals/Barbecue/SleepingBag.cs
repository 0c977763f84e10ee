/*
 * A closed bag with a Portion peeping out of its top. Gestures and Open only raise a goal through
 * Pull; Advance lets the visible opening run after it, and Pose draws gap and zip from that, with
 * 0 for closed and 1 for open.
 */
namespace Pipkin.Games.Meals.Barbecue;

/// <summary>What camps here sleeps in one of these, up to its nose. It wakes when the child pulls the zip down.</summary>
sealed class SleepingBag : Item
{
    const float Wide = 205, Foot = -435, Room = 185, Highest = 92, Lowest = -85, Speed = 7;
    readonly Image gap, zip;
    /// <summary>
    /// The sleeper's resting height, and a phase taken from x, so that neighbours don't breathe in
    /// step.
    /// </summary>
    readonly float bed, snore;
    float part, goal;

    public SleepingBag(Panel panel, Palette colour, float x, Ingredient kind, Vessel into) : base(panel, Pictures.SleepingBag.Recoloured(Palette.Teal, colour), x, 0, Wide)
    {
        (Position, snore) = (new(x, Foot + Height / 2), x);
        Sleeper = new(this, kind, into, 0, 0, order: -1) { HasShadow = false, LetsPressesThrough = true };
        // The longer side becomes 185, whatever the food's shape. The next line needs this scale.
        Sleeper.Scale = new(Room / MathF.Max(Sleeper.Width, Sleeper.Height));
        // Its middle lies a fifth of its height above the bag's edge, so three tenths are tucked
        // in.
        bed = Height / 2 + 0.2f * Sleeper.Scale.Y * Sleeper.Height;
        gap = new(this, Pictures.SleepingBagGap, 0, 0, 0.72f * Wide, order: 1) { LetsPressesThrough = true };
        zip = new(this, Pictures.Zip, 0, 0, 52, order: 2) { LetsPressesThrough = true };
        Pose();
    }

    public Portion Sleeper { get; }

    /// <summary>Whatever a finger does there opens it.</summary>
    public Invitation<SleepingBag> Unzipped() => Any(OneOf([this]).Traced(this, [new(0, Highest), new(0, 0), new(0, Lowest)], Pull),
        OneOf([this]).RubbedOn(this, 200, Pull).TakesBack(), OneOf([this]).Pressed().TakesBack());

    /// <summary>Zzzip!</summary>
    public void Open()
    {
        Pull(1);
        Play(Effects.Thwip);
    }

    /// <summary>Whoever is up looks on from behind, and so does its bag.</summary>
    public Task StandBack(float x) => this.JumpOnto(Parent!, x, -45, 0.6f, height: 160);

    /// <summary>
    /// Never back: a pull of 0.3 after one of 0.6 leaves 0.6.
    /// </summary>
    void Pull(float part) => goal = MathF.Max(goal, part);

    void Pose()
    {
        // The gap's upper edge stays at 122 while it grows downwards; halfway, the zip is at 3.5 -
        // 20 = -16.5.
        var down = float.Lerp(Highest, Lowest, part);
        (gap.Scale, gap.Position) = (new(0.5f + 0.5f * part, part), new(0, Highest + 30 - part * gap.Height / 2));
        zip.Position = new(0, down - 20);
    }

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        // Only while it lies in here, or this would overwrite its position elsewhere.
        if (Sleeper.Parent == this) Sleeper.Position = new(0, bed + 7 * MathF.Sin(2.5f * Scene.Clock.Now + snore));
        // At most 7 a second, so a full opening takes about 0.14 seconds and stops exactly at the
        // goal.
        part = MathF.Min(goal, part + Speed * seconds);
        Pose();
    }
}
