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
    static readonly Picture[] flavours = [.. ((Palette[])[Palette.Pink, Palette.Mist, Palette.Butter, Palette.Pistachio, Palette.Lilac])
        .Select(static colour => Pictures.Popcorn.Recoloured(Palette.Cream, colour))];
    // As wide as the meadow.
    static readonly Picture snow = new Collage("snow of popcorn", new(2100, 720), [.. from row in Enumerable.Range(0, 5) from i in Enumerable.Range(0, 16)
        select ((2 * row + i) % 3 == 0 ? flavours[(row + i) % flavours.Length] : Pictures.Popcorn,
            136 * (i - 7.5f) + 60 * (row % 2), 215f - 105 * row + 24 * (i * 5 % 3), 185f + 20 * (i % 3))]);
    const float Deep = -850, Flake = 42;             // where all of it lies below the picture, and how much comes down at once
    const int Most = 8;
    static readonly Vector2 dish = new(-95, -325);
    readonly BarbecueGame game;
    readonly Vessel stump;
    readonly Stack<Image> cobs;
    readonly Content popped;
    readonly Particles bang;
    readonly Particles sky;
    readonly Image drift;
    Thing? plate;
    Tasting? chicken;
    Heat? heat;
    int fallen;

    public Popcorn(BarbecueGame game) : base(game)
    {
        (this.game, IsFixed) = (game, true);
        stump = new(this, Ware.Bowl(Palette.Cream, Pictures.StumpFront), -215, -35, 470);
        cobs = new(Enumerable.Range(0, 5).Select(i =>
            new Image(stump.Inside, Pictures.CornCob, 70 * (i - 2), 114 - 11 * Math.Abs(i - 2), 250, order: i % 2) { Turn = 90 - 8 * (i - 2) }));
        _ = new Image(this, BarbecueGame.Plate, dish.X, dish.Y - 40, 1150, order: 30) { LetsPressesThrough = true };
        foreach (var (x, turn) in ((float, float)[])[(-390, 75), (390, -75), (-180, 140), (190, -140)])
            _ = new Image(this, Vegetables.LettuceLeaf, dish.X + x, dish.Y - 10 - MathF.Abs(turn) / 5, 250, order: 30)
                { Turn = turn, Scale = new(1, 0.8f), LetsPressesThrough = true };
        popped = stump.Heap(heap, 1);
        bang = new(this, shower, stump.Position.X, 70, order: 3);
        sky = new(this, shower with { Spread = 360, Speed = (250, 750), Width = (70, 120) }, order: 46);
        drift = new(this, snow, 0, Deep, 2100, order: 40) { LetsPressesThrough = true };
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
        Alongside(heat!.Climb(1 - cobs.Count / 5f));
        await game.SpitFire(cob.Place, 2);
        cob.IsVisible = false;
        GoOff(1 - cobs.Count / 6f);
        for (var bite = 0; bite < 3; bite++) Alongside(chicken!.Give(friend == game.Guest ? game.Pipkin : game.Guest, null));      // salty, with some of that
        await InARow(Enumerable.Range(0, 3), 0.12f, i =>
            friend.Swallow(new Image(this, Pictures.Popcorn, stump.Position.X + 60 * i - 60, 100, 120, order: 4) { LetsPressesThrough = true }, 200, 0.5f));
        await friend.Munch();
    }

    /// <summary>All that was left at the bottom, and on the plate. The kettle boils on, and wherever the finger taps a rocket goes off.</summary>
    public async Task Overflow()
    {
        GoOff(1);
        this.Squash(0.2f);
        Alongside(game.Guest.Swallow(plate!, 200, 0.6f));
        heat!.Boil();
        Alongside(new Image(game.Pipkin, Pictures.Popcorn, 0, 0.85f * game.Pipkin.Extent.Y, 150, order: 3).PopUp());
        foreach (var side in (int[])[-1, 1]) Alongside(new Image(game.Guest, Pictures.Popcorn, 78 * side, 172, 92, order: 3).PopUp());
        await InARow((Vector2[])[new(-640, 400), new(-120, 330), new(-380, 440)], 0.25f, Shoot);
        Alongside(Obey());
    }

    async Task Obey()
    {
        for (var pointer = Scene.Loop.Pointer; ;)
        {
            await pointer.NextTouch();
            Alongside(Shoot(pointer.Place));
        }
    }

    /// <summary>Out of his mouth, up to there, and it snows popcorn until only faces look out.</summary>
    async Task Shoot(Vector2 place)
    {
        var (mouth, flavour) = (game.Guest.Mouth, flavours[fallen++ % flavours.Length]);
        var way = place - mouth;
        game.Guest.OpenMouth(0.4f);
        Play(Effects.Whistle, volume: 0.5f, speed: 0.9f + 0.1f * (fallen % 5));
        var rocket = new Image(this, Interface.Flame, width: 150, order: 45)
            { Position = ToLocal(mouth), Turn = -float.RadiansToDegrees(MathF.Atan2(way.X, way.Y)), LetsPressesThrough = true };
        await rocket.MoveTo(ToLocal(place), 0.3f).AndGone();
        Play(Effects.StarBurst);
        for (var i = 0; i < 3; i++) Play(Effects.Pop, speed: 0.8f + 0.15f * i, delay: 0.07f * i);
        sky.Burst(22, ToLocal(place), flavour);
        await After(0.5f);
        drift.MoveTo(0, Deep + Flake * Math.Min(Most, fallen), 0.4f, ease: Ease.Back);
    }

    void GoOff(float part)
    {
        for (var i = 0; i < 4; i++) Play(Effects.Pop, speed: 0.8f + 0.15f * i, delay: 0.07f * i);
        bang.Burst(16);
        stump.Squash(0.12f);
        popped.StandAt(part);
    }
}
