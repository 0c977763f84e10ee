namespace Pipkin.Games.Meals.Sushi;

/// <summary>Four pieces, and with each of them the panda grows rounder. At last he is a sushi again. Pipkin may have some, too.</summary>
sealed class Eating(SushiGame game) : Panel<SushiGame>(game)
{
    protected override async Task Steps()
    {
        var panda = Game.Guest;
        Serve(-330, -310);
        Game.Pipkin.MoveTo(-480, 150, scale: 1);
        await panda.MoveTo(400, 175, scale: 1.1f);
        panda.Likes = Game.Pipkin.Likes = static thing => thing is Piece;
        await Each(Game.Pieces, left => Any(OneOf(left).DroppedOn(OneOf([panda])), OneOf(left).DroppedOn(OneOf([Game.Pipkin])).TakesBack()).Saying(Voices.TimeToEat), Eat);
        Alongside(Game.PandaRoll.RollUp());
        await Next();
        await Game.PandaRoll.Unroll();
    }

    static async Task Eat(Piece bite, Character eater)
    {
        await eater.Eat(bite);
        eater.ScaleTo(eater.Scale * new Vector2(1.08f, 1), 0.4f, ease: Ease.Bounce);
    }

    /// <summary>All four in a row, as they were decorated.</summary>
    protected internal override void TidyUp()
    {
        foreach (var (i, piece) in Game.Pieces.Index())
        {
            piece.PutOn(Dish, Piece.Places[i].X, Piece.Places[i].Y);
            (piece.Scale, piece.Turn, piece.IsVisible) = (Vector2.One, 0, true);
        }
    }
}
