namespace Pipkin.Kit;

/// <summary>A screen on which every touch is answered with light and sound.</summary>
public abstract class Screen : Scene
{
    const float BetweenWords = 6;
    readonly Particles sparks;
    readonly Image? backdrop;
    float nextWord;

    protected Screen(Picture backdrop) : this() => this.backdrop = new(this, backdrop, width: 1920, order: Layers.Backdrop) { IsFixed = true };

    private protected Screen() => sparks = new(this, Sprays.Touch, order: Layers.Sparks);

    /// <summary>From now on it is another time of the day, say.</summary>
    internal Picture Backdrop { set => backdrop?.Picture = value; }
    private protected Image? Wall => backdrop;

    public void Say(Sound words) => Speaker.Say(words);

    /// <summary>How a mouthful gets to this mouth: in an arc, or out of the game's own story.</summary>
    /// <param name="mouthful">It belongs to the friend already.</param>
    protected internal virtual Task HandOver(Thing mouthful, Character friend) =>
        friend.Parent is Mount mount ? mount.Snatch(mouthful) : mouthful.JumpTo(friend.ToLocal(friend.Mouth), -130, 0.5f);      // from below: its eyes follow it

    protected override void Touched(Thing? thing, Vector2 place)
    {
        Sparkle(place, 4);
        thing = WholeOf(thing) ?? thing;
        if (thing is Character somebody) { somebody.Cheer(); return; }
        if (thing is null or { IsFixed: true }) { Play(Effects.Bubble); return; }
        Play(Effects.Boing);
        if (thing is not Machine machine) { thing.Wobble(); return; }
        machine.Tease();
        if (Hint is { } due) foreach (var wanted in due.Things) wanted.Hop();        // it isn't its turn yet
    }

    protected override void Felt(Thing thing)
    {
        Sparkle(Loop.Pointer.Place, 3);
        if (!thing.IsFixed) thing.Punch(-0.05f);
    }

    protected override void TakenUp(Thing item)
    {
        item.Punch(0.08f);
        Play(Effects.Pop);
        if (Clock.Now < nextWord || item.Word is not { } word) return;
        nextWord = Clock.Now + BetweenWords;
        Speaker.Say(word, isWanted: () => Loop.Pointer.Held == item);
    }

    /// <summary>Not yet: everybody shakes their head and points at what is due. That hops, and is named.</summary>
    protected override void Refused(Thing item)
    {
        var due = Hint;
        var place = due?.Things.FirstOrDefault(static thing => thing.IsShown)?.Place;
        foreach (var somebody in Everybody(this)) somebody.Refuse(place);
        if (due is null) return;
        foreach (var thing in due.Things) thing.Hop();
        if (due.Words is { } words) Say(words);
    }

    /// <summary>Wherever a panel has put them.</summary>
    static IEnumerable<Character> Everybody(Thing place) =>
        place.Children.Where(static thing => thing.IsVisible).SelectMany(static thing => thing is Character somebody ? [somebody] : Everybody(thing));

    protected override void Answered(Offer offer)
    {
        if (offer.Item is not { } item) return;
        Sparkle(Loop.Pointer.Place, 8);
        if (offer.Gesture == Gesture.Press) { item.Punch(-0.1f); Play(Effects.Click); }
        if (offer.Gesture == Gesture.Drop) Play(Effects.DropSoft);
    }

    // A stove moves with its pan, and a dish with all that lies on it.
    static Thing? WholeOf(Thing? thing) => thing?.Holders.FirstOrDefault(static thing => thing is Character or Item or Vessel or Machine);

    void Sparkle(Vector2 place, int count) => sparks.Burst(count, place);
}

/// <summary>What lies above what, from below: in a scene, and in a vessel.</summary>
public static class Layers
{
    public const int Backdrop = -10, Friends = -1, Controls = 1000, Celebration = 2000, Curtain = 3000, Sparks = 4000;
    public const int Falling = 800, Surface = 900, Above = 1000;
}
