namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>
/// Four vegetables lie in the high grass, and Pipkin drives the mower to and fro, over all of them, wherever the child wants him. At each pass it throws slices up. In
/// flower pots they become flowers. The hedgehog sleeps on, and some of it sticks on him.
/// </summary>
sealed class Slicing : Panel<VeggieBurgerGame>
{
    const float Apart = 320, First = -440, Lane = -285, Garage = -790;         // from one to the next, and where the mower drives and waits
    const float Pass = 170, Near = 200;              // how long a pass over one of them is at least, and how near the mower is to it then
    static readonly Cuttable[] kinds =
    [
        InBloom(Cuttable.Tomato), InBloom(Cuttable.Onion), InBloom(Cuttable.Cucumber),
        InBloom(Cuttable.Capsicum).CutInto(Vegetables.CapsicumYellowCut1, Vegetables.CapsicumYellowCut2, Vegetables.CapsicumYellowCut3),
    ];
    readonly Food[] foods;
    readonly Vessel[] pots;
    readonly List<Image> grass = [];
    readonly Item mower;
    readonly Noise engine;
    readonly Particles blades;
    float before = Garage;                           // where the mower was
    int spiked, bumps;

    public Slicing(VeggieBurgerGame game) : base(game)
    {
        _ = new Image(this, Pictures.Lawn, 20, -285, 1700, order: -3) { IsFixed = true, Scale = new(1, 0.58f) };
        foods = [.. kinds.Select((kind, i) => new Food(this, kind.Whole, First + Apart * i, Lane, MathF.Min(1.4f * kind.Width, Apart)) { Looks = kind.Looks })];
        pots = [.. foods.Select(food => new Vessel(this, VeggieBurgerGame.FlowerPot, food.Position.X, -365, 290, order: 3))];
        mower = new(this, Pictures.Mower, Garage, Lane + 40, 410, order: 6);
        (engine, blades) = (new(mower, Loops.MixerMotor), new(this, Sprays.Chips(Vegetables.BasilLeaf) with { Width = (50, 26), Speed = (300, 700) }, order: 9));
        for (var x = First - 130; x < 720; x += 95) grass.Add(new(this, Pictures.Grass, x, -390, 150, order: 5) { LetsPressesThrough = true });
        ComeLater([mower, .. foods, .. pots]);
    }

    static Cuttable InBloom(Cuttable kind) => kind.Diced(Flower.Of(kind.Slice));

    protected override async Task Steps()
    {
        var driver = Game.Pipkin;
        driver.PutOn(mower, -58, 132);
        (driver.Scale, driver.Order) = (new(0.78f), -1);
        Game.Guest.MoveTo(0, 150);
        Game.Guest.Sleep();
        Game.Frog.Position = VeggieBurgerGame.AtFence with { X = 305 };
        Alongside(Game.Snail.Enter());
        Alongside(mower.Enter());
        await Enter(foods);
        for (var left = foods.ToList(); left.Count > 0; left.RemoveAll(static food => food.Part >= 1))
        {
            var touched = await Any([.. left.Select(food => mower.RubbedOn(food, Pass)), OneOf<Thing>([mower, .. left]).Pressed().TakesBack()])
                .Saying(left[0].Part == 0 ? kinds[Array.IndexOf(foods, left[0])].Name : Voices.CutIt).Quietly(left[0].Part > 0);
            var food = touched as Food ?? left.MinBy(food => Vector2.Distance(food.Place, mower.Place))!;
            if (Vector2.Distance(food.Place, mower.Place) > Near) mower.MoveTo(food.Position.X, Lane + 40, 0.2f, ease: Ease.InOut);      // the next touch needn't wait for it
            Cut(food);
            if (food.Part >= 1 && left.Count > 1) Bump(++bumps);         // at last he gets off
        }
        Game.Play(Effects.Whee);
        driver.ComeBack(Game, -370);
        driver.Hop(160, 0.5f);
        await mower.SlideTo(1250, 0.4f, ease: Ease.In).AndGone();
        foreach (var food in foods) food.MoveTo(food.Position.X, Lane + 130, 0.3f, ease: Ease.Back);       // there are pots before them now
        await InARow(pots, 0.06f, static pot => pot.PopUp());
        await Each(foods, left => Any(OneOf(left).Played(), OneOf(left).DroppedOn(pots).TakesBack()).Saying(Voices.PutItIn).Quietly(left.Count < foods.Length), async food =>
        {
            var pot = pots[Array.IndexOf(foods, food)];
            await pot.Catches(food);
            food.IsVisible = false;
            Cheer(pot);
            await new Flower(pot, food.Picture).Grow();
        });
        await Next();
    }

    protected internal override void TidyUp() => Game.Pipkin.ComeBack(Game, -370);

    /// <summary>What is left of it is a bump in the lawn. Pipkin flies out of his seat, each time higher, and from the second time over and over.</summary>
    void Bump(int times)
    {
        const float seconds = 0.25f;
        Play(Effects.Boing, speed: 1.3f - 0.15f * times);
        Game.Pipkin.Hop(110 * times, seconds * (1 + times));
        Game.Pipkin.Turn = 0;
        Game.Pipkin.TurnTo(-360 * (times - 1), seconds * (1 + times), ease: Ease.Linear);
    }

    void Cut(Food food)
    {
        food.TakeNextLook();
        Play(Effects.Slice, speed: 1 + 0.3f * food.Part);
        food.Hop(40 + 130 * food.Part, 0.35f);       // what is left of it flies higher each time
        food.Squash(0.12f, 0.35f);
        Game.Celebration.Burst(food.Place, 6);
        blades.Burst(10, food.Place);
        Game.Snail.SetOut();
        if (food == foods[2]) Alongside(Game.Holiday.Cool(food.Place));          // the cucumber
        else Alongside(Passing(new Spiked(Game.Guest, kinds[Array.IndexOf(foods, food)].Slice, spiked++)).FlyFrom(food.Place));
    }

    /// <summary>Wherever it has stopped, it looks at what is left.</summary>
    void LookRound()
    {
        var way = float.PositiveInfinity;            // to the nearest
        foreach (var food in foods)
            if (food.Part < 1 && MathF.Abs(food.Position.X - before) < MathF.Abs(way)) way = food.Position.X - before;
        if (float.IsFinite(way) && MathF.Abs(way) > Near) mower.Scale = new(MathF.Sign(way), 1);
    }

    /// <summary>It drives on the lawn, wherever the finger goes, and no grass stays high behind it.</summary>
    protected override void Advance(float seconds)
    {
        if (Game.Loop.Pointer.Held == mower) (mower.Position, mower.IsOnTop) = (mower.Position with { Y = Math.Clamp(mower.Position.Y, Lane - 30, Lane + 70) }, false);
        var way = mower.Position.X - before;
        before = mower.Position.X;
        engine.IsOn = MathF.Abs(way) > 60 * seconds;
        if (!engine.IsOn)
        {
            if (Game.Loop.Pointer.Held != mower) LookRound();
            return;
        }
        mower.Scale = new(MathF.Sign(way), 1);
        if (before < First - 240) return;            // it is still coming
        foreach (var tuft in grass.Where(tuft => tuft.Scale.Y == 1 && MathF.Abs(tuft.Position.X - before) < 110))
        {
            blades.Burst(4, tuft.Place);
            tuft.ScaleTo(new Vector2(1, 0), 0.12f);
        }
    }
}
