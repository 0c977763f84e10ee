namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>In a windmill, where machines do the work. The panda leans on them, because they shake so nicely.</summary>
public sealed class PancakeMakerGame : Game
{
    public PancakeMakerGame(App app) : base(app, Backgrounds.Windmill, Faces.Panda)
    {
        Mill = new(this);
        Mill.WhenTouched = () => Mill.IsBusy = !Mill.IsBusy;
        Patches = new(Guest);
        Treat = Pancakes = new(this) { Crumb = Palette.Cream };
    }

    static readonly Collage windmill = new("windmill", new(640, 500), (Pictures.MillTower, 0, 0, 640), (Pictures.MillSails, 0, 60, 376));

    internal Mill Mill { get; }
    internal Patches Patches { get; }
    internal Pancakes Pancakes { get; }

    protected override Picture Lid => windmill;
    protected override Thing Covered => Pancakes;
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

    /// <summary>The wind is in its sails: up and away.</summary>
    protected internal override async Task Uncover(Image cover)
    {
        var unit = cover.Width / windmill.Size.X;
        cover.Picture = Pictures.MillTower;
        new Image(cover, Pictures.MillSails, 0, 60 * unit, 376 * unit, order: 1).TurnTo(-900, 1, ease: Ease.In);
        Play(Effects.WhooshIn);
        await cover.MoveTo(cover.Position + new Vector2(0, 1300), 0.9f, ease: Ease.In);
    }

    protected internal override Task LastBite() => Patches.Paint(Pancakes.ToScene(0, -40));
}
