namespace Pipkin.Games.Snacks.Fries;

/// <summary>Mud on somebody's face, and at the party fries on his hat: it lands with a splat and sticks, until something washes or blows it off.</summary>
sealed class Mud(Character face) : Thing(face, order: 1)
{
    // Round the mouth, and all of it inside the face.
    static readonly (float X, float Y, float Width)[] onFace = [(-98, -56, 88), (100, -48, 80), (-52, -104, 64), (60, -102, 60), (4, -118, 56)];
    static readonly (float X, float Y, float Width)[] onHat = [(-44, 190, 84), (48, 204, 76), (4, 232, 62)];
    // On cheeks and brow: eyes and snout stay clean.
    static readonly Vector2[] smears = [new(-88, -34), new(88, -34), new(0, 62), new(-74, -84), new(74, -84), new(-108, 14), new(108, 14)];
    (float X, float Y, float Width)[] spots = onFace;

    readonly List<Image> splats = [];

    bool IsFull => splats.Count >= spots.Length;     // there is no room for more

    /// <summary>Who eats keeps a clean face: from now on only hats are hit.</summary>
    public void StayOnHat()
    {
        Alongside(WashOff());
        spots = onHat;
    }

    /// <summary>One more lump flies here from somewhere.</summary>
    /// <param name="lump">What it is, if not brown mud.</param>
    public async Task Hit(Vector2 from, Picture? lump = null)
    {
        if (IsFull) return;
        var (x, y, width) = spots[splats.Count];
        var splat = new Image(this, lump ?? Pictures.MudSplat, width: width) { Position = ToLocal(from), Turn = 77 * splats.Count, IsOnTop = true, LetsPressesThrough = true };
        splats.Add(splat);
        await splat.JumpTo(new(x, y), 160, 0.5f);
        splat.IsOnTop = false;
        Play(Effects.ButterPlop, speed: 0.8f + 0.05f * splats.Count);
        if (splats.Count % 3 == 1) Play(Effects.Giggle, speed: 1.3f);
        face.Squash(0.06f);
        await splat.Squash(0.4f);
    }

    /// <summary>Something muddy is rubbed on it, about here.</summary>
    public void Smear(Vector2 place)
    {
        var free = smears.Where(spot => !splats.Exists(splat => splat.Position == spot)).ToArray();
        if (free.Length == 0) return;
        var at = free.MinBy(spot => Vector2.Distance(spot, ToLocal(place)));
        Play(Effects.ButterPlop, speed: 0.8f + 0.04f * splats.Count);
        splats.Add(new(this, Pictures.MudSplash, at.X, at.Y, 60) { Turn = 77 * splats.Count, LetsPressesThrough = true });
        splats[^1].Squash(0.3f, 0.3f);
        face.Squash(0.04f, 0.3f);
    }

    /// <summary>All of it, at once.</summary>
    public Task Cover(Vector2 from, Picture? lump = null) => InARow(spots, 0.06f, _ => Alongside(Hit(from, lump)));

    /// <summary>Runs down and is gone.</summary>
    public async Task WashOff()
    {
        Image[] gone = [.. splats];
        splats.Clear();                              // at once there is room for more
        foreach (var splat in gone) splat.MoveTo(splat.Position - new Vector2(0, 90), 0.8f, ease: Ease.In);
        await Task.WhenAll(gone.Select(static splat => splat.FadeTo(0, 0.8f).AndGone()));
    }

    /// <summary>Flies off onto somebody else.</summary>
    public void BlowOnto(Mud other)
    {
        foreach (var splat in splats)
        {
            Alongside(other.Hit(splat.Place));
            splat.Remove();
        }
        splats.Clear();
    }
}
