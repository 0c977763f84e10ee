namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>Clear stripes at the beach, and an evening sky that takes up every colour.</summary>
public sealed class FruitJuiceGame : JuiceGame
{
    static readonly Juice[] fruits =
    [
        new(Sweets.Strawberry, Palette.Berry), new(Sweets.Orange, Palette.Orange), new(Sweets.Lemon, Palette.Butter),
        new(Sweets.Raspberry, Palette.Pink), new(Sweets.GrapesPurple, Palette.Plum), new(Sweets.KiwiHalf, Palette.Lettuce),
    ];
    readonly EveningSky sky;

    public FruitJuiceGame(App app) : base(app, Pictures.Sky, Faces.Penguin)
    {
        sky = new(this);
        var chair = new Image(Guest, Pictures.Deckchair, width: 420, order: -1);
        chair.Position = new(0, chair.Height / 2 - 212);
    }

    public override string Title => "Fruit Juice";
    protected override Sound Music => Sounds.Music.Beach;
    internal override JuiceMachine MachineOn(Panel panel, float x, float y) => new Whirler(panel, x, y);
    internal override (Picture[], Picture[], Picture[]) Garnish =>
    (
        [Sweets.OrangeSlice, Sweets.LemonSlice, Sweets.KiwiSlice, Sweets.DragonFruitSlice],
        [Vessels.Straw, Vessels.StrawTeal, Vessels.Straw.Recoloured(Palette.Coral, Palette.Plum), Vessels.Straw.Recoloured(Palette.Coral, Palette.Butter)],
        [Sweets.PaperUmbrellaPink, Sweets.PaperUmbrellaTeal, Sweets.PaperUmbrellaOrange]
    );

    /// <summary>On a towel in the sand.</summary>
    internal override (Image, Juice)[] LayOut(Panel panel)
    {
        _ = new Image(panel, Pictures.Towel, 300, -270, 900, order: -1) { IsFixed = true };
        return [.. fruits.Select((fruit, i) => ((Image)new Item(panel, fruit.Whole, 60 + i % 3 * 235, i < 3 ? -180 : -335, 140, order: i < 3 ? 1 : 2), fruit))];
    }

    internal override void Gather()
    {
        Alongside(Pipkin.SlideTo(x: -80));
        Alongside(Guest.Enter());
    }

    internal override async Task Celebrate(Juice juice)
    {
        Play(Effects.Clap);
        Guest.Cheer(2);
        Pipkin.Cheer();
        await sky.Colour(juice.Colour);
    }

    internal override void Show(Picture slice) => sky.Hang(slice);
    protected override Task Finale() => sky.GoDown(Guest);
}
