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
    /// <param name="covers">It grows on the way, and hides the hat that he wears already.</param>
    public async Task LandOn(Character friend, bool covers = false)
    {
        const float wide = 1.9f, high = 1;           // seen from the middle of a face to its side
        PutOn(friend);
        Order = 9;
        Play(Effects.Pop);
        if (covers) ScaleTo(wide * friend.Extent.X / Width, 0.8f);
        await JumpTo(new(0, covers ? high * friend.Extent.X : friend.Extent.Y + (above - 0.12f) * Height), 250, 0.8f, turn: -352);
    }
}
