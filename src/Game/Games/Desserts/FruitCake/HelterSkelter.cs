namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>A tower with a slide wound round it. Whoever sits on that goes down, round the back, and out at the end.</summary>
sealed class HelterSkelter : Thing
{
    const float Wide = 620;
    // Where the slide is seen, from the top down.
    static readonly Vector2[][] turns =
    [
        [new(146, 235), new(72, 198), new(-4, 173), new(-83, 158), new(-164, 155)],
        [new(186, 66), new(92, 21), new(-3, -8), new(-100, -21), new(-199, -18)],
        [new(221, -124), new(108, -180), new(-9, -217), new(-131, -234), new(-257, -230)],
    ];
    readonly Dictionary<Thing, int> riders = [];

    public HelterSkelter(Panel panel, float x, float y) : base(panel, x, y, order: 1) => _ = new Image(this, Pictures.HelterSkelter, width: Wide);

    public override Vector2 Extent => new(Wide / 2, Wide / 1.4f);

    /// <summary>Two sit on each turn.</summary>
    public T Seat<T>(T rider) where T : Thing
    {
        var number = riders.Count;
        riders.Add(rider, number);
        rider.Position = On(rider, turns[number / 2][number % 2 == 0 ? 3 : 1]);
        rider.Order = 2 + number;
        return rider;
    }

    static Vector2 On(Thing rider, Vector2 place) => place + new Vector2(0, rider.Extent.Y - 12);

    /// <summary>Whee!</summary>
    public async Task SlideDown(Thing rider)
    {
        const float seconds = 0.2f;
        var (first, isBehind) = (riders[rider] / 2, false);
        foreach (var turn in turns[first..])
        {
            if (isBehind)
            {
                rider.IsVisible = false;
                await After(0.08f);
                (rider.Position, rider.IsVisible) = (On(rider, turn[0]), true);
            }
            isBehind = true;
            rider.TurnTo(20, seconds);
            await rider.MoveAlong([.. turn.Where(place => place.X < rider.Position.X).Select(place => On(rider, place))], seconds, Ease.Linear);
        }
    }
}
