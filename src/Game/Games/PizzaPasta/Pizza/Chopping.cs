namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>Four vegetables are cut to a tune, and the fox balances one slice of each on his nose.</summary>
sealed class Chopping : Panel<PizzaGame>
{
    internal static readonly Cuttable
        Capsicum = new(Voices.Pepper, 190, Vegetables.CapsicumRed, Vegetables.CapsicumRedSlice, Vegetables.CapsicumRedCut1, Vegetables.CapsicumRedCut2),
        Chili = new(Voices.Chili, 230, Green(Vegetables.ChiliRed), Green(Vegetables.ChiliRedSlice), Green(Vegetables.ChiliRedCut1), Green(Vegetables.ChiliRedCut2)),
        Carrot = new(Voices.Carrot, 230, Vegetables.Carrot, Vegetables.CarrotSlice, Vegetables.CarrotCut1, Vegetables.CarrotCut2);
    readonly KnifeBoard board;
    readonly Thing tower;                            // on his nose
    readonly (Food Food, Vessel Bowl, Cuttable Kind)[] rows;
    int notes;

    public Chopping(PizzaGame game) : base(game)
    {
        board = new(this, 0, -340, 620, knifeX: 0, knifeY: -150);
        rows = [Lay(Capsicum, Ware.SmallBowlTeal, -800), Lay(Chili, Ware.SmallBowlCoral, -520), Lay(Cuttable.Tomato, Ware.SmallBowlWhite, 520),
            Lay(Carrot, Ware.SmallBowlYellow, 800)];
        tower = new(Game.Nose);
    }

    static Picture Green(Drawing chili) => chili.Recoloured(Palette.Red, Palette.Leaf);

    (Food, Vessel, Cuttable) Lay(Cuttable vegetable, Ware ware, float x) =>
        (new(this, vegetable.Whole, x, -370, vegetable.Width, order: 3) { Looks = vegetable.Looks }, new(this, ware, x, -150, 250), vegetable);

    protected override async Task Steps()
    {
        Stand(pipkin: -260);
        Alongside(Game.Lean(x: 230));
        await board.CutsAll(rows.Select(static row => (row.Food, row.Bowl, row.Kind.Name)), each: _ => Game.PlayNote(Effects.Pop, notes++), then: bowl => Alongside(Balance(bowl)));
        board.Knife.Leave();
        board.Leave();
        Alongside(PlayATune());
        await Next();
    }

    protected internal override void TidyUp() => tower.Remove();

    /// <summary>The bowls play what they have learnt, and he has his tower.</summary>
    async Task PlayATune()
    {
        for (var i = 0; i < 2 * rows.Length; i++)
        {
            Game.PlayNote(Effects.Pop, i);
            rows[i % rows.Length].Bowl.Hop();
            await After(0.16f);
        }
        await Game.Guest.Taste(tower);
    }

    /// <summary>One slice leaps out of this bowl onto his nose, and stays there on top of the others.</summary>
    async Task Balance(Vessel bowl)
    {
        Game.Celebration.Burst(bowl.Place, 8);
        var slice = new Image(tower, rows.First(row => row.Bowl == bowl).Kind.Slice, width: 96, order: tower.Children.Count)
        {
            Position = tower.ToLocal(bowl.Place), LetsPressesThrough = true,
        };
        await slice.JumpTo(new(0, 46 + 30 * slice.Order), 200, 0.5f);
        Play(Effects.ButterPlop);
        Game.Guest.Squash(0.06f);
    }
}
