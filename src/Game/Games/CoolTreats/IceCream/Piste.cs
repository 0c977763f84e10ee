using SkiaSharp;
namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>
/// All the way down the mountain, and straight at us. Up there sledges wait, one behind the other. Led by a finger, or sent off by a touch, each gets larger and larger, and
/// hops into the tub. But somebody rides along who can't stop. In the evening there is a jump, and at last all the snow comes down, too.
/// </summary>
sealed class Piste : Thing
{
    const float Top = 326, Deep = 866, First = 0.31f, Apart = 0.09f, End = 0.66f, Away = -1300, Ground = -565, Waist = 212;       // Waist: below somebody's middle he ends
    const float Tub = 390;                           // half as wide as that, which is always seen
    const float Shallow = 0.74f, Portions = 7;       // so high stands the first of them in there
    const float Takeoff = 0.5f;                      // where the jump is
    static readonly SKColor evening = new(0xFFCDBEF2);
    /// <summary>Whatever slides will do.</summary>
    static readonly Picture[] boards = [Pictures.SledgeFront, Pictures.DonutRing, Pictures.BananaBoat, Pictures.WaffleBob];
    readonly IceCreamGame game;
    readonly Vessel tub;
    readonly List<Sledge> queue = [], racing = [];
    readonly HashSet<Character> riders = [];
    readonly Image run, jump;
    int sent, rides, landed;
    bool isSliding;                                  // the slope itself

    public Piste(Panel panel, IceCreamGame game, Vessel tub) : base(panel, order: -6)
    {
        (this.game, this.tub) = (game, tub);
        run = new(this, Pictures.LongRun, width: 1920) { IsFixed = true };
        jump = new(this, Pictures.SkiJump, width: 370) { Position = PlaceAt(Takeoff) - new Vector2(0, 42), IsVisible = false, LetsPressesThrough = true };
        tub.SinkTo(Shallow, 0);
    }

    /// <summary>Everybody is up there again.</summary>
    public Task Calm => Until(() => riders.Count == 0 && !isSliding);

    /// <param name="first">What has to happen before somebody may go down. True if the child has sent it off with that.</param>
    /// <param name="then">What else becomes of it in the tub.</param>
    public async Task Brings(Portion[] portions, Func<Portion, Task<bool>>? first = null, Func<Portion, Task>? then = null)
    {
        List<Task> rides = [];
        if (sent > 0) BuildJump();
        foreach (var (i, portion) in portions.Index())
        {
            (portion.IsVisible, portion.Order) = (true, -i);     // the nearest hides the others, and is touched first
            queue.Add(new(portion, boards.InTurn(sent++)));
        }
        Play(Effects.Whee, speed: 1.4f);
        await After(0.4f);
        foreach (var portion in portions)
        {
            if (first is null || !await first(portion)) await portion.DroppedOn(tub).Saying(portion.Kind.Name).ShownAtOnce(this.rides == 0);
            var sledge = queue[0];
            queue.RemoveAt(0);
            rides.Add(Ride(sledge, then));
        }
        await Task.WhenAll(rides);
    }

    /// <summary>That was too easy: lamps are lit, and from now on they fly.</summary>
    void BuildJump()
    {
        run.TintTo(evening);
        game.Light(evening);
        Play(Effects.DropSoft);
        game.Dust(jump.Place, 12);
        Alongside(jump.PopUp());
    }

    /// <summary>Whoever shouts so much on a mountain sets all of it going.</summary>
    async Task Bury()
    {
        const float seconds = 0.7f;
        isSliding = true;
        var snow = new Image(tub.Parent!, Pictures.SnowPuff, width: 880, order: 3) { Scale = new(0.1f), Position = PlaceAt(0.1f), LetsPressesThrough = true };
        Play(Effects.DeepBreath);
        snow.ScaleTo(1, seconds, ease: Ease.In);
        snow.TurnTo(-360, seconds, ease: Ease.Linear);
        await snow.MoveTo(tub.Position + new Vector2(0, 150), seconds, ease: Ease.In);
        Play(Effects.ButterPlop, speed: 0.6f);
        game.Dust(snow.Place, 30);
        tub.Squash(0.2f, 0.6f);
        snow.FadeTo(0, 0.25f);
        await snow.ScaleTo(1.3f, 0.25f).AndGone();
        isSliding = false;
    }

    /// <summary>It has done its work.</summary>
    public void Sink()
    {
        game.Light(SKColors.White);
        MoveTo(0, Away, 0.5f, ease: Ease.In);
    }

    async Task Ride(Sledge sledge, Func<Portion, Task>? then)
    {
        var portion = sledge.Portion;
        portion.StayHere();
        sledge.Way = MathF.Max(First, DepthAt(portion.Position.Y - sledge.High));
        racing.Add(sledge);
        rides++;
        var rider = ((Character[])[game.Pipkin, game.Guest]).Skip(rides % 2).Append(game.Pipkin).FirstOrDefault(friend => !riders.Contains(friend));
        if (rider is not null) GetOn(rider, portion);
        Play(Effects.Whee, speed: 0.8f + 0.08f * rides);
        var flies = jump.IsVisible;
        await Until(() => sledge.Way >= (flies ? Takeoff : End));
        racing.Remove(sledge);
        if (rides == Portions) Alongside(Bury());
        game.Dust(portion.ToScene(0, -portion.Extent.Y), 3 + 3 * rides);
        if (rider is not null) Alongside(Splat(rider));
        Alongside(sledge.Board.HopOff());
        await (flies ? portion.Plunge(height: 330, seconds: 0.5f, turns: 2) : portion.Plunge(height: 170, seconds: 0.4f));       // there is no room above it for two
        tub.SinkTo(float.Lerp(Shallow, 1, ++landed / Portions), 0.4f);
        tub.Squash(0.03f * landed);
        if (then is not null) await then(portion);
    }

    void GetOn(Character rider, Portion portion)
    {
        riders.Add(rider);
        rider.Sit(portion, new(0, 95), 0.85f, order: -1);
        _ = new Raft(rider, Appliances.SnowCap, -238, 440, steep: 0.62f);          // he has taken some of the slope along
        rider.OpenMouth(1.5f);
    }

    /// <summary>Past the tub, and... there is a window between us. He slides down it, slowly. Each time it is more of him.</summary>
    async Task Splat(Character rider)
    {
        var size = MathF.Min(1.75f, 1.2f + 0.12f * rides);
        var place = new Vector2((rider == game.Pipkin ? -1 : 1) * (Tub + 165 * size), Ground + Waist * size);
        rider.PutOn(game);
        (rider.Order, rider.LetsPressesThrough) = (Layers.Controls - 3, true);
        rider.ScaleTo(size, 0.28f, ease: Ease.In);
        await rider.MoveTo(place, 0.28f, ease: Ease.In);
        Play(Effects.ButterPlop, speed: 1.3f - 0.08f * rides);
        Play(Effects.KnockOnce);
        rider.SquashDown(0.28f, 0.7f);
        if (rider == game.Guest) Alongside(Lick(rider));
        else rider.Sleep();
        foreach (var arm in (Arm[])[rider.Left, rider.Right])
        {
            arm.Bend = Arm.Free;
            Alongside(arm.Raise(arm == rider.Left ? -175 : 175, 40, 0.1f));
        }
        await After(0.4f);
        Play(Effects.Squeak, speed: 0.5f);
        await rider.MoveTo(place.X, Away, 0.75f, ease: Ease.In);
        foreach (var arm in (Arm[])[rider.Left, rider.Right])
        {
            arm.Bend = Arm.Usual;
            Alongside(arm.DrawBack(0));
        }
        rider.LetsPressesThrough = false;
        rider.ComeBack(game, rider == game.Pipkin ? Crest.Pipkin : Crest.Guest);
        rider.Cheer();
        rider.Hop(40);
        riders.Remove(rider);
    }

    /// <summary>A dog licks whatever is before him. His tongue sticks there, and he doesn't: it gets as long as it has to be.</summary>
    async Task Lick(Character dog)
    {
        var tongue = new Band(game, Palette.Pink, 95, Layers.Controls - 2) { Taper = (0.75f, 1), HasGroove = true, LetsPressesThrough = true };
        var tip = dog.Mouth + new Vector2(0, 130);
        dog.OpenMouth(1.5f);
        Play(Effects.Slurp);
        await Until(() =>
        {
            tongue.Lie(dog.Mouth, (dog.Mouth + tip) / 2, tip);
            return dog.Mouth.Y < Ground;
        });
        Play(Effects.Thwip);
        await tongue.MoveTo(0, Away, 0.25f, ease: Ease.In).AndGone();
    }

    /// <summary>Where they stand up there, beside those who wait for their ride.</summary>
    public static (float Pipkin, float Guest) Crest => (-190, 345);

    /// <summary>So far down, from 0 to 1.</summary>
    static Vector2 PlaceAt(float way) => new(680 * way * (1 - way) * MathF.Sin(7 * way), Top - Deep * MathF.Pow(way, 1.5f));
    static float DepthAt(float y) => MathF.Pow(Math.Clamp((Top - y) / Deep, 0, 1), 1 / 1.5f);
    static float SizeAt(float way) => 0.3f + 0.85f * way;

    protected override void Advance(float seconds)
    {
        for (var i = 0; i < queue.Count; i++)
        {
            var (sledge, portion) = (queue[i], queue[i].Portion);
            if (Scene.Loop.Pointer.Held == portion || portion.IsFlyingHome)
            {
                portion.Scale = new(SizeAt(DepthAt(portion.Position.Y - sledge.High)));
                continue;
            }
            sledge.Way = float.Lerp(sledge.Way, First - Apart * i, Ease.Follow(5 * seconds));
            sledge.Stand();
        }
        for (var i = 0; i < racing.Count; i++)
        {
            racing[i].Way += (0.15f + 1.3f * racing[i].Way) * seconds;
            racing[i].Stand();
        }
    }

    /// <summary>A portion on its sledge.</summary>
    sealed class Sledge
    {
        public Sledge(Portion portion, Picture board)
        {
            Portion = portion;
            Board = new(portion, board, 0, 12 - portion.Height / 2, 1.5f * portion.Width, order: 2) { LetsPressesThrough = true };
            Stand();
        }

        public Portion Portion { get; }
        public Image Board { get; }
        public float Way { get; set; } = 0.01f;
        /// <summary>From the snow to its middle.</summary>
        public float High => SizeAt(Way) * (Portion.Height / 2 + 0.3f * Board.Height);

        public void Stand()
        {
            Portion.Scale = new(SizeAt(Way));
            Portion.Position = PlaceAt(Way) + new Vector2(0, High);
        }
    }
}
