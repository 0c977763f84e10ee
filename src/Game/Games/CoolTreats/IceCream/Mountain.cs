namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>
/// What the child has made stands on top of a mountain of the same. A finger leads a sledge over that, and whoever sits in it eats all that he runs over: first the tower,
/// then some of the mountain. A touch sends him right round it.
/// </summary>
sealed class Mountain : Leading
{
    const float Apart = 235, Deep = 165, Wide = 425, Steep = 0.42f, High = -75, Edge = 1240, Farthest = 800;
    const float Summit = 0.72f, Mouthful = 150, Mile = 200;      // how large the tower is there; from one bite to the next
    const int Humps = 9, Enough = 3;                 // side by side, and so many mouthfuls of them are eaten
    readonly IceCreamGame game;
    readonly Dictionary<Character, Ride> rides;
    readonly List<Thing> humps = [];                 // that nobody has swallowed
    readonly Nibbling tower;
    Image? peak;
    int swallowed, gulped, lumps;                    // lumps: off the peak
    float way;
    Ride? led;
    bool isEmptied;                                  // the glass is off, down the slope

    public Mountain(IceCreamGame game)
    {
        this.game = game;
        Whole = new(game) { IsFixed = true };
        Picture[] flavours = [.. game.Tower.Balls];
        for (var row = 0; row < 8; row++)
            for (var i = 0; i < Humps; i++)
            {
                var x = Apart * (i - Humps / 2 + row % 2 / 2f);
                var y = Slope(x) - Deep * row;
                if (y is < -1150 or > 720) continue;
                var hump = new Image(Whole, flavours[(i + 2 * row) % flavours.Length], x, y - 110, Wide, order: 2 * row);
                if (row == 0) humps.Add(hump);
            }
        var sundae = game.Tower;
        sundae.PutOn(Whole, 0, Slope(0) + 35 + Summit * sundae.Extent.Y);
        (sundae.IsVisible, sundae.IsLoose, sundae.Order, sundae.Turn, sundae.Scale) = (true, false, 1, 0, new(Summit));
        tower = new(sundae, sundae.Serve(), crumb: null, Mouthful);
        rides = new() { [game.Pipkin] = TakeOn(game.Pipkin, -405, 0.8f), [game.Guest] = TakeOn(game.Guest, 430, 1.08f) };
    }

    public Thing Whole { get; }
    public override bool IsOver => tower.IsOver && gulped >= Enough;
    public override Vector2 Nearest(Vector2 place) => !tower.IsOver ? tower.Nearest(place) : HumpAt(place).Place;
    protected override Vector2[] Way => [Seat(-405), Seat(-130)];
    protected override Character Next(Game game) => led!.Rider;

    protected override bool Lead(Vector2 finger)
    {
        led ??= rides.Values.MinBy(ride => MathF.Abs(ride.Sledge.Position.X - finger.X))!;
        var (sledge, from) = (led.Sledge, led.Sledge.Position.X);
        sledge.Position = Seat(float.Lerp(from, Math.Clamp(finger.X, -Farthest, Farthest), 0.25f));
        if ((way += MathF.Abs(sledge.Position.X - from)) < Mile) return false;
        way = 0;
        return true;
    }

    protected override void Rest()
    {
        if (led is { IsAway: false }) led.Sledge.MoveTo(Seat(led.Home), 0.5f);
        led = null;
    }

    public override async Task Give(Character friend, Vector2? near)
    {
        if (IsOver) return;
        var ride = rides[friend];
        game.PlayNote(Effects.Whee, swallowed++ % 12);
        friend.OpenMouth(1);
        var eating = tower.IsOver ? Gulp(friend, near ?? friend.Place) : tower.Give(friend, near ?? friend.Place);
        if (ride != led && !ride.IsAway) await GoRound(ride);
        await eating;
        if (tower.IsOver && !isEmptied)
        {
            isEmptied = true;
            game.Play(Effects.Whee, speed: 1.4f);
            Alongside(GrowPeak());
            await game.Tower.JumpTo(new(-1300, -500), 120, 0.8f, turn: 360).AndGone();
        }
    }

    /// <summary>Where it stood the mountain has one more, larger than all others.</summary>
    Task GrowPeak()
    {
        peak = new(Whole, game.Tower.Balls.ElementAt(1), 0, Slope(0) + 75, 640, order: 1);
        _ = new Image(peak, Sweets.Cherry, 0, 0.52f * peak.Height, 130, order: 1);
        humps.Add(peak);
        return peak.PopUp();
    }

    /// <summary>Something larger has rolled over it.</summary>
    public void Flatten() => peak?.IsVisible = false;

    /// <summary>Even a dog can't swallow it: there is something left until more comes.</summary>
    Image LumpOff(Image peak)
    {
        lumps++;
        peak.ScaleTo(1 - 0.07f * lumps, 0.3f, ease: Ease.Back);
        peak.MoveTo(peak.Position - new Vector2(0, 20), 0.3f);
        return new(Whole, peak.Picture, peak.Position.X, peak.Position.Y + 110, 330, order: 20);
    }

    /// <summary>Down it goes, and comes in again at the top.</summary>
    async Task GoRound(Ride ride)
    {
        var (sledge, size, x) = (ride.Sledge, ride.Sledge.Scale.X, ride.Home);
        ride.IsAway = true;
        sledge.ScaleTo(1.25f * size, 0.5f);
        await sledge.MoveAlong([sledge.Position, Seat(x + 200), Seat(x + 420), Seat(Edge)], 0.5f, ease: Ease.In);
        game.Dust(new(800, -330));
        sledge.Scale = new(0.6f * size);
        sledge.ScaleTo(size, 0.5f);
        await sledge.MoveAlong([Seat(-Edge), Seat((x - Edge) / 2), Seat(x)], 0.45f, ease: Ease.Out);
        sledge.Squash(0.08f);
        ride.IsAway = false;
        ride.Rider.Thank();
    }

    async Task Gulp(Character friend, Vector2 place)
    {
        var hump = HumpAt(place);
        gulped++;
        if (hump == peak) hump = LumpOff(peak);
        else humps.Remove(hump);
        hump.PutOn(game);
        await friend.Swallow(hump, height: 120, seconds: 0.35f);
    }

    Thing HumpAt(Vector2 place) => humps.MinBy(hump => Vector2.Distance(hump.Place, place))!;

    /// <summary>From now on somebody looks out of it there.</summary>
    public void Bury(Character friend, float x)
    {
        friend.GetOff();
        friend.PutOn(Whole);
        rides[friend].Back.Remove();
        rides[friend].Sledge.IsVisible = false;
        (friend.Order, friend.Scale, friend.Turn, friend.Position) = (1, Vector2.One, 0, new(x, Slope(x) + 75));
        friend.Play(Effects.Pop);
        friend.Hop(60);
    }

    static float Slope(float x) => High - Steep * x;
    static Vector2 Seat(float x) => new(x, Slope(x) + 50);

    Ride TakeOn(Character friend, float x, float size)
    {
        const float low = -250, wide = 440;
        var sledge = new Thing(Whole, order: 3) { Position = Seat(x), Scale = new(size), Turn = -14 };
        friend.PutOn(sledge, 0, -low);
        (friend.Scale, friend.Turn) = (Vector2.One, 0);
        var back = new Image(friend, Ware.Bowl(Palette.Red).Back, 0, low, wide, order: -3) { LetsPressesThrough = true };
        _ = new Raft(friend, Pictures.SledgeFront, low, wide);
        return new(friend, sledge, back, x);
    }

    /// <param name="Home">Where it stands when nobody leads it.</param>
    sealed record Ride(Character Rider, Thing Sledge, Image Back, float Home)
    {
        public bool IsAway { get; set; }
    }
}
