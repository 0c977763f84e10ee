namespace Pipkin.Games.Meals.VegetableSoup;

/// <summary>A pot of soup on a rainy afternoon, with a frog outside.</summary>
public sealed class VegetableSoupGame : Game
{
    public VegetableSoupGame(App app) : base(app, Backgrounds.Kitchen, Faces.Frog, Vessels.PlateTeal, 700)
    {
        Window = new(this, 190, 265);
        Bowl = new(Dish, Ware.SoupBowl, 0, 100, 560);
        Soup = Bowl.Fill(Palette.Honey);
        Garnish = new(Bowl, (Vegetables.CarrotSlice, 0.23f, -0.3f, 0.06f), (Vegetables.CapsicumGreenSlice, 0.23f, -0.1f, 0.09f), (Vegetables.TomatoSlice, 0.23f, 0.12f, 0.08f),
            (Vegetables.OnionSlice, 0.21f, 0.31f, 0.05f), (Vegetables.TomatoSlice, 0.23f, -0.19f, -0.03f), (Vegetables.CarrotSlice, 0.23f, 0.2f, -0.04f));
    }

    internal RainyWindow Window { get; }
    internal Vessel Bowl { get; }
    internal Content Soup { get; }
    internal SoupGarnish Garnish { get; }
    /// <summary>The frog's, once he is in.</summary>
    internal Tongue? Tongue { get; private set; }
    protected internal override Hearth Hearth { get; } = new(Pictures.TiledStove, Pictures.TiledStoveGlowing);
    public override string EventName => "Soup";
    protected override Panel[] LayTables() => [new Cooking(this)];
    protected override Tasting Taste(Thing treat) => Garnish.Tasted(isLifted: true);
    protected internal override int PartySide => 1;

    /// <summary>In from the rain it hops, wet through.</summary>
    protected override async Task Bring(Thing thing)
    {
        await thing.HopIn(hops: 3, height: 80, each: _ => Play(Effects.Bubble));
        Celebration.Burst(thing.Place, 1);
    }

    /// <summary>It squeaks like a clean window.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Squeak);

    /// <summary>What smells so good? Even a frog comes in for that.</summary>
    internal async Task ComeIn()
    {
        await Window.LookIn();
        await Window.LetIn(new(760, 150));
        Tongue = new(Guest);
    }

    /// <summary>Vegetables, too: he needs nobody to bring them.</summary>
    protected internal override Task HandOver(Thing mouthful, Character friend) => friend == Guest ? Tongue!.Fetch(mouthful, pace: 2) : base.HandOver(mouthful, friend);

    /// <summary>An empty bowl is a rain hat. Now it may rain in here, too, and mushrooms grow.</summary>
    protected internal override async Task LastBite()
    {
        Bowl.PutOn(Guest);
        Bowl.WhenTouched = () => Bowl.Hop(140);      // he tips his hat
        Bowl.Order = 3;                              // it sits on both eyes
        Bowl.TurnTo(180, 0.6f);
        Bowl.ScaleTo(0.55f, 0.6f);
        await Bowl.JumpTo(new(0, 145), 200, 0.6f);
        Play(Effects.DropSoft);
        Bowl.Children.OfType<Image>().MinBy(static part => part.Order)!.IsVisible = false;      // his head is in it
        Guest.Squash();
        var rain = new Particles(Guest, Sprays.Spatter(Interface.WaterDrop), y: 230, order: 5);
        foreach (var (i, (x, y, width)) in new[] { (-170, 62, 190), (165, 66, 170), (10, 95, 280), (-75, 28, 150), (95, 24, 165) }.Index())
        {
            rain.Burst(4);
            this.PlayNote(Effects.Bubble, i);
            Alongside(new Image(Dish, Vegetables.Mushroom, x, y, width, order: 2 + i).PopUp());
            await After(0.25f);
        }
        Guest.Cheer(2);
    }
}
