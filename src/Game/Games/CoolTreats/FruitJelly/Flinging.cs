/*
 * Feeds the jelly to the friends in at most seven throws. Each call of Give takes a piece of the
 * layer laid on the jelly, or all of it, and hands it to the friend to swallow. Throws begun and
 * throws swallowed are counted apart, because calls may overlap while a piece flies.
 */
namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>Pulled aside and let go, the jelly flings a mouthful of itself into the mouth across: an ear first. What is left at last goes whole.</summary>
sealed class Flinging : Tasting
{
    const int Times = 7;
    const float High = 200, Seconds = 0.5f, Mouthful = 100;
    readonly BouncyCastle castle;
    readonly ClearJelly jelly;
    readonly Character[] friends;
    readonly Bites left;
    int flung, eaten;

    public Flinging(BouncyCastle castle, ClearJelly jelly, Character[] friends)
    {
        (this.castle, this.jelly, this.friends, left) = (castle, jelly, friends, new(jelly.Parent!, 0, 0, Mouthful, jelly.Order));
        jelly.PutOn(left);
    }

    public override bool IsOver => eaten >= Times;
    public override Vector2 Nearest(Vector2 place) => jelly.Place;

    public override int Swing => -1;

    public override async Task Shown(Thing hand)
    {
        await hand.MoveTo(jelly.Place, 0.15f);
        jelly.Hand = hand;
        await hand.MoveTo(jelly.Place - new Vector2(380, 0), 0.7f, ease: Ease.InOut);
        jelly.Hand = null;
        await Give(friends[^1], near: null);
    }

    public override async Task Give(Character friend, Vector2? near)
    {
        if (flung == Times) return;
        jelly.LoseFace();
        jelly.Softness = 0.1f;                       // what is bitten stands still
        jelly.Play(Effects.Boing, speed: 0.8f + 0.1f * flung);
        jelly.Quiver(MathF.Sign(friend.Place.X - jelly.Place.X) * 500);
        // Throws one to six bite off a piece; the seventh, or one that finds none, takes all that
        // is left.
        Thing piece = ++flung < Times && left.Uppermost(near ?? friend.Place) is { } top ? left.BiteOff(top) : left;
        // Ends the throwing early, so later calls return at once.
        if (piece == left) flung = Times;            // a small rest
        castle.Hold(friend, Seconds + 0.2f);
        piece.PutOn(friend.Parent!);
        piece.Order = 6;
        await friend.Swallow(piece, High, Seconds);
        friend.Thank();
        // A bite still in the air may push this past seven, hence the >= in IsOver.
        eaten = piece == left ? Times : eaten + 1;
    }
}
