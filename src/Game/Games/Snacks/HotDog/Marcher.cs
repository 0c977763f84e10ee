namespace Pipkin.Games.Snacks.HotDog;

/// <summary>A hot dog in boots, in step with all others.</summary>
sealed class Marcher : Thing
{
    const float Step = 7, High = 26;                 // how fast they march
    readonly Image body;
    readonly (Image Boot, Vector2 Below)[] boots;
    readonly float begin;

    /// <param name="boots">Where each of them is.</param>
    public Marcher(Thing parent, float x, float y, Picture look, float width, int order, params Vector2[] boots) : base(parent, x, y, order: order)
    {
        begin = order % 2 * MathF.PI;
        this.boots = [.. boots.Select(place => (new Image(this, Pictures.MarchingBoot, place.X, place.Y, 95), place))];
        body = new(this, look, 0, 0, width, order: 1);
    }

    /// <summary>What it plays in the band.</summary>
    public void Holds(Picture instrument, Vector2 place, float width, float turn) =>
        _ = new Image(body, instrument, place.X, place.Y, width, order: 2) { Turn = turn, LetsPressesThrough = true };

    protected override void Advance(float seconds)
    {
        var beat = MathF.Sin(Step * Scene.Clock.Now + begin);
        if (body.Parent is not Bites { IsBegun: true }) (body.Position, body.Turn) = (new(0, 10 * MathF.Abs(beat)), 10 * beat / boots.Length);
        foreach (var (i, (boot, below)) in boots.Index()) boot.Position = below + new Vector2(0, High * MathF.Max(0, i % 2 == 0 ? beat : -beat));
    }
}
