namespace Pipkin.Games.Breakfast.HoneyPancake;

/// <summary>A bee flies wherever the finger goes, and eats her way through the hive. Friends catch what she tears out.</summary>
sealed class Tunnelling : Leading
{
    const float Mouth = 80, Apart = 95;
    readonly Bites hive;
    readonly Bee bee;
    Vector2 last;

    /// <param name="food">All of it lies on the dish.</param>
    public Tunnelling(Game game, Thing[] food)
    {
        hive = new(game.Dish, Beehive.Middle.X, Beehive.Middle.Y, Mouth) { Crumb = Palette.Cream };
        foreach (var part in food.SelectMany(static part => part.AllVisible())) part.LetsPressesThrough = false;
        foreach (var part in food) part.PutOn(hive);
        bee = new(game, Pictures.Honeycomb, new(0, 400)) { Scale = new(1.3f), LetsPressesThrough = true };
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
        if (IsOver) bee.Post = new(0, 900);          // she has had enough
        await friend.Taste(piece);
    }
}
