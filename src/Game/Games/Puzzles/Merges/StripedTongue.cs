namespace Pipkin.Games.Puzzles.Merges;

/// <summary>Hangs out of a mouth, with a stripe for each flavour that it has licked.</summary>
sealed class StripedTongue : Crop
{
    const float Wide = 125, Long = 190, Step = 11, Lip = -82;
    readonly Character friend;
    readonly Band tongue;
    readonly Thing stripes;                          // the latest at its tip

    public StripedTongue(Character friend) : base(friend, 0, Lip - Long / 2, Wide, Long, order: 3)
    {
        this.friend = friend;
        tongue = new(this, Palette.Pink, Wide) { Position = new(0, Long / 2), Taper = (0.7f, 1), HasGroove = true, LetsPressesThrough = true };
        tongue.Lie(new(0, Long), new(0, Long / 2), new(0, Wide / 2));
        stripes = new(tongue);
    }

    public void Taste(Palette flavour)
    {
        var (lower, wide) = (Step * stripes.Children.Count, (0.64f + 0.014f * stripes.Children.Count) * Wide);
        _ = new Image(stripes, Pictures.Stripe.Recoloured(Palette.Red, flavour), 0, -lower, wide) { LetsPressesThrough = true };
        stripes.Position = new(0, 36 + lower);
    }

    /// <summary>Comes out so far: all of it is 1.</summary>
    public Motion Reach(float part, float seconds = 0.25f, float delay = 0) => tongue.MoveTo(0, (0.5f - part) * Long, seconds, delay);

    protected override void Advance(float seconds)
    {
        if (tongue.Position.Y < Long / 2) friend.OpenMouth(0.5f);     // whatever else he feels, and however slow the machine is
    }
}
