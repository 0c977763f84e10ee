namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>
/// The cat holds on to Pipkin's hat and stretches far out over the pan: whatever stands on her back dives off it. Each of them leaves her a little longer, and at last she
/// snaps back.
/// </summary>
sealed class Springboard : Thing
{
    const float Size = 1, Stretched = 680, Longer = 18, Short = 90;       // Longer: by each dive
    const float Stiff = 190, Calm = 5, Burden = 20, Push = 1500;
    static readonly Vector2 hips = new(-590, 205), neck = new(0, 168 * Size);
    readonly Character cat, pipkin;
    readonly Band back;
    readonly Image rump, belly;
    readonly List<(Portion Thing, float Place)> riders = [];
    float length = Short, goal = Stretched;
    Spring sag;                                      // how deep she bends
    int dives;
    bool isOver;

    public Springboard(Panel panel, Character cat, Character pipkin) : base(panel, order: 0)
    {
        (this.cat, this.pipkin) = (cat, pipkin);
        back = new(this, Palette.White, 165) { Rings = Palette.Red, LetsPressesThrough = true };
        rump = new(this, Pictures.CatRump, hips.X - 45, hips.Y, 290, order: 1);
        belly = new(cat, Pictures.CatBelly, 0, -249, 329, order: -1);
        cat.Sit(this, End + neck, Size, order: 2);
    }

    /// <summary>They jump onto her back, one behind the other, and she sags.</summary>
    public Task Take(Portion[] things) => InARow(things.Index(), 0.12f, async one =>
    {
        var (i, thing) = one;
        var place = 0.24f + 0.44f * (i + 0.5f) / things.Length;
        (thing.Position, thing.IsVisible) = (new(-1150, 250), true);
        await thing.JumpTo(On(place, thing), 230, 0.45f).Yields();
        riders.Add((thing, place));
        Play(Effects.KnockOnce, speed: 0.9f + 0.1f * i);
        sag.Speed += Push / 3;
    });

    /// <summary>Down, as deep as she bends, and up: off it flies, and she has grown.</summary>
    public async Task Fling(Portion thing)
    {
        dives++;
        sag.Speed += Push;
        Play(Effects.Boing, speed: 1.4f - 0.06f * dives);
        pipkin.Squash(0.05f + 0.015f * dives, 0.3f);
        cat.OpenMouth(0.6f);
        await After(0.1f);
        riders.RemoveAll(rider => rider.Thing == thing);
        goal += Longer;
    }

    /// <summary>Twang, and all of her is on his hat.</summary>
    public async Task Snap()
    {
        Play(Effects.Twang);
        goal = Short;
        await After(0.25f);
        pipkin.Squash(0.3f, 0.6f);
        sag.Speed += Push;
        cat.Cheer(2);
    }

    public void LetGo()
    {
        belly.Remove();
        (isOver, cat.IsOnItsFeet, cat.Turn) = (true, true, 0);
    }

    /// <summary>Where this stands on her.</summary>
    /// <param name="part">Of the way from her hips to her neck.</param>
    Vector2 On(float part, Portion thing)
    {
        const float high = 62;                       // from the middle of her back to her fur
        return Vector2.Lerp(Vector2.Lerp(hips, Bend, part), Vector2.Lerp(Bend, End, part), part) + new Vector2(0, high + thing.Extent.Y);
    }

    Vector2 End => hips + new Vector2(length, -0.07f * length - 0.5f * sag.Value);
    Vector2 Bend => Vector2.Lerp(hips, End, 0.5f) - new Vector2(0, sag.Value);

    protected override void Advance(float seconds)
    {
        if (isOver) return;
        sag.Aim = Burden * riders.Count;
        sag.Pull(Stiff, Calm, seconds);
        length = float.Lerp(length, goal, Ease.Follow(9 * seconds));
        back.Lie(hips, Bend, End);
        (cat.Position, cat.Turn) = (End + neck, -0.06f * sag.Value);
        foreach (var (thing, place) in riders)
            if (!thing.IsOnTop) thing.Position = On(place, thing);
    }
}
