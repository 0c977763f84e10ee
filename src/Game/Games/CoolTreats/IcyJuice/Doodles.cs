namespace Pipkin.Games.CoolTreats.IcyJuice;

/// <summary>All the screen is there to be drawn on: wherever a finger goes, a straw grows behind it out of the glass.</summary>
sealed class Doodles : Thing
{
    const float Least = 180;                         // what is shorter was only a touch
    const int Most = 3;                              // that wait for somebody
    readonly IcyJuiceGame game;
    readonly Character[] friends;
    readonly Queue<DrawnStraw> drawn = [];
    DrawnStraw? latest;
    int loops;
    bool isOver;

    public Doodles(IcyJuiceGame game, params Character[] friends) : base(game, order: 1) => (this.game, this.friends, IsFixed) = (game, friends, true);

    /// <summary>The hand that shows it.</summary>
    public Thing? Hand { private get; set; }

    /// <summary>What the child has drawn, and whose mouth is nearest to its end. For who has only tapped it draws itself, with more loops each time.</summary>
    public (DrawnStraw Straw, Character Friend) Take(Character hungriest)
    {
        Finish();
        return drawn.TryDequeue(out var straw) ? (straw, NearestTo(straw)) : (Loop(hungriest), hungriest);
    }

    /// <summary>Nothing is left to be drunk, and the straws that were drawn meanwhile are gone, too.</summary>
    public void End()
    {
        isOver = true;
        latest?.Remove();
        foreach (var straw in drawn) straw.Remove();
    }

    Character NearestTo(DrawnStraw straw) => friends.MinBy(friend => Vector2.Distance(friend.Mouth, straw.End))!;
    DrawnStraw Sprout() => new(game.Glass, game.Fruit.Colour, friends);

    DrawnStraw Loop(Character friend)
    {
        var straw = Sprout();
        foreach (var place in Way(friend, 1 + loops++ % 3)) straw.GrowTo(place);
        return straw;
    }

    /// <summary>With so many loops between the glass and a mouth.</summary>
    public Vector2[] Way(Character friend, int loops)
    {
        const int corners = 26;
        var side = MathF.Sign(friend.Place.X - game.Glass.Place.X);
        var (from, to) = (game.Glass.ToScene(0, game.Glass.Extent.Y) + new Vector2(side * 70, 190), friend.Mouth + new Vector2(-side * 130, 60));
        var radius = MathF.Min(95, Vector2.Distance(from, to) / (loops + 1));
        return [.. Enumerable.Range(0, corners * loops + 1).Select(i =>
        {
            var part = i / (float)(corners * loops);
            var (sin, cos) = MathF.SinCos(MathF.Tau * loops * part);
            return Vector2.Lerp(from, to, part) + radius * new Vector2(side * sin, cos - 1);
        })];
    }

    void Finish()
    {
        if (latest is null) return;
        if (latest.Length < Least) latest.Remove();
        else drawn.Enqueue(latest);
        latest = null;
        if (drawn.Count > Most) drawn.Dequeue().Remove();
    }

    protected override void Advance(float seconds)
    {
        if (isOver) return;
        var finger = Hand?.Place ?? Scene.Loop.Pointer.Leads;
        if (finger is { } place) (latest ??= Sprout()).GrowTo(place);
        else Finish();
    }
}
