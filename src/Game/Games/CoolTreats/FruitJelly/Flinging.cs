namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>Pulled aside and let go, the jelly flings a lump of itself into the mouth across, and is smaller and livelier than before. What is left at last goes whole.</summary>
sealed class Flinging(ClearJelly jelly, Picture lump, Character[] friends) : Tasting
{
    const int Times = 7;
    const float Smallest = 0.62f, High = 300, Seconds = 0.6f;
    int flung, eaten;

    public override bool IsOver => eaten == Times;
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
        Thing piece = ++flung == Times ? jelly : Lump();
        jelly.Play(Effects.Boing, speed: 0.8f + 0.1f * flung);
        jelly.Quiver(MathF.Sign(friend.Place.X - jelly.Place.X) * 2200);
        jelly.Shrink(float.Lerp(1, Smallest, flung / (Times - 1f)));
        piece.PutOn(friend.Parent!);
        await friend.Swallow(piece, High, Seconds);
        friend.Thank();
        eaten++;
    }

    /// <summary>With something that lay on the jelly, if there is anything left.</summary>
    Image Lump()
    {
        var piece = new Image(jelly, lump, 0, 0.5f * jelly.Extent.Y, 190);
        if (jelly.AllVisible().OfType<Bit>().LastOrDefault() is not { } bit) return piece;
        bit.PutOn(piece, 0, 60);
        bit.Order = 1;
        return piece;
    }
}
