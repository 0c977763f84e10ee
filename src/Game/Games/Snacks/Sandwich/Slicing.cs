namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>Tomato, onion and cucumber roll between the jaws of a stag beetle, and whoever squeezes those has a slice.</summary>
sealed class Slicing : SlicingTable
{
    static readonly Worktop leaf = new(Pictures.Leaf.Recoloured(Palette.Leaf, Palette.Butter), Ware.Small(Palette.Cream, Pictures.LadybirdBowlFront), new(0, -350),
        new(780, -375), new(-780, -375), new(780, -110)) { Pipkin = -600 };
    readonly SandwichGame game;
    StagBeetle? beetle;

    public Slicing(SandwichGame game) : base(game, leaf, Cuttable.Tomato, Cuttable.Onion, Cuttable.Cucumber)
    {
        this.game = game;
        Board.Scale = new(1.5f);
    }

    protected override bool ComeAlone => true;

    protected override Task Steps()
    {
        beetle = new(this, game.Pipkin, game.Guest);
        Stand(guest: 600);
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
    }

    protected override Task Done(Vessel bowl) => game.Ladybird.LandOn(game.Ladybird.Parent == Game.Guest ? Game.Pipkin : Game.Guest, -20, 145);
}
