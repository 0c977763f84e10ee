namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>
/// The cone is as high as the house. On each side of it is a lift, itself a cone, with somebody in it, and goes up or down to where the child has touched the ice
/// cream. Whoever has had some wears some, until he is an ice cream himself.
/// </summary>
sealed class Lifts : Tasting
{
    const float Aside = 560, Lowest = -400, Highest = 20, Rider = 0.8f;
    const int Bites = 3;                             // of each cone
    static readonly Palette second = Palette.Vanilla;            // after the child's own
    static readonly Palette[] colours = [Palette.Pink, Palette.Vanilla, Palette.Cocoa, Palette.Teal];
    readonly Cone cone;
    readonly Dictionary<Character, (Thing Cabin, Hairdo Hair)> riders;
    int served, poured;

    public Lifts(Game game, Cone cone, params Character[] friends)
    {
        this.cone = cone;
        House = new(game) { IsFixed = true };
        cone.PutOn(House, 0, Cone.Standing);
        cone.Scale = new(Cone.Large);
        riders = friends.Index().ToDictionary(static one => one.Item, one => (TakeOn(one.Item, one.Index), new Hairdo(one.Item)));
    }

    public Thing House { get; }
    public override bool IsOver => served == 2 * Hairdo.Colours;

    public override async Task Give(Character friend, Vector2? near)
    {
        const float lips = 175;                      // above the lift's middle
        if (IsOver) return;
        if (served++ == Bites) Refill(second);
        var cabin = riders[friend].Cabin;
        friend.OpenMouth(0.5f);
        cabin.Play(Effects.Lever);
        cabin.Play(Effects.Whee, speed: 0.8f + 0.08f * served);
        await cabin.MoveTo(cabin.Position.X, Math.Clamp((near?.Y ?? cone.Place.Y) - lips, Lowest, Highest), 0.35f, ease: Ease.Back);
        Alongside(cone.Feed(friend));
        await Pour(friend);
    }

    /// <summary>There is always more of it.</summary>
    public void Refill(Palette colour)
    {
        cone.Heal();
        cone.Ice.Colour = colour;
    }

    /// <summary>Whoever has no hair yet gets some, and up they go.</summary>
    public Task Finish() => Task.WhenAll(riders.Select(async one =>
    {
        one.Value.Cabin.MoveTo(one.Value.Cabin.Position.X, -95, 0.6f, ease: Ease.Back);
        while (!one.Value.Hair.IsDone) await Pour(one.Key);
    }));

    Task Pour(Character friend) => riders[friend].Hair.Grow(colours[poured++ % colours.Length]);

    Thing TakeOn(Character friend, int number)
    {
        const float low = -345;
        var side = 2 * number - 1;
        var cabin = new Thing(House, Aside * side, number == 0 ? -225 : -30, order: 1) { Scale = new(Rider) };
        friend.PutOn(cabin, 0, 120);
        (friend.Order, friend.Scale, friend.Turn) = (0, Vector2.One, 0);
        _ = new Raft(friend, Pictures.ConeSeat, low, 440);
        return cabin;
    }
}
