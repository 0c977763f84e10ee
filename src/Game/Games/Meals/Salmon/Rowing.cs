namespace Pipkin.Games.Meals.Salmon;

/// <summary>The finger pushes the boat along the canal, and under whose window it passes, that one fishes for a slice. Against the quay it bumps, and everybody hops.</summary>
sealed class Rowing(SalmonGame game, Canal canal, Tasting eating) : Leading
{
    const float Bite = 150;                          // so far it is pushed for each
    readonly Dictionary<Character, int> fed = [];
    float rowed;

    public override bool IsOver => eating.IsOver;
    public override bool ComesInPieces => true;
    protected override Vector2[] Way => [.. ((float[])[0, -300, 300, 0]).Select(x => canal.Ferry.Place with { X = x })];

    public override Vector2 Nearest(Vector2 place) => eating.Nearest(place);

    public override Task Give(Character friend, Vector2? near)
    {
        fed[friend] = fed.GetValueOrDefault(friend) + 1;
        return eating.Give(friend, near);
    }

    /// <summary>Whoever lives there, and who has had less comes first.</summary>
    protected override Character Next(Game party) =>
        canal.Eaters.MinBy(friend => MathF.Abs(friend.Place.X - game.Dish.Place.X) + 250 * fed.GetValueOrDefault(friend))!;

    protected override bool Lead(Vector2 finger)
    {
        rowed += canal.Row(Moved.X);
        if (rowed < Bite) return false;
        rowed = 0;
        return true;
    }
}
