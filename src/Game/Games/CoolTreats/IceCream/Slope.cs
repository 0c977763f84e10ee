namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>A snowy board that seesaws behind a bowl. What stands on the side that the child lifts slides down and hops in, and everybody leans along.</summary>
sealed class Slope : Thing
{
    const float Wide = 1400, Foot = 12;
    const float Steepest = 14, Slippery = 6, Pull = 55, Rim = 235;
    readonly Character[] friends;
    readonly Image board;
    readonly Image[] rings;
    readonly Particles snow;
    Portion? rider;                                  // the snow has let it go
    float start, goal, speed;
    (float Goal, float Finger)? hold;

    public Slope(Panel panel, float x, float y, params Character[] friends) : base(panel, x, y)
    {
        this.friends = friends;
        board = new(this, Pictures.SnowySlope, width: Wide);
        rings = [.. new[] { -1, 1 }.Select(side => new Image(board, Pictures.RopeRing, side * 0.47f * Wide, -22, 125, order: -1))];
        snow = new(board, Sprays.Cloud(Interface.SteamPuff) with { Life = (0.3f, 0.5f), Width = (40, 80) }, order: 3);
    }

    public override Vector2 Extent => board.Extent;

    /// <summary>Will stand on it, so far from its middle.</summary>
    public Portion Seat(Ingredient kind, Vessel into, float x, float width) => Portion.Standing(board, kind, into, x, Foot, width);

    /// <summary>One after the other the snow lets these go, and the child tilts it until they hop into the bowl.</summary>
    public async Task Empties(params Portion[] portions)
    {
        foreach (var portion in portions) await Empty(portion);
        (goal, hold) = (0, null);
    }

    async Task Empty(Portion portion)
    {
        (goal, hold, rider, start) = (0, null, portion, portion.Position.X);
        Alongside(HopIn(portion));
        while (rider is not null)
        {
            await Any(OneOf<Thing>(rings.Where(ring => IsFull(ring.Position.X))).Pressed(), Pressed().TakesBack()).Saying(Voices.PullIt);
            Lift();
            using (Allow(Pressed().TakesBack(), Lift)) await Until(() => MathF.Abs(goal) < Slippery || !IsFull(goal));
            await Until(() => MathF.Abs(board.Turn) < Slippery || !IsFull(board.Turn));      // it may still slide all the way
        }
    }

    bool IsFull(float side) => rider is not null && start * side > 0;

    protected override void Advance(float seconds)
    {
        if (!IsShown) return;
        if (!Scene.Loop.Pointer.IsDown) hold = null;
        if (hold is { } held) goal = Math.Clamp(held.Goal + MathF.CopySign(Finger.Y - held.Finger, held.Goal) / 10, -Steepest, Steepest);
        var teetering = rider is not null && goal == 0 ? 4 * MathF.Sin(3 * Scene.Clock.Now) : 0;
        board.Turn = float.Lerp(board.Turn, goal + teetering, Ease.Follow(7 * seconds));
        foreach (var friend in friends) friend.Turn = 0.7f * board.Turn;
        speed = MathF.Abs(board.Turn) < Slippery || speed * board.Turn > 0 ? 0 : speed - Pull * board.Turn * seconds;
        if (rider is not null) Slide(rider, speed * seconds);
    }

    Vector2 Finger => ToLocal(Scene.Loop.Pointer.Place);

    /// <summary>The side that is touched goes up, and an empty one down: that lifts the other. Whoever pulls, up or down, makes it steeper.</summary>
    void Lift()
    {
        var side = MathF.Sign(Finger.X);
        if (!IsFull(side)) side = -side;
        goal = 0.8f * side * Steepest;
        hold = (goal, Finger.Y);
        Play(Effects.Squeak, speed: side > 0 ? 0.6f : 0.8f);
    }

    /// <summary>Down to the bowl, or back up to where it stood: there the snow holds it.</summary>
    void Slide(Portion portion, float way)
    {
        var before = portion.Position;
        var x = MathF.CopySign(Math.Clamp(MathF.Abs(before.X + way), Rim, MathF.Abs(start)), start);
        if (x == before.X) return;
        portion.Position = new(x, before.Y);
        snow.Burst(1, new(x, Foot));
    }

    async Task HopIn(Portion portion)
    {
        await Until(() => MathF.Abs(portion.Position.X) <= Rim);
        rider = null;
        Play(Effects.Whee);
        portion.PutOn(Parent!);
        portion.IsOnTop = true;
        portion.NameAloud();
        portion.TurnTo(0, 0.2f);
        await portion.Give();
    }
}
