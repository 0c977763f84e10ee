namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>Four vegetables are cut, each into its own bowl, and the bowls play what they have learnt.</summary>
sealed class Chopping : Panel
{
    readonly PizzaGame Pizza;
    readonly KnifeBoard Board;
    readonly (Food Food, Vessel Bowl, Sound Name)[] Rows;
    int cuts;

    public Chopping(PizzaGame game) : base(game)
    {
        Pizza = game;
        Board = new(this, 0, -330, 560, knifeX: 345, knifeY: -240);
        Rows =
        [
            (Vegetable(Vegetables.CapsicumRed, -790, 190, Vegetables.CapsicumRedCut1, Vegetables.CapsicumRedCut2, Vegetables.CapsicumRedChopped), Bowl(Ware.SmallBowlCoral, -790), Voices.Pepper),
            (Vegetable(Vegetables.ChiliGreen, -540, 220, Vegetables.ChiliGreenCut1, Vegetables.ChiliGreenCut2, Vegetables.ChiliGreenChopped), Bowl(Ware.SmallBowlTeal, -540), Voices.Chili),
            (Vegetable(Vegetables.Tomato, 540, 190, Vegetables.TomatoCut1, Vegetables.TomatoCut2, Vegetables.TomatoChopped), Bowl(Ware.SmallBowlWhite, 540), Voices.Tomato),
            (Vegetable(Vegetables.Carrot, 790, 230, Vegetables.CarrotCut1, Vegetables.CarrotCut2, Vegetables.CarrotChopped), Bowl(Ware.SmallBowlYellow, 790), Voices.Carrot),
        ];
    }

    Food Vegetable(Picture whole, float x, float width, params Picture[] looks) => new(this, whole, x, -370, width, order: 3) { Looks = looks };
    Vessel Bowl(Ware ware, float x) => new(this, ware, x, -150, 250);

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -200));
        Alongside(Pizza.Lean(x: 200));
        foreach (var (food, bowl, name) in Rows)
        {
            await Board.Cuts(food, bowl, name, each: () => Ring(cuts++ % 3));
            Cheer(bowl);
            Alongside(Game.Guest.SniffAt(bowl));
        }
        await Leave(Board.Knife, Board);
        for (var i = 0; i < Rows.Length; i++)
        {
            Alongside(Rows[i].Bowl.ScaleTo(1.35f));
            Alongside(Rows[i].Bowl.MoveTo((i - 1.5f) * 350, -270));
        }
        await After(0.6f);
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
