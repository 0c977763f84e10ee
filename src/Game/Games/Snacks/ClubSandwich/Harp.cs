namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>Icicles all along the roof, the shorter the higher. They ring when something is drawn along them, and are sharp.</summary>
sealed class Harp : Thing
{
    const int Count = 9;
    const float Apart = 205, Top = 165;
    readonly Image[] icicles;
    Image? last;

    public Harp(Panel panel) : base(panel, 0, 345)
    {
        icicles = [.. Enumerable.Range(0, Count).Select(i => new Image(this, Pictures.Icicle, Apart * (i - Count / 2), width: 142 - 7 * i))];
        foreach (var ice in icicles) ice.Position = new(ice.Position.X, Top - ice.Height / 2);
        foreach (var x in (int[])[-1, 0, 1]) _ = new Image(this, Pictures.Ledge, 690 * x, Top - 8, 740, order: 1);
        _ = new Around(this, 0, new(960, Top), order: -1);
    }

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
