namespace Pipkin.Games.Meals.Sushi;

/// <summary>A roll as long as the table becomes four pieces. One of the two rolls would rather not be there when the knife comes.</summary>
sealed class Slicing(SushiGame game) : Panel<SushiGame>(game)
{
    protected override async Task Steps()
    {
        var board = new KnifeBoard(this, 0, -250, 820, 790, -330) { Scale = new(1.6f) };
        var roll = new Food(board, Mains.SushiRoll, 0, 45, 960, order: 2) { Looks = [Mains.SushiRollCut1, Mains.SushiRollCut2, Mains.SushiRollCut3] };
        ComeLater(board, roll, board.Knife);
        Stand(pipkin: -560);
        Alongside(board.Knife.Enter());
        await board.Enter();
        await roll.DropIn();
        await board.Knife.WorkOn(roll, Game.PandaRoll.Flinch, cuts: [0.61f, 0.43f, 0.24f]);
        board.Knife.Leave();
        roll.IsVisible = false;
        foreach (var (i, piece) in Game.Pieces.Index())
        {
            piece.PutOn(board, 320 * (i % 2) - 160, 95 - 130 * (i / 2));
            (piece.IsVisible, piece.Scale, piece.Order) = (true, new(1.1f), 2 + i);
            piece.Squash();
        }
        board.MoveTo(-520, -290, scale: 0.98f);
        await Fetch(420, -325, scale: 1.1f);
        await new Places(Dish, Piece.Places).Take(Game.Pieces, Voices.OnThePlate);
        board.Leave();
        Array.Sort(Game.Pieces, static (one, other) => one.Rest.X.CompareTo(other.Rest.X));    // the child laid them as it liked
        await Dish.MoveTo(0, -290, scale: 1.45f);
        await Next();
    }
}
