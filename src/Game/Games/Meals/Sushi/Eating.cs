namespace Pipkin.Games.Meals.Sushi;

/// <summary>What is round rolls: down a ski jump of bamboo, and off its end into the panda, who grows rounder, too. At last he is a sushi again. Pipkin may have some.</summary>
sealed class Eating(SushiGame game) : Panel<SushiGame>(game)
{
    // From the gate down, and up to where they take off.
    static readonly Vector2[] track = [new(-225, 148), new(-92, 113), new(-4, -15), new(90, -172), new(230, -242), new(371, -201), new(470, -32)];
    int jumps;

    protected override async Task Steps()
    {
        var panda = Game.Guest;
        const float size = 1.35f;                    // no piece hides his face
        _ = new Image(this, Pictures.BambooJump, -185, -205, 1510) { WhenTouched = () => Play(Effects.KnockOnce) };
        foreach (var (i, piece) in Game.Pieces.Index())
        {
            piece.PutOn(this, 245 * i - 820, 205);
            (piece.Scale, piece.Order, piece.HasShadow, piece.IsLoose) = (new(1.3f), 3 + i, false, true);
        }
        Game.Pipkin.MoveTo(270, 150, scale: 1);
        await panda.MoveTo(745, panda.HeightAt(View, size), scale: size);
        var bib = Passing(new Image(panda, Vessels.Tablecloth, 0, -122, 185, order: 1) { Turn = 180, Opening = new(0, -20) });     // a piece on it hides no eyes
        panda.Likes = Game.Pipkin.Likes = static thing => thing is Piece;
        await Each(Game.Pieces, left => Any(OneOf(left).DroppedOn(bib), OneOf(left).DroppedOn(panda).TakesBack(),
            OneOf(left).DroppedOn(Game.Pipkin).TakesBack(), OneOf(left).PulledOut()).Saying(Voices.TimeToEat), Eat);
        Alongside(Game.PandaRoll.RollUp());
        await Next();
        await Game.PandaRoll.Unroll();
    }

    /// <summary>What was eaten here is gone: something else comes to the party.</summary>
    protected internal override void TidyUp() => Game.Treat = Game.Belt;

    async Task Eat(Piece bite)
    {
        var eater = Vector2.Distance(bite.Place, Game.Pipkin.Mouth) < 130 ? Game.Pipkin : Game.Guest;
        Play(Effects.Whee, speed: 1.4f);
        bite.PutOn(this);
        if (bite.Position.X < track[^1].X) await Jump(bite);
        bite.ScaleTo(0.34f, 0.2f);
        eater.OpenMouth(0.6f);
        await bite.JumpTo(ToLocal(eater.Mouth) - new Vector2(0, 150), 0, Vector2.Distance(bite.Place, eater.Mouth) / 1800, turn: -720);
        bite.Turn = 0;
        await eater.Taste(bite);                     // at once: nobody's face is behind it for long
        eater.ScaleTo(eater.Scale * new Vector2(1.08f, 1), 0.4f, ease: Ease.Bounce);
    }

    /// <summary>Down, up and off: each turns over more often in the air than the one before.</summary>
    async Task Jump(Piece bite)
    {
        const float seconds = 0.5f;
        bite.TurnTo(-360 * ++jumps, seconds, ease: Ease.In);
        await bite.MoveAlong([.. track.Where(place => place.X > bite.Position.X)], seconds, ease: Ease.In);
        Play(Effects.Boing, speed: 0.9f + 0.1f * jumps);
        Game.Pipkin.Hop(30 * jumps, 0.4f);
    }
}
