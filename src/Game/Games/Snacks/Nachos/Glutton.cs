namespace Pipkin.Games.Snacks.Nachos;

/// <summary>
/// Who has been eaten up is hungry himself. The volcano hops over the sea after the finger and swallows whoever is in his way, boat and all. Nobody is as hot as his dinner:
/// out they fly again, and each time one more olive has stuck to their hats.
/// </summary>
sealed class Glutton : Thing
{
    const float Wide = 860, Crater = 235, Near = 390;
    const int Most = 5;                              // olives on a hat
    static readonly (Vector2 Low, Vector2 High) sea = (new(-600, -250), new(600, -90));
    readonly Boat[] boats;
    readonly Particles chips;
    readonly Item body;
    readonly Dictionary<Boat, int> olives;
    Vector2 goal, finger;
    bool isChewing;

    public Glutton(NachosGame game, Particles chips, Boat[] boats) : base(game, 0, -1000, Layers.Friends + 4)
    {
        (this.boats, this.chips, finger) = (boats, chips, game.Loop.Pointer.Place);
        olives = boats.ToDictionary(static boat => boat, static _ => 0);
        body = NachosGame.AddVolcano(this, Vector2.Zero, Wide);
        (body.HasShadow, body.WhenTouched) = (false, Hunt);
        _ = new Particles(body, Sprays.Steam, y: Crater, order: -1) { Flows = true };
        goal = new(0, -150);
    }

    /// <summary>After whoever is nearest.</summary>
    public void Hunt()
    {
        if (boats.Where(static boat => !boat.IsAway).MinBy(boat => Vector2.Distance(boat.Position, Position)) is { } boat) goal = Vector2.Clamp(boat.Position, sea.Low, sea.High);
    }

    protected override void Advance(float seconds)
    {
        if (isChewing) return;
        if (Scene.Loop.Pointer.Place is var place && place != finger && !body.Covers(place)) goal = Vector2.Clamp(place, sea.Low, sea.High);
        finger = place;
        var far = Vector2.Distance(goal, Position);
        Position = Vector2.Lerp(Position, goal, Ease.Follow(5 * seconds));
        body.Position = new(0, MathF.Min(60, 0.3f * far) * MathF.Abs(MathF.Sin(9 * Scene.Clock.Now)));
    }

    /// <summary>One after the other, as long as the child likes.</summary>
    public async Task Eat()
    {
        while (true)
        {
            await Until(() => boats.Any(IsNear));
            await Swallow(boats.First(IsNear));
        }

        bool IsNear(Boat boat) => !boat.IsAway && MathF.Abs(boat.Position.X - Position.X) < Near;
    }

    async Task Swallow(Boat boat)
    {
        (isChewing, boat.IsAway) = (true, true);
        boat.Rider.OpenMouth(0.5f);
        Play(Effects.Whee, speed: 1.3f);
        boat.ScaleTo(0.45f, 0.35f);
        await boat.JumpTo(Position + new Vector2(0, Crater), 260, 0.35f);
        boat.IsVisible = false;
        Play(Effects.Gulp, speed: 0.6f);
        for (var chew = 0; chew < 3; chew++)
        {
            Play(Effects.Chew, speed: 0.6f);
            await body.Squash(0.16f, 0.2f);
        }
        Play(Effects.Burp, speed: 0.7f);
        Play(Effects.ToasterPop);
        chips.Burst(30, chips.ToLocal(Position + new Vector2(0, Crater)));
        body.Squash(-0.2f, 0.4f);
        boat.IsVisible = true;
        Crown(boat);
        Alongside(boat.FlyHome());
        (isChewing, goal) = (false, new(0, goal.Y));
    }

    void Crown(Boat boat)
    {
        if (olives[boat] == Most) return;
        var number = olives[boat]++;
        Alongside(new Image(boat.Rider, Pictures.Olive, 0, 183 + 27 * number, 140, order: 6 + number) { Scale = new(1, 0.5f), LetsPressesThrough = true }.Hop(60, 0.5f));
    }
}
