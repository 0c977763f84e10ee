namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>Somebody may look out there: of a hat, of a box, or from under the curtain.</summary>
sealed class Nook : Thing
{
    const float Size = 0.95f, Up = 150, Room = 700;  // how far somebody looks out of it
    readonly Crop opening;

    /// <summary>Here its edge is.</summary>
    /// <param name="turn">Which way they look out. 180 is head down.</param>
    public Nook(Game game, float x, float y, float turn = 0) : base(game, x, y, Layers.Friends)
    {
        (Turn, opening) = (turn, new(this, 0, Room / 2, Room, Room));
    }

    public async Task LookOut(Character friend)
    {
        friend.PutOn(opening, 0, -Room / 2 - 300);
        (friend.IsVisible, friend.Turn, friend.Scale, friend.Order) = (true, 0, new(Size), 0);
        await friend.MoveTo(0, Up - Room / 2, 0.25f, ease: Ease.Back);
    }
}
