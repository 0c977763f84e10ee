namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>Whoever works on a sign as high as a house hangs beside it, and is pulled up as it grows.</summary>
sealed class Cradle : Thing
{
    const float Lowest = -430, Highest = -110, Size = 0.95f;
    readonly Character friend;

    public Cradle(Panel panel, Character friend, float x) : base(panel, x, Lowest, order: 3)
    {
        this.friend = friend;
        friend.PutOn(this, 0, 255 * Size);
        (friend.Scale, friend.Order) = (new(Size), -1);
        _ = new Image(this, Pictures.Cradle, 0, 500, 350) { LetsPressesThrough = true };
    }

    /// <summary>Each time that is more of a shock.</summary>
    /// <param name="part">How much of the sign is lit.</param>
    public void Rise(float part)
    {
        MoveTo(Position.X, float.Lerp(Lowest, Highest, part), 0.5f, ease: Ease.Back);
        Wobble(2 + 5 * part, 0.8f);
        friend.Hop(20 + 60 * part, 0.35f);
        friend.Smile();
    }
}
