namespace Pipkin.Games.Desserts.Donut;

/// <summary>A fire in the sand below a pool. A starfish lights it, and puts it out.</summary>
sealed class Furnace : Machine
{
    const float Middle = -360;                       // of the pool
    readonly Image flames;

    public Furnace(Panel panel, float y) : base(panel, Middle, y, Loops.StoveFire, order: 2)
    {
        flames = new(this, Pictures.PoolFire, -Middle, 0, 1920) { Opacity = 0, LetsPressesThrough = true };
        Switch = new Image(this, Pictures.Starfish, 680 - Middle, -20, 200, order: 1);
    }

    protected override float BarHeight => 650;

    protected override Task Show(bool isOn)
    {
        Play(isOn ? Effects.StoveOn : Effects.StoveOff);
        Switch.TurnTo(isOn ? 72 : 0, 0.3f);
        return flames.FadeTo(isOn ? 1 : 0).Yields();
    }
}
