namespace Pipkin.Games.CoolTreats.Jelly;

/// <summary>A tall jelly that takes off everybody who looks at it.</summary>
public sealed class JellyGame : Game
{
    public JellyGame(App app) : base(app, Backgrounds.DiningTable) => Audience = new(this);

    internal Audience Audience { get; }
    /// <summary>The jelly has a face, but there is fruit.</summary>
    protected override IEnumerable<Thing> Food => ((Plateful)Treat!).Fruit;
    public override string Title => "Jelly";
    protected override Panel[] Panels => [new Making(this)];
    protected override Character[] Friends => [Pipkin, .. Audience.Friends];

    protected override async Task Finale()
    {
        foreach (var friend in Friends) friend.PutOn(Audience);
        Alongside(((Plateful)Treat!).Garnish());
        await Audience.Gather();
    }
}
