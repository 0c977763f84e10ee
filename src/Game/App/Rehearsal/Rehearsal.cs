using Pipkin.Games;
using SkiaSharp;
namespace Pipkin;

/// <summary>The game without window and sound, on a fast clock: for the machine child and for pictures of any moment.</summary>
public sealed class Rehearsal
{
    const float Frame = 1 / 30f;
    readonly MachineChild child;
    readonly RestlessChild restless;

    public Rehearsal(string scene, Action<string>? log = null, int seed = 1, IReadOnlyList<Recipe>? games = null)
    {
        Loop = new(Mixer.Silent, log) { Hints = new(Interface.HintHand, Sayings.Like), Random = new(seed) };
        games ??= Catalogue.Games;
        App = new(Loop, new(games, log: log), games);
        child = new(Loop, seed);
        restless = new(Loop, seed);
        App.Open(scene);
    }

    public Loop Loop { get; }
    public App App { get; }

    /// <summary>Lets the machine child play up to the beginning of a stage.</summary>
    public void SkipTo(int stage) => child.SkipTo(stage);

    /// <summary>Plays until a thing of this name was taken. Throws with a sentence for the user if that never happens.</summary>
    public void Take(string name)
    {
        var scene = Loop.Top;
        (Offer Offer, Thing Thing)? taken = null;
        (child.Wish, child.Begins) = (name, offer => taken = offer.Things.FirstOrDefault(thing => thing.Name == name) is { } thing ? (offer, thing) : taken);
        var problem = child.PlayUntil(() => !scene!.IsOpen || taken is var (offer, thing) && !offer.IsOpen && (offer.Item ?? thing) == thing);     // none if it went another way
        (child.Wish, child.Begins) = (null, null);
        if (problem is not null || !scene!.IsOpen) throw new ArgumentException(problem ?? $"Nobody ever takes \"{name}\": things go by the path of their picture.");
    }

    public void Wait(float seconds)
    {
        for (var time = 0f; time < seconds; time += Frame) Loop.Frame(Frame);
    }

    /// <summary>Plays the scene to its end. Null then, or else what stands in the way.</summary>
    /// <param name="film">Shows also what happens between the steps.</param>
    /// <param name="fidgets">How often a restless child comes in between, at the beginning of each stage.</param>
    public string? Play(Action<SKImage>? show = null, bool film = false, int fidgets = 0)
    {
        using var shot = show is null ? null : new Shot();
        HashSet<string> shown = [];
        if (shot is not null) child.Acts = offer => { if (shown.Add($"{offer}")) show!(shot.Take(Loop, 960)); };
        var scene = Loop.Top;
        if (film) _ = new Camera(scene!, 0.4f, () => show!(shot!.Take(Loop, 960)));
        SKImage? end = null;                         // what is seen when nothing is left to do
        if (shot is not null) _ = new Camera(scene!, 0.5f, () => { if (scene!.Hint is null) end = shot.Take(Loop, 960); });
        bool IsOver() => !scene!.IsOpen;
        while (fidgets > 0 && !IsOver())
        {
            Fidget(fidgets, IsOver);
            var stage = scene!.StageNumber;
            if (child.PlayUntil(() => IsOver() || scene.StageNumber > stage) is { } problem) return problem;
        }
        var obstacle = child.PlayUntil(IsOver);
        if (end is not null) show!(end);
        return obstacle;
    }

    void Fidget(int times, Func<bool> isOver)
    {
        for (var i = 0; i < times && !isOver(); i++)
        {
            restless.Fidget();
            if (i % 3 == 0) child.Step();
        }
    }
}
