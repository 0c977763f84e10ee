namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>
/// Still in the forest, and nearer to the fire: a tent is lit up, and a shadow theatre. What is held before the light is a giant, and two paws are an animal on the cloth,
/// another one each time, which snaps it to pieces. At last all of it has flown off, and is found on somebody's head. The fox collects one slice of each on his ear.
/// </summary>
sealed class Chopping : Panel<PizzaGame>
{
    internal static readonly Cuttable
        Capsicum = new(Voices.Pepper, 190, Vegetables.CapsicumRed, Vegetables.CapsicumRedSlice, Vegetables.CapsicumRedCut1, Vegetables.CapsicumRedCut2),
        Chili = new(Voices.Chili, 230, Green(Vegetables.ChiliRed), Green(Vegetables.ChiliRedSlice), Green(Vegetables.ChiliRedCut1), Green(Vegetables.ChiliRedCut2)),
        Carrot = new(Voices.Carrot, 230, Vegetables.Carrot, Vegetables.CarrotSlice, Vegetables.CarrotCut1, Vegetables.CarrotCut2);
    const float Large = 1.7f, Giant = 2;             // in the child's hand, and its shadow
    const float Fire = -390, Low = 20;               // the fire is below the middle of the tent
    static readonly Picture campfire = new Collage("campfire", new(700, 1050), (Pictures.Campfire, 0, Fire, 400));
    static readonly Palette[] colours = [Palette.Leaf, Palette.Plum, Palette.Teal, Palette.Red];         // of the tent, after each
    readonly KnifeBoard board;
    readonly Flames flames;
    readonly Image tent;
    readonly ShadowAnimal animal;
    readonly Thing tower;                            // on his ear
    readonly (Food Food, Vessel Bowl, Cuttable Kind)[] rows;
    readonly (Character Friend, Vector2 Place)[] hideouts;
    int notes, gone;

    public Chopping(PizzaGame game) : base(game, Backgrounds.ForestClearing)
    {
        board = new(this, 0, 30, 700, look: campfire);
        tent = new(board, Pictures.Tent, 0, Low, 760, order: -2);
        Grow(0.86f);
        flames = new(board, Pictures.CampfireFlames, Fire + 10, 190, 640, order: -1) { Heat = 0.3f };
        animal = new(board, -230, -20, order: 9);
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
        await board.CutsAll(rows.Select(static row => (row.Food, row.Bowl, row.Kind.Name)), then: bowl => Alongside(Balance(bowl)), apart: TakeApart);
        board.Leave();
        Alongside(PlayATune());
        await Next();
    }

    protected internal override void TidyUp() => tower.Remove();

    /// <summary>Snap, snap, snap: wherever the child touches the tent. Then it is in no danger any more.</summary>
    async Task TakeApart(Food food)
    {
        food.ScaleTo(Giant, 0.3f, ease: Ease.Back);
        for (var bite = 1; bite <= food.Looks.Length; bite++)
        {
            await OneOf<Thing>([food, board]).Pressed().Saying(Voices.CutIt).Quietly(notes > 0);
            Alongside(animal.Snap());
            Game.PlayNote(Effects.Pop, notes++);
            food.Part = bite / (float)food.Looks.Length;
            food.Punch(0.1f * bite, 0.3f);
            flames.Punch(0.1f * bite, 0.4f);
            foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Hop(25 * bite, 0.35f);
        }
        food.ScaleTo(Large, 0.2f);
        animal.Change();
        tent.Picture = Pictures.Tent.Recoloured(Palette.Red, colours[gone]);
        if (gone == rows.Length - 1) Alongside(LiftTent());
        else Grow(0.94f + 0.08f * gone);
        await Vanish(food, hideouts[gone++]);
    }

    /// <summary>On its foot. So large an animal needs room.</summary>
    void Grow(float size)
    {
        tent.MoveTo(0, Low + 0.5f * tent.Height * (size - 1), 0.3f);
        tent.ScaleTo(size, 0.3f, ease: Ease.Back);
    }

    /// <summary>All that was in it is a mouse.</summary>
    async Task LiftTent()
    {
        Play(Effects.WhooshIn);
        tent.Wobble(8, 0.9f);
        await tent.JumpTo(tent.Position, 230, 0.9f);
        Play(Effects.DropSoft);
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
