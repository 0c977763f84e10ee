namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>
/// A snowy board that seesaws behind a bowl. What stands on the side that the child lifts slides down and hops in, and everybody leans along. At last
/// nothing slides any more: then the board is held down where that stands, bends, and throws it.
/// </summary>
sealed class Slope : Thing
{
    const int Sliding = 2;                           // the first ones
    const float Wide = 1400, Foot = 12, Steep = 11, Steepest = 14, Slippery = 6, Pull = 190, Rim = 235, Longest = 0.5f;
    readonly Character[] friends;
    readonly Image board;
    readonly Image[] rings;
    readonly Particles snow;
    Portion? rider;                                  // whose turn it is
    int lifted;                                      // -1: its left side, 1: its right one
    float speed, finger;                             // finger: how high that was when it came
    float bent;                                      // from 0 to 1

    public Slope(Panel panel, float x, float y, params Character[] friends) : base(panel, x, y)
    {
        this.friends = friends;
        board = new(this, Pictures.SnowySlope, width: Wide);
        _ = new Image(this, Interface.Shadow, 0, -105, 0.95f * Wide, order: -3) { Scale = new(1, 0.3f), LetsPressesThrough = true };
        rings = [.. new[] { -1, 1 }.Select(side => new Image(board, Pictures.RopeRing, side * 0.47f * Wide, -22, 125, order: -1))];
        snow = new(board, Sprays.Cloud(Interface.SteamPuff) with { Life = (0.3f, 0.5f), Width = (40, 80) }, order: 3);
    }

    public override Vector2 Extent => board.Extent;

    /// <summary>Will stand on it, so far from its middle.</summary>
    public Portion Seat(Ingredient kind, Vessel into, float x, float width) => Portion.Standing(board, kind, into, x, Foot, width);

    /// <summary>Each comes while the one before it slides. Whatever the child touches, food, board or ring, lifts the side where it stands.</summary>
    public async Task Empties(params Portion[] portions)
    {
        var coming = portions[0].Enter();
        foreach (var (i, portion) in portions.Index())
        {
            await coming;
            var side = MathF.Sign(portion.Position.X);
            (rider, speed) = (portion, 0);
            var ring = rings[(side + 1) / 2];
            var slides = i < Sliding;
            await Any(ring.Pressed(), Pressed().TakesBack()).Saying(slides ? Voices.PullIt : Voices.PressIt);
            Play(Effects.Squeak, speed: side > 0 ? 0.6f : 0.8f);
            if (i + 1 < portions.Length) coming = portions[i + 1].Enter();
            if (slides)
            {
                (lifted, finger) = (side, Scene.Loop.Pointer.Place.Y);
                await Until(() => MathF.Abs(portion.Position.X) <= Rim);
            }
            else
            {
                var pressed = Scene.Clock.Now;
                await Until(() => (bent = MathF.Min(1, (Scene.Clock.Now - pressed) / Longest)) == 1 || bent > 0.4f && !Scene.Loop.Pointer.IsDown);
                Play(Effects.Twang);
                (board.Turn, bent) = (side * Steepest, 0);
            }
            (rider, lifted) = (null, 0);
            Play(Effects.Whee);
            Alongside(portion.Somersault(height: slides ? 160 : 420, seconds: slides ? 0.4f : 0.55f));
        }
    }

    protected override void Advance(float seconds)
    {
        if (!IsShown) return;
        var pointer = Scene.Loop.Pointer;
        var pull = pointer.IsDown ? MathF.Abs(pointer.Place.Y - finger) / 10 : 0;        // up or down, that makes it steeper
        var teetering = rider is not null && lifted == 0 ? 4 * MathF.Sin(3 * Scene.Clock.Now) : 0;
        var bend = rider is null ? 0 : Steepest * MathF.Sign(rider.Position.X) + 2 * MathF.Sin(50 * Scene.Clock.Now);
        board.Turn = float.Lerp(board.Turn, lifted * MathF.Min(Steep + pull, Steepest) + teetering - bent * bend, Ease.Follow(7 * seconds));
        foreach (var friend in friends) friend.Turn = 0.7f * board.Turn;
        if (rider is null || lifted * board.Turn < Slippery) return;
        speed += Pull * MathF.Abs(board.Turn) * seconds;
        rider.Position -= new Vector2(lifted * speed * seconds, 0);
        snow.Burst(1, new(rider.Position.X, Foot));
    }
}
