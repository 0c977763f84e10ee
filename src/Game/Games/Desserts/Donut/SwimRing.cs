namespace Pipkin.Games.Desserts.Donut;

/// <summary>Who swims wears one: it is seen behind somebody and before him.</summary>
sealed class SwimRing
{
    const float Wide = 1.5f, Low = -0.56f, Flat = 0.42f;         // of whoever wears it
    readonly Image back, front;

    public SwimRing(Thing friend, float low = Low)
    {
        var wide = 2 * friend.Extent.X;
        back = new(friend, Pictures.SwimRing, 0, low * wide, Wide * wide, order: -2) { Scale = new(1, Flat), LetsPressesThrough = true };
        front = new(friend, Pictures.SwimRing, 0, low * wide, Wide * wide, order: 7) { Scale = new(1, Flat), FillFrom = FillFrom.Bottom, Fill = 0.5f, LetsPressesThrough = true };
    }

    /// <summary>Pff: too tight.</summary>
    public void Burst()
    {
        back.Play(Effects.Pop);
        (back.IsVisible, front.IsVisible) = (false, false);
    }
}
