/*
 * Lays the sleepers out in a bed and lets the child draw a duvet over them. Add must come before
 * Fill, which places everybody by their number and shows the bed. Dragging in Advance and the
 * touches of TuckingIn both end in Raise, which moves goal, darkens the room and sends sleepers
 * off; Advance then lets hem, the duvet's visible edge, follow goal. SayGoodNight plays the
 * ending.
 */
namespace Pipkin.Games.Puzzles.MemoryPairs;

/// <summary>Whoever was found is wide awake, and all get into one bed. The higher the child pulls the duvet, the more of them nod off.</summary>
sealed class Bed : Thing
{
    const float Low = -390, High = 10, Pull = 66, Wide = 980, Rim = -120, Up = 190, Side = 690;
    readonly Image duvet, darkness;
    readonly Thing behind;                           // the edge of the bed
    readonly List<Sleeper> sleepers = [];
    float hem = Low, goal = Low, finger;

    public Bed(Game game) : base(game)
    {
        (IsFixed, IsVisible) = (true, false);
        // A child of the game and not of the bed, so it is there even while the bed is hidden;
        // only its opacity of 0 keeps it unseen.
        darkness = new(game, Pictures.LightsOut, width: 1920, order: Layers.Backdrop + 2) { Opacity = 0, LetsPressesThrough = true };
        behind = new Crop(this, 0, (540 + Rim) / 2, 1920, 540 - Rim) { LetsPressesThrough = true };
        duvet = new(this, Pictures.Duvet, width: 1960, order: 10);
    }

    /// <summary>Whatever the child touches there, it means the bed.</summary>
    public override Vector2 Extent => new(960, 540);
    protected override bool Shows(Vector2 local, float margin) => true;
    /// <summary>A great crowd lies in two rows.</summary>
    int InFront => sleepers.Count > 6 ? (sleepers.Count + 1) / 2 : sleepers.Count;
    /// <summary>
    /// Asks goal and not hem, so it holds as soon as the last pull is made, while the duvet is
    /// still on its way.
    /// </summary>
    bool IsUp => goal >= High;

    public void Add(Picture food, Palette cap) => sleepers.Add(new(this, food, cap));

    /// <summary>Friends sit at both ends, and all the others between them.</summary>
    public void Fill(Character[] friends)
    {
        foreach (var (i, friend) in friends.Index())
        {
            // Made for two friends: the first sits at -690, the second at 690.
            friend.PutOn(behind, Side * (2 * i - 1), behind.ToLocal(new(0, Up)).Y);
            friend.IsVisible = true;
        }
        foreach (var (i, sleeper) in sleepers.Index())
        {
            var (row, column) = Math.DivRem(i, InFront);
            var room = MathF.Min(330, Wide / InFront);
            // The second row is shifted by a quarter of a place, to show between the heads of the
            // first. Seven make rows of four and three with 245 for each: the first begins at
            // -367.5, the second at -306.25.
            sleeper.Lie((column - (InFront - 1 - 0.5f * row) / 2f) * room, row, room);
        }
        IsVisible = true;
    }

    protected override void Advance(float seconds)
    {
        var pointer = Scene.Loop.Pointer;
        // Only the way up since the last frame counts; moving down adds 0, so the duvet never
        // sinks again.
        if (IsVisible && pointer is { IsDown: true, IsTap: false }) Raise(MathF.Max(0, pointer.Place.Y - finger));
        finger = pointer.Place.Y;
        hem = float.Lerp(hem, goal, Ease.Follow(9 * seconds));
        var breath = IsUp ? 9 * MathF.Sin(2 * Scene.Clock.Now) : 0;
        duvet.Position = new(0, hem + breath - duvet.Height / 2);
        foreach (var sleeper in sleepers) sleeper.Rise(hem + breath);
    }

    void Raise(float way)
    {
        if (IsUp) return;
        // From -390 to 10 it takes seven pulls of 66: six come to 6, and the seventh is cut off at
        // 10.
        goal = MathF.Min(High, goal + way);
        var part = (goal - Low) / (High - Low);
        darkness.Opacity = 0.5f * part;
        // Rounded down: after four pulls part is 0.66, so three of five sleep. Those in front are
        // told again at each call, and at the top part is 1, which reaches everybody.
        foreach (var sleeper in sleepers.Take((int)(part * sleepers.Count))) sleeper.NodOff();
    }

    /// <summary>Now it is dark, everybody snores, and the duvet is too short.</summary>
    public async Task SayGoodNight(Character[] friends)
    {
        Play(Effects.Switch);
        darkness.FadeTo(0.75f, 0.4f);
        foreach (var friend in friends) Alongside(SleepOn(friend));
        await After(0.5f);
        (float X, float Wide, Palette Skin)[] feet =
        [
            (-Side, 230, Palette.Crust), .. sleepers.Take(InFront).Select(static one => (one.Position.X, 0.5f * one.Scale.X * one.Width, one.Cap)),
            (Side - 130, 230, Palette.Iron),          // beside the way on
        ];
        await InARow(feet, 0.15f, pair =>
        {
            // Hanging on the duvet and behind it, the feet start out hidden, slide out below its
            // lower edge and go along with its breathing.
            var toes = new Image(duvet, Pictures.Feet.Recoloured(Palette.Crust, pair.Skin), pair.X, -0.2f * duvet.Height, pair.Wide, order: -1);
            Play(Effects.Pop);
            return toes.MoveTo(pair.X, -0.5f * duvet.Height - 0.2f * toes.Height, 0.4f, ease: Ease.Back);
        });
        Play(Effects.Snore);
        await InARow(sleepers, 0.1f, static sleeper => sleeper.Hop(40, 0.6f));
    }

    /// <summary>Whoever is woken soon sleeps again.</summary>
    static async Task SleepOn(Character friend)
    {
        // It has no end of its own, so it must run alongside and never be awaited.
        while (true)
        {
            friend.Sleep();
            await Until(() => !friend.IsAsleep);
            await After(1.5f);
        }
    }

    /// <summary>Each touch pulls the duvet a little higher, and somebody yawns.</summary>
    public sealed class TuckingIn(Bed bed) : Tasting
    {
        public override bool IsOver => bed.IsUp;
        public override Vector2 Nearest(Vector2 place) => new(0, bed.hem - 40);

        public override async Task Shown(Thing hand)
        {
            var place = Nearest(default);
            await hand.MoveTo(place, 0.15f);
            // Not awaited, so that the duvet rises together with the hand.
            Alongside(Give(((Game)bed.Scene).Guest, near: null));
            await hand.MoveTo(place + new Vector2(0, 1.5f * Pull), 0.6f, ease: Ease.InOut);
        }

        public override async Task Give(Character friend, Vector2? near)
        {
            bed.Raise(Bed.Pull);
            bed.Play(Effects.Yawn, speed: friend == ((Game)bed.Scene).Pipkin ? 1.4f : 1.1f);
            friend.OpenMouth(0.7f);
            await friend.Squash(0.06f, 0.5f);
        }
    }
}
