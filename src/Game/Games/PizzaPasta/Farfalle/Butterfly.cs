namespace Pipkin.Games.PizzaPasta.Farfalle;

/// <summary>A piece of pasta that would rather fly.</summary>
sealed class Butterfly : Image
{
    readonly float phase;
    readonly Image face;
    bool isTired;

    public Butterfly(Thing panel, Vector2 place) : base(panel, Mains.PastaBow, place.X, place.Y, 200, Layers.Controls - 2)
    {
        phase = Scene.Loop.Random.NextSingle() * 6;
        face = new(this, Pictures.Face, 0, 14, 104) { LetsPressesThrough = true };
    }

    public bool Flies { get; private set; } = true;

    /// <summary>Here and there among the flowers, and down at last, or as soon as it is tired. It leaves faces alone.</summary>
    public async Task Flutter(Thing onto, Vector2 place, float size, float turn = 0)
    {
        var random = Scene.Loop.Random;
        for (var i = 0; i < 3 && !isTired; i++)
        {
            TurnTo(random.Next(-40, 40), 0.6f);
            var height = Tabletop.BackOf(this) > 0 ? random.Next(-400, 240) : random.Next(4) == 0 ? random.Next(-400, -80) : random.Next(350, 470);
            await MoveTo(random.Next(-620, 850), height, 0.3f + 0.25f * random.NextSingle(), ease: Ease.InOut);
        }
        PutOn(onto);
        ScaleTo(size, 0.35f);
        TurnTo(turn, 0.35f);
        await MoveTo(place, 0.4f, ease: Ease.InOut);
        (Flies, Scale) = (false, new(size));
        face.FadeTo(0, 0.2f);
        Play(Effects.DropSoft, speed: 1.2f);
    }

    public void Tire() => isTired = true;

    /// <summary>It giggles, and has had enough.</summary>
    public async Task Catch()
    {
        Tire();
        Play(Effects.Giggle, speed: 1.5f);
        await face.TurnTo(face.Turn + 360, 0.5f);
    }

    // Its wings beat.
    protected override void Advance(float seconds)
    {
        if (Flies) Scale = Scale with { X = Scale.Y * (0.55f + 0.45f * MathF.Abs(MathF.Sin(9 * Scene.Clock.Now + phase))) };
    }
}
