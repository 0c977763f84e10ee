namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>Its hand flies round while it runs.</summary>
sealed class Stopwatch : Image
{
    const float Speed = 300;                         // degrees a second
    readonly Image hand;

    public Stopwatch(Thing paw) : base(paw, Pictures.Stopwatch, 0, 40, 190) => hand = new(this, Pictures.StopwatchHand, width: Width, order: 1);

    public bool Runs { get; set; }

    protected override void Advance(float seconds)
    {
        if (Runs) hand.Turn += Speed * seconds;
    }
}
