namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>With each cut a slice sails onto the plate. The child lays each on a chicken, and it wraps itself round that like a silk scarf.</summary>
sealed class Slicing(ChickenProsciuttoGame game) : Panel<ChickenProsciuttoGame>(game)
{
    protected override async Task Steps()
    {
        var cut = 0;
        var board = new KnifeBoard(this, -300, -295, 760, 165, -140);
        var ham = new Food(board, Mains.HamJointBaked, 0, 130, 560) { Looks = [Pictures.HamCutOnce, Pictures.HamCutTwice] };
        var plate = new Item(this, Vessels.PlateWhite, 530, -300, 540);
        Silk[] slices = [.. new[] { -60, 60 }.Select(x => new Silk(plate, Pictures.Silk, x, 45 + x / 5f, 310) { IsVisible = false })];
        ComeLater(board, board.Knife, plate);
        Stand(pipkin: 60);
        Alongside(Game.Guest.Enter());
        await Enter(board, plate, board.Knife);
        await board.Knife.WorkOn(ham, () => Alongside(Fall(slices[cut++])), cuts: [0.47f, 0.47f]);
        board.Knife.Leave();
        await Game.Settle(ham.Place);
        await Next();
        board.Leave();
        await Fetch(-400, -310);
        var bare = Game.Chicken.ToList();
        await Each(slices, left => OneOf(left).DroppedOn(OneOf(bare)).Saying(Voices.Ham), Wrap);
        Cheer(Dish);
        plate.Leave();
        await After(0.8f);                           // a look at both

        async Task Wrap(Silk slice, Food chicken)
        {
            bare.Remove(chicken);
            var scarf = new Image(chicken, Pictures.Scarf, width: chicken.Width, order: 1) { Fill = 0, FillFrom = FillFrom.Top, LetsPressesThrough = true };
            slice.PutOn(chicken);
            slice.Order = 2;
            Play(Effects.Sigh);
            slice.MoveTo(0, 0, 0.25f);
            slice.FadeTo(0, 0.6f);
            await scarf.FillTo(1, 0.6f);
            await chicken.Squash(0.1f, 0.3f);
        }

        // It is as thin as that.
        async Task Fall(Silk slice)
        {
            var (place, from) = (slice.Position, plate.ToLocal(ham.ToScene(-0.2f * ham.Width, 0)));
            (slice.Position, slice.IsVisible, slice.IsOnTop) = (from, true, true);
            await slice.MoveAlong([from + new Vector2(150, 260), place + new Vector2(-60, 180), place], 0.9f);
            slice.IsOnTop = false;
        }
    }
}
