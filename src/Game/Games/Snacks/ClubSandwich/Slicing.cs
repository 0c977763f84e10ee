namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>Ice in the window is a xylophone that cuts: a finger lets it fall, bar by bar or all along. And the penguin has another summit to practise on.</summary>
sealed class Slicing : SlicingTable
{
    static readonly Worktop floe = new(Pictures.IceFloe, Ware.Small(Palette.Steel, Pictures.WoollyBowlFront), new(0, -310),
        new(-800, -130), new(-540, -350), new(540, -350), new(800, -130)) { Pipkin = -480 };
    readonly Icicle[] icicles;
    readonly Practice practice;
    int played;

    public Slicing(ClubSandwichGame game) : base(game, floe, Cuttable.Tomato, Cuttable.Chili, Cuttable.Onion, Cuttable.Cucumber) =>
        (icicles, practice) = ([new(this, 0), new(this, 1), new(this, 2)], new(game, Bowls.Length));

    protected override async Task Steps()
    {
        Stand(guest: 480);
        await Game.Guest.Enter();                    // it is he who pulls the rope
        await base.Steps();
    }

    protected override async Task Apart(Food food)
    {
        await Each(icicles, left => Any(OneOf(left).Played(), food.PressedFor(() => left[0]).TakesBack()).Saying(Voices.CutIt).Quietly(played > 0), async icicle =>
        {
            await Until(() => !food.IsJumping);
            await icicle.Fall(food.ToScene(food.Width * (0.5f - (played % 3 + 1) / 4f), 0), played / 3);
            played++;
            Cut(food);
        }, inTurn: true);
    }

    protected override Standing Idle() => Allow(OneOf(icicles).Played().TakesBack(), static icicle => icicle.Ring());

    protected override Task Done(Vessel bowl) => practice.Climb(bowl);
}
