namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>Four vegetables on one long board: wherever the knife sweeps to and fro, all falls into slices, to a tune. The fox balances one of each on his nose.</summary>
sealed class Chopping : Panel
{
    internal static readonly Cuttable
        Capsicum = new(Voices.Pepper, 190, Vegetables.CapsicumRed, Vegetables.CapsicumRedSlice, Vegetables.CapsicumRedCut1, Vegetables.CapsicumRedCut2),
        Chili = new(Voices.Chili, 230, Green(Vegetables.ChiliRed), Green(Vegetables.ChiliRedSlice), Green(Vegetables.ChiliRedCut1), Green(Vegetables.ChiliRedCut2)),
        Carrot = new(Voices.Carrot, 230, Vegetables.Carrot, Vegetables.CarrotSlice, Vegetables.CarrotCut1, Vegetables.CarrotCut2);
    readonly PizzaGame Pizza;
    readonly Item Board, Knife;
    readonly Thing Tower;                            // on his nose
    readonly Particles Chips;
    readonly (Food Food, Vessel Bowl, Cuttable Kind)[] Rows;
    int chops;

    public Chopping(PizzaGame game) : base(game)
    {
        Pizza = game;
        Board = new(this, Pictures.LongBoard, 0, -345, 1240);
        Rows = [Lay(Capsicum, Ware.SmallBowlTeal, -430), Lay(Chili, Ware.SmallBowlCoral, -145), Lay(Cuttable.Tomato, Ware.SmallBowlWhite, 145), Lay(Carrot, Ware.SmallBowlYellow, 430)];
        Knife = new(this, Vessels.Knife, 770, -300, 150, order: 5) { Lies = Item.Lying };
        Tower = new(game.Nose);
        Chips = new(this, Sprays.Chips(Interface.Crumb), order: 6);
    }

    static Picture Green(Drawing chili) => chili.Recoloured(Palette.Red, Palette.Leaf);

    (Food, Vessel, Cuttable) Lay(Cuttable vegetable, Ware ware, float x) =>
        (new(this, vegetable.Whole, x, -300, vegetable.Width, order: 3) { Looks = vegetable.Looks, IsLoose = false }, new(this, ware, x, -112, 230), vegetable);

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -690));
        Alongside(Pizza.Lean(x: 690));
        await Task.WhenAll(Rows.Select(row => Chopped(row.Food, row.Bowl, row.Kind)));
        Alongside(Knife.Leave());
        Alongside(Board.Leave());
        Alongside(Game.Guest.Taste(Tower));
        for (var i = 0; i < 2 * Rows.Length; i++)
        {
            Ring(i);
            Alongside(Rows[i % Rows.Length].Bowl.Hop());
            await After(0.16f);
        }
        await Next();
    }

    async Task Chopped(Food food, Vessel bowl, Cuttable kind)
    {
        const float distance = 750;
        var cut = 0;
        await Any(OneOf<Thing>([Knife, food]).RubbedOn(food, distance, filling: Chop), food.Pressed().TakesBack()).Saying(Voices.CutIt).Quietly(food != Rows[0].Food);
        for (; cut < food.Looks.Length; await After(0.12f)) Chop((cut + 1f) / food.Looks.Length);      // after a tap the knife does the rest
        Game.Speaker.Say(kind.Name);
        Alongside(Balance(kind.Slice, food.Place));
        await food.JumpOnto(bowl.Inside, bowl.Middle.X, bowl.Middle.Y - 0.1f * food.Height, MathF.Min(1, 0.95f * bowl.Surface / food.Width));
        Game.Celebration.Burst(bowl.Place, 8);

        void Chop(float part)
        {
            if ((int)(part * food.Looks.Length) == cut) return;
            cut = (int)(part * food.Looks.Length);
            food.Part = (float)cut / food.Looks.Length;
            if (Game.Loop.Pointer.Hand != Knife) Alongside(Knife.MoveToPlace(food.Place + new Vector2(0, 60), 0.1f));
            Game.Play(Effects.Chop);
            Ring(chops++);
            Chips.Burst(6, food.Position);
            Alongside(food.Squash(0.12f, 0.3f));
        }
    }

    /// <summary>One slice leaps onto his nose, and stays there on top of the others.</summary>
    async Task Balance(Picture look, Vector2 from)
    {
        var slice = new Image(Tower, look, width: 96, order: Tower.Children.Count) { Position = Tower.ToLocal(from), LetsPressesThrough = true };
        await slice.JumpTo(new(0, 54 + 30 * slice.Order), 200, 0.5f);
        Game.Play(Effects.ButterPlop);
        Alongside(Game.Guest.Squash(0.06f));
    }

    void Ring(int note) => Game.Speaker.Play(Effects.Pop, speed: new[] { 1, 1.26f, 1.5f, 2 }[note % 4]);
}
