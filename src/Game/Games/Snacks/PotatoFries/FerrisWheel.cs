namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>It stands in a paddling pool, and whoever rides on it is dipped in at each round.</summary>
sealed class FerrisWheel : Machine
{
    const float Wide = 680, Rim = Wide * 262 / 600, Hub = 375, Surface = 160, Rounds = 2, Pace = 420;      // degrees a second
    static readonly Palette[] colours = [Palette.Sky, Palette.Butter, Palette.Teal, Palette.Plum, Palette.Leaf, Palette.Coral];
    static readonly int[] free = [5, 1, 3];          // neither of them hangs in the water
    readonly Image wheel, water, film;
    readonly Image[] gondolas;
    readonly Noise creaking;
    readonly Particles splashes;
    readonly List<Food> riders = [];
    readonly List<Thing> wet = [];
    readonly List<Character> friends = [];
    float goal;                                      // how far the child has turned it, from 0 to 1

    public FerrisWheel(Thing parent, float x, float y) : base(parent, x, y, Loops.TapWater)
    {
        creaking = new(this, Loops.Stir);
        _ = new Shadow(this) { Foot = (0, -150, 860) };
        Lay(Pictures.PoolBack, -5);
        water = Lay(Pictures.PoolWater, -4);
        _ = new Image(this, Pictures.FerrisStand, 0, Hub - 200, 500, order: -3);
        wheel = new(this, Pictures.FerrisWheel, 0, Hub, Wide, order: -2);
        gondolas = [.. colours.Select(colour => new Image(wheel, Pictures.Gondola.Recoloured(Palette.Coral, colour), width: 230))];
        film = Lay(Pictures.PoolFilm, 1);
        Lay(Pictures.PoolFront, 2);
        splashes = new(this, Sprays.Spatter(Interface.WaterDrop) with { Area = new(220, 12) }, 0, 60, order: 3);
        Switch = new Image(this, Appliances.SinkTap, 0, -85, 130, order: 4);
        (water.Opacity, film.Opacity) = (0, 0);
        Advance(0);
    }

    Image Lay(Picture part, int order) => new(this, part, width: 900, order: order);

    /// <summary>The child turns the tap, which closes by itself. Meanwhile the first may get in.</summary>
    public async Task FilledUp()
    {
        await TurnedOn();
        Alongside(Fill());

        async Task Fill()
        {
            film.FadeTo(1, Seconds);
            await water.FadeTo(1, Seconds);
            await TurnOff();
        }
    }

    public async Task Takes(Food rider)
    {
        var gondola = gondolas[free[riders.Count]];
        riders.Add(rider);
        rider.PutOn(gondola);
        rider.Order = -1;
        rider.ScaleTo(1.1f, 0.4f);
        await rider.JumpTo(new(0, 62), 150, 0.4f);
        gondola.Squash(0.1f * riders.Count);
        splashes.Burst(12 * riders.Count);           // the heavier it is, the deeper it sits
        Play(Effects.Splash, speed: 1.3f - 0.2f * riders.Count);
        this.Squash(0.035f * riders.Count);
        foreach (var friend in friends) friend.Hop(35 * riders.Count, 0.4f);
    }

    /// <summary>There is room for whoever likes to be dipped in, too.</summary>
    public async Task Seats(Character friend, int number)
    {
        var gondola = gondolas[number];
        // Only its lower half is before his face.
        _ = new Image(new Crop(gondola, 0, -42, 240, 116, order: 2), gondola.Picture, 0, 42, gondola.Width);
        await friend.GetOn(gondola, new(0, 96), 0.6f, order: 1);
        gondola.Squash();
        friend.Cheer();
        friends.Add(friend);
    }

    /// <summary>Twice round, and all are clean.</summary>
    public async Task Turned()
    {
        await OneOf<Thing>([wheel, this]).HeldFor(2, filling: part => goal = part, doing: isHeld => creaking.IsOn = isHeld, round: new(Rim)).Saying(Voices.TurnIt);
        await Until(() => wheel.Turn >= 360 * Rounds);
        riders.Clear();
    }

    protected override Task Show(bool isOn)
    {
        Play(Effects.Switch);
        splashes.Flows = isOn;
        return Switch.TurnTo(isOn ? 180 : 0, 0.5f);
    }

    protected override void Advance(float seconds)
    {
        wheel.Turn = MathF.Min(360 * Rounds * goal, wheel.Turn + Pace * seconds);
        for (var i = 0; i < gondolas.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / gondolas.Length);
            (gondolas[i].Turn, gondolas[i].Position) = (-wheel.Turn, Rim * new Vector2(sin, -cos));
        }
        foreach (var rider in riders) Dip(rider);
        foreach (var friend in friends) Dip(friend);
    }

    /// <summary>Each time it comes out cleaner, or laughs.</summary>
    void Dip(Thing rider)
    {
        if (ToLocal(rider.Place).Y > Surface) wet.Remove(rider);
        else if (!wet.Contains(rider))
        {
            wet.Add(rider);
            if (rider is Food food) food.Part = MathF.Min(1, food.Part + 1 / Rounds);
            else (rider as Character)?.Cheer();
            splashes.Burst(14);
            Play(Effects.Splash);
        }
    }
}
