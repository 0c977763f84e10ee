namespace Pipkin.Games.Meals.Sushi;

/// <summary>What is round rolls: let go anywhere, each piece gets to the panda, who grows rounder, too. At last he is a sushi again. Pipkin may have some.</summary>
sealed class Eating(SushiGame game) : Panel<SushiGame>(game)
{
    protected override async Task Steps()
    {
        var panda = Game.Guest;
        const float size = 1.35f;                    // no piece hides his face
        Serve(-200, -300, scale: 1.45f);
        Game.Pipkin.MoveTo(-520, 150, scale: 1);
        await panda.MoveTo(400, panda.HeightAt(View, size), scale: size);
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
        var eater = Vector2.Distance(bite.Place, Game.Pipkin.Place) < 260 ? Game.Pipkin : Game.Guest;
        Play(Effects.Whee, speed: 1.4f);
        bite.PutOn(this);
        bite.ScaleTo(0.34f, 0.2f);
        eater.OpenMouth(0.6f);
        await bite.JumpTo(ToLocal(eater.Mouth) - new Vector2(0, 150), 0, Vector2.Distance(bite.Place, eater.Mouth) / 1800, turn: -720);
        bite.Turn = 0;
        await eater.Taste(bite);                     // at once: nobody's face is behind it for long
        eater.ScaleTo(eater.Scale * new Vector2(1.08f, 1), 0.4f, ease: Ease.Bounce);
    }
}
