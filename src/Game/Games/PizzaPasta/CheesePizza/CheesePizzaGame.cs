namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>It snows cheese, and a rabbit has waited for that all summer.</summary>
public sealed class CheesePizzaGame : RoundPizzaGame
{
    public CheesePizzaGame(App app) : base(app, Backgrounds.KitchenSunny, Faces.Rabbit, tin: Palette.Sky)
    {
        (Drift, Pet) = (new(Guest), new(this));
        Flood = new(Pie, Pictures.CheeseFlood, width: PizzaPie.Wide, order: 7) { Opacity = 0, LetsPressesThrough = true };
    }

    internal Snowdrift Drift { get; }
    internal Pet Pet { get; }
    /// <summary>So much cheese that it runs over the crust when it melts. What lies on it stays in sight.</summary>
    internal Image Flood { get; }
    protected internal override Hearth Hearth { get; } = new(Pictures.CheeseStove, Pictures.CheeseStoveGlowing);
    protected override Picture Lid => Vessels.Cloche;
    public override string EventName => "Cheeze Pizza";
    /// <summary>She had that ready, too.</summary>
    protected internal override Craft Blade { get; } = Craft.Cutting with { Picture = Pictures.IceSkate, Width = 200, Lies = 0, Noise = Effects.Slice };

    protected override Panel[] LayTables() =>
        [new Kneading(this), new Simmering(this), new Slicing(this), new Snowing(this), new Topping(this) { IsFollowedByBreak = false }, new Baking(this), new Eating(this)];

    /// <summary>The rabbit has had her sledge ready since spring. There is no snow, so it squeaks over the bare table.</summary>
    protected override async Task Bring(Thing thing)
    {
        Play(Effects.Squeak);
        await thing.RideIn(Pictures.Sledge, width: 340);
        Play(Effects.DropSoft);
    }

    /// <summary>Will it snow now?</summary>
    protected override void Taken(Thing thing) => Guest.Glance(new(300, 900));

    protected override Task Finale() => Pet.Snow();
}
