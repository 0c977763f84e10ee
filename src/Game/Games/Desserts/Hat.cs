namespace Pipkin.Games.Desserts;

/// <summary>Who wears one is a guest, and no ingredient. It pops off when that shows what it is good for.</summary>
sealed class Hat : Image
{
    readonly float above;

    /// <param name="above">How far above the head its middle is, as a part of its height.</param>
    public Hat(Thing guest, Picture picture, float width = 96, float above = 0.26f) : base(guest, picture, width: width, order: 9)
    {
        this.above = above;
        Position = new(0, (guest.Hull?.High.Y ?? guest.Extent.Y) + above * Height);
        Turn = -7;
    }

    /// <summary>Thrown like a bouquet, and caught.</summary>
    public async Task LandOn(Character friend)
    {
        PutOn(friend);
        Order = 9;
        Play(Effects.Pop);
        await JumpTo(new(0, friend.Extent.Y + (above - 0.12f) * Height), 250, 0.8f, turn: -352);
    }
}
