namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>Fruit ice cream in a cone. Whatever it gets, the piglet wears, who would rather be a unicorn.</summary>
public sealed class FruitIceCreamGame : Game
{
    static readonly Picture candyHills = new Collage("candy hills", new(1920, 1080), (Backgrounds.SelectionScreen, 0, 336, 1920), (Pictures.WaferTable, 0, 0, 1920));

    public FruitIceCreamGame(App app) : base(app, candyHills, Faces.Piglet)
    {
        Unicorn = new(Guest);
        Treat = Cone = new(this);
    }

    internal Unicorn Unicorn { get; }
    internal Cone Cone { get; }
    internal Flavour Flavour => Flavour.All[Stored.Choice("SelectedCream", Flavour.All.Length)];
    public override string Title => "FruitIceCream";

    protected override Panel[] Panels
    {
        get
        {
            var stirring = new Stirring(this);
            var freezing = new Freezing(this, stirring.Bowl);
            return [stirring, freezing, new Topping(this, freezing.Tin)];
        }
    }

    protected override Task Finale() => Unicorn.Fly();
}
