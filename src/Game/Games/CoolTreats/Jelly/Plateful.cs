namespace Pipkin.Games.CoolTreats.Jelly;

/// <summary>A plate with a jelly on it, as tall as the jelly may grow.</summary>
sealed class Plateful : Thing
{
    /// <summary>Where the jelly stands on it.</summary>
    public const float Foot = -250;
    readonly Image plate, cloth;

    public Plateful(Thing parent, float x, float y) : base(parent, x, y)
    {
        IsFixed = true;                              // at the party it is as large as it likes
        plate = new Image(this, Vessels.PlateWhite, 0, Foot + 8, 660);
        _ = new Shadow(plate, plate);
        cloth = new(this, Vessels.Tablecloth.Recoloured(Palette.Coral, Palette.Pink), 0, Foot - 20, 1880, order: -1) { IsVisible = false, LetsPressesThrough = true };
        Jelly = new(this, 0, Foot, Twin.Itself) { HasFruit = true };
    }

    public Jelly Jelly { get; }
    /// <summary>Within it, in the end: one for everybody.</summary>
    public List<Image> Fruit { get; } = [];

    /// <summary>It is all there is to look at now.</summary>
    public void ComeNear()
    {
        const float size = 1.3f;
        ScaleTo(size, 0.3f, ease: Ease.Back);
        MoveTo(0, Position.Y + (1 - size) * Foot, 0.3f, ease: Ease.Back);
    }

    /// <summary>No plate holds a castle. On a cloth it is seen, whatever its colour.</summary>
    public void SwellUp()
    {
        plate.IsVisible = false;
        Alongside(cloth.PopUp());
        ScaleTo(1, 0.4f);
        MoveTo(0, -430 - Foot, 0.4f);
        Alongside(Garnish());
    }

    /// <summary>The last of it hops back there, as large as ever.</summary>
    public Task Serve()
    {
        var from = Jelly.Place;
        Scale = new(1.15f);
        Position = new(0, -350 - 1.15f * Foot);
        Alongside(Lay());
        Jelly.Position = ToLocal(from);
        Jelly.ScaleTo(1, 0.4f);
        return Jelly.JumpTo(new(0, Foot), 200, 0.4f);
    }

    // Not below a jelly that is still as large as a castle.
    async Task Lay()
    {
        await After(0.3f);
        await plate.PopUp();
    }

    // It has room for more of that, and this is shaken off first.
    async Task Garnish()
    {
        const float apart = 205, size = 150;
        Picture[] kinds = [Sweets.Strawberry, Sweets.Blueberry, Sweets.KiwiSlice, Sweets.Raspberry];
        for (var i = 0; i < 2 * kinds.Length; i++)
        {
            var x = apart * (i - 3.5f);
            var up = MathF.Abs(i - 3.5f) % 2 < 1 ? 80 : 195;         // not over its face
            var deep = i % 2 == 1;                   // within it
            Fruit.Add(new(this, kinds[i % kinds.Length], x, Foot + up, deep ? 0.72f * size : size, order: 2)
                { IsVisible = false, Opacity = 0.95f, Turn = 25 * (i % 3 - 1) });
        }
        await Task.WhenAll(Fruit.Select(static piece => piece.PopUp()));
    }

    public override Vector2 Extent => new(330, 360);
    /// <summary>Where some of it is gone, a finger still means all of it.</summary>
    public override (Vector2 Low, Vector2 High)? Hull => Jelly.Scale.X < 1 ? (-Extent, Extent) : null;
}
