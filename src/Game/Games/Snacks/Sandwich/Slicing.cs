namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>Tomato, onion and cucumber are pulled apart by three who are very small and very strong. Each takes a slice for the trouble.</summary>
sealed class Slicing(SandwichGame game) : SlicingTable(game, tree, kinds)
{
    static readonly Cuttable[] kinds = [Cuttable.Tomato, Cuttable.Onion, Cuttable.Cucumber];
    static readonly Worktop tree = new(Pictures.TreeSlice, Ware.Small(Palette.Cream, Pictures.LadybirdBowlFront), new(-330, -150),
        new(350, -330), new(770, -230), new(500, 40));

    protected override bool ComeAlone => true;
    protected internal override View View => View.Down;

    protected override Task Steps()
    {
        Board.Scale = new(1.5f);                     // who works here is very small
        return base.Steps();
    }

    protected override Task Apart(Food food)
    {
        var (x, y) = (food.Extent.X + 25, food.Extent.Y + 25);
        Image[] ladybirds = [.. new Vector2[] { new(-x, 0), new(x, 0), new(0, y) }.Select(end => Land(food, end))];
        return Each<Thing>(ladybirds, left =>
            Any([OneOf(left).Pressed(), OneOf(left).MeantBy(food, food.Parent!), .. left.Select(static ladybird => ladybird.PulledOut())])
                .Saying(Voices.PullIt).Quietly(left.Count < ladybirds.Length), async ladybird =>
            {
                await Until(() => !food.IsJumping);
                Alongside(FlyOff(ladybird, food));
                await food.Grow(-0.2f, 0.16f);
                Cut(food);
            }, inTurn: true);
    }

    Image Land(Food food, Vector2 end)
    {
        var ladybird = new Image(food, Pictures.Ladybird, end.X, end.Y, 130, order: 4) { IsVisible = false };
        Alongside(ladybird.PopUp());
        return ladybird;
    }

    /// <summary>With a slice that is much too large for it.</summary>
    async Task FlyOff(Thing ladybird, Food food)
    {
        var side = ladybird.Position.X < 0 ? -1 : 1;     // and not over Pipkin's face
        ladybird.PutOn(this);
        ladybird.IsOnTop = true;
        _ = new Image(ladybird, kinds.First(kind => kind.Looks == food.Looks).Slice, 0, -60, 110, order: -1);
        Play(Effects.Hum, speed: 2);
        ladybird.Wobble(12, 0.9f);
        await ladybird.MoveTo(ladybird.Position + new Vector2(500 * side, 900), 0.9f, ease: Ease.In).AndGone();
    }

    protected override async Task Done(Vessel bowl)
    {
        Stand(guest: 180);
        await Game.Guest.Enter();
        await game.Ladybird.LandOn(game.Ladybird.Parent == Game.Guest ? Game.Pipkin : Game.Guest, -20, 145);
    }
}
