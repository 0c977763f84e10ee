namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>Fruit ice cream in a cone. Whatever it gets, the piglet wears, who would rather be a unicorn.</summary>
public sealed class FruitIceCreamGame : Game
{
    /// <summary>Under which the last choice is kept.</summary>
    internal const string FlavourKey = "SelectedCream";
    static readonly Picture candyHills = new Collage("candy hills", new(1920, 1080), (Backgrounds.SelectionScreen, 0, 336, 1920), (Pictures.WaferTable, 0, 0, 1920));

    public FruitIceCreamGame(App app) : base(app, candyHills, Faces.Piglet)
    {
        Unicorn = new(Guest);
        Treat = Cone = new(this);
    }

    internal Unicorn Unicorn { get; }
    internal Cone Cone { get; }
    internal FruitIce Flavour => FruitIce.All[Stored.Choice(FlavourKey, FruitIce.All.Length)];
    public override string EventName => "FruitIceCream";

    protected override Panel[] LayTables()
    {
        var stirring = new Stirring(this);
        var freezing = new Freezing(this, stirring);
        return [stirring, freezing, new Topping(this, freezing)];
    }

    /// <summary>A small rainbow springs up, and it slides down. Where there is a rainbow, somebody with a horn can't be far.</summary>
    protected override async Task Bring(Thing thing)
    {
        const float radius = 210;
        if (thing.Show() is not { } place) return;
        var side = place.X < 0 ? -1 : 1;
        var foot = place - new Vector2(0, 0.8f * thing.Extent.Y);
        var rainbow = new Image(thing.Parent!, FruitIceCream.Pictures.Rainbow, foot.X + side * radius, foot.Y, 2.4f * radius, order: thing.Order - 1)
            { Opacity = 0.9f, LetsPressesThrough = true };
        rainbow.Position += new Vector2(0, rainbow.Height / 2);
        Play(Effects.Sparkle);
        Guest.Hop(30);
        await thing.ApproachTo(place, Down, 0.55f);
        thing.Squash();
        Alongside(Fade());

        Vector2 Down(float part)
        {
            var (sin, cos) = MathF.SinCos(0.5f * MathF.PI * (1 - part * part));
            return radius * new Vector2(side * (1 - cos), sin);
        }

        async Task Fade()
        {
            await rainbow.FadeTo(0, 0.3f);
            rainbow.Remove();
        }
    }

    protected override void Taken(Thing thing) => Play(Effects.Chime);

    protected override Task Finale() => Unicorn.Fly();

    /// <summary>In small bites: there are three balls.</summary>
    protected override Tasting Taste(Thing treat) => new Nibbling(Cone, [Cone.Wafer, Cone.Waffle, Cone.Ball, Cone.Sprinkles], crumb: null, mouthful: 58);
}
