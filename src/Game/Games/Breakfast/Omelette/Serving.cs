namespace Pipkin.Games.Breakfast.Omelette;

/// <summary>The finger leads the whole plate to a mouth, and as long as it is there, its owner eats. The dragon has arms enough for that.</summary>
sealed class Serving(Game game, Sharing eating, Glutton dragon) : Leading
{
    const float Chin = 190, Near = 330;             // below a mouth, and so near it
    const float Crust = 0.55f;                       // so much is left for the dragon
    readonly float begun = game.Clock.Now + 0.8f;                 // once the plate has got there
    Character eater = game.Pipkin;
    bool isLow;

    public override bool IsOver => isLow || eating.IsOver;
    public override Vector2 Nearest(Vector2 place) => eating.Nearest(place);
    protected override float Pause => 0.7f;
    protected override Vector2[] Way => [game.Dish.Place, Below(game.Guest), Below(game.Guest), Below(game.Guest)];
    protected override Character Next(Game game) => eater;

    static Vector2 Below(Character friend) => friend.Mouth - new Vector2(0, Chin);

    protected override bool Lead(Vector2 finger)
    {
        if (game.Clock.Now < begun) return false;
        eater = finger.X < 0 ? game.Pipkin : game.Guest;
        var place = Below(eater);
        var isNear = MathF.Abs(finger.X - place.X) < Near;
        dragon.Serve(isNear ? place : finger);
        return isNear && !IsTooSoon;
    }

    public override Task Give(Character friend, Vector2? near)
    {
        var eaten = eating.Give(friend, near);       // bitten off at once, and then chewed
        isLow |= game.Dish.AllVisible().OfType<Bites>().All(static heap => heap.Left < Crust);
        return eaten;
    }
}
