namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>The oven is a rocket, and the pizza is its crew.</summary>
public sealed class OvenPizzaGame : Game
{
    readonly Particles steam;

    public OvenPizzaGame(App app) : base(app, Backgrounds.Pantry, Faces.Frog, Vessels.BakingTray, 820)
    {
        steam = new(this, Sprays.Cloud(Interface.SteamPuff), order: 2);
        Pie = new(Dish);
        Helmet = new(Guest, Ware.Colander.Front, 0, 150, 300, order: 3) { Turn = 180, LetsPressesThrough = true };
    }

    internal Pie Pie { get; }
    /// <summary>Mission control wears a colander.</summary>
    internal Image Helmet { get; }
    public override string Title => "Pizza";
    protected override Panel[] Panels => [new Kneading(this), new Simmering(this), new Slicing(this), new Shaping(this), new Covering(this), new Launching(this)];

    /// <summary>A hatch hisses open in the table, and up it comes in a white cloud. The frog salutes.</summary>
    protected override async Task Bring(Thing thing)
    {
        var foot = thing.Position - new Vector2(0, 0.8f * thing.Extent.Y);
        var hatch = new Image(thing.Parent!, Pictures.HatchOpen, foot.X, foot.Y, 250) { LetsPressesThrough = true };
        steam.Burst(7, hatch.Place);
        Play(Effects.Sigh);
        Alongside(Guest.Hop(30));
        await thing.JumpOut(hatch.Place, height: 190);
        Alongside(Shut());

        async Task Shut()
        {
            hatch.Picture = Pictures.Hatch;
            Play(Effects.Switch);
            await hatch.FadeTo(0, delay: 0.3f);
            hatch.Remove();
        }
    }
}
