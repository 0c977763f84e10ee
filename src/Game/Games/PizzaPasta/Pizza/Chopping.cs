namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>Four vegetables on one long board. Each stroke fells one and its neighbour, to a tune, and the fox balances one slice of each on his nose.</summary>
sealed class Chopping : Panel
{
    internal static readonly Cuttable
        Capsicum = new(Voices.Pepper, 190, Vegetables.CapsicumRed, Vegetables.CapsicumRedSlice, Vegetables.CapsicumRedCut1, Vegetables.CapsicumRedCut2),
        Chili = new(Voices.Chili, 230, Green(Vegetables.ChiliRed), Green(Vegetables.ChiliRedSlice), Green(Vegetables.ChiliRedCut1), Green(Vegetables.ChiliRedCut2)),
        Carrot = new(Voices.Carrot, 230, Vegetables.Carrot, Vegetables.CarrotSlice, Vegetables.CarrotCut1, Vegetables.CarrotCut2);
    readonly PizzaGame Pizza;
    readonly Item Board;
    readonly Tool Knife;
    readonly Thing Tower;                            // on his nose
    readonly (Food Food, Vessel Bowl, Cuttable Kind)[] Rows;
    int notes;

    public Chopping(PizzaGame game) : base(game)
    {
        Pizza = game;
        Board = new(this, Pictures.LongBoard, 0, -345, 1240) { IsLoose = false, HasShadow = false };
        Rows = [Lay(Capsicum, Ware.SmallBowlTeal, -430), Lay(Chili, Ware.SmallBowlCoral, -145), Lay(Cuttable.Tomato, Ware.SmallBowlWhite, 145), Lay(Carrot, Ware.SmallBowlYellow, 430)];
        Knife = new(this, Craft.Cutting, 770, -300);
        Tower = new(game.Nose);
    }

    static Picture Green(Drawing chili) => chili.Recoloured(Palette.Red, Palette.Leaf);

    (Food, Vessel, Cuttable) Lay(Cuttable vegetable, Ware ware, float x) =>
        (new(this, vegetable.Whole, x, -300, vegetable.Width, order: 3) { Looks = vegetable.Looks, IsLoose = false }, new(this, ware, x, -112, 230), vegetable);

    protected override async Task Steps()
    {
        Stand(pipkin: -690);
        Alongside(Pizza.Lean(x: 690));
        List<Task> filling = [];
        for (var left = Rows.ToList(); left.Count > 0;)
        {
            await Struck([.. left.Select(static row => row.Food)]).Saying(Voices.CutIt).Quietly(left.Count < Rows.Length);
            var place = Game.Loop.Pointer.Place;
            foreach (var row in left.OrderBy(row => Vector2.Distance(row.Food.Place, place)).Take(2).ToArray())
            {
                left.Remove(row);
                await Chop(row.Food);
                filling.Add(Fill(row.Food, row.Bowl, row.Kind));
            }
            Alongside(Knife.GoHome());
        }
        await Task.WhenAll(filling);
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

    /// <summary>The knife is dropped there or drawn to and fro, or a finger calls it.</summary>
    Invitation<Thing> Struck(Thing[] foods)
    {
        const float sawing = 1300;                   // more than the way to the furthest
        return Any(Knife.DroppedOn(foods), Knife.RubbedOn(Board, sawing).TakesBack(), OneOf([.. foods, Knife, Board]).Played().TakesBack());
    }

    async Task Chop(Food food)
    {
        Knife.Home ??= (this, Knife.Rest);
        for (var cut = 1; cut <= food.Looks.Length; cut++)
        {
            await Knife.Cut(food, food.ToScene(food.Width * (0.5f - cut / (food.Looks.Length + 1f)), 0), pace: 0.35f);
            food.Part = (float)cut / food.Looks.Length;
            Ring(notes++);
        }
    }

    async Task Fill(Food food, Vessel bowl, Cuttable kind)
    {
        Game.Speaker.Say(kind.Name);
        Alongside(Balance(kind.Slice, food.Place));
        await food.JumpOnto(bowl.Inside, bowl.Middle.X, bowl.Middle.Y - 0.1f * food.Height, MathF.Min(1, 0.95f * bowl.Surface / food.Width));
        Game.Celebration.Burst(bowl.Place, 8);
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
