namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>
/// A magician's saw sings while it goes to and fro; the chili is pulled until it snaps, and the tomato pressed until it gives way. What is cut up is gone, and is
/// found where nobody has looked yet. The fox balances one slice of each on his nose.
/// </summary>
sealed class Chopping : Panel<PizzaGame>
{
    internal static readonly Cuttable
        Capsicum = new(Voices.Pepper, 190, Vegetables.CapsicumRed, Vegetables.CapsicumRedSlice, Vegetables.CapsicumRedCut1, Vegetables.CapsicumRedCut2),
        Chili = new(Voices.Chili, 230, Green(Vegetables.ChiliRed), Green(Vegetables.ChiliRedSlice), Green(Vegetables.ChiliRedCut1), Green(Vegetables.ChiliRedCut2)),
        Carrot = new(Voices.Carrot, 230, Vegetables.Carrot, Vegetables.CarrotSlice, Vegetables.CarrotCut1, Vegetables.CarrotCut2);
    const float Stroke = 90;                         // however short and crooked
    readonly KnifeBoard board;
    readonly Item saw;
    readonly Noise singing;
    readonly Thing tower;                            // on his nose
    readonly (Food Food, Vessel Bowl, Cuttable Kind)[] rows;
    readonly (Character Friend, Vector2 Place)[] hideouts;
    int notes, gone;

    public Chopping(PizzaGame game) : base(game)
    {
        board = new(this, 0, -340, 620);
        saw = new(board, Pictures.MagicSaw, 0, 160, 120, order: 5) { HasShadow = false };
        singing = new(saw, Loops.Creak);
        rows = [Lay(Capsicum, Ware.SmallBowlTeal, -790), Lay(Chili, Ware.SmallBowlCoral, -490), Lay(Cuttable.Tomato, Ware.SmallBowlWhite, 470),
            Lay(Carrot, Ware.SmallBowlYellow, 775)];
        tower = new(game.Nose);
        hideouts = [(game.Pipkin, new(0, 215)), (game.Guest, new(0, 142)), (game.Pipkin, new(0, -165)), (game.Guest, new(0, -185))];
    }

    static Picture Green(Drawing chili) => chili.Recoloured(Palette.Red, Palette.Leaf);

    (Food, Vessel, Cuttable) Lay(Cuttable vegetable, Ware ware, float x) =>
        (new(this, vegetable.Whole, x, -370, 1.45f * vegetable.Width, order: 3) { Looks = vegetable.Looks }, new(this, ware, x, -140, 280), vegetable);

    protected override async Task Steps()
    {
        Stand(pipkin: -260);
        Alongside(Game.Lean(x: 230));
        await board.CutsAll(rows.Select(static row => (row.Food, row.Bowl, row.Kind.Name)), then: bowl => Alongside(Balance(bowl)), apart: TakeApart);
        board.Leave();
        Alongside(PlayATune());
        await Next();
    }

    protected internal override void TidyUp() => tower.Remove();

    async Task TakeApart(Food food)
    {
        Func<Food, int, Task> cutOnce = gone switch { _ when food == rows[1].Food => Snap, _ when food == rows[2].Food => Press, _ => Saw };
        for (var cut = 1; cut <= food.Looks.Length; cut++)
        {
            await cutOnce(food, cut);
            Game.PlayNote(Effects.Pop, notes++);
            food.Part = cut / (float)food.Looks.Length;
            food.Squash(0.12f, 0.3f);
        }
        await Vanish(food, hideouts[gone++]);
    }

    /// <summary>Once to and fro, or one touch.</summary>
    async Task Saw(Food food, int cut)
    {
        var kerf = new Vector2(food.Width * (0.5f - cut / (food.Looks.Length + 1f)), 0.3f * food.Height + 140);
        saw.MoveTo(kerf, 0.1f);
        await Any(board.RubbedOn(board, Stroke, Pull, isPulled => singing.IsOn = isPulled), OneOf<Thing>([board]).Played().TakesBack()).Saying(Voices.CutIt).Quietly(notes > 0);
        Play(Effects.SawCut);

        void Pull(float part)
        {
            saw.Position = kerf + new Vector2(0, 40 * MathF.Sin(part * 2 * MathF.Tau) - 50 * part);
            food.Turn = 3 * MathF.Sin(part * 2 * MathF.Tau);
        }
    }

    /// <summary>It is tough. Pulled and let go, it snaps back in two.</summary>
    async Task Snap(Food food, int cut)
    {
        await Any(food.Flung(new(150, 0)), food.RubbedOn(food, 6 * Stroke).TakesBack()).Saying(Voices.PullIt).Quietly(cut > 1);     // who saws on gets there, too
        Play(Effects.Twang, speed: 1 + 0.2f * cut);
        food.PutOn(board);
        await food.MoveTo(0, 0.3f * food.Height, 0.1f);
    }

    /// <summary>Too soft for a saw: a finger presses until it gives way.</summary>
    async Task Press(Food food, int cut)
    {
        await food.HeldFor(0.25f, filling: part => food.Scale = new(1 + 0.3f * part, 1 - 0.25f * part)).Saying(Voices.SqueezeIt).Quietly(cut > 1);
        Play(Effects.Splash);
        food.Scale = Vector2.One;
    }

    /// <summary>Nobody knows how it got there.</summary>
    async Task Vanish(Food food, (Character Friend, Vector2 Place) hideout)
    {
        Game.Celebration.Burst(food.Place, 12);
        Play(Effects.Sparkle);
        saw.MoveTo(0, 160, 0.2f);
        await food.ScaleTo(0, 0.12f);
        food.PutOn(hideout.Friend, hideout.Place.X, hideout.Place.Y);
        (food.Turn, food.Order) = (0, 6);
        Play(Effects.Boing);
        hideout.Friend.Squash(0.1f);
        await food.ScaleTo(0.8f, 0.2f, ease: Ease.Back);
    }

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
