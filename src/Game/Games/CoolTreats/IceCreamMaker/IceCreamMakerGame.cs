namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>A machine winds soft ice into a cone. The fox looks at it, and licks what he has in his own.</summary>
public sealed class IceCreamMakerGame : Game
{
    public IceCreamMakerGame(App app) : base(app, Backgrounds.IceCreamParlour, Faces.Fox)
    {
        Tail = new(this, Guest);
        Treat = Cone = new(this);
    }

    internal Tail Tail { get; }
    internal Cone Cone { get; }
    internal Flavour Flavour { get; set; } = Flavour.All[0];

    protected override string WayOut => MakersStreet.SceneName;
    protected override Panel[] Panels
    {
        get
        {
            var stirring = new Stirring(this);
            return [stirring, new Freezing(this, stirring.Bowl), new Winding(this, stirring.Bowl), new Topping(this)];
        }
    }

    /// <summary>He still wonders why it is so hairy.</summary>
    protected override async Task Finale()
    {
        await Tail.GetTasted(isLast: true);
        Pipkin.Cheer(2);
    }
}
