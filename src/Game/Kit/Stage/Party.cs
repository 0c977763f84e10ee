namespace Pipkin.Kit;

/// <summary>The whole game is done: what the child has made stands large in the middle, and friends dance beside it as long as the child plays with them.</summary>
sealed class Party(Game game, Thing? treat, Character[] friends)
{
    const float Least = 4.8f, Patience = 3, Wide = 1180, Ground = -452, Roof = 440, Counter = -54, Tall = 1.1f;
    static readonly Vector2[] corner = [new(-1, -1), new(-1, 1), new(1, -1), new(1, 1)];
    float end;

    /// <summary>A photo is so wide that they stand further apart.</summary>
    float Apart => treat is Print ? 725 : 620;

    public async Task Run()
    {
        end = game.Clock.Now + Least;
        Alongside(Shine());
        game.Celebration.Triumph();
        for (var i = 0; i < friends.Length; i++) Alongside(Join(friends[i], PlaceOf(i)));
        if (treat is not null) Grow(treat);
        await Until(() => game.Clock.Now >= end);
    }

    /// <summary>Every touch is a firework, and makes somebody jump.</summary>
    public void Touch(Thing? thing, Vector2 place)
    {
        end = MathF.Max(end, game.Clock.Now + Patience);
        game.Celebration.Burst(place, 24);
        var friend = friends.FirstOrDefault(friend => thing?.BelongsTo(friend) == true) ?? friends.MinBy(friend => Vector2.Distance(friend.Place, place));
        friend?.Cheer();
        friend?.Hop(50);
    }

    Vector2 PlaceOf(int friend) => friends[friend].Parent is Screen ? new((2 * friend / (friends.Length - 1f) - 1) * Apart, 170) : friends[friend].Place;

    async Task Join(Character friend, Vector2 place)
    {
        friend.Likes = static _ => false;
        if (friend.Parent is Screen)
        {
            (friend.IsVisible, friend.Turn) = (true, 0);
            Alongside(friend.ScaleTo(Tall, 0.4f));
            await friend.MoveTo(place, 0.4f);
        }
        while (true) await friend.Jump();
    }

    /// <summary>As large as the room allows, and no larger than leaves every face to be seen.</summary>
    void Grow(Thing treat)
    {
        var (size, place) = (treat.Scale, treat.Position);
        (treat.Scale, treat.Position, var turn, treat.Turn) = (Vector2.One, Vector2.Zero, treat.Turn, 0);
        var (low, high) = Reach(treat);
        var scale = MathF.Min(Wide / (high.X - low.X), (Roof - Ground) / (high.Y - low.Y));
        for (Stand(); HidesFace(); Stand()) scale *= 0.95f;
        var goal = treat.Position;
        (treat.Scale, treat.Position, treat.Turn) = (size, place, turn);
        Alongside(treat.ScaleTo(scale, 0.6f, ease: Ease.Back));
        Alongside(treat.MoveTo(goal, 0.5f));

        void Stand() => (treat.Scale, treat.Position) = (new(scale), new(0, Ground - scale * low.Y));
        bool HidesFace() => friends.Index().Any(friend => !friend.Item.BelongsTo(treat) && FaceOf(friend.Item, PlaceOf(friend.Index)).Any(point => treat.Covers(point)));
    }

    /// <summary>From its lowest to its highest corner, with all that stands on it. A cloth beneath it may reach further.</summary>
    public static (Vector2 Low, Vector2 High) Reach(Thing treat)
    {
        Vector2[] corners = [.. Parts(treat).SelectMany(part => corner.Select(corner => treat.ToLocal(part.ToScene(part.Extent * corner))))];
        return (corners.Aggregate(Vector2.Min), corners.Aggregate(Vector2.Max));

        static IEnumerable<Thing> Parts(Thing thing) => thing.Children
            .Where(static part => part is { IsShown: true, IsOnTop: false } and not (Shadow or Layer { Order: < 0 } or Character))
            .SelectMany(Parts).Concat(thing is Image ? [thing] : []);
    }

    static IEnumerable<Vector2> FaceOf(Character friend, Vector2 place)
    {
        const int points = 5;
        var half = friend.Extent * (friend.Parent is Screen ? Tall : friend.ScaleInScene.Y);
        return from x in Enumerable.Range(0, points) from y in Enumerable.Range(0, points)
               select place + half * new Vector2(0.75f * (x - 2) / 2, -0.35f + 1.2f * y / 4);
    }

    /// <summary>Light turns behind them all, and not on the table.</summary>
    async Task Shine()
    {
        const float top = 540;
        var sky = new Crop(game, 0, (Counter + top) / 2, 1920, top - Counter, Layers.Backdrop) { LetsPressesThrough = true };
        var rays = new Image(sky, Interface.SunRays, 0, 60 - sky.Position.Y, 1900) { Opacity = 0 };
        Alongside(rays.FadeTo(0.6f));
        while (true) await rays.TurnTo(rays.Turn + 180, 9, ease: Ease.Linear);
    }
}
