namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>Leads from the basin to its hand shower, wherever that is.</summary>
sealed class Hose(Panel panel, Vessel basin, Image shower) : Thing(panel)
{
    readonly Band tube = new(panel, Palette.Steel, 30, order: -1) { LetsPressesThrough = true };

    protected override void Advance(float seconds)
    {
        var (from, to) = (basin.ToScene(0, 60), shower.ToScene(0, 0.47f * shower.Height));
        if (tube.IsVisible = basin.IsVisible) tube.Lie(from, (from + to) / 2 + new Vector2(0, -40), to);
    }
}
