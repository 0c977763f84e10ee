namespace Pipkin.Games.Snacks.Samosa;

/// <summary>Samosas are folded like paper, and fly like it.</summary>
public sealed class SamosaGame : Game
{
    /// <summary>Everything lands in this bowl.</summary>
    internal static readonly Ware Runway = new(Pictures.RunwayBowlBack, Pictures.RunwayBowlFront, Vessels.BowlFill);
    /// <summary>Where the oil is hottest.</summary>
    internal static readonly Ware Bay = new(Pictures.OilBayBack, Pictures.OilBayFront) { Surface = (0, 0, 0.9f) };
    /// <summary>Deep golden, or nobody would see them in the oil.</summary>
    internal static readonly Picture Fried = Mains.SamosaFried.Recoloured(Palette.Honey, Palette.Crust), Open = Pictures.SamosaOpen.Recoloured(Palette.Honey, Palette.Crust);
    /// <summary>Where they lie on their plate.</summary>
    internal static readonly (float X, float Y)[] Places = [(-95, 112), (85, 117), (-178, 35), (3, 25)];
    static readonly Vector2[] late = [new(-120, 165), new(-235, 60), new(25, 45)];
    const float Throttle = -84;
    static readonly Palette[] trails = [Palette.Coral, Palette.Sky, Palette.Butter, Palette.Leaf];
    readonly Hideout hideout;
    readonly Image mint;
    float waving, raised;
    int alarms, bites;

    public SamosaGame(App app) : base(app, Backgrounds.Airfield, Faces.Frog, Pictures.WovenPlate, 800)
    {
        _ = new Image(Dish, Pantry.GreenSauceBowl, 250, 10, 165, order: 6);
        mint = new(Dish, Sweets.MintLeaf, 135, -20, 95, order: 7);
        foreach (var arm in (Arm[])[Guest.Left, Guest.Right])
        {
            arm.IsClosed = true;
            _ = new Image(arm.Paw, Vessels.WoodenSpoon, 0, 40, 88, order: -1) { Turn = 180 + 25 * arm.Side };
        }
        _ = new Image(Guest, Pictures.PilotCap, 0, 113, 168, order: 3) { LetsPressesThrough = true };
        _ = new Onlooker(Wall!, Pictures.Goose, -78, 350, 220, Effects.NoseTrumpet);
        (hideout, Flight) = (new(this) { LetsPressesThrough = true }, new(this));
    }

    internal Flight Flight { get; }
    public List<Food> Samosas { get; } = [];
    /// <summary>Its landing lights go on with the fire. A throttle has to be held until the engine runs.</summary>
    protected internal override Hearth Hearth { get; } = new(Pictures.OilLake, Pictures.OilLake.Recoloured(Palette.Iron, Palette.Orange))
    {
        Fire = Palette.Honey, Flames = (Pictures.OilRings, Pictures.OilRings), Knob = Pictures.Throttle, Seat = (-530, -190, 190), On = Throttle,
        Lit = static stove => OneOf([stove.Switch]).HeldFor(0.7f, filling: part => stove.Switch.Turn = Throttle * part,
            doing: isHeld => stove.Play(isHeld ? Effects.Whee : Effects.Sigh)).ShownAtOnce(),
        PutOut = static stove => Any(stove.Switch.Pressed(), OneOf([stove.Switch]).MeantBy(stove)),
    };
    public override string EventName => "Samosa";
    protected override Panel[] LayTables() => [new Dough(this), new Making(this), new TakingOff(this), new Frying(this)];

    /// <summary>The frog waves it in like an aeroplane: a little to the left, and stop.</summary>
    protected override async Task Bring(Thing thing)
    {
        WaveIn(1);
        await thing.SlideIn();
        Play(Effects.Sigh);                          // its brakes
    }

    public void WaveIn(float seconds) => waving = seconds;

    /// <summary>It takes off by itself.</summary>
    protected override void Taken(Thing thing) => Play(Effects.WhooshOut);

    /// <summary>It flies once round the airfield, and onto the plate. The frog waves it in, and ducks too late: then the child may do something else.</summary>
    public async Task Fly(Food samosa, Picture fried)
    {
        samosa.Looks = [fried];
        Samosas.Add(samosa);
        WaveIn(2.6f);
        Play(Effects.WhooshOut, speed: 1.3f);
        samosa.PutOn(this);
        samosa.IsOnTop = true;
        Alongside(Land(samosa, Places[Samosas.Count - 1]));
        await After(0.6f);                           // it has just missed the frog
        Play(Effects.Squeak);
        Guest.Duck();
    }

    async Task Land(Food samosa, (float X, float Y) place)
    {
        const float seconds = 1.6f;
        var wings = Flight.IsVisible ? new Wings(samosa, Palette.Coral) { Smoke = true } : null;         // so high up they are needed
        samosa.TurnTo(-380, seconds, ease: Ease.InOut);
        samosa.ScaleTo(0.5f, seconds / 2);        // far away it is small
        var landing = ToLocal(Dish.ToScene(place.X, place.Y));
        await samosa.MoveAlong([new(500, 250), Guest.Position + new Vector2(-20, 190), new(-100, 430), new(-700, 200), landing + new Vector2(0, 160), landing], seconds);
        wings?.Remove();
        await samosa.JumpOnto(Dish, place.X, place.Y, height: 20);
        samosa.HasShadow = true;
    }

    public Moment AllLanded() => Until(() => Samosas.TrueForAll(samosa => samosa.Parent == Dish && !samosa.IsOnTop));

    protected override async Task Finale()
    {
        // A lap of honour. The frog ducks in time at last, and comes up too early.
        var lap = InARow(Samosas, 0.13f, async samosa =>
        {
            samosa.TurnTo(samosa.Turn + 361, 0.7f);
            samosa.ScaleTo(1.54f, 0.7f);             // nobody eats one of them in one bite
            Play(Effects.WhooshIn);
            await samosa.JumpTo(samosa.Position, 420, 0.7f);
        });
        await TakeCover();
        await Guest.TurnTo(0, 0.25f);
        await lap;
        Samosas[^1].Picture = Open;   // it smells too good to stay shut
        Play(Effects.BiteCrunchy);
        Samosas[^1].Squash();
    }

    /// <summary>He has learnt his lesson: down behind the counter, all but his eyes and his spoons. Each time he comes up a little later, and more puzzled.</summary>
    internal async Task TakeCover()
    {
        Play(Effects.Squeak, speed: 1.2f);
        Guest.TurnTo(2 * ++alarms);
        await hideout.Hide(Guest, deep: 215, seconds: 0.4f + 0.04f * alarms);
    }

    /// <summary>Peas look out.</summary>
    protected override Palette Crumb => Palette.Lettuce;
    protected override Tasting Taste(Thing treat) => new Nibbling(treat, [.. Samosas, mint], Crumb, mouthful: 62);

    /// <summary>Each bite is a small plane, and flies all round the large one, past every open mouth, before it lands.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        var side = MathF.Sign(friend.Place.X);
        var plane = new Thing(this, order: Layers.Controls - 2) { Position = mouthful.Place, LetsPressesThrough = true };
        var wings = new Wings(plane, trails[bites++ % trails.Length], 330) { Smoke = true };
        mouthful.PutOn(plane);
        Play(Effects.Whee, 0.6f, speed: 1.5f);
        foreach (var other in Friends) other.OpenMouth(0.9f);
        plane.TurnTo(-360 * side, 0.7f);
        await plane.MoveAlong([new(-400 * side, -330), new(-850 * side, 0), new(-600 * side, 400), new(0, 440), new(500 * side, 400)], 0.6f);
        wings.Smoke = false;                         // nobody likes that in his face
        await plane.MoveTo(friend.Mouth, 0.1f).AndGone();
        mouthful.PutOn(friend);
    }

    protected internal override Picture[] Refills => [Open, Pictures.CoconutHalf];

    /// <summary>Bump! They have landed, in a cloud of sand, and coconuts fall from the trees.</summary>
    protected internal override async Task LastBite()
    {
        var arriving = InARow(late, 0.2f, ArriveLate);
        await Flight.Land();
        Play(Effects.DropPlate);
        Scale = new(1.07f);
        ScaleTo(1, 0.9f);
        Shake(34, 0.9f);
        foreach (var side in (int[])[-1, 1]) new Particles(this, Sprays.Cloud(Pantry.FlourPuff.Recoloured(Palette.White, Palette.Shell)), 900 * side, -440, order: 5).Burst(16);
        foreach (var thing in (Thing[])[Dish, .. Friends]) thing.Hop(150, 0.5f);
        Guest.Duck();
        var coconut = new Item(Dish, Pictures.CoconutHalf, 80, 160, 260, order: 8);
        foreach (var side in (int[])[-1, 1]) _ = new Image(coconut, Vessels.Straw, 40 * side, 90, 56) { Scale = new(side, 1), Turn = -12 * side };
        _ = new Image(Dish, Pantry.GreenSauceBowl, 260, 10, 165, order: 10);
        Alongside(coconut.DropIn());
        await arriving;
        foreach (var friend in Friends) friend.Cheer();
    }

    async Task ArriveLate(Vector2 place)
    {
        var samosa = new Item(Dish, Open, place.X, place.Y, 420, order: 9);
        var wings = new Wings(samosa, Palette.Coral) { Smoke = true };
        await samosa.MoveAlong([new(-700, 600), new(0, 520), new(250, 300), place], 1.2f);
        samosa.Squash();
        wings.Remove();
    }

    /// <summary>As on any flight, he shows where the ways out are.</summary>
    internal void ShowWayOut(int number)
    {
        foreach (var (arm, isShowing) in new[] { (Guest.Left, number % 2 == 0), (Guest.Right, number % 2 == 1) })
            Alongside(arm.Raise((isShowing ? 320 : 200) * arm.Side, -60));
    }

    protected override void Advance(float seconds)
    {
        const float low = 0.3f;                      // between two landings he has a rest
        var isHidden = Guest.Parent == hideout;
        waving = MathF.Max(0, waving - seconds);
        var isBusy = waving > 0 || isHidden;
        if (!isBusy && raised is > 0 and < low + 0.01f) return;
        raised = float.Lerp(raised, isBusy ? 1 : low, Ease.Follow(9 * seconds));
        var (aside, higher) = (35 * MathF.Min(1, 4 * waving) * MathF.Sin(Clock.Now * 12), isHidden ? 0.6f * (150 - Guest.Place.Y) : 0);
        foreach (var arm in (Arm[])[Guest.Left, Guest.Right]) arm.Lift((340 - 140 * raised) * arm.Side + aside, higher - 60, raised);
    }
}
