namespace Pipkin.Games.Breakfast.HoneyPancake;

/// <summary>
/// A bee flies wherever the finger goes, and eats her way through the hive. One friend looks out of it. The other one came head first, and tips over at the
/// first bite.
/// </summary>
sealed class Tunnelling : Leading
{
    const float Mouth = 92, Apart = 95, Hole = 112;
    static readonly Vector2 beside = new(-580, 150);
    readonly Bites hive;
    readonly Bee bee;
    readonly Thing diver;
    Vector2 last;

    /// <param name="food">All of it lies on the dish.</param>
    /// <param name="diver">Over it, head down.</param>
    public Tunnelling(Game game, Thing[] food, Thing diver)
    {
        this.diver = diver;
        _ = new Image(game.Dish, Pictures.Puddle, 0, 22, 470) { LetsPressesThrough = true };         // what nobody licks up
        hive = new(game.Dish, Beehive.Middle.X, Beehive.Middle.Y, Mouth) { Crumb = Palette.Cream };
        foreach (var part in food.SelectMany(static part => part.AllVisible())) part.LetsPressesThrough = false;
        foreach (var part in food) part.PutOn(hive);
        hive.Open(hive.ToLocal(game.Guest.Place), Hole);
        bee = new(game, Pictures.Honeycomb, new(-470, 120)) { Scale = new(1.3f), LetsPressesThrough = true };
        bee.Load.IsVisible = false;
    }

    public override bool IsOver => hive.Nearest(hive.Place) is null;
    public override Vector2 Nearest(Vector2 place) => hive.Nearest(place) ?? place;
    protected override Vector2[] Way => [hive.ToScene(-230, 50), hive.ToScene(-50, 50)];

    protected override bool Lead(Vector2 finger)
    {
        bee.Post = finger;
        return Vector2.Distance(finger, last) > Apart && Vector2.Distance(finger, Nearest(finger)) < Apart / 2;
    }

    public override async Task Give(Character friend, Vector2? near)
    {
        if (hive.Nearest(near ?? friend.Place) is not { } place) return;
        bee.Post = last = place;
        bee.Play(Effects.Hum, 0.5f, speed: 1.6f);
        var piece = hive.BiteOff(place, isHeld: true);
        if (diver.Turn == 180)
        {
            diver.Play(Effects.Whee, speed: 1.3f);
            diver.TurnTo(360, 0.6f);
            diver.MoveTo(beside, 0.6f, ease: Ease.Back);
        }
        if (IsOver) bee.Post = new(0, 900);          // she has had enough
        await friend.Taste(piece);
    }
}
