namespace Pipkin.Games.PizzaPasta;

/// <summary>Nobody bites into noodles. They are sucked in, over the rim of their dish, and what lies on them rides along.</summary>
/// <param name="thick">1 is that of spaghetti.</param>
/// <param name="rim">How high that is on the dish.</param>
sealed class Slurping(Nibbling heap, Palette colour, float thick, Thing dish, float rim) : Tasting
{
    public override bool IsOver => heap.IsOver;
    public override bool ComesInPieces => true;

    public override async Task Give(Character friend, Vector2? near)
    {
        if (Take() is not { } mouthful) return;
        mouthful.PutOn(friend.Scene);
        if (mouthful.IsVisible) Take()?.PutOn(mouthful);         // a leaf alone is no mouthful
        await LongNoodle.Slurp(friend, mouthful, colour, thick, dish.ToScene(0, rim).Y, mouthful);
        mouthful.Remove();
        await friend.Munch();
        friend.Thank();

        Thing? Take()
        {
            var taken = heap.Take(near ?? friend.Place);
            taken?.IsVisible = taken is not (Morsel or Bites);
            return taken;
        }
    }
}
