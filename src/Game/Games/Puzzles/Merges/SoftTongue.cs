namespace Pipkin.Games.Puzzles.Merges;

/// <summary>Hangs out of an open mouth, short and a little crooked, in the colour of what it has licked.</summary>
sealed class SoftTongue : Crop
{
    const float Wide = 122, Long = 147, Lip = -78;
    readonly Character friend;
    readonly Image tongue;

    public SoftTongue(Character friend) : base(friend, 0, Lip - Long / 2, Wide, Long, order: 3)
    {
        this.friend = friend;
        tongue = new(this, Pictures.Tongue, 0, Long, Wide) { LetsPressesThrough = true };
    }

    public void Taste(Palette flavour) => tongue.Picture = Pictures.Tongue.Recoloured(Palette.Pink, flavour);
    public void TasteAll() => tongue.Picture = Pictures.TongueStriped;

    /// <summary>Comes out so far: all of it is 1.</summary>
    public Motion Reach(float part, float seconds = 0.25f, float delay = 0) => tongue.MoveTo(0, (1 - part) * Long, seconds, delay);

    protected override void Advance(float seconds)
    {
        if (tongue.Position.Y < Long) friend.OpenMouth(0.5f);         // whatever else he feels, and however slow the machine is
    }
}
