namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>It hangs in the grabber machine and holds whatever it gets: a shaker, a bundle of fries, or somebody by his hat.</summary>
sealed class Claw : Item
{
    Thing? load;

    public Claw(Panel panel, float x, float y, Thing? load = null) : base(panel, Pictures.ClawOpen, x, y, 200, order: -1)
    {
        _ = new Image(this, Pictures.ClawCable, 0, 510, 32, order: -1) { LetsPressesThrough = true };
        (HasShadow, LetsPressesThrough) = (false, load is not null);
        if (load is not null) Hold(load);
    }

    public void Hold(Thing thing)
    {
        (load, Picture) = (thing, Pictures.ClawShut);
        Follow();
    }

    public void LetGo() => (load, Picture) = (null, Pictures.ClawOpen);

    /// <summary>It takes him for a prize, and he is of rubber.</summary>
    /// <param name="length">That he is pulled to.</param>
    public async Task Pulls(Character friend, float length)
    {
        const float seconds = 0.9f;
        LetGo();
        await MoveToPlace(Grip(friend), 0.25f);
        Hold(friend);
        Play(Effects.Whistle, speed: 1.6f - length);
        friend.OpenMouth(seconds);
        await friend.Grow(length, seconds);
        LetGo();
        Play(Effects.Boing, speed: 1.4f - length);
        friend.Squash(0.6f * length, 0.6f);
        friend.Cheer();
        await MoveTo(Position + new Vector2(0, 60), 0.3f);
    }

    // Above whatever end of it is the upper one.
    static Vector2 Grip(Thing thing)
    {
        const float above = 40, inside = 0.85f;
        var end = new Vector2(0, inside * thing.Extent.Y);
        return new Vector2(thing.Place.X, MathF.Max(thing.ToScene(end).Y, thing.ToScene(-end).Y) + above);
    }

    void Follow()
    {
        if (load is { IsShown: true }) Position = Parent!.ToLocal(Grip(load));
    }

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        Follow();
    }
}
