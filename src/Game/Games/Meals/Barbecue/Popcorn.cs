namespace Pipkin.Games.Meals.Barbecue;

/// <summary>
/// Who needs a fire with a dragon who has eaten chili? He is as large as he feels, and redder with every bite. A stump is full of corn, and at each breath
/// of his a cob goes off.
/// </summary>
sealed class Popcorn : Thing
{
    // The upper rows are shorter, and no two kernels lie alike.
    static readonly Picture heap = new Collage("heap of popcorn", new(760, 440), [.. from row in Enumerable.Range(0, 4) from i in Enumerable.Range(0, 6 - row)
        select (Pictures.Popcorn, 118 * (i - (5 - row) / 2f), 78f * row - 130 + 22 * (i * 5 % 3), 170f + 15 * (i % 3))]);
    // In one piece: nobody bites a bone off alone.
    static readonly Picture onTheBone = new Collage("chicken on the bone", new(800, 360), (Mains.Bone, 275, 21, 244), (Pictures.BreastGolden, 0, 0, 610));
    static readonly Spray shower = new(Pictures.Popcorn) { Width = (60, 80), Life = (0.8f, 1.3f), Speed = (600, 1100), Direction = 90, Spread = 90, Area = new(120, 10) };
    /// <summary>As high as the picture, with burnt sugar running down from its peak.</summary>
    public static readonly Picture Mountain = Heaped();
    // What is grilled with it is seen as soon as the chicken is gone.
    static readonly (Picture Picture, float X, float Y, float Width, float Turn)[] bed =
    [
        (Vegetables.LettuceLeaf, -390, 0, 250, 75), (Vegetables.LettuceLeaf, 390, 0, 250, -75), (Vegetables.LettuceLeaf, -180, -20, 250, 140),
        (Vegetables.LettuceLeaf, 190, -20, 250, -140),
        (Pictures.CornCob, -270, 45, 330, 12), (Mains.HotdogSausageBrown, 255, 45, 330, -10), (Pictures.CornCob, 30, 55, 320, -8),
        (Vegetables.CapsicumRedSlice, -130, -10, 170, 0), (Mains.HotdogSausageBrown, 20, -25, 320, 6), (Vegetables.CapsicumYellowSlice, 185, -20, 165, 20),
    ];
    const int Most = 7;                              // cobs
    static readonly Vector2 dish = new(-95, -325);
    readonly BarbecueGame game;
    readonly Vessel stump;
    readonly Stack<Image> cobs;
    readonly Image[] sides;
    readonly Content popped;
    readonly Particles bang;
    Thing? plate;
    Tasting? chicken;
    Heat? heat;

    public Popcorn(BarbecueGame game) : base(game)
    {
        (this.game, IsFixed) = (game, true);
        stump = new(this, Ware.Bowl(Palette.Cream, Pictures.StumpFront), -215, -35, 470);
        cobs = new(Enumerable.Range(0, Most).Select(i => (Row: i / 4, Aside: i % 4 - 1.5f + i / 4 * 0.5f)).Select(spot =>
            new Image(stump.Inside, Pictures.CornCob, 84 * spot.Aside, 150 - 38 * spot.Row - 9 * MathF.Abs(spot.Aside), 250, order: spot.Row) { Turn = 90 - 9 * spot.Aside }));
        _ = new Image(this, BarbecueGame.Plate, dish.X, dish.Y - 40, 1150, order: 30) { LetsPressesThrough = true };
        sides = [.. bed.Select(one => new Image(this, one.Picture, dish.X + one.X, dish.Y - 25 + one.Y, one.Width, order: 30)
            { Turn = one.Turn, Scale = new(1, 0.8f), LetsPressesThrough = true })];
        popped = stump.Heap(heap, 1);
        bang = new(this, shower, stump.Position.X, 70, order: 3);
    }

    static Picture Heaped()
    {
        Picture corn = Pictures.Popcorn;
        return new Collage("mountain of popcorn", new(900, 780),
        [
            .. from row in Enumerable.Range(0, 6) from i in Enumerable.Range(0, row + 1)
                select (corn, 138 * (i - row / 2f), 265f - 108 * row + 20 * (i * 5 % 3), 200f + 15 * (i % 3)),
            (Pictures.Caramel, 0, 75, 660),
            (corn, -95, 235, 135), (corn, 75, 190, 150), (corn, -165, 70, 150), (corn, -25, 60, 140), (corn, 130, 50, 150), (corn, 0, 315, 145),
            .. from i in Enumerable.Range(0, 6) select (corn, 142 * (i - 2.5f), -305f + 26 * (i * 5 % 3), 175f),
        ]);
    }

    /// <summary>Two more pieces of chicken, with all that the child has laid on its own.</summary>
    Thing Serve()
    {
        plate = new(this, dish.X, dish.Y + 45, order: 31) { Scale = new(0.94f) };
        _ = new Particles(plate, Sprays.Steam, y: 120, order: -1) { Flows = true };      // straight from the fire
        foreach (var (own, side) in game.Breasts.Zip((int[])[-1, 1]))
        {
            var breast = new Image(plate, onTheBone, 170 * side, -50 * side, 780, order: side + 1);
            _ = new Image(breast, Pictures.GrillStripes, width: 595, order: 1);
            Strew(breast, own, 595 / own.Width);
        }
        Strew(plate, game.Dish, 1.3f);
        return plate;
    }

    static void Strew(Thing food, Thing own, float size)
    {
        foreach (var bit in own.Children.OfType<Bit>()) _ = new Image(food, bit.Picture, size * bit.Position.X, size * bit.Position.Y, size * bit.Width, order: 3);
    }

    /// <summary>Not before the child has garnished its chicken.</summary>
    public Task Come()
    {
        (chicken, heat) = (Tasting.Of(Serve(), null), new(game.Guest));
        _ = new Tent(this, game.Pipkin, -670, 60);
        game.Glass.PutOn(this, -815, -385);           // for later: he needs nothing to drink, he says
        (game.Glass.IsVisible, game.Glass.Order) = (true, 32);
        game.Glass.Empty();
        game.Drink.StandAt(1);
        return this.DropIn();
    }

    /// <summary>How many there are.</summary>
    public int Cobs => cobs.Count;
    public Vector2 Corn => stump.Place;

    /// <summary>Pop, pop, pop! Some of it lands where it should.</summary>
    public async Task Pop(Character friend)
    {
        var cob = cobs.Pop();
        cob.Wobble(14, 0.4f);
        Alongside(heat!.Climb(1 - cobs.Count / (float)Most));
        await game.SpitFire(cob.Place, 2);
        cob.IsVisible = false;
        GoOff(1 - cobs.Count / (Most + 1f));
        Alongside(chicken!.Give(friend == game.Guest ? game.Pipkin : game.Guest, null));      // salty, with some of that
        await InARow(Enumerable.Range(0, 3), 0.12f, i =>
            friend.Swallow(new Image(this, Pictures.Popcorn, stump.Position.X + 60 * i - 60, 100, 120, order: 4) { LetsPressesThrough = true }, 200, 0.5f));
        await friend.Munch();
    }

    /// <summary>All that was left at the bottom, and on the plate. The kettle boils on.</summary>
    public async Task Overflow()
    {
        GoOff(1);
        this.Squash(0.2f);
        Alongside(InARow([plate!, .. sides.Where(static side => side.Picture != Vegetables.LettuceLeaf)], 0.07f, food => Alongside(game.Guest.Swallow(food, 200, 0.6f))));
        heat!.Boil();
        Alongside(new Image(game.Pipkin, Pictures.Popcorn, 0, 0.85f * game.Pipkin.Extent.Y, 150, order: 3).PopUp());
        foreach (var side in (int[])[-1, 1]) Alongside(new Image(game.Guest, Pictures.Popcorn, 78 * side, 172, 92, order: 3).PopUp());
        await After(0.2f);
    }

    /// <summary>Now he does want what the child has mixed for him, and all of it. Psssh!</summary>
    public async Task Cool()
    {
        await After(0.8f);
        Alongside(heat!.Sink());
        await game.Guest.Drink(game.Glass, game.Straws[0]);
    }

    void GoOff(float part)
    {
        for (var i = 0; i < 4; i++) Play(Effects.Pop, speed: 0.8f + 0.15f * i, delay: 0.07f * i);
        bang.Burst(16);
        stump.Squash(0.12f);
        popped.StandAt(part);
    }
}
