namespace Pipkin.Games.CoolTreats.Jelly;

/// <summary>A plate with a jelly on it, as tall as the jelly may grow.</summary>
sealed class Plateful : Thing
{
    const float Foot = -250;

    public Plateful(Thing parent, float x, float y) : base(parent, x, y)
    {
        var plate = new Image(this, Vessels.PlateWhite, 0, Foot + 8, 660);
        _ = new Shadow(plate, plate);
        Jelly = new(this, 0, Foot, Twin.Itself);
    }

    public Jelly Jelly { get; }
    /// <summary>All round it, in the end: one for everybody.</summary>
    public List<Image> Fruit { get; } = [];

    public Task Garnish()
    {
        Picture[] kinds = [Sweets.Strawberry, Sweets.Blueberry, Sweets.KiwiSlice, Sweets.Raspberry];
        for (var i = 0; i < 2 * kinds.Length; i++)
        {
            var x = 72 * (i - 3.5f);
            Fruit.Add(new(this, kinds[i % kinds.Length], x, Foot + 0.0012f * x * x - 58, 82, order: 2) { IsVisible = false });
        }
        return Task.WhenAll(Fruit.Select(static piece => piece.PopUp()));
    }

    public override Vector2 Extent => new(330, 360);
    /// <summary>Where some of it is gone, a finger still means all of it.</summary>
    public override (Vector2 Low, Vector2 High)? Hull => Jelly.Scale.X < 1 ? (-Extent, Extent) : null;
}
