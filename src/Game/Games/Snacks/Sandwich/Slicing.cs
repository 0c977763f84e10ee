namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>Tomato, onion and cucumber roll between the jaws of a stag beetle, and whoever squeezes those stamps out stars, daisies and butterflies.</summary>
sealed class Slicing : SlicingTable
{
    static readonly Worktop leaf = new(Pictures.Leaf.Recoloured(Palette.Leaf, Palette.Butter), Ware.Small(Palette.Cream, Pictures.LadybirdBowlFront), new(0, -350),
        new(760, -395), new(-780, -375), new(780, -50)) { Pipkin = -600 };
    static readonly Cuttable[] kinds =
    [
        new(Voices.Tomato, 245, Vegetables.Tomato, Pictures.TomatoStar, Vegetables.TomatoCut1, Vegetables.TomatoCut2),
        new(Voices.Onion, 260, Vegetables.Onion, Pictures.OnionDaisy, Vegetables.OnionCut1, Vegetables.OnionCut2),
        new(Voices.Cucumber, 340, Vegetables.Cucumber, Pictures.CucumberButterfly, Vegetables.CucumberCut1, Vegetables.CucumberCut2),
    ];
    readonly SandwichGame game;
    StagBeetle? beetle;
    int sliced;                                      // vegetables

    public Slicing(SandwichGame game) : base(game, leaf, kinds)
    {
        this.game = game;
        Board.Scale = new(1.5f);
    }

    protected override bool ComeAlone => true;

    protected override Task Steps()
    {
        beetle = new(this, game.Pipkin, game.Guest);
        Stand(guest: 555);
        Alongside(game.Guest.Enter());
        return base.Steps();
    }

    protected override async Task Apart(Food food)
    {
        foreach (var cut in food.Looks.Index())
        {
            await beetle!.Squeezed(food).Saying(Voices.PressIt).Quietly(cut.Index > 0);
            await Until(() => !food.IsJumping);
            await beetle.Snap();
            Cut(food);
        }
        // One of them flies off, and a dog never misses.
        Alongside(game.Guest.Swallow(new Image(this, kinds[sliced++].Slice, food.Place.X, food.Place.Y, 130, order: 9) { LetsPressesThrough = true }));
    }

    protected override Task Finish()
    {
        foreach (var bowl in Bowls) bowl.Order = beetle!.Order + 1;
        Alongside(beetle!.Clap());
        return base.Finish();
    }

    protected override Task Done(Vessel bowl) => game.Ladybird.LandOn(game.Ladybird.Parent == Game.Guest ? Game.Pipkin : Game.Guest, -20, 145);
}
