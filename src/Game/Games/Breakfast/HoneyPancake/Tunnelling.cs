namespace Pipkin.Games.Breakfast.HoneyPancake;

/// <summary>A bee flies wherever the finger goes, and eats her way through the hive. Friends catch what she tears out.</summary>
sealed class Tunnelling : Tasting
{
    const float Mouth = 80, Apart = 95;
    static readonly Vector2 post = new(0, 400);
    readonly Game game;
    readonly Bites hive;
    readonly Bee bee;
    Thing? guide;                                    // the hand that shows it
    Vector2 last;
    int torn;

    /// <param name="food">All of it lies on the dish.</param>
    public Tunnelling(Game game, Thing[] food)
    {
        this.game = game;
        hive = new(game.Dish, 0, 180, Mouth) { Crumb = Palette.Cream };
        foreach (var part in food.SelectMany(static part => part.AllVisible())) part.LetsPressesThrough = false;
        foreach (var part in food) part.PutOn(hive);
        bee = new(game, Pictures.Honeycomb, post) { Scale = new(1.3f), LetsPressesThrough = true };
        bee.Load.IsVisible = false;
        Alongside(Follow());
    }

    public override bool IsOver => hive.Nearest(hive.Place) is null;
    public override Vector2 Nearest(Vector2 place) => hive.Nearest(place) ?? place;

    /// <summary>Who taps calls her there.</summary>
    public override async Task Give(Character friend, Vector2? near)
    {
        if (hive.Nearest(near ?? friend.Place) is { } place) await Tear(friend, place);
    }

    public override async Task Shown(Thing hand)
    {
        await hand.MoveTo(hive.ToScene(-230, 50), 0.4f);
        guide = hand;
        await hand.MoveTo(hive.ToScene(-50, 50), 1.2f, ease: Ease.InOut);
        guide = null;
    }

    /// <summary>All along the way of the finger, a bite is taken wherever there is something to bite.</summary>
    async Task Follow()
    {
        var pointer = game.Loop.Pointer;
        while (!IsOver)
        {
            await Until(IsThere);
            if (!IsOver) Alongside(Tear(torn % 2 == 0 ? game.Pipkin : game.Guest, bee.Post));
        }
        bee.Post = new(0, 900);

        bool IsThere()
        {
            if ((pointer is { IsDown: true, IsTap: false } ? pointer.Place : guide?.Place) is not { } finger) return IsOver;
            bee.Post = finger;
            return Vector2.Distance(finger, last) > Apart && hive.Nearest(finger) is { } place && Vector2.Distance(finger, place) < Apart / 2;
        }
    }

    Task Tear(Character friend, Vector2 place)
    {
        torn++;
        bee.Post = last = place;
        game.Play(Effects.Hum, 0.5f, speed: 1.6f);
        return friend.Taste(hive.BiteOff(place, isHeld: true));
    }
}
