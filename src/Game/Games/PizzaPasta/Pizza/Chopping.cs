namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>
/// Vegetables like tree trunks, and a saw for two: Pipkin has one end of it, and the fox the other. The chili is pulled until it snaps, and the tomato pressed until it
/// gives way. What is cut up is gone, and is found where nobody has looked yet. The fox collects one slice of each on his ear.
/// </summary>
sealed class Chopping : Panel<PizzaGame>
{
    internal static readonly Cuttable
        Capsicum = new(Voices.Pepper, 190, Vegetables.CapsicumRed, Vegetables.CapsicumRedSlice, Vegetables.CapsicumRedCut1, Vegetables.CapsicumRedCut2),
        Chili = new(Voices.Chili, 230, Green(Vegetables.ChiliRed), Green(Vegetables.ChiliRedSlice), Green(Vegetables.ChiliRedCut1), Green(Vegetables.ChiliRedCut2)),
        Carrot = new(Voices.Carrot, 230, Vegetables.Carrot, Vegetables.CarrotSlice, Vegetables.CarrotCut1, Vegetables.CarrotCut2);
    const float Stroke = 90;                         // however short and crooked
    const float Large = 1.6f;                        // whatever is to be cut
    static readonly Vector2 raised = new(0, 400);
    readonly KnifeBoard board;
    readonly Item saw;
    readonly Noise singing;
    readonly Arm[] arms;                             // one at each end of the saw
    readonly Thing tower;                            // on his ear
    readonly (Food Food, Vessel Bowl, Cuttable Kind)[] rows;
    readonly (Character Friend, Vector2 Place)[] hideouts;
    int notes, gone;
    bool isSawing;

    public Chopping(PizzaGame game) : base(game)
    {
        board = new(this, 0, -185, 560, look: Pictures.LogSlice);
        saw = new(board, Pictures.LumberSaw, raised.X, raised.Y, 800, order: 5) { HasShadow = false };
        singing = new(saw, Loops.Creak);
        arms = [game.Pipkin.Right, game.Guest.Left];
        rows = [Lay(Capsicum, Ware.SmallBowlTeal, -830), Lay(Chili, Ware.SmallBowlCoral, -510), Lay(Cuttable.Tomato, Ware.SmallBowlWhite, 500),
            Lay(Carrot, Ware.SmallBowlYellow, 820)];
        tower = new(game.Guest, 92, 128, order: 3);
        hideouts = [(game.Pipkin, new(0, 215)), (game.Guest, new(0, 142)), (game.Pipkin, new(0, -165)), (game.Guest, new(0, -185))];
    }

    static Picture Green(Drawing chili) => chili.Recoloured(Palette.Red, Palette.Leaf);

    (Food, Vessel, Cuttable) Lay(Cuttable vegetable, Ware ware, float x) =>
        (new(this, vegetable.Whole, x, -412, 1.15f * vegetable.Width, order: 3) { Looks = vegetable.Looks }, new(this, ware, x, -265, 250), vegetable);

    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        Stand(pipkin: -640);
        Alongside(Game.Lean(x: 640));
        isSawing = true;
        foreach (var arm in arms) arm.IsClosed = true;
        await board.CutsAll(rows.Select(static row => (row.Food, row.Bowl, row.Kind.Name)), then: bowl => Alongside(Balance(bowl)), apart: TakeApart);
        isSawing = false;
        foreach (var arm in arms) Alongside(arm.DrawBack());
        board.Leave();
        Alongside(PlayATune());
        await Next();
    }

    protected override void Advance(float seconds)
    {
        if (!isSawing) return;
        for (var i = 0; i < arms.Length; i++) arms[i].Creep(saw.ToScene((i - 0.5f) * 0.94f * saw.Width, 0), 1);
    }

    protected internal override void TidyUp()
    {
        tower.Remove();
        foreach (var arm in arms) arm.IsClosed = false;
    }

    async Task TakeApart(Food food)
    {
        Func<Food, int, Task> cutOnce = gone switch { _ when food == rows[1].Food => Snap, _ when food == rows[2].Food => Press, _ => Saw };
        food.ScaleTo(Large, 0.3f, ease: Ease.Back);
        if (cutOnce == Saw) food.TurnTo(90, 0.3f);         // like a trunk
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
        var kerf = new Vector2(0, 0.3f * food.Height + Large * food.Width * (0.5f - cut / (food.Looks.Length + 1f)));
        saw.MoveTo(kerf + new Vector2(0, 60), 0.1f);
        await Any(board.RubbedOn(board, Stroke, Pull, isPulled => singing.IsOn = isPulled), OneOf<Thing>([board]).Played().TakesBack()).Saying(Voices.CutIt).Quietly(notes > 0);
        Play(Effects.SawCut);

        void Pull(float part)
        {
            saw.Position = kerf + new Vector2(70 * MathF.Sin(part * 2 * MathF.Tau), 60 * (1 - part));
            food.Turn = 90 + 3 * MathF.Sin(part * 2 * MathF.Tau);
            foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Turn = 6 * MathF.Sin(part * 2 * MathF.Tau);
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
        await food.HeldFor(0.25f, filling: part => food.Scale = Large * new Vector2(1 + 0.3f * part, 1 - 0.25f * part)).Saying(Voices.SqueezeIt).Quietly(cut > 1);
        Play(Effects.Splash);
        food.Scale = new(Large);
    }

    /// <summary>Nobody knows how it got there.</summary>
    async Task Vanish(Food food, (Character Friend, Vector2 Place) hideout)
    {
        Game.Celebration.Burst(food.Place, 12);
        Play(Effects.Sparkle);
        saw.MoveTo(raised, 0.2f);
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
        var slice = new Image(tower, rows.First(row => row.Bowl == bowl).Kind.Slice, width: 84, order: tower.Children.Count)
        {
            Position = tower.ToLocal(bowl.Place), LetsPressesThrough = true,
        };
        await slice.JumpTo(new(0, 26 * slice.Order), 200, 0.5f);
        Play(Effects.ButterPlop);
        Game.Guest.Squash(0.06f);
    }
}
