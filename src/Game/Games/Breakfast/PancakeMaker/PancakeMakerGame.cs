namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>In a windmill, where machines do the work. The panda leans on them, because they shake so nicely.</summary>
public sealed class PancakeMakerGame : Game
{
    public PancakeMakerGame(App app) : base(app, Backgrounds.Windmill, Faces.Panda)
    {
        Mill = new(this);
        Patches = new(Guest);
        Treat = Pancakes = new(this);
    }

    internal Mill Mill { get; }
    internal Patches Patches { get; }
    internal Pancakes Pancakes { get; }

    protected override string WayOut => MakersStreet.SceneName;
    protected override Panel[] Panels
    {
        get
        {
            var collecting = new Collecting(this);
            var (bowl, looks) = (collecting.Bowl, collecting.Looks);
            return [collecting, new Whirling(this, bowl, looks), new Baking(this, bowl), new Frying(this, bowl), new Topping(this)];
        }
    }

    /// <summary>Whoever wears them is a panda.</summary>
    protected override Task Finale() => Patches.GoTo(Pipkin);
}
