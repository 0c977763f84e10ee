namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>So fresh that it shines, and rings like glass.</summary>
sealed class Fresh(Thing panel, Picture picture, int note, float x, float y, float size)
    : Item(panel, picture, x, y, picture.WidthIn(size), order: 2)
{
    public void Ring()
    {
        Scene.PlayNote(Effects.GlassRing, note);
        (Scene as Game)?.Celebration.Burst(Place, 5);
    }
}
