namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>
/// A butterfly tickles the rabbit in her sleep, and she swats at it: smack, with one paw, with the other, with both. It was the tomato. And in flower pots slices
/// become flowers.
/// </summary>
sealed class Slicing : SlicingTable
{
    static readonly Worktop slate = new(Pictures.Slate, VeggieBurgerGame.FlowerPot, new(0, -310),
        new(-825, -190), new(-550, -270), new(550, -270), new(825, -190)) { Pipkin = -370 };
    static readonly Cuttable cucumber = InBloom(Cuttable.Cucumber);
    readonly VeggieBurgerGame game;
    readonly Butterfly butterfly;

    public Slicing(VeggieBurgerGame game) : base(game, slate, InBloom(Cuttable.Tomato), InBloom(Cuttable.Onion), cucumber,
        InBloom(Cuttable.Capsicum).CutInto(Vegetables.CapsicumYellowCut1, Vegetables.CapsicumYellowCut2, Vegetables.CapsicumYellowCut3)) =>
        (this.game, butterfly) = (game, new(this, 0, -250));

    static Cuttable InBloom(Cuttable kind) => kind.Diced(Flower.Of(kind.Slice));

    protected override async Task Steps()
    {
        game.Guest.MoveTo(0, 150);
        game.Guest.Sleep();
        game.Frog.Position = VeggieBurgerGame.AtFence with { X = 305 };      // no flower grows before him
        Alongside(game.Snail.Enter());
        await base.Steps();
    }

    protected override async Task Apart(Food food)
    {
        var (swats, high) = (0, new Vector2(0, food.Extent.Y + 20));
        butterfly.FlyTo(Board.Place + high + new Vector2(0, 0.3f * food.Height));
        await Each(Enumerable.Repeat<Thing>(butterfly, food.Looks.Length), left =>
            Any([butterfly.Pressed(), .. new Thing[] { food, Board }.Select(near => near.PressedFor<Thing>(() => butterfly).TakesBack())])
                .Saying(Voices.PressIt).Quietly(left.Count < food.Looks.Length), async _ =>
            {
                await Until(() => !food.IsJumping);
                var isLast = ++swats == food.Looks.Length;
                butterfly.FlyTo(isLast ? game.Guest.ToScene(0, 210) : food.Place + high);
                await Swat(food, isLast ? [game.Guest.Left, game.Guest.Right] : [swats % 2 == 0 ? game.Guest.Right : game.Guest.Left]);
                Cut(food);
                if (isLast) foreach (var bowl in Bowls) bowl.Hop(40, 0.35f);
            }, inTurn: true);
        Play(Effects.Snore);
    }

    protected override Standing Idle() => Allow(butterfly.Pressed().TakesBack(), () => butterfly.FlyTo(butterfly.Place.X < 0 ? new(300, 250) : new(-150, 350)));

    async Task Swat(Food food, Arm[] arms)
    {
        foreach (var arm in arms) Alongside(Smack(arm));
        await After(0.15f);
        Play(Effects.Drum, speed: 0.9f + 0.2f * arms.Length);
        game.Celebration.Burst(food.Place, 5 * arms.Length);

        async Task Smack(Arm arm)
        {
            await arm.Poke(food.Place, 0.15f);
            await arm.DrawBack();
        }
    }

    protected override void Sliced(Food food)
    {
        game.Snail.SetOut();
        if (food.Looks == cucumber.Looks) Alongside(game.Holiday.Cool(food.Place));
    }

    /// <summary>A flower bed, and nobody hides behind it.</summary>
    protected override Task Finish()
    {
        Board.Leave();
        return InARow(Bowls.Index(), 0.08f, async pot => await pot.Item.MoveTo(380 * (pot.Index - 1.5f), -330));
    }
}
