namespace Pipkin.Games.Snacks.HotDog;

/// <summary>A hot dog in boots, who plays in the band, and in step with all others.</summary>
sealed class Marcher : Thing
{
    const float Step = 7, High = 26;                 // how fast they march
    readonly Image body;
    readonly Image[] boots;
    readonly float begin;

    /// <param name="instrument">Where he holds it, how wide, and how it is turned.</param>
    public Marcher(Thing parent, float x, float y, Palette sauce, (Picture Look, Vector2 Place, float Width, float Turn) instrument, int order) : base(parent, x, y, order: order)
    {
        begin = order % 2 * MathF.PI;
        boots = [.. new[] { -42f, 46 }.Select(side => new Image(this, Pictures.MarchingBoot, side, -232, 95))];
        body = new(this, HotDogGame.With(sauce), 0, 0, 300, order: 1);
        _ = new Image(body, instrument.Look, instrument.Place.X, instrument.Place.Y, instrument.Width, order: 2) { Turn = instrument.Turn, LetsPressesThrough = true };
    }

    protected override void Advance(float seconds)
    {
        var beat = MathF.Sin(Step * Scene.Clock.Now + begin);
        (body.Position, body.Turn) = (new(0, 10 * MathF.Abs(beat)), 5 * beat);
        foreach (var (i, boot) in boots.Index()) boot.Position = new(boot.Position.X, -232 + High * MathF.Max(0, i == 0 ? beat : -beat));
    }
}
