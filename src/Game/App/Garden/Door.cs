namespace Pipkin;

/// <summary>The door of Pipkin's house. Whoever knocks sees a friend peep out.</summary>
sealed class Door : Toy
{
    const float Wide = 88, Middle = 44, Below = -170;
    static readonly Picture[] friends =
    [
        Faces.Rabbit.Portrait(), Faces.Lion.Portrait(), Faces.Frog.Portrait(), Faces.Sheep.Portrait(), Faces.Piglet.Portrait(), Faces.Toucan.Portrait(),
        Faces.Crocodile.Portrait(),
    ];
    readonly Thing room, leaf;
    readonly Image friend;
    int knocks = Random.Shared.Next(friends.Length);

    /// <param name="x">Of its hinge.</param>
    public Door(FrontGarden garden, float x, float y) : base(garden, x, y)
    {
        room = new Mask(this, Art.Garden.Doorway, Middle, 0, Wide) { LetsPressesThrough = true, IsVisible = false };
        friend = new(room, friends[0], 0, Below, 100);
        leaf = new(this);                            // turns round its hinge
        _ = new Image(leaf, Art.Garden.Door, Middle, 0, Wide);
    }

    public override async Task Answer()
    {
        if (room.IsVisible) return;                  // somebody is looking out already
        friend.Picture = friends[knocks++ % friends.Length];
        room.IsVisible = true;
        Play(Effects.OvenDoor);
        await leaf.ScaleTo(new Vector2(0.18f, 1), 0.3f);
        Play(Effects.Giggle);
        await friend.MoveTo(0, -38, 0.4f, ease: Ease.Back);
        await After(1.3f);
        await friend.MoveTo(0, Below, 0.25f);
        await leaf.ScaleTo(1, 0.3f);
        room.IsVisible = false;
    }
}
