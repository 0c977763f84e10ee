namespace Pipkin.Games.Puzzles.Merges;

/// <summary>Somebody bursts out of the crust, and when he is wanted elsewhere he runs there below it, as small as a mouse.</summary>
sealed class Breakout : Thing
{
    const float Small = 0.3f, There = 50, Fast = 9, Rider = 0.9f, Apart = 430, Wide = 800, Low = -330, Back = 190;
    readonly Character friend;
    readonly Particles crumbs;
    Vector2 goal;
    bool isOut;

    public Breakout(Thing loaf, Character friend, Vector2 place, Particles crumbs) : base(loaf, place.X, place.Y, order: 5)
    {
        (this.friend, this.crumbs, goal, Scale) = (friend, crumbs, place, Vector2.Zero);
        _ = new Image(this, Pictures.BurstBack, width: 480, order: -1) { LetsPressesThrough = true };
        _ = new Image(this, Pictures.BurstFront, 0, -165, 480, order: 1) { LetsPressesThrough = true };
        friend.Sit(this, new(0, 45), Rider, order: 0);
    }

    /// <summary>One after the other comes to the finger, and goes wherever it leads him. Who is in his way makes room.</summary>
    public static async Task Follow(Breakout[] all, Pointer pointer, Action tickle)
    {
        for (var turn = 0; ; turn++)
        {
            await pointer.NextTouch();
            var (one, other) = (all[turn % all.Length], all[(turn + 1) % all.Length]);
            tickle();
            await Until(() =>
            {
                var x = Math.Clamp(pointer.Place.X, -Wide, Wide);        // a finger may leave the picture
                one.goal = new(x, Math.Clamp(pointer.Place.Y, Low, HollowLoaf.RoofAt(x) - Back));
                if (MathF.Abs(one.goal.X - other.goal.X) < Apart) other.goal.X = one.goal.X - MathF.CopySign(Apart, one.goal.X);
                return !pointer.IsDown;
            });
        }
    }

    protected override void Advance(float seconds)
    {
        var isThere = Vector2.Distance(Position, goal) < There;
        if (isThere && !isOut)
        {
            Play(Effects.EggCrack);
            crumbs.Burst(4, Place);
            friend.Cheer();
        }
        isOut = isThere;
        Position = Vector2.Lerp(Position, goal, Ease.Follow(Fast * seconds));
        Scale = Vector2.Lerp(Scale, new(isOut ? 1 : Small), Ease.Follow(2 * Fast * seconds));
    }
}
