namespace Pipkin.Games.CoolTreats.Jelly;

/// <summary>A tall jelly that takes off everybody who looks at it.</summary>
public sealed class JellyGame : Game
{
    public JellyGame(App app) : base(app, Backgrounds.DiningTable)
    {
        Audience = new(this);
        Treat = Plate = new(this, 0, -70) { IsVisible = false };
    }

    internal Audience Audience { get; }
    internal Plateful Plate { get; }
    public override string EventName => "Jelly";
    protected override Panel[] LayTables() => [new Making(this)];
    protected override Tasting Taste(Thing treat) => new Spoonfuls(Plate, Audience, Friends);
    protected override Character[] Friends => [Pipkin, .. Audience.Friends];

    /// <summary>It goes on wobbling, handle and all, long after it has landed.</summary>
    protected override async Task Bring(Thing thing)
    {
        await thing.DropIn();
        thing.Wobble(7, 1.6f);
    }

    /// <summary>Under the finger it is still at once. Somebody else isn't.</summary>
    protected override void Taken(Thing thing)
    {
        Play(Effects.Boing);
        Pipkin.Wobble(6, 0.9f);
    }

    protected override async Task Finale()
    {
        foreach (var friend in Friends) friend.PutOn(Audience);
        await Task.WhenAll(Plate.Garnish(), Audience.Gather());
    }

    /// <summary>It bounces off the table on its way.</summary>
    protected internal override Task HandOver(Thing mouthful, Character friend) => mouthful.BounceTo(friend, low: 170);

    /// <summary>Whoever has eaten that is a jelly himself, one after the other.</summary>
    protected internal override Task LastBite() =>
        Task.WhenAll(Friends.OrderBy(static friend => friend.Place.X).Select((friend, i) => Audience.BecomeJelly(friend, Plate.Jelly.Colour, delay: 0.15f * i)));
}
