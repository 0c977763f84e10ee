namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>It has no songs but what goes into a milkshake, each in a window of its own. Whatever is chosen is played, and shot out of its top.</summary>
sealed class Jukebox : Item
{
    const float Wide = 600;
    static readonly Vector2 top = new(0, 395);
    readonly Queue<Vector2> windows = new([new(-82, -90), new(82, -90), new(-82, -302), new(82, -302)]);

    public Jukebox(Panel panel, float x, float y) : base(panel, Pictures.Jukebox, x, y, Wide, order: -1) => IsLoose = false;

    public Portion Offer(Ingredient kind, Vessel into)
    {
        var window = windows.Dequeue();
        return Portion.Standing(this, kind, into, window.X, window.Y, kind.Packet.WidthIn(136, 178));
    }

    /// <summary>All the box shakes to it.</summary>
    public async Task Shoot(Portion portion, float height)
    {
        this.Squash(0.05f, 0.3f);
        portion.Play(Effects.Thwip);
        await portion.MoveTo(top, 0.16f, ease: Ease.In);
        portion.Play(Effects.Pop);
        await portion.Plunge(height, seconds: 0.4f);
    }
}
