/*
 * Gives engine tests a scene to play in and hands to play it with. Open builds the scene from the
 * test's own stage functions and opens it in a loop with a silent mixer. The test then drives that
 * loop through the extensions in Hands, which step frames and press, move and release its pointer.
 */
namespace Pipkin.Tests;

/// <summary>A scene whose stages a test writes itself, with a few things to use in them.</summary>
public sealed class Lab : Scene
{
    readonly Func<Lab, Task>[] stages;

    Lab(Func<Lab, Task>[] stages)
    {
        this.stages = stages;
        Bowl = new(this, new Box("Bowl"), x: 400, width: 160);
        Button = new(this, new Box("Button"), y: 300, width: 160);
        Other = new(this, new Box("Other"), y: -300, width: 160);
        Egg = new(this, new Box("Egg"), x: -400, width: 160, order: 2);
        Toy = new(this, new Box("Toy"), ToyPlace.X, ToyPlace.Y, 160, order: 2) { IsLoose = true };
    }

    public static Vector2 ToyPlace => new(-700, -300);
    public Image Egg { get; }
    /// <summary>Lies loose.</summary>
    public Image Toy { get; }
    public Image Bowl { get; }
    public Image Button { get; }
    public Image Other { get; }
    /// <summary>What the scripts have to say.</summary>
    public List<string> Notes { get; } = [];
    public string Told => string.Join(" ", Notes);
    /// <summary>
    /// A stage gets this lab only when it runs, so it can use the images and write to Notes.
    /// </summary>
    protected override IEnumerable<Func<Task>> Stages => stages.Select(stage => (Func<Task>)(() => stage(this)));

    /// <summary>
    /// Refusals join the scripts' own notes in order, so Told shows both as one line to compare.
    /// </summary>
    protected internal override void Refused(Thing item) => Notes.Add($"refused {item}");

    public static (Loop Loop, Lab Lab) Open(params Func<Lab, Task>[] stages)
    {
        var (loop, lab) = (new Loop(Mixer.Silent), new Lab(stages));
        loop.Open(lab);
        return (loop, lab);
    }
}

static class Hands
{
    public static void Wait(this Loop loop, float seconds)
    {
        // Steps whole frames, so a part of one counts as one: 0.02 seconds runs two frames, zero
        // runs none.
        for (var time = 0f; time < seconds; time += 1 / 60f) loop.Frame(1 / 60f);
    }

    public static void Tap(this Loop loop, Thing thing)
    {
        loop.Pointer.Press(thing.Place);
        loop.Pointer.Release();
    }

    /// <summary>Takes it up and carries it there, without letting go.</summary>
    public static void Carry(this Loop loop, Thing thing, Vector2 to)
    {
        loop.Pointer.Press(thing.Place);
        // Place is read again after the press, so halfway is measured from where the thing is by
        // then.
        loop.Pointer.Move((thing.Place + to) / 2);
        loop.Pointer.Move(to);
    }

    /// <summary>Carries it there and lets go.</summary>
    public static void Drop(this Loop loop, Thing thing, Vector2 to)
    {
        loop.Carry(thing, to);
        loop.Pointer.Release();
    }

    /// <summary>
    /// First throws when no shown thing has that name, so the test stops here and not on a null
    /// later.
    /// </summary>
    public static Thing Find(this Thing thing, string name) => thing.All().First(found => found.Name == name && found.IsShown);
}
