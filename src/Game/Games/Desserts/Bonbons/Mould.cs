namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>A hollow in the tray: a puddle of chocolate grows in it until it reaches the rim.</summary>
public sealed class Mould(Thing tray, float x, float y, float width) : Image(tray, Pictures.Mould, x, y, width, order: 1)
{
    Likeness? likeness;

    /// <summary>The chocolate in it, once it is filled.</summary>
    public Food? Filling { get; private set; }

    /// <summary>Who bends over it is seen in it, as long as its chocolate is liquid.</summary>
    public void Reflect(Character somebody) => likeness = new(this, Pictures.Filling, 0.93f * Width, default, somebody);

    public void Set() => likeness?.Remove();

    public async Task FillUp(Chocolate chocolate)
    {
        Filling = new(this, chocolate.Of(Pictures.Filling), 0, 4, 0.93f * Width) { Looks = [chocolate.Of(Pictures.FillingSet)], Scale = new(0.5f) };
        await Filling.ScaleTo(1, 0.25f, ease: Ease.Back);
    }
}
