/*
 * Puts a fruit between the back and the front of a swimming ring, and Advance rocks all of it
 * together.
 */
namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>A fruit in a swimming ring, up and down with the waves.</summary>
sealed class Bather : Thing
{
    const float Wide = 250, Room = 215;
    readonly float home;

    public Bather(Panel sea, float x, float y, Picture look, int order) : base(sea, x, y, order)
    {
        home = y;
        _ = new Image(this, Pictures.SwimRingBack, 0, -52, Wide, order: -1) { LetsPressesThrough = true };
        Fruit = new(this, look, width: look.WidthIn(Room));
        // Its lower edge comes to -104, however high the picture is.
        Fruit.Position = new(0, 0.5f * Fruit.Height - 104);
        _ = new Image(this, Pictures.SwimRingFront, 0, -52, Wide, order: 1) { LetsPressesThrough = true };
    }

    public Image Fruit { get; }

    protected override void Advance(float seconds)
    {
        // A full wave takes 2 pi / 1.9, about 3.3 seconds, and the place shifts the phase, so that
        // neighbours don't bob in step.
        var wave = 1.9f * Scene.Clock.Now + 0.012f * Position.X - 0.01f * home;
        (Position, Turn) = (Position with { Y = home + 11 * MathF.Sin(wave) }, 5 * MathF.Cos(wave));
    }
}
