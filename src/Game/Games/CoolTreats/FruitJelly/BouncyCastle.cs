namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>
/// It is of jelly, too, and what the child has made stands on it. Friends hop round that, each on a ring and in its own time, and sink in up to their noses.
/// Once a beak has pricked it, it whizzes round the cave with everybody on it, as a balloon does that nobody has tied.
/// </summary>
sealed class BouncyCastle : Thing
{
    const float Middle = -190, Beat = 2.3f;
    const float Flying = 0.88f, Tilt = 0.045f, Steepest = 38;
    static readonly Spray air = Sprays.Steam with { Speed = (350, 700), Direction = -90, Area = new(30, 10), Rate = 28 };
    readonly List<Hopper> hoppers = [];
    readonly Drawing ring, balloon;
    readonly Image front;
    readonly Particles leak;
    bool flies;
    float roll, rolled;                              // head over heels, in degrees

    public BouncyCastle(FruitJellyGame game, ClearJelly jelly, Palette colour) : base(game)
    {
        IsFixed = true;
        (Jelly, ring, balloon) = (jelly, Pictures.JellyTube.Recoloured(Palette.Sky, colour), Pictures.JellyBalloon.Recoloured(Palette.Sky, colour));
        leak = new(this, air, 0, -470, order: -5);
        front = new(this, Pictures.JellyCastle.Recoloured(Palette.Sky, colour), 0, Middle, 1920, order: 4) { IsFixed = true };
        jelly.PutOn(this, 0, 122);
        (jelly.Order, jelly.Scale, jelly.Turn) = (5, new(1.02f), 0);
    }

    ClearJelly Jelly { get; }

    /// <param name="y">How high its middle is when it has sunk in.</param>
    public void Invite(Character friend, float x, float y, float size, float height)
    {
        friend.PutOn(this, x, y);
        (friend.IsVisible, friend.Order, friend.Scale, friend.Turn, friend.IsOnItsFeet) = (true, 0, new(size), 0, false);
        _ = new Raft(friend, ring, -245, 440);
        hoppers.Add(new(friend, new(x, y), height) { Time = 0.8f * hoppers.Count });
    }

    /// <summary>Up there somebody waits for what flies to him.</summary>
    public void Hold(Character friend, float seconds)
    {
        if (hoppers.Find(hopper => hopper.Friend == friend) is { } hopper) hopper.Waits = seconds;
    }

    /// <summary>Off it goes, and all of them with it.</summary>
    public void Escape()
    {
        const float wide = 1240;
        (front.Picture, front.Width, front.Position) = (balloon, wide, new(0, -165));
        foreach (var (hopper, seat) in hoppers.Zip([new Vector2(-205, 125), new(205, 125), new(-510, 215), new(510, 215)])) (hopper.Seat, hopper.Height) = (seat, 26);
        (flies, leak.Flows) = (true, true);
        ScaleTo(Flying, 0.3f);
        WhenTouched = Whizz;
        Whizz();
    }

    /// <summary>No air is left in it, and they hop on over the ice.</summary>
    public void Land()
    {
        if (!flies) return;
        (flies, leak.Flows, front.IsVisible, WhenTouched) = (false, false, false, null);
        Turn = MathF.IEEERemainder(Turn, 360);
        TurnTo(0, 0.3f);
        MoveTo(0, 0, 0.3f);
        ScaleTo(1, 0.3f);
        foreach (var (hopper, seat) in hoppers.Zip([new Vector2(-725, -190), new(725, -150), new(-330, -392), new(330, -392)])) (hopper.Seat, hopper.Height) = (seat, 90);
    }

    /// <summary>Very rude, and once head over heels.</summary>
    void Whizz()
    {
        Play(Scene.Loop.Random.Next(2) == 0 ? Effects.RudeLong : Effects.RudeStutter);
        Play(Effects.Whee);
        roll += Position.X > 0 ? 360 : -360;
    }

    // To the finger, or round and round by itself.
    void Fly(float seconds)
    {
        var (pointer, now) = (Scene.Loop.Pointer, Scene.Clock.Now);
        var goal = pointer.IsDown ? pointer.Place : new(430 * MathF.Sin(1.3f * now), 110 * MathF.Sin(2.6f * now));
        var step = (goal - Position) * Ease.Follow((pointer.IsDown ? 7 : 4) * seconds);
        Position += step;
        rolled = float.Lerp(rolled, roll, Ease.Follow(5 * seconds));
        Turn = rolled + Math.Clamp(-Tilt * step.X / seconds, -Steepest, Steepest) + 4 * MathF.Sin(19 * now);
    }

    protected override void Advance(float seconds)
    {
        if (flies && seconds > 0) Fly(seconds);
        foreach (var hopper in hoppers)
        {
            hopper.Waits -= seconds;
            if (hopper.Waits > 0) continue;
            var before = (int)hopper.Time;
            hopper.Time += seconds * Beat / 2;
            var part = hopper.Time % 1;
            hopper.Friend.Position = hopper.Seat + new Vector2(0, hopper.Height * 4 * part * (1 - part));
            if ((int)hopper.Time == before) continue;
            hopper.Friend.Squash(0.14f, 0.4f);
            Jelly.Quiver(MathF.Sign(-hopper.Seat.X) * 260);
        }
    }

    sealed class Hopper(Character friend, Vector2 seat, float height)
    {
        public Character Friend => friend;
        public Vector2 Seat { get; set; } = seat;
        public float Height { get; set; } = height;
        /// <summary>In hops.</summary>
        public float Time { get; set; }
        public float Waits { get; set; }
    }
}
