namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>
/// The cone is as high as the house. On each side of it is a lift, itself a cone, with somebody in it. The finger pulls it up and down, and he licks all the way. Whoever has
/// had some wears some, until he is an ice cream himself.
/// </summary>
sealed class Lifts : Leading
{
    const float Aside = 620, Lowest = -400, Highest = 20, Rider = 0.8f;
    const float Lips = 175, Lick = 290;              // above the lift's middle; from one bite to the next
    const int Bites = 4;
    static readonly Palette[] colours = [Palette.Pink, Palette.Vanilla, Palette.Cocoa, Palette.Teal];
    readonly Cone cone;
    readonly Dictionary<Character, (Thing Cabin, Hairdo Hair)> riders;
    Character latest;
    int served, poured;
    float way;

    public Lifts(Game game, Cone cone, params Character[] friends)
    {
        this.cone = cone;
        House = new(game) { IsFixed = true };
        cone.PutOn(House, 0, Cone.Standing);
        cone.Scale = new(Cone.Large);
        latest = friends[0];
        riders = friends.Index().ToDictionary(static one => one.Item, one => (TakeOn(one.Item, one.Index), new Hairdo(one.Item)));
    }

    public Thing House { get; }
    public override bool IsOver => served == Bites;
    protected override Vector2[] Way => [new(-Aside, -330), new(-Aside, 120)];
    protected override Character Next(Game game) => latest;

    /// <summary>The one on the finger's side goes with it.</summary>
    protected override bool Lead(Vector2 finger)
    {
        latest = riders.Keys.MinBy(friend => MathF.Abs(riders[friend].Cabin.Position.X - finger.X))!;
        var cabin = riders[latest].Cabin;
        var step = 0.35f * (Math.Clamp(finger.Y - Lips, Lowest, Highest) - cabin.Position.Y);
        cabin.Position += new Vector2(0, step);
        if ((way += MathF.Abs(step)) < Lick) return false;
        way = 0;
        return true;
    }

    public override async Task Give(Character friend, Vector2? near)
    {
        if (IsOver) return;
        served++;
        var cabin = riders[friend].Cabin;
        friend.OpenMouth(0.5f);
        cabin.Play(Effects.Lever);
        cabin.Play(Effects.Whee, speed: 0.8f + 0.05f * served);
        if (!IsLed) await cabin.MoveTo(cabin.Position.X, Math.Clamp((near?.Y ?? cone.Place.Y) - Lips, Lowest, Highest), 0.35f, ease: Ease.Back);
        if (served % 2 == 0) Alongside(Pour(friend));
        await cone.Feed(friend);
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
