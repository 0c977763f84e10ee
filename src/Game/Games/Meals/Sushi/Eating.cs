namespace Pipkin.Games.Meals.Sushi;

/// <summary>Four pieces, and with each of them the panda grows rounder. At last he is a sushi again.</summary>
sealed class Eating(SushiGame game) : Panel(game)
{
    protected override async Task Steps()
    {
        var panda = Game.Guest;
        Serve(-330, -310);
        Alongside(Game.Pipkin.ScaleTo(1));
        Alongside(Game.Pipkin.MoveTo(-480, 150));
        Alongside(panda.ScaleTo(1.1f));
        await panda.MoveTo(400, 175);
        panda.Likes = static thing => thing is Piece;
        var width = panda.Scale.X;
        await Each(game.Pieces, left => OneOf(left).DroppedOn(panda).Saying(Voices.TimeToEat), async bite =>
        {
            await panda.Eat(bite);
            width *= 1.08f;
            Alongside(panda.ScaleTo(new Vector2(width, panda.Scale.Y), 0.4f, ease: Ease.Bounce));
        });
        Alongside(game.PandaRoll.RollUp());
        await Next();
        await game.PandaRoll.Unroll();
    }

    protected internal override void TidyUp() => game.LayPieces();
}
