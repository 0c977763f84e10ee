namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>A paper plane is thrown through the ham, and a slice sails onto the plate. Laid on a chicken, it wraps itself round that like a silk scarf.</summary>
sealed class Slicing(ChickenProsciuttoGame game) : Panel<ChickenProsciuttoGame>(game)
{
    protected override async Task Steps()
    {
        var board = new KnifeBoard(this, -340, -280, 860, 195, -130);
        var ham = new Food(board, Pictures.Ham, 10, 140, 780) { Looks = [Pictures.HamCutOnce, Pictures.HamCutTwice] };
        var plate = new Item(this, Vessels.PlateWhite, 530, -300, 540);
        Silk[] slices = [.. new[] { -60, 60 }.Select(x => new Silk(plate, Pictures.Silk, x, 45 + x / 5f, 310) { IsVisible = false })];
        ComeLater(board, board.Knife, plate);
        Stand(pipkin: 60);
        Alongside(Game.Guest.Enter());
        await Enter(board, plate, board.Knife);
        var home = board.Knife.Rest;
        foreach (var (i, slice) in slices.Index())
        {
            await board.Knife.Flung(new(190, -50)).Saying(Voices.CutIt);
            await Fly(board.Knife, ham.Looks[i]);
            Alongside(Fall(slice));
        }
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

        // Straight through it, and round in a loop.
        async Task Fly(Item plane, Picture look)
        {
            const float seconds = 0.15f;
            var through = ToLocal(ham.Place);
            Play(Effects.WhooshOut);
            plane.TurnTo(0, seconds);
            await plane.MoveTo(through, seconds, ease: Ease.In);
            Play(Effects.Slice);
            ham.Squash(0.12f, 0.4f);
            Alongside(ham.Become(look, 0.1f));
            plane.TurnTo(-360, 0.4f);
            await plane.MoveAlong([through + new Vector2(-260, 120), through + new Vector2(-60, 380), through + new Vector2(280, 230), home], 0.4f);
            plane.Turn = 0;
        }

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
