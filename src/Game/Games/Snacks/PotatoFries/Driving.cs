namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>The finger drives the cars round the loop, as fast as it likes, and whoever sits in them grabs fries on the way.</summary>
sealed class Driving(Looping looping, Tasting fries) : Leading
{
    public override bool IsOver => fries.IsOver;
    public override bool ComesInPieces => true;
    public override Vector2 Nearest(Vector2 place) => fries.Nearest(place);
    protected override Vector2[] Way => Looping.Lap;
    protected override bool Lead(Vector2 finger) => looping.Drive(finger);
    protected override void Rest() => looping.LetGo();
    public override Task Give(Character friend, Vector2? near) => fries.Give(friend, near);
}
