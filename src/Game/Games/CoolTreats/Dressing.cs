namespace Pipkin.Games.CoolTreats;

/// <summary>All that a treat may wear is there at once. The child takes what it likes, and what comes later replaces what was there.</summary>
abstract class Dressing<T>(T game) : Panel<T>(game) where T : Game
{
    readonly HashSet<Layer> worn = [];
    readonly List<Task> flights = [];

    protected List<Trinket> Trinkets { get; } = [];

    /// <param name="isMissing">Whether the treat isn't finished without one on this layer.</param>
    protected async Task Dress(Thing treat, Func<Layer, bool> isMissing)
    {
        if (!AreRooted)
        {
            ComeLater([.. Trinkets]);
            Alongside(InARow(Trinkets, 0.06f, static trinket => Alongside(trinket.PopUp())));
        }
        var (wanted, others) = (OneOf(Trinkets.Where(IsWanted)), OneOf(Trinkets.Where(trinket => !IsWanted(trinket))));
        Allow(Any(Taken(wanted, treat).Saying(Voices.DecorateIt), Taken(others, treat).TakesBack(), others.Pressed().TakesBack()), Take);
        await Until(() => !Trinkets.Any(IsWanted));
        await Next(withCamera: true);
        await CloseOffers();
        await Task.WhenAll(flights);

        bool IsWanted(Trinket trinket) => !IsWorn(trinket.Layer) && isMissing(trinket.Layer);
    }

    protected bool IsWorn(Layer layer) => worn.Contains(layer);

    /// <summary>They were there before the child came.</summary>
    protected virtual bool AreRooted => false;

    /// <summary>What the hand does with them.</summary>
    protected virtual Invitation<Trinket> Taken(Choice<Trinket> trinkets, Thing treat) => trinkets.DroppedOn(treat);

    protected void Take(Trinket trinket)
    {
        worn.Add(trinket.Layer);
        Play(Effects.Thwip);
        flights.Add(trinket.Adorn(Game.Loop.Pointer.IsTap ? Carry : Jump));
    }

    /// <summary>How what was only tapped gets to its place on the treat.</summary>
    protected abstract Task Carry(Trinket trinket, Vector2 place);

    /// <summary>The same where the child has brought it most of the way.</summary>
    protected virtual Task Jump(Trinket trinket, Vector2 place) => trinket.JumpTo(place, 120, 0.3f);
}
