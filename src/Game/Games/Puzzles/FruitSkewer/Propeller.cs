/*
 * Lines fruit up on a turning skewer and hands it out piece by piece until none is left. Spinning
 * stores the finger's place in hold; Advance reads it each frame, turns the skewer and adds up the
 * way in turned, by which Lead tells when a piece is due. Give takes that piece off the shared
 * list, closes the gap and has a friend eat it.
 */
namespace Pipkin.Games.Puzzles.FruitSkewer;

/// <summary>In the glass the skewer turns like a propeller, as fast as a finger spins it, and fruit flies off into whoever is there. A tap gives it a push.</summary>
sealed class Propeller : Thing
{
    const float Step = 166, Wide = 275, Push = 560, Fastest = 900, Brake = 1.8f, Slow = 150, Lean = -33, Apart = 55;
    readonly List<Image> fruit;
    readonly Image stick;
    Turning finger;
    float speed, turned;
    Vector2? hold;                                   // where a finger is on it

    public Propeller(Game game, Picture[] fruit) : base(game, order: 3)
    {
        (IsFixed, Turn) = (true, Lean);
        stick = new(this, Pictures.Skewer, width: 62, order: -1) { Turn = -90, WhenTouched = Whirl };
        this.fruit = [.. fruit.Select((one, i) => new Image(this, one, 0, 0, one.WidthIn(Wide), order: i) { WhenTouched = Whirl })];
        Spread(0);
    }

    /// <summary>All over the glass.</summary>
    public override (Vector2 Low, Vector2 High)? Hull => (new(-600, -540), new(600, 540));

    void Spread(float seconds)
    {
        // Centred on the middle: three lie at -166, 0 and 166, and when one is gone the others
        // move to -83 and 83.
        foreach (var (i, one) in fruit.Index()) one.MoveTo(Step * (i - (fruit.Count - 1) / 2f), 0, seconds, ease: Ease.Back);
    }

    void Whirl()
    {
        Play(Effects.WhooshOut, 0.6f, speed: 1.2f);
        // A backward spin is dropped first, so a push always leads forward: from rest to 560
        // degrees a second, and again at once to 900 at most.
        speed = MathF.Min(Fastest, MathF.Max(speed, 0) + Push);
    }

    protected override void Advance(float seconds)
    {
        if (fruit.Count == 0) return;
        var turn = finger.Of(this, hold is not null, hold);
        if (turn is not (null or 0)) speed = Math.Clamp(turn.Value / seconds, -Fastest, Fastest);
        Turn += turn ?? speed * seconds;
        turned += MathF.Abs(turn ?? 0);
        speed *= MathF.Exp(-Brake * seconds);
        // The remainder lies between -90 and 90, so it eases to the nearer of two like leans: from
        // 100 on to 147, not back to -33.
        if (hold is null && MathF.Abs(speed) < Slow) Turn -= MathF.IEEERemainder(Turn - Lean, 180) * Ease.Follow(4 * seconds);        // where it hides no face
        // Undoes the skewer's own turn, so the fruit stays upright.
        foreach (var one in fruit) one.Turn = -Turn;
    }

    public sealed class Spinning(Propeller propeller) : Leading
    {
        protected override Vector2[] Way => [.. Enumerable.Range(0, 13).Select(static i => 300 * new Vector2(MathF.Cos(i * MathF.Tau / 12), MathF.Sin(i * MathF.Tau / 12)))];
        public override bool IsOver => propeller.fruit.Count == 0;
        public override bool ComesInPieces => true;
        public override Vector2 Nearest(Vector2 place) => propeller.fruit.Count == 0 ? place : propeller.fruit[^1].Place;

        protected override bool Lead(Vector2 finger)
        {
            propeller.hold = finger;
            if (propeller.turned < Apart) return false;
            propeller.turned = 0;
            return true;
        }

        protected override void Rest() => propeller.hold = null;

        /// <summary>Whoever was touched, or is nearest. While one is chewed, the next may fly.</summary>
        public override async Task Give(Character friend, Vector2? near)
        {
            var place = near ?? friend.Place;
            if (propeller.fruit.MinBy(one => Vector2.Distance(one.Place, place)) is not { } piece) return;
            propeller.fruit.Remove(piece);
            propeller.Spread(0.3f);
            if (near is null) propeller.Whirl();
            var eating = friend.Taste(piece);
            // The piece is off the list by now, so this holds for the last one, and only then is
            // the chewing awaited.
            if (IsOver)
            {
                Alongside(propeller.stick.HopOff());
                await eating;
                return;
            }
            Alongside(eating);
            await After(0.3f);
        }
    }
}
