namespace Pipkin.Games.Breakfast.FunnyBreakfast;

/// <summary>The plate has a nose with a spoon on it, and that goes round with the finger like the hand of a clock: whatever it points to is eaten.</summary>
sealed class Clockwork : Leading
{
    const float Hour = 34, Long = 225;
    readonly Nibbling eating;
    float last;

    public Clockwork(Thing treat, IEnumerable<Thing> food)
    {
        eating = new(treat, food, crumb: null, isLoose: true);
        Hand = Spoon(treat, 300);
        Alongside(Hand.PopUp());
        Alongside(new Image(treat, Vegetables.CherryTomato, width: 96, order: 9).PopUp());
    }

    public Thing Hand { get; }
    public override bool IsOver => eating.IsOver;
    public override Vector2 Nearest(Vector2 place) => eating.Nearest(place);
    protected override Vector2[] Way => [.. Enumerable.Range(0, 5).Select(i => MathF.SinCos(i * MathF.PI / 8)).Select(way => Hand.Parent!.ToScene(Long * way.Sin, Long * way.Cos))];

    /// <summary>A spoon that turns round the middle of the plate, and points to twelve.</summary>
    public static Thing Spoon(Thing plate, float length)
    {
        var hand = new Thing(plate, order: 8);
        _ = new Image(hand, Vessels.WoodenSpoon, 0, length / 2, length * Vessels.WoodenSpoon.Size.X / Vessels.WoodenSpoon.Size.Y) { Turn = 180 };
        return hand;
    }

    protected override bool Lead(Vector2 finger)
    {
        Hand.Turn = Towards(finger);
        return MathF.Abs(MathF.IEEERemainder(Hand.Turn - last, 360)) > Hour;
    }

    public override async Task Give(Character friend, Vector2? near)
    {
        if (IsOver) return;
        var place = near ?? Nearest(friend.Place);
        last = Towards(place);
        Hand.TurnTo(Hand.Turn + MathF.IEEERemainder(last - Hand.Turn, 360), 0.15f);
        Hand.Play(Effects.Tick);
        await eating.Give(friend, place);
    }

    float Towards(Vector2 place)
    {
        var way = place - Hand.Place;
        return float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) - 90;
    }
}
