/*
 * Has four vegetables cut one after another, then makes a tune of their bowls. Each row ties a
 * food to its bowl and its spoken name, and the order of the rows is both the order of cutting and
 * that of the notes. Ring gives the sound for the cuts as well as for the tune.
 */
namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>Four vegetables are cut, each into its own bowl, and the bowls play what they have learnt.</summary>
sealed class Vegetables : Panel
{
    readonly PizzaGame Pizza;
    readonly KnifeBoard Board;
    readonly (Food Food, Vessel Bowl, Sound Name)[] Rows;
    /// <summary>
    /// Runs on from one vegetable to the next, so the notes go round in threes without starting
    /// afresh at each.
    /// </summary>
    int cuts;

    public Vegetables(PizzaGame game) : base(game)
    {
        Pizza = game;
        Board = new(this, 0, -330, 560, knifeX: 345, knifeY: -240);
        Rows =
        [
            (Vegetable(Art.Vegetables.CapsicumRed, -790, 190, Art.Vegetables.CapsicumRedCut1, Art.Vegetables.CapsicumRedCut2, Art.Vegetables.CapsicumRedChopped), Bowl(Ware.SmallBowlTeal, -790), Voices.Pepper),
            (Vegetable(Art.Vegetables.ChiliGreen, -540, 220, Art.Vegetables.ChiliGreenCut1, Art.Vegetables.ChiliGreenCut2, Art.Vegetables.ChiliGreenChopped), Bowl(Ware.SmallBowlCoral, -540), Voices.Chili),
            (Vegetable(Art.Vegetables.Tomato, 540, 190, Art.Vegetables.TomatoCut1, Art.Vegetables.TomatoCut2, Art.Vegetables.TomatoChopped), Bowl(Ware.SmallBowlYellow, 540), Voices.Tomato),
            (Vegetable(Art.Vegetables.Carrot, 790, 230, Art.Vegetables.CarrotCut1, Art.Vegetables.CarrotCut2, Art.Vegetables.CarrotChopped), Bowl(Ware.SmallBowlWhite, 790), Voices.Carrot),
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
            // Only notes 0 to 2 sound here; the highest is kept for the tune.
            await Board.Cuts(food, bowl, name, each: () => Ring(cuts++ % 3));
            Cheer(bowl);
        }
        await Leave(Board.Knife, Board);
        // Eight strokes for four bowls: twice from left to right, each bowl with its own note.
        for (var i = 0; i < 2 * Rows.Length; i++)
        {
            Ring(i % Rows.Length);
            Alongside(Rows[i % Rows.Length].Bowl.Hop());
            await After(0.16f);
        }
        await Next();
    }

    /// <summary>
    /// The speeds stand to each other as the notes of a major chord with its octave. Note must be 0
    /// to 3, so a fifth row would need a fifth speed.
    /// </summary>
    void Ring(int note) => Game.Speaker.Play(Effects.Pop, speed: new[] { 1, 1.26f, 1.5f, 2 }[note]);
}
