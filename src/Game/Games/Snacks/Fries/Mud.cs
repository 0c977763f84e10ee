namespace Pipkin.Games.Snacks.Fries;

/// <summary>Mud on somebody's face: it lands with a splat and sticks, until something washes or blows it off.</summary>
sealed class Mud(Character face) : Thing(face, order: 1)
{
    // Round eyes, nose and mouth.
    static readonly (float X, float Y, float Width)[] spots =
        [(-118, -62, 96), (122, -40, 84), (4, 62, 66), (-30, 178, 92), (128, 108, 80), (-136, 98, 78), (60, -128, 72), (-52, -196, 96), (62, -216, 80)];

    readonly List<Image> splats = [];

    /// <summary>One more lump flies here from somewhere.</summary>
    public async Task Hit(Vector2 from)
    {
        if (splats.Count == spots.Length) return;
        var (x, y, width) = spots[splats.Count];
        var splat = new Image(this, Pictures.MudSplat, width: width) { Position = ToLocal(from), Scale = new(0.4f), Turn = 77 * splats.Count, IsOnTop = true, LetsPressesThrough = true };
        splats.Add(splat);
        Alongside(splat.ScaleTo(1.2f, 0.5f));
        await splat.JumpTo(new(x, y), 160, 0.5f);
        splat.IsOnTop = false;
        Scene.Speaker.Play(Effects.ButterPlop, speed: 0.8f + 0.05f * splats.Count);
        if (splats.Count % 3 == 1) Scene.Speaker.Play(Effects.Giggle, speed: 1.3f);
        Alongside(face.Squash(0.06f));
        await splat.Squash(0.4f);
    }

    /// <summary>All of it, at once.</summary>
    public async Task Cover(Vector2 from)
    {
        while (splats.Count < spots.Length)
        {
            Alongside(Hit(from));
            await After(0.06f);
        }
    }

    /// <summary>Runs down and is gone.</summary>
    public async Task WashOff()
    {
        foreach (var splat in splats)
        {
            Alongside(splat.MoveTo(splat.Position - new Vector2(0, 90), 0.8f, ease: Ease.In));
            Alongside(splat.FadeTo(0, 0.8f));
        }
        await After(0.8f);
        Clear();
    }

    /// <summary>Flies off onto somebody else.</summary>
    public void BlowOnto(Mud other)
    {
        foreach (var splat in splats) Alongside(other.Hit(splat.Place));
        Clear();
    }

    void Clear()
    {
        foreach (var splat in splats) splat.Remove();
        splats.Clear();
    }
}
