namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>Four vegetables are cut, each into its own bowl, and the bowls play what they have learnt.</summary>
sealed class Chopping : Panel
{
    static readonly Cuttable
        capsicum = new(Voices.Pepper, 190, Vegetables.CapsicumGreen, Vegetables.CapsicumGreenSlice,
            Vegetables.CapsicumRedCut1.Recoloured(Palette.Red, Palette.Leaf), Vegetables.CapsicumRedCut2.Recoloured(Palette.Red, Palette.Leaf)),
        carrot = new(Voices.Carrot, 230, Vegetables.Carrot, Vegetables.CarrotSlice, Vegetables.CarrotCut1, Vegetables.CarrotCut2);
    readonly PizzaGame Pizza;
    readonly KnifeBoard Board;
    readonly (Food Food, Vessel Bowl, Sound Name)[] Rows;
    int cuts;

    public Chopping(PizzaGame game) : base(game)
    {
        Pizza = game;
        Board = new(this, 0, -330, 560, knifeX: 0, knifeY: -115);
        Rows = [Lay(capsicum, Ware.SmallBowlCoral, -790), Lay(Cuttable.Chili, Ware.SmallBowlTeal, -540), Lay(Cuttable.Tomato, Ware.SmallBowlWhite, 540), Lay(carrot, Ware.SmallBowlYellow, 790)];
    }

    (Food, Vessel, Sound) Lay(Cuttable vegetable, Ware ware, float x) =>
        (new(this, vegetable.Whole, x, -370, vegetable.Width, order: 3) { Looks = vegetable.Looks }, new(this, ware, x, -150, 250), vegetable.Name);

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -330));
        Alongside(Pizza.Lean(x: 330));
        foreach (var (food, bowl, name) in Rows)
        {
            await Board.Cuts(food, bowl, name, each: () => Ring(cuts++ % 3));
            Cheer(bowl);
            Alongside(Game.Guest.SniffAt(bowl));
        }
        await Board.MakeRoomFor([.. Rows.Select(static row => row.Bowl)]);
        for (var i = 0; i < 2 * Rows.Length; i++)
        {
            Ring(i % Rows.Length);
            Alongside(Rows[i % Rows.Length].Bowl.Hop());
            await After(0.16f);
        }
        await Next();
    }

    void Ring(int note) => Game.Speaker.Play(Effects.Pop, speed: new[] { 1, 1.26f, 1.5f, 2 }[note]);
}
