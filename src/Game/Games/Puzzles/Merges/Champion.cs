namespace Pipkin.Games.Puzzles.Merges;

/// <summary>
/// As high as the room, and so strong that everybody sits on his arms. Lunch, as wide as the ring, lies on the ropes at his feet, which fling it up to his fists.
/// </summary>
sealed class Champion : Thing
{
    const float Wide = 615, Middle = 40, Arms = 545, Thick = 646, Shoulder = 53, Biceps = 88, Ground = -505, Room = 1200, Rider = 0.85f;
    readonly Image body;
    readonly Thing[] arms;
    readonly Sling rope;
    readonly Thing finger;                           // that pulls at it
    Thing? hand;                                     // that shows how

    public Champion(Game game, Picture look) : base(game, order: 3)
    {
        IsFixed = true;
        body = new(this, look, 0, Middle, Wide) { WhenTouched = Laugh };
        rope = new(this, 0, Ground + 8, new(-1000, 0), new(1000, 0), Palette.Teal, 34, order: 4);
        finger = new(this);
        arms = [.. new[] { -1, 1 }.Select(side =>
        {
            var arm = new Thing(this, side * Arms, order: -1);
            arm.WhenTouched = () => Box(arm);
            _ = new Image(arm, Pictures.StrongArm, -Shoulder * side, 0, Thick, order: 1) { Scale = new(side, 1) };
            return arm;
        })];
    }

    public Item? Lunch { get; private set; }

    /// <param name="side">-1 is left.</param>
    public void Take(Character friend, int side)
    {
        friend.PutOn(arms[(side + 1) / 2]);
        friend.Position = SeatOn(side);
        (friend.IsVisible, friend.Order, friend.Scale) = (true, 0, new(Rider));
    }

    static Vector2 SeatOn(int side) => new(-82 * side, Biceps + 200 * Rider - 20);

    public void Serve(Picture look)
    {
        Lunch = new(this, look, 0, 0, Room, order: 5) { WhenTouched = () => Bounce(45, 0.3f) };      // at once, also while all mouths are full
        Lunch.StandOn(Ground);
        Alongside(Lunch.PopUp());
    }

    /// <summary>What is bitten stands still.</summary>
    void Bounce(float height, float seconds)
    {
        if (Lunch is { Parent: not Bites { IsBegun: true } }) Lunch.Hop(height, seconds);
    }

    /// <summary>That tickles.</summary>
    void Laugh()
    {
        Play(Effects.Giggle, speed: 0.6f);
        body.Squash(0.1f, 0.6f);
    }

    /// <summary>Up with his fist, and with whoever sits there.</summary>
    static void Box(Thing arm)
    {
        arm.Play(Effects.Boing, speed: 0.8f);
        arm.Hop(75, 0.35f);
    }

    protected override void Advance(float seconds)
    {
        var pull = hand?.Place ?? Scene.Loop.Pointer.Leads;
        if (pull is { } place) finger.Position = place;
        rope.Load = pull is null ? null : finger;
    }

    /// <summary>What lies on the ropes leaps.</summary>
    void Spring()
    {
        rope.Pluck();
        Bounce(110, 0.45f);
    }

    public async Task Rise()
    {
        Scale = new(0.3f);
        await ScaleTo(1, 0.6f, ease: Ease.Back);
    }

    /// <summary>His fist sends it up to who sits on that arm.</summary>
    public async Task Punch(Thing mouthful, Character friend)
    {
        var arm = friend.Parent!;
        mouthful.IsOnTop = true;
        await mouthful.MoveToPlace(arm.ToScene(MathF.CopySign(155, arm.Position.X), 135), 0.13f, ease: Ease.In);
        Play(Effects.Boing, speed: 0.8f);
        arm.Hop(20, 0.2f);
        await mouthful.JumpTo(friend.ToLocal(friend.Mouth), 120, 0.25f, turn: 360);
    }

    public async Task Leap(float seconds)
    {
        foreach (var old in Children.Where(static part => part is Bites or Item or Sling)) old.IsVisible = false;
        await body.SquashDown(0.12f, 0.3f);
        Play(Effects.Whee);
        await Hop(70, seconds - 0.3f);
        Play(Effects.Boing, speed: 0.5f);
        body.Squash(0.12f, 0.8f);
    }

    /// <summary>From fist to fist, one higher than the other.</summary>
    public async Task Throw(Character[] friends)
    {
        const float seconds = 1.1f;
        Play(Effects.Whee);
        foreach (var (i, friend) in friends.Index())
        {
            var to = 1 - i;
            friend.PutOn(arms[to]);
            (friend.Order, friend.IsOnTop) = (0, true);
            friend.OpenMouth(seconds);
            friend.JumpTo(SeatOn(2 * to - 1), 220 + 110 * i, seconds, turn: 720 * to - 360);
        }
        await After(seconds);
        Flex();
        foreach (var friend in friends)
        {
            (friend.IsOnTop, friend.Turn) = (false, 0);
            friend.Cheer(2);
        }
    }

    public void Flex()
    {
        Play(Effects.Boing, speed: 0.8f);
        body.Squash(0.06f);
        foreach (var arm in arms) arm.Hop(30, 0.4f);
    }

    /// <summary>Pulled down and let go, or only touched, the ropes fling somebody a bite.</summary>
    public sealed class Flinging(Champion champion, Tasting eating, Character[] friends) : Tasting
    {
        static readonly Vector2 low = new(-330, -520);       // to there the hand pulls them

        public override bool IsOver => eating.IsOver;
        public override bool ComesInPieces => true;
        public override int Swing => -1;
        public override Vector2 Nearest(Vector2 place) => eating.Nearest(place);

        public override async Task Shown(Thing hand)
        {
            champion.hand = hand;
            await hand.MoveTo(low, 0.6f, ease: Ease.InOut);
            champion.hand = null;
            await Give(friends.MaxBy(static friend => friend.Place.X)!, near: null);
        }

        public override Task Give(Character friend, Vector2? near)
        {
            champion.Spring();
            return eating.Give(friend, near);
        }
    }
}
