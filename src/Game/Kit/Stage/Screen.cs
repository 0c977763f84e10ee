namespace Pipkin.Kit;

/// <summary>A screen on which every touch is answered with light and sound.</summary>
public abstract class Screen : Scene
{
    readonly Particles sparks;

    protected Screen(Picture backdrop) : this() => _ = new Image(this, backdrop, width: 1920, order: -1) { IsFixed = true };

    private protected Screen() => sparks = new(this, Sprays.Touch, order: Layers.Sparks);

    /// <summary>What a child hears over and over stays fresh if its speed varies a little.</summary>
    public void Play(Sound sound, float delay = 0) => Speaker.Play(sound, speed: 0.96f + 0.08f * Loop.Random.NextSingle(), delay: delay);
    public void Say(Sound words) => Speaker.Say(words);

    protected override void Touched(Thing? thing, Vector2 place)
    {
        Sparkle(place, 4);
        if (CharacterOf(thing) is { } somebody) { somebody.Cheer(); return; }
        if (thing is null or { IsFixed: true }) { Play(Effects.Bubble); return; }
        (thing.Parent as Vessel ?? thing).Wobble();
        Play(Effects.Boing);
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
    }

    /// <summary>A smile and a shake of the head, and what is due hops and is named.</summary>
    protected override void Refused(Thing item)
    {
        foreach (var somebody in Children.OfType<Character>()) somebody.ShakeHead();
        if (Hint is not { } due) return;
        foreach (var thing in due.Things) thing.Hop();
        if (due.Words is { } words) Say(words);
    }

    protected override void Answered(Offer offer)
    {
        if (offer.Item is not { } item) return;
        Sparkle(Loop.Pointer.Place, 8);
        if (offer.Gesture == Gesture.Press) { item.Punch(-0.1f); Play(Effects.Click); }
        if (offer.Gesture == Gesture.Drop) Play(Effects.DropSoft);
    }

    static Character? CharacterOf(Thing? thing)
    {
        while (thing is not null and not Character) thing = thing.Parent;
        return thing as Character;
    }

    void Sparkle(Vector2 place, int count) => sparks.Burst(count, place);
}

/// <summary>What lies above the things of a game, from below.</summary>
public static class Layers
{
    public const int Controls = 1000, Celebration = 2000, Curtain = 3000, Sparks = 4000;
}
