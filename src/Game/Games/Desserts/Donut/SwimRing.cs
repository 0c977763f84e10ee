namespace Pipkin.Games.Desserts.Donut;

/// <summary>Who swims wears one: it is seen behind somebody and before him.</summary>
sealed class SwimRing
{
    const float Wide = 1.5f, Low = -0.56f, Flat = 0.42f;         // of whoever wears it
    readonly Image back, front;

    public SwimRing(Character friend)
    {
        var wide = 2 * friend.Extent.X;
        back = new(friend, Pictures.SwimRing, 0, Low * wide, Wide * wide, order: -2) { Scale = new(1, Flat), LetsPressesThrough = true };
        front = new(friend, Pictures.SwimRing, 0, Low * wide, Wide * wide, order: 7) { Scale = new(1, Flat), FillFrom = FillFrom.Bottom, Fill = 0.5f, LetsPressesThrough = true };
    }

    public Picture Look => front.Picture;

    /// <summary>Pff: this one is better.</summary>
    public void Become(Picture donut)
    {
        back.Play(Effects.Pop);
        back.Picture = front.Picture = donut;
        back.Scale = front.Scale = new(1.08f, 0.6f);     // seen from higher up, with all that lies on it
        back.Position = front.Position += new Vector2(0, 0.12f * front.Width / Wide);
        (front.Fill, front.Order) = (0.57f, 1);          // its hole is small: up to the chin all is below
        back.Squash(0.2f);
        front.Squash(0.2f);
    }
}
