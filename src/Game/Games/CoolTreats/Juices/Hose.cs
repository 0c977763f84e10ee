namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>A straw that has grown through the earth: juice runs through it, as fast as one can look.</summary>
abstract class Hose : Thing
{
    protected const float Step = 6;
    const float Gulp = 0.45f;                        // so much of it is full at once
    readonly List<Vector2> line = [];
    readonly Tube straw = new(), juice = new();
    readonly float thick;
    float run = 1 + Gulp;                            // how far the juice has come, as a part of its length

    protected Hose(Thing ground, Palette colour, float thick) : base(ground, order: 5)
    {
        (this.thick, Scale, LetsPressesThrough) = (thick, new(thick), true);
        straw.Wall = colour.Base;
    }

    /// <summary>How far it runs in a second.</summary>
    protected virtual float Pace => 2400;

    /// <summary>It sets out, and is there.</summary>
    public async Task Run(Palette colour)
    {
        (run, juice.Colour) = (0, colour.Base);
        Play(Effects.Slurp);
        await Until(() => run >= 1);
    }

    /// <summary>From where the juice comes to where it goes, in steps of the same length.</summary>
    protected abstract void Lay(List<Vector2> line);

    protected override void Advance(float seconds)
    {
        line.Clear();
        Lay(line);
        run = MathF.Min(1 + Gulp, run + Pace / thick / Step * seconds / line.Count);
    }

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        if (line.Count == 0) return;
        painter.Enter(world);
        var last = line.Count - 1;
        straw.Draw(painter.Canvas, line, 0, last, isFull: false);
        juice.Draw(painter.Canvas, line, (int)(MathF.Max(0, run - Gulp) * last), (int)(MathF.Min(1, run) * last), isFull: true);
    }
}
