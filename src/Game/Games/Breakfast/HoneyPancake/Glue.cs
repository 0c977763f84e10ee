/*
 * Each held friend hangs on two springs, X and Y, that aim at his home or at the finger. Flinging
 * only sets their speeds; Advance turns them into place, tilt and thread. Hold has to come before
 * the first Advance, which reads both ends of the list, and the left friend goes in first, as Bump
 * compares them in that order.
 */
namespace Pipkin.Games.Breakfast.HoneyPancake;

/// <summary>Whoever has eaten so much honey sticks to the bee who has eaten most. The finger pulls him away, and he whizzes back, past her and into the other one.</summary>
sealed class Glue(Game game, Thing bee) : Thing(game, order: 4)
{
    const float Reach = 450, Near = 300;
    static readonly Vector2 tummy = new(0, -125);    // of the bee: her face stays free
    readonly List<Stuck> all = [];
    Stuck? pulled;

    public void Hold(Thing friend, Vector2 home)
    {
        var stuck = new Stuck(friend, new HoneyThread(this)) { X = new(friend.Position.X) { Aim = home.X }, Y = new(friend.Position.Y) { Aim = home.Y }, Home = home };
        friend.WhenTouched = () => Fling(stuck);
        all.Add(stuck);
    }

    /// <summary>Away from her, and back.</summary>
    void Fling(Stuck stuck)
    {
        const float hard = 2600;
        // Only the sideways part is turned round: he crosses towards her, while the upright part
        // still leads away from her height.
        var away = Vector2.Normalize(stuck.Home - bee.Place) * hard;
        (stuck.X.Speed, stuck.Y.Speed) = (-away.X, away.Y);
        Play(Effects.Twang);
    }

    public void FlingAll() => all.ForEach(Fling);

    protected override void Advance(float seconds)
    {
        var finger = Scene.Loop.Pointer.Leads;
        if (finger is null && pulled is not null) Play(Effects.Twang, speed: 0.8f);
        // Once caught, a friend stays caught until the finger lifts, even beyond Reach.
        pulled = finger is { } place ? pulled ?? NearestTo(place) : null;
        foreach (var stuck in all)
        {
            var isPulled = stuck == pulled;
            (stuck.X.Aim, stuck.Y.Aim) = isPulled ? (finger!.Value.X, finger.Value.Y) : (stuck.Home.X, stuck.Home.Y);
            stuck.X.Pull(isPulled ? 300 : 70, isPulled ? 24 : 2.4f, seconds);
            stuck.Y.Pull(isPulled ? 300 : 70, isPulled ? 24 : 2.4f, seconds);
            stuck.Friend.Position = new(stuck.X.Value, stuck.Y.Value);
            stuck.Friend.Turn = Math.Clamp(-0.02f * stuck.X.Speed, -40, 40);
            stuck.Thread.Reaches(bee.ToScene(tummy), stuck.Friend.Place - new Vector2(0, 150));
            // Reaches sets the scale afresh each time, so this thickening doesn't add up.
            stuck.Thread.Scale *= new Vector2(1, 2.5f);
        }
        Bump(all[0], all[^1]);
    }

    Stuck? NearestTo(Vector2 finger) => all.Where(stuck => Vector2.Distance(stuck.Friend.Place, finger) < Reach).MinBy(stuck => Vector2.Distance(stuck.Friend.Place, finger));

    /// <summary>Each flies on as the other one did.</summary>
    void Bump(Stuck one, Stuck other)
    {
        // They bump when less than Near apart, or already past each other, and still closing.
        // Speeds of 2600 and -2600 are swapped, so the next check finds them parting and doesn't
        // bump again.
        if (one.X.Value + Near < other.X.Value || one.X.Speed <= other.X.Speed) return;
        (one.X.Speed, other.X.Speed) = (other.X.Speed, one.X.Speed);
        Play(Effects.Boing);
        game.Celebration.Burst((one.Friend.Place + other.Friend.Place) / 2, 12);
        foreach (var friend in (Thing[])[one.Friend, other.Friend, bee]) friend.Squash(0.2f);
    }

    sealed class Stuck(Thing friend, HoneyThread thread)
    {
        public Spring X, Y;
        public Thing Friend => friend;
        public HoneyThread Thread => thread;
        public Vector2 Home { get; init; }
    }
}
