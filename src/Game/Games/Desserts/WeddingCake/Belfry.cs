namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>Two bells under the roof of the tent.</summary>
sealed class Belfry : Thing
{
    readonly Thing[] bells;

    public Belfry(Panel panel) : base(panel, 0, 560)
    {
        bells = [.. new[] { -85, 85 }.Select(side => new Thing(this, side, 0))];
        foreach (var bell in bells) _ = new Image(bell, Pictures.Bell, 0, -110, 160);
    }

    public void Swing()
    {
        foreach (var bell in bells) bell.Wobble(28, 1.4f);
    }
}
