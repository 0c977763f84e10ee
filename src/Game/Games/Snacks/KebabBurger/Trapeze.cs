namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>A teacup on two ropes, which swings from one side of the ring to the other.</summary>
sealed class Trapeze : Thing
{
    const float Long = 1000, High = 900, Far = 24, Pace = 1.4f;  // degrees to each side; how fast
    readonly Crop seat;

    public Trapeze(Panel panel) : base(panel, 0, 1300, order: -2)
    {
        _ = new Image(this, Pictures.Trapeze, 0, -Long / 2, 0.44f * Long, order: -1) { LetsPressesThrough = true };
        _ = new Image(this, KebabBurgerGame.FairBowl.Back, 0, -Long - 70, 400);
        seat = new(this, 0, -Long + High / 2 - 180, 900, High, order: 1);
        _ = new Image(this, KebabBurgerGame.FairBowl.Front, 0, -Long - 70, 400, order: 2);
    }

    /// <summary>Where somebody holds something before it.</summary>
    public const float Lap = -Long - 105;
    /// <summary>Where it is just now.</summary>
    public Vector2 Seat => ToScene(0, -Long);

    /// <summary>It carries somebody, and what is below its rim isn't seen.</summary>
    public void Seats(Thing rider, float high)
    {
        rider.PutOn(seat, 0, high + 180 - High / 2);
        (rider.IsVisible, rider.Turn) = (true, 0);
    }

    protected override void Advance(float seconds) => Turn = Far * MathF.Sin(Pace * Scene.Clock.Now);
}
