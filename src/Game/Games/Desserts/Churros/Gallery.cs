namespace Pipkin.Games.Desserts.Churros;

/// <summary>A shooting gallery: whatever there is to choose from stands on its shelves, and castanets lead from kind to kind.</summary>
static class Gallery
{
    const float Apart = 250, Higher = 225;           // from one to the next

    public static TabsLook Castanets { get; } = new(Pictures.Castanet, 145, new(838, 0), new(1150, 0), [new(0, 425), new(-20, 255), new(10, 85), new(-15, -85)],
        Of) { Noise = Effects.Castanet };

    /// <summary>Two shelves, the upper one with more.</summary>
    static TrayLook Of(int count)
    {
        var upper = (count + 1) / 2;
        Vector2[] places = [.. TrayLook.Row(upper, Apart, y: 0.5f * Higher), .. TrayLook.Row(count - upper, Apart, y: -0.5f * Higher)];
        var picture = new Collage($"shelves for {count}", new(3 * Apart + 40, 2 * Higher + 30),
            [(Pictures.Shelf, 0, 0.5f * Higher - 95, 3 * Apart + 30), (Pictures.Shelf, 0, -0.5f * Higher - 95, 3 * Apart + 30), .. places
                .Select(static place => (Pictures.Target, place.X, place.Y, 196f))]);
        return new(picture, picture.Size.X, new(-110, 296), new(-110, 900), Size: 135, places);
    }

    /// <summary>A cork flies out of Pipkin's hat: hit!</summary>
    public static async Task Shoot(TrayChoice choice, Character marksman)
    {
        var cork = new Image(choice.Scene, Pictures.Cork, width: 70, order: Layers.Controls) { Position = marksman.ToScene(0, marksman.Extent.Y), LetsPressesThrough = true };
        cork.Play(Effects.Pop);
        marksman.Squash(0.1f);
        await cork.MoveTo(choice.Place, 0.12f);
        choice.Tray.Wobble(3, 0.4f);
        await cork.JumpTo(cork.Position + new Vector2(40, -260), 120, 0.4f, turn: 400).AndGone();
    }
}
