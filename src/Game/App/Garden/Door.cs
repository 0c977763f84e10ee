namespace Pipkin;

/// <summary>The door of Pipkin's house. Whoever knocks sees a friend peep out.</summary>
sealed class Door : Toy
{
    const float Wide = 88, Middle = 44;
    static readonly Picture[] friends =
        [Characters.RabbitHappy, Characters.CatHappy, Characters.PandaHappy, Characters.FrogHappy, Characters.PigletHappy, Characters.PenguinHappy, Characters.FoxHappy];
    readonly Image leaf, friend;
    int knocks = Random.Shared.Next(friends.Length);

    /// <param name="x">Of its hinge.</param>
    public Door(FrontGarden garden, float x, float y) : base(garden, x, y)
    {
        var inside = new Mask(this, Art.Garden.Doorway, Middle, 0, Wide) { LetsPressesThrough = true, IsVisible = false };
        friend = new(inside, friends[0], 0, -170, 100);
        var hinge = new Thing(this);
        leaf = new(hinge, Art.Garden.Door, Middle, 0, Wide);
    }

    public async Task Open()
    {
        friend.Parent!.IsVisible = true;
        Scene.Speaker.Play(Effects.OvenDoor);
        await leaf.Parent!.ScaleTo(new Vector2(0.18f, 1), 0.35f);
    }

    public override async Task Answer()
    {
        friend.Picture = friends[knocks++ % friends.Length];
        await Open();
        Scene.Speaker.Play(Effects.Giggle);
        await friend.MoveTo(0, -38, 0.4f, ease: Ease.Back);
        await After(1.3f);
        await friend.MoveTo(0, -170, 0.25f);
        await leaf.Parent!.ScaleTo(1, 0.3f);
        friend.Parent!.IsVisible = false;
    }

    protected override void Move(float seconds) { }
}
