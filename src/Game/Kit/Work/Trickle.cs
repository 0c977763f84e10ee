namespace Pipkin.Kit;

/// <summary>A liquid on its way down: its head falls, it runs and splashes, and its end falls after it.</summary>
sealed class Trickle : Thing
{
    const float Wide = 46, Speed = 1300;
    readonly Crop seen;
    readonly Image[] pieces;
    readonly Image? splash;
    readonly Func<float> ground;
    float head, tail, run;
    bool runs = true;

    /// <param name="mouth">Where it comes from, as a place of what it runs onto.</param>
    /// <param name="ground">How high on that it lands.</param>
    public Trickle(Thing onto, Liquid liquid, Vector2 mouth, Func<float> ground) : base(onto, mouth.X, mouth.Y, order: 50)
    {
        (this.ground, LetsPressesThrough) = (ground, true);
        seen = new(this, 0, 0, 2 * Wide, 0);
        pieces = [.. Enumerable.Range(0, 4).Select(_ => new Image(seen, liquid.Stream, width: Wide))];
        if (liquid.Splash is not null) splash = new(this, liquid.Splash, width: 2.6f * Wide, order: 1) { IsVisible = false };
    }

    public bool HasLanded => head >= Depth;

    /// <summary>Nothing more comes from above: its end falls after it.</summary>
    public async Task RunDry()
    {
        runs = false;
        await Until(() => tail >= Depth);
        Remove();
    }

    float Depth => Position.Y - ground();

    protected override void Advance(float seconds)
    {
        var way = Speed * seconds;
        run += way;
        head = MathF.Min(head + way, Depth);
        if (!runs) tail = MathF.Min(tail + way, Depth);
        var middle = (head + tail) / 2;
        (seen.Position, seen.Size) = (new(0, -middle), new(2 * Wide, head - tail));
        var height = pieces[0].Height;
        for (var i = 0; i < pieces.Length; i++) pieces[i].Position = new(0, middle + height / 2 - run % height - i * height);
        if (splash is null) return;
        splash.IsVisible = HasLanded && tail < Depth;
        splash.Position = new(0, splash.Height * 0.3f - Depth);
        splash.Scale = new(MathF.Sin(run / 90) > 0 ? 1 : -1, 0.7f + 0.2f * MathF.Sin(run / 50));
    }
}
