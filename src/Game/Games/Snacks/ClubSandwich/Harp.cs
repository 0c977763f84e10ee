namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>Icicles in the window, the shorter the higher. They ring when something is drawn along them, and are sharp.</summary>
sealed class Harp : Thing
{
    const float Apart = 105, Top = 165;
    readonly Image[] icicles;
    Image? last;

    public Harp(Panel panel) : base(panel, 0, 345)
    {
        icicles = [.. Enumerable.Range(0, 5).Select(i => new Image(this, Pictures.Icicle, Apart * (i - 2), width: 108 - 9 * i))];
        foreach (var ice in icicles) ice.Position = new(ice.Position.X, Top - ice.Height / 2);
        _ = new Image(this, Pictures.Ledge, 0, Top - 8, 640, order: 1);
        _ = new Around(this, 0, new(300, Top), order: -1);
    }

    public Vector2[] Tips => [.. icicles.Select(static ice => ice.Place - new Vector2(0, 50))];

    /// <summary>A finger rings it as often as it likes.</summary>
    public void Pluck(Vector2 place)
    {
        last = null;
        Ring(place);
    }

    /// <summary>The nearest one rings, once for each time that something comes by.</summary>
    public void Ring(Vector2 place)
    {
        var ice = icicles.MinBy(ice => MathF.Abs(ice.Place.X - place.X))!;
        if (ice == last) return;
        last = ice;
        Scene.PlayNote(Effects.GlassRing, Array.IndexOf(icicles, ice));
        ice.Wobble(9);
    }
}
