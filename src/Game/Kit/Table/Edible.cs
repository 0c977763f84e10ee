namespace Pipkin.Kit;

/// <summary>Food that loses a bite wherever the child touches it.</summary>
public class Edible : Thing
{
    const float Mouth = 72, Heap = 70;
    readonly Bites bites;
    readonly Queue<Character> hungry = [];           // whose turn it is

    protected Edible(Thing parent) : this(parent, Mouth, order: 1) { }
    Edible(Thing parent, float mouth, int order) : base(parent, order: order) => bites = new(this, 0, 0, mouth, order: 0);

    /// <summary>What stands on the table already, from its first bite on.</summary>
    /// <param name="parts">What may be eaten, if not all of it.</param>
    /// <param name="mouth">From the middle of a bite to its edge.</param>
    public Edible(Panel panel, Thing whole, IEnumerable<Thing>? parts = null, float mouth = Mouth) : this(panel, mouth, order: 2)
    {
        (Position, Scale) = (panel.ToLocal(whole.Place), whole.ScaleInScene);
        foreach (var part in (parts ?? [whole]).ToArray()) part.PutOn(bites);
        var (low, high) = bites.Outline();
        Extent = Vector2.Max(-low, high);
    }

    public override Vector2 Extent { get; }
    /// <summary>What it is like inside.</summary>
    public Palette Crumb { init => bites.Crumb = value; }

    /// <summary>It lies flat: a bite is taken just where the finger is, and nothing falls.</summary>
    public bool IsFlat { private get; init; }

    /// <summary>Whatever lies on this can be bitten off.</summary>
    protected Thing Flesh => bites;

    /// <summary>These get in turn what the child bites off.</summary>
    public void Feeds(params Character[] friends)
    {
        foreach (var friend in friends) hungry.Enqueue(friend);
    }

    /// <summary>The child eats. After some bites it may have all of it again, or go on.</summary>
    /// <param name="each">Who eats along.</param>
    public Task Eaten(Action each, int enough = 5) => Eaten([this], each, enough);

    /// <summary>The same with several pieces, and the child chooses each time.</summary>
    public static async Task Eaten(IReadOnlyList<Edible> pieces, Action each, int enough)
    {
        for (var count = 0; count < enough; count++)
        {
            var bite = OneOf(pieces, pieces.FirstOrDefault(static piece => piece.FarFromFinger < float.MaxValue)).Pressed().Saying(Voices.TasteIt).Quietly(count > 0);
            await bite.ShownAtOnce(count == 0);      // until now it was looked at
            Bite();
        }
        var again = new Image(pieces[0].Parent!, Interface.ButtonReplay, 480, -420, 150, Layers.Controls) { IsVisible = false };
        Allow(OneOf(pieces).Pressed().TakesBack(), _ => Bite());
        Allow(again.Pressed().TakesBack(), () =>
        {
            foreach (var piece in pieces) piece.Heal();
        });
        await again.PopUp();

        // They lie close together: the finger means what is left nearest to it.
        void Bite() => pieces.MinBy(static piece => piece.FarFromFinger)!.Bite(each);
    }

    /// <summary>Somebody takes a bite from its top.</summary>
    public Task Feed(Character friend) => bites.Uppermost(friend.Mouth) is { } place ? friend.Taste(bites.BiteOff(place, isHeld: true)) : Task.CompletedTask;

    float FarFromFinger => Scene.Loop.Pointer.Place is var finger && bites.Nearest(finger) is { } rest ? bites.Covers(finger) ? 0 : Vector2.Distance(finger, rest) : float.MaxValue;

    /// <summary>All of it is there again.</summary>
    public void Heal()
    {
        bites.Heal();
        Play(Effects.Pop);
        Squash(0.2f);
    }

    // A slice from its point to its crust, all else from the top down: what is below holds up the rest.
    void Bite(Action each)
    {
        var slice = bites.Children is [ISlice only] ? only : null;
        var finger = Scene.Loop.Pointer.Place;
        if ((slice?.Innermost(bites) ?? (IsFlat ? bites.Nearest(finger) : bites.Uppermost(finger))) is not { } place)
        {
            Licked();
            return;
        }
        if (hungry.TryDequeue(out var friend)) Alongside(Feed(friend, place));
        else bites.Bite(place);
        each();
    }

    /// <summary>Nothing is left of it, and the child touches it all the same.</summary>
    protected virtual void Licked() { }

    async Task Feed(Character friend, Vector2 place)
    {
        await friend.Taste(bites.BiteOff(place, isHeld: IsFlat));
        hungry.Enqueue(friend);
    }

    // What lies on it reaches higher.
    protected override bool Shows(Vector2 local, float margin) =>
        MathF.Abs(local.X) < Extent.X + margin && local.Y > -Extent.Y - margin && local.Y < Extent.Y + Heap + margin;
}
