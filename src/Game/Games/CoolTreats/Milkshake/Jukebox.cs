namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>It has no songs but what goes into a milkshake, and shows one after the other in its window. That is played, and shot out of its top.</summary>
sealed class Jukebox : Item
{
    const float Wide = 600;
    static readonly Vector2 top = new(0, 395);
    /// <summary>What lights up round its window, two more with each song.</summary>
    static readonly (float X, float Y)[] lamps = [(208, -250), (208, -95), (208, 60), (160, 222)];
    int songs;

    public Jukebox(Panel panel, float x, float y) : base(panel, Pictures.Jukebox, x, y, Wide, order: -1) => IsLoose = false;

    public Portion Offer(Ingredient kind, Vessel into) => Portion.Standing(this, kind, into, 0, -282, kind.Packet.WidthIn(290, 345));

    /// <summary>All the box shakes to it.</summary>
    public async Task Shoot(Portion portion, float height)
    {
        var (x, y) = lamps.InTurn(songs++);
        foreach (var side in (float[])[-x, x]) Alongside(new Image(this, Pictures.Lamp, side, y, 96, order: 1) { LetsPressesThrough = true }.PopUp());
        this.Squash(0.05f * songs, 0.3f);
        portion.Play(Effects.Thwip);
        portion.ScaleTo(0.6f, 0.1f);
        await portion.MoveTo(top, 0.07f, ease: Ease.In);
        portion.Play(Effects.Pop);
        await portion.Plunge(height, seconds: 0.22f);
    }
}
