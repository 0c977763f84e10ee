namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>Juice that crunches, and makes muscles: a rabbit can't carry her pumpkin home, and Pipkin drinks up the last drops.</summary>
public sealed class VegetableJuiceGame : JuiceGame
{
    static readonly Juice[] vegetables =
    [
        new(Vegetables.Carrot, Palette.Orange), new(Vegetables.Beetroot, Palette.Berry), new(Vegetables.Celery, Palette.Lettuce),
        new(Vegetables.Spinach, Palette.Leaf), new(Vegetables.Tomato, Palette.Red), new(Vegetables.CapsicumYellow, Palette.Butter),
    ];

    public VegetableJuiceGame(App app) : base(app, Backgrounds.VegetableGarden, Faces.Rabbit)
    {
    }

    public override string Title => "Vegetable Juice";
    internal override JuiceMachine MachineOn(Panel panel, float x, float y) => new Cruncher(panel, x, y);
    internal override (Picture[], Picture[], Picture[]) Garnish =>
    (
        [Vegetables.CucumberSlice, Vegetables.TomatoSlice, Vegetables.CarrotSlice, Vegetables.RadishSlice],
        [Vessels.StrawTeal, Vessels.Straw, Vessels.Straw.Recoloured(Palette.Coral, Palette.Leaf)],
        [Vegetables.ParsleyLeaf, Vegetables.BasilLeaf, Vegetables.MintLeaf]
    );

    /// <summary>They still stick in their beds.</summary>
    internal override (Image, Juice)[] LayOut(Panel panel) =>
        [.. vegetables.Select((vegetable, i) => ((Image)new Item(panel, vegetable.Whole, 60 + i % 3 * 260, i < 3 ? -180 : -335, 170, order: i < 3 ? 1 : 2), vegetable))];

    internal override void Gather()
    {
        Alongside(Pipkin.SlideTo(x: -80));
        Alongside(Guest.Enter());
    }

    internal override async Task Celebrate(Juice juice) => await After(1);
}
