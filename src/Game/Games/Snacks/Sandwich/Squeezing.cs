namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>A finger presses the great sandwich together, and whoever sits in it gets a mouthful of what squirts out.</summary>
sealed class Squeezing(Picnic picnic, Tasting filling) : Leading
{
    const float Top = 330, Deep = 210;               // where the finger begins to press, and how far it can

    public override bool IsOver => filling.IsOver;
    public override bool ComesInPieces => true;
    public override Vector2 Nearest(Vector2 place) => new(0, Top);
    protected override Vector2[] Way { get; } = [new(0, Top), new(0, Top - Deep), new(0, Top), new(0, Top - Deep)];
    protected override bool Lead(Vector2 finger) => picnic.Squeeze((Top - finger.Y) / Deep);
    protected override void Rest() => picnic.Squeeze(0);

    public override async Task Give(Character friend, Vector2? near)
    {
        picnic.Spurt();
        await filling.Give(friend, near);
        if (IsOver) picnic.Squeeze(0);
    }
}
