namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>
/// Still in the forest, and nearer to the fire: Pipkin and the fox hold a spit over it. What the child holds in the flames swells, and pops like popcorn, louder each time. At
/// last all of it has flown off, and is found on somebody's head. The fox collects one slice of each on his ear.
/// </summary>
sealed class Chopping : Panel<PizzaGame>
{
    internal static readonly Cuttable
        Capsicum = new(Voices.Pepper, 190, Vegetables.CapsicumRed, Vegetables.CapsicumRedSlice, Vegetables.CapsicumRedCut1, Vegetables.CapsicumRedCut2),
        Chili = new(Voices.Chili, 230, Green(Vegetables.ChiliRed), Green(Vegetables.ChiliRedSlice), Green(Vegetables.ChiliRedCut1), Green(Vegetables.ChiliRedCut2)),
        Carrot = new(Voices.Carrot, 230, Vegetables.Carrot, Vegetables.CarrotSlice, Vegetables.CarrotCut1, Vegetables.CarrotCut2);
    const float Large = 1.7f;                        // whatever is on the spit
    const float Fire = -390;                         // below the spit
    static readonly Picture campfire = new Collage("campfire", new(700, 1050), (Pictures.Campfire, 0, Fire, 700));
    readonly KnifeBoard board;
    readonly Item spit;
    readonly Flames flames;
    readonly Noise crackling;
    readonly Arm[] arms;                             // one at each end of the spit
    readonly Thing tower;                            // on his ear
    readonly (Food Food, Vessel Bowl, Cuttable Kind)[] rows;
    readonly (Character Friend, Vector2 Place)[] hideouts;
    int notes, gone;
    bool isRoasting;

    public Chopping(PizzaGame game) : base(game, Backgrounds.ForestClearing)
    {
        board = new(this, 0, 30, 700, look: campfire);
        flames = new(board, Pictures.CampfireFlames, Fire + 10, 190, 640, order: -1) { Heat = 0.8f };
        spit = new(board, Pictures.Spit, 0, 0, 880, order: 0) { HasShadow = false };
        crackling = new(spit, Loops.StoveFire);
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
        isRoasting = true;
        foreach (var arm in arms) arm.IsClosed = true;
        await board.CutsAll(rows.Select(static row => (row.Food, row.Bowl, row.Kind.Name)), then: bowl => Alongside(Balance(bowl)), apart: TakeApart);
        isRoasting = false;
        foreach (var arm in arms) Alongside(arm.DrawBack());
        board.Leave();
        Alongside(PlayATune());
        await Next();
    }

    protected override void Advance(float seconds)
    {
        if (!isRoasting) return;
        for (var i = 0; i < arms.Length; i++) arms[i].Creep(spit.ToScene((i - 0.5f) * 0.92f * spit.Width, 0), 1);
    }

    protected internal override void TidyUp()
    {
        tower.Remove();
        foreach (var arm in arms) arm.IsClosed = false;
    }

    async Task TakeApart(Food food)
    {
        food.ScaleTo(Large, 0.3f, ease: Ease.Back);
        for (var pop = 1; pop <= food.Looks.Length; pop++)
        {
            await Roast(food, pop);
            Game.PlayNote(Effects.Pop, notes++);
            food.Part = pop / (float)food.Looks.Length;
            flames.Punch(0.1f * pop, 0.4f);
            food.Hop(70 * pop, 0.35f);
            foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Hop(25 * pop, 0.35f);
        }
        await Vanish(food, hideouts[gone++]);
    }

    /// <summary>It gets rounder and rounder, and can't keep still. A touch is enough.</summary>
    async Task Roast(Food food, int pop)
    {
        const float seconds = 0.4f;
        var heat = 0f;
        await Any(OneOf<Thing>([food, board]).HeldFor(seconds, filling: Swell, doing: isHeld => crackling.IsOn = isHeld), OneOf<Thing>([food, board]).Pressed().TakesBack())
            .Saying(Voices.CookIt).Quietly(notes > 0);
        crackling.IsOn = false;
        for (; heat < 1; await After(0.02f)) Swell(MathF.Min(1, heat + 0.15f));
        (food.Turn, food.Scale) = (0, new(Large));
        Play(Effects.ToasterPop, speed: 0.8f + 0.2f * pop);
        Game.Celebration.Burst(food.Place, 6 * pop);

        void Swell(float part)
        {
            heat = part;
            food.Scale = Large * new Vector2(1 + 0.3f * part, 1 + 0.18f * part);
            food.Turn = 7 * part * MathF.Sin(40 * part);
        }
    }

    /// <summary>Off it flies, onto somebody who didn't expect that.</summary>
    async Task Vanish(Food food, (Character Friend, Vector2 Place) hideout)
    {
        Game.Celebration.Burst(food.Place, 12);
        Play(Effects.Whee, speed: 1.3f);
        await food.JumpOnto(hideout.Friend, hideout.Place.X, hideout.Place.Y, scale: 0.8f, height: 260);
        (food.Turn, food.Order) = (0, 6);
        Play(Effects.Boing);
        await hideout.Friend.Squash(0.1f, 0.2f);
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
