namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>In a windmill, where machines do the work. The panda leans on them, because they shake so nicely.</summary>
public sealed class PancakeMakerGame : Game
{
    public PancakeMakerGame(App app) : base(app, Backgrounds.Windmill, Faces.Panda)
    {
        Mill = new(this);
        Patches = new(Guest);
        Treat = Pancakes = new(this) { Crumb = Palette.Cream };
    }

    internal Mill Mill { get; }
    internal Patches Patches { get; }
    internal Pancakes Pancakes { get; }

    protected override bool HasBreaks => false;
    protected override string WayOut => MakersStreet.SceneName;
    protected override Panel[] LayTables()
    {
        var collecting = new Collecting(this);
        var (bowl, looks) = (collecting.Bowl, collecting.Looks);
        return [collecting, new Whirling(this, bowl, looks), new Baking(this, bowl), new Frying(this, bowl), new Topping(this)];
    }

    /// <summary>A cog turns by one tooth, and a rope lets it down.</summary>
    protected override async Task Bring(Thing thing)
    {
        Play(Effects.Lever);
        Guest.Wobble(3, 0.6f);            // it shakes so nicely
        await thing.SwingIn(new Rope(this, Palette.Crust));
        Play(Effects.DropSoft);
    }

    /// <summary>The rope hums.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Twang);

    /// <summary>There is a lot of it.</summary>
    protected override Tasting Taste(Thing treat) => new Nibbling(treat, treat.Children.OfType<Bites>().Single().Children, Palette.Cream, mouthful: 115);

    /// <summary>Whoever wears them is a panda.</summary>
    protected override Task Finale() => Patches.GoTo(Pipkin);

    protected internal override Task LastBite() => Patches.Paint();
}
