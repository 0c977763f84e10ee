namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>Tomato, onion and cucumber come to the table as beetles, larger than anybody's head, and the dots on their backs are slices.</summary>
sealed class Slicing(SandwichGame game) : SlicingTable(game, leaf, kinds)
{
    static readonly Cuttable[] kinds = [.. new[] { Cuttable.Tomato, Cuttable.Onion, Cuttable.Cucumber }.Select(static kind => kind.CutInto(kind.Whole, kind.Whole))];
    static readonly Worktop leaf = new(Pictures.Leaf.Recoloured(Palette.Leaf, Palette.Butter), Ware.Small(Palette.Cream, Pictures.LadybirdBowlFront), new(-150, -330),
        new(808, -385), new(-808, -385), new(528, -385)) { Pipkin = -590 };

    int unmasked;

    protected override bool ComeAlone => true;
    protected internal override View View => View.Closer;

    protected override Task Steps()
    {
        Board.Scale = new(1.8f);                      // among beetles everybody is small
        Stand(guest: 590);
        Alongside(Game.Guest.Enter());
        return base.Steps();
    }

    protected override async Task Apart(Food food)
    {
        var beetle = new Beetle(food, kinds.First(kind => kind.Looks == food.Looks).Slice);
        await Each(beetle.Dots, left => Any(OneOf(left).Pressed(), OneOf(left).MeantBy(food, food.Parent!)).Saying(Voices.PressIt).Quietly(left.Count < beetle.Dots.Length),
            async dot =>
            {
                await Until(() => !food.IsJumping);
                beetle.Lose(dot);
                Cut(food);
                await After(0.16f);
            }, inTurn: true);
        beetle.Unmask(this, new(185 * (unmasked++ - 1), -90));
    }

    protected override Task Done(Vessel bowl) => game.Ladybird.LandOn(game.Ladybird.Parent == Game.Guest ? Game.Pipkin : Game.Guest, -20, 145);
}
