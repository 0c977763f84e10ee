namespace Pipkin.Games.PizzaPasta.Farfalle;

/// <summary>A piece of pasta that would rather fly.</summary>
sealed class Butterfly : Image
{
    readonly float phase;

    public Butterfly(Thing panel, Vector2 place) : base(panel, Mains.PastaBow, place.X, place.Y, 120, Layers.Controls - 2) => phase = Scene.Loop.Random.NextSingle() * 6;

    public bool Flies { get; private set; } = true;

    /// <summary>Here and there through the kitchen, and down at last.</summary>
    public async Task Flutter(Thing onto, Vector2 place, float size)
    {
        var random = Scene.Loop.Random;
        for (var i = 0; i < 3; i++)
        {
            Alongside(TurnTo(random.Next(-40, 40), 0.6f));
            await MoveTo(random.Next(-700, 700), random.Next(-60, 420), 0.7f + 0.4f * random.NextSingle(), ease: Ease.InOut);
        }
        PutOn(onto);
        Alongside(ScaleTo(size, 0.6f));
        Alongside(TurnTo(random.Next(-25, 25), 0.6f));
        await MoveTo(place, 0.7f, ease: Ease.InOut);
        Flies = false;
        Scene.Speaker.Play(Effects.DropSoft, speed: 1.2f);
    }

    // Its wings beat.
    protected override void Advance(float seconds)
    {
        if (Flies) Scale = Scale with { X = Scale.Y * (0.55f + 0.45f * MathF.Abs(MathF.Sin(9 * Scene.Clock.Now + phase))) };
    }
}
