namespace Pipkin.Bench;

/// <summary>A full kitchen as the games build it.</summary>
sealed class KitchenScene : Scene
{
    sealed class Turning(Thing parent, Spot spot) : Image(parent, spot.Picture, spot.Place.X, spot.Place.Y, spot.Width)
    {
        protected override void Advance(float seconds) => Turn += Spot.Speed * seconds;
    }

    public KitchenScene()
    {
        foreach (var spot in Spot.All)
            _ = spot.Turns ? new Turning(this, spot) : new Image(this, spot.Picture, spot.Place.X, spot.Place.Y, spot.Width);
        var still = new Spray(Spot.Grain) { Width = (Spot.GrainWidth, Spot.GrainWidth), Life = (1e6f, 1e6f), Speed = (0, 0), Gravity = 0, Area = new(900, 500) };
        new Particles(this, still).Burst(Spot.Grains);
    }

    protected override IEnumerable<Func<Task>> Stages => [async () => await Script.Until(() => false)];
}
