namespace Pipkin.Kit;

/// <summary>A rubber band. What lies in it is pulled back, and flies off when it is let go: the further it was pulled, the higher.</summary>
public sealed class Sling : Thing
{
    readonly Band band;
    readonly Vector2 from, to;
    readonly float thickness;
    Spring aside, down;                              // of its middle

    /// <param name="from">Where it is tied, seen from its own place, and where its other end is.</param>
    public Sling(Thing parent, float x, float y, Vector2 from, Vector2 to, Palette colour, float thickness = 26, int order = 500) : base(parent, x, y, order)
    {
        (this.from, this.to, this.thickness, IsFixed, WhenTouched) = (from, to, thickness, true, Pluck);     // what it is tied to stands firm
        band = new(this, colour, thickness) { LetsPressesThrough = true };
    }

    /// <summary>What lies in it, or is pulled into it.</summary>
    public Thing? Load { private get; set; }

    Vector2 Middle => (from + to) / 2;

    /// <summary>Twang!</summary>
    public void Pluck()
    {
        down.Speed = -1800;
        Play(Effects.Twang);
    }

    /// <summary>The child has let it go: it flies there, through the middle of the band, and so has aimed.</summary>
    /// <param name="place">On its parent.</param>
    public async Task Fling(Thing thing, Vector2 place, float seconds = 0.55f)
    {
        const float farthest = 500, strength = 2.6f;
        var start = thing.Parent!.ToLocal(ToScene(Middle));
        var pull = start - thing.Position;
        if (pull.Length() > farthest) pull *= farthest / pull.Length();
        await thing.MoveTo(start, 0.06f, ease: Ease.In);
        Load = null;
        Pluck();
        var (along, above) = (start + strength * pull, place + new Vector2(0, strength * MathF.Abs(pull.Y)));
        thing.TurnTo(thing.Turn - MathF.CopySign(360, pull.X), seconds);
        await thing.ApproachTo(place, part => Vector2.Lerp(Vector2.Lerp(start, along, part), Vector2.Lerp(above, place, part), part * part * (3 - 2 * part)) - place, seconds,
            isCarried: true);
    }

    protected override bool Shows(Vector2 local, float margin)
    {
        var part = Math.Clamp(Vector2.Dot(local - from, to - from) / Vector2.DistanceSquared(from, to), 0, 1);
        return Vector2.Distance(local, Vector2.Lerp(from, to, part)) < 2 * thickness + margin;
    }

    protected override void Advance(float seconds)
    {
        var foot = Load is { IsGone: false } load ? ToLocal(load.ToScene(0, -0.45f * load.Extent.Y)) - Middle : default;
        if (foot.Y < 0) (aside, down) = (new(foot.X) { Aim = 0 }, new(foot.Y) { Aim = 0 });
        else
        {
            aside.Pull(900, 8, seconds);
            down.Pull(900, 8, seconds);
        }
        band.Lie(from, Middle + 2 * new Vector2(aside.Value, down.Value), to);
    }
}
