namespace Pipkin.Kit;

/// <summary>Where everybody is at the party, and the treat before them: as large as the room allows, and no larger than leaves every face to be seen.</summary>
sealed class Seating(Game game, Character[] friends)
{
    const float Wide = 1180, WholeTable = 1500, Ground = -425, Roof = 440, Ceiling = 480, Lowest = -130, Tall = 1.1f, Aside = 330;

    // Who is near fills the screen up to his hat already.
    float Size => MathF.Min(Tall * game.View.Friend, MathF.Max(Tall, game.View.Friend));

    /// <summary>Who rides on the treat stays there.</summary>
    public async Task Seat(int i)
    {
        var friend = friends[i];
        if (friend.Parent is not Screen) return;
        var (place, turn) = (PlaceOf(i), game.PlaceAtParty(i).Turn);
        (friend.IsVisible, friend.Turn) = (true, turn);
        friend.IsOnItsFeet &= MathF.Abs(turn) < 45;  // so far nobody leans
        friend.ScaleTo(SizeOf(i), 0.4f);
        await friend.MoveTo(place, 0.4f);
    }

    public void Place(Thing treat)
    {
        if (treat.IsFixed) return;                   // all the ground is treat
        var (size, place) = (treat.Scale, treat.Position);
        (treat.Scale, treat.Position, var turn, treat.Turn) = (game.Perspective, Vector2.Zero, treat.Turn, 0);
        var (low, high) = treat.Outline();
        (low, high) = (game.Perspective * low, game.Perspective * high);
        var roof = game.Perspective.Y > 1 ? game.View.Back : Roof;           // what lies flat lies on the table
        var scale = MathF.Min((game.View.Back > 0 ? WholeTable : Wide) / (high.X - low.X), (game.PartyHangs ? Ceiling - Lowest : roof - Ground) / (high.Y - low.Y));
        for (Stand(); HidesFace(); Stand()) scale *= 0.95f;
        var goal = treat.Position;
        (treat.Scale, treat.Position, treat.Turn) = (size, place, turn);
        treat.ScaleTo(scale * game.Perspective, 0.6f, ease: Ease.Back);
        treat.MoveTo(goal, 0.5f);

        void Stand() => (treat.Scale, treat.Position) = (scale * game.Perspective,
            new(Aside * game.PartySide, game.PartyHangs ? Ceiling - scale * high.Y : Ground - scale * low.Y));
        bool HidesFace() => friends.Index().Any(friend => !friend.Item.IsPartOf(treat) && FaceOf(friend.Index).Any(point => treat.Covers(point)));
    }

    Vector2 PlaceOf(int i)
    {
        if (friends[i].Parent is not Screen) return friends[i].Place;
        var (x, y, _, _) = game.PlaceAtParty(i);
        return new(x, y ?? friends[i].HeightAt(game.View, SizeOf(i)));
    }

    float SizeOf(int i) => friends[i].Parent is Screen ? game.PlaceAtParty(i).Size * Size : friends[i].ScaleInScene.Y;

    IEnumerable<Vector2> FaceOf(int i)
    {
        const int points = 5;
        var (place, half) = (PlaceOf(i), friends[i].Extent * SizeOf(i));
        return from x in Enumerable.Range(0, points) from y in Enumerable.Range(0, points)
               select place + half * new Vector2(0.75f * (x - 2) / 2, -0.35f + 1.2f * y / 4);
    }
}
