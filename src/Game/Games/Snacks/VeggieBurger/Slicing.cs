namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>Whatever lies on the lawn is mown: to and fro drives the mower, and throws out slices. In flower pots they become flowers. The rabbit sleeps on.</summary>
sealed class Slicing : SlicingTable
{
    const float Far = 330;                           // from the middle to where it turns
    static readonly Worktop lawn = new(Pictures.Lawn, VeggieBurgerGame.FlowerPot, new(0, -310),
        new(-825, -190), new(-550, -270), new(550, -270), new(825, -190)) { Pipkin = -370 };
    static readonly Cuttable cucumber = InBloom(Cuttable.Cucumber);
    readonly VeggieBurgerGame game;
    readonly Item mower;
    readonly Noise engine;
    readonly Particles grass;
    int ways;

    public Slicing(VeggieBurgerGame game) : base(game, lawn, InBloom(Cuttable.Tomato), InBloom(Cuttable.Onion), cucumber,
        InBloom(Cuttable.Capsicum).CutInto(Vegetables.CapsicumYellowCut1, Vegetables.CapsicumYellowCut2, Vegetables.CapsicumYellowCut3))
    {
        (this.game, mower) = (game, new(this, Pictures.Mower, -Far, -225, 380, order: 8) { IsLoose = false });
        (engine, grass) = (new(mower, Loops.MixerMotor), new(this, Sprays.Chips(Vegetables.BasilLeaf) with { Width = (50, 26), Speed = (300, 700) }, order: 9));
        Board.Scale = new(1.2f);
        ComeLater(mower);
    }

    static Cuttable InBloom(Cuttable kind) => kind.Diced(Flower.Of(kind.Slice));

    protected override async Task Steps()
    {
        game.Guest.MoveTo(0, 150);
        game.Guest.Sleep();
        game.Frog.Position = VeggieBurgerGame.AtFence with { X = 305 };      // no flower grows before him
        Alongside(game.Snail.Enter());
        Alongside(mower.Enter());
        await base.Steps();
    }

    protected override Task Apart(Food food) => Each(Enumerable.Repeat<Thing>(mower, food.Looks.Length), left =>
        Any([mower.Pressed(), .. new Thing[] { food, Board }.Select(near => near.PressedFor<Thing>(() => mower).TakesBack())])
            .Saying(Voices.CutIt).Quietly(left.Count < food.Looks.Length), async _ =>
        {
            await Until(() => !food.IsJumping);
            await Mow(food);
        }, inTurn: true);

    protected override Standing Idle() => Allow(mower.Pressed().TakesBack(), () => mower.Shake(8, 0.4f));

    /// <summary>Over it, turn, and ready for the way back.</summary>
    async Task Mow(Food food)
    {
        var side = ways++ % 2 == 0 ? 1 : -1;
        engine.IsOn = true;
        Play(Effects.WhooshIn, speed: 0.8f + 0.05f * ways);
        await mower.MoveTo(0, mower.Position.Y + 25, 0.13f, ease: Ease.In);
        Cut(food);
        game.Celebration.Burst(food.Place, 6);
        grass.Burst(10, food.Place);
        await mower.MoveTo(Far * side, mower.Position.Y - 25, 0.15f, ease: Ease.Out);
        mower.Scale = new(-side, 1);
        engine.IsOn = false;
    }

    protected override void Sliced(Food food)
    {
        game.Snail.SetOut();
        if (food.Looks == cucumber.Looks) Alongside(game.Holiday.Cool(food.Place));
    }

    /// <summary>A flower bed, and nobody hides behind it.</summary>
    protected override Task Finish()
    {
        mower.Leave();
        Board.Leave();
        return InARow(Bowls.Index(), 0.08f, async pot => await pot.Item.MoveTo(380 * (pot.Index - 1.5f), -330));
    }
}
