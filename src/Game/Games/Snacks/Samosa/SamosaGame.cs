namespace Pipkin.Games.Snacks.Samosa;

/// <summary>Samosas are folded like paper, and fly like it, past a duck who is afraid of flying.</summary>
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
    const float Throttle = -84;
    readonly Hideout hideout;
    readonly Image mint;
    Guiding? guiding;
    float waving, raised;

    public SamosaGame(App app) : base(app, Backgrounds.Airfield, Faces.Duck, Pictures.WovenPlate, 800)
    {
        _ = new Image(Dish, Pantry.GreenSauceBowl, 250, 10, 165, order: 6);
        mint = new(Dish, Sweets.MintLeaf, 135, -20, 95, order: 7);
        foreach (var arm in (Arm[])[Guest.Left, Guest.Right])
        {
            arm.IsClosed = true;
            _ = new Image(arm.Paw, Vessels.WoodenSpoon, 0, 40, 88, order: -1) { Turn = 180 + 25 * arm.Side };
        }
        _ = new Onlooker(Wall!, Pictures.Goose, -78, 350, 220, Effects.NoseTrumpet);
        (hideout, Flight) = (new(this) { LetsPressesThrough = true }, new(this));
    }

    internal Flight Flight { get; }
    public List<Food> Samosas { get; } = [];
    /// <summary>Its landing lights go on with the fire.</summary>
    protected internal override Hearth Hearth { get; } = new(Pictures.OilLake, Pictures.OilLake.Recoloured(Palette.Iron, Palette.Orange))
    {
        Fire = Palette.Honey, Flames = (Pictures.OilRings, Pictures.OilRings), Knob = Pictures.Throttle, Seat = (-530, -190, 190), On = Throttle,
        Lit = static stove => Any(stove.Switch.Pressed(), OneOf([stove.Switch]).MeantBy(stove)).ShownAtOnce(),
        PutOut = static stove => Any(stove.Switch.Pressed(), OneOf([stove.Switch]).MeantBy(stove)),
    };
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Plumage);
    protected internal override Picture? Herald => Pictures.Duckling;
    public override string EventName => "Samosa";
    protected override Panel[] LayTables() => [new Dough(this), new Making(this), new Falling(this), new Frying(this)];

    /// <summary>The duck waves it in like an aeroplane: a little to the left, and stop.</summary>
    protected override async Task Bring(Thing thing)
    {
        WaveIn(1);
        await thing.SlideIn();
        Play(Effects.Sigh);                          // its brakes
    }

    public void WaveIn(float seconds) => waving = seconds;

    /// <summary>It takes off by itself.</summary>
    protected override void Taken(Thing thing) => Play(Effects.WhooshOut);

    /// <summary>It flies once round the airfield, and onto the plate. The duck waves it in, and ducks too late: then the child may do something else.</summary>
    public async Task Fly(Food samosa, Picture fried)
    {
        samosa.Looks = [fried];
        Samosas.Add(samosa);
        WaveIn(2.6f);
        Play(Effects.WhooshOut, speed: 1.3f);
        samosa.PutOn(this);
        samosa.IsOnTop = true;
        Alongside(Land(samosa, new(samosa, Palette.Coral) { Smoke = true }, Places[Samosas.Count - 1]));
        await After(0.6f);                           // it has just missed the duck
        Frighten();
    }

    internal void Frighten()
    {
        Play(Effects.Squeak);
        Guest.Duck();
        Alongside(LayEgg());
    }

    /// <summary>That was such a fright! And who hatches from it is afraid of nothing.</summary>
    async Task LayEgg()
    {
        const float aside = 205, low = -150;
        var egg = new Image(Guest, Pantry.Egg, 0, low, 95, order: 7) { LetsPressesThrough = true };
        try
        {
            Play(Effects.Pop, speed: 0.8f + 0.1f * Samosas.Count);
            await egg.JumpTo(new(-aside, low), 150, 0.5f, turn: 360);
            await egg.Wobble(16, 0.5f);
            Play(Effects.EggCrack);
            (egg.Picture, egg.Width) = (Pictures.Duckling, 125);
            Guest.Glance(egg.Place);
            await egg.Squash(0.3f, 0.4f);
            _ = new Wings(egg, Palette.Butter, 230) { Smoke = true };
            Play(Effects.Whee, speed: 1.5f);
            await egg.JumpTo(new(-aside - 300, 900), 60, 0.9f);
        }
        finally { egg.Remove(); }                    // the table may be cleared before
    }

    async Task Land(Food samosa, Wings wings, (float X, float Y) place)
    {
        const float seconds = 1.6f;
        samosa.TurnTo(-380, seconds, ease: Ease.InOut);
        samosa.ScaleTo(0.5f, seconds / 2);        // far away it is small
        var landing = ToLocal(Dish.ToScene(place.X, place.Y));
        await samosa.MoveAlong([new(500, 250), Guest.Position + new Vector2(-20, 190), new(-100, 430), new(-700, 200), landing + new Vector2(0, 160), landing], seconds);
        await samosa.JumpOnto(Dish, place.X, place.Y, height: 20);
        samosa.HasShadow = true;
        wings.ComeOff();
    }

    public Moment AllLanded() => Until(() => Samosas.TrueForAll(samosa => samosa.Parent == Dish && !samosa.IsOnTop));

    /// <summary>All that is left to fly are they themselves, and the basket: they escort it in planes made of samosas.</summary>
    protected override async Task Finale()
    {
        Hold(new(0, -70), 0.98f, 0.8f);
        _ = new Wings(Dish, Palette.Coral, 1050) { Position = new(0, 40) };
        Flight.Soar();
        foreach (var samosa in Samosas) samosa.ScaleTo(1.54f, 0.7f);         // nobody eats one of them in one bite
        _ = new Looping(this, Pipkin, Palette.Sky, -700);
        _ = new Looping(this, Guest, Palette.Butter, 700);
        Play(Effects.Whee);
        await After(0.8f);
        Samosas[^1].Picture = Open;                  // it smells too good to stay shut
        Play(Effects.BiteCrunchy);
        Samosas[^1].Squash();
    }

    /// <summary>She has learnt her lesson: down behind the counter, all but her eyes and her spoons.</summary>
    internal Task TakeCover()
    {
        Play(Effects.Squeak, speed: 1.2f);
        return hideout.Hide(Guest, deep: 215, seconds: 0.44f);
    }

    /// <summary>There is no table up there.</summary>
    protected override View PartyView => View.Usual with { Back = -540 };
    /// <summary>Potato looks out.</summary>
    protected override Palette Crumb => Palette.Butter;
    protected override Tasting Taste(Thing treat) => guiding = new(this, new Nibbling(treat, [.. Samosas, mint], Crumb, mouthful: 104));

    /// <summary>It has wings, as all that is eaten here.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        if (guiding is not null && friend.Parent is Mount)
        {
            var plane = new Thing(this, mouthful.Place.X, mouthful.Place.Y, Layers.Controls - 2);
            _ = new Wings(plane, friend == Guest ? Palette.Butter : Palette.Sky, 310) { Smoke = true };
            mouthful.PutOn(plane);
            await plane.MoveAlong(guiding.RouteFrom(plane.Position), 0.7f);
            mouthful.PutOn(this);
            plane.Remove();
        }
        await base.HandOver(mouthful, friend);
    }

    /// <summary>What else is there to eat? Their planes. Only then do they look down. But who of them is a duck?</summary>
    protected internal override async Task LastBite()
    {
        Looping[] planes = [.. Friends.Select(static friend => (Looping)friend.Parent!)];
        await Task.WhenAll(planes.Select(static plane => plane.BeEaten()));
        foreach (var friend in Friends) friend.OpenMouth(0.8f);
        await After(0.5f);
        Play(Effects.Whee, speed: 0.7f);
        Dish.MoveTo(0, -1100, 0.5f, ease: Ease.In);
        await Task.WhenAll(planes.Select(static async plane => await plane.MoveTo(plane.Position.X, -900, 0.5f, ease: Ease.In)));
        Dish.IsVisible = false;
        _ = new Soaring(this, Guest, Pipkin);
        Play(Effects.Quack);
        foreach (var friend in Friends) friend.Cheer(3);
        await After(0.8f);
    }

    /// <summary>Above the clouds everything is larger.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        const float x = 330;
        (Picture Picture, float Width)[] sky = [(Pictures.SamosaPeak, 900), (Pictures.SamosaBiplane, 1090), (Pictures.SamosaBalloon, 860)];
        if (time == 0) Alongside(new Image(this, Garden.Cloud, x, -385, 1200, Layers.Friends - 2) { LetsPressesThrough = true }.PopUp());
        var (picture, width) = sky.InTurn(time);
        return Serve(picture, x, 40, width, Layers.Friends - 1);
    }

    /// <summary>As on any flight, she shows where the ways out are.</summary>
    internal void ShowWayOut(int number)
    {
        foreach (var (arm, isShowing) in new[] { (Guest.Left, number % 2 == 0), (Guest.Right, number % 2 == 1) })
            Alongside(arm.Raise((isShowing ? 320 : 200) * arm.Side, -60));
    }

    protected override void Advance(float seconds)
    {
        const float low = 0.3f;                      // between two landings she has a rest
        var isHidden = Guest.Parent == hideout;
        waving = MathF.Max(0, waving - seconds);
        var isBusy = waving > 0 || isHidden;
        if (!isBusy && raised is > 0 and < low + 0.01f) return;
        raised = float.Lerp(raised, isBusy ? 1 : low, Ease.Follow(9 * seconds));
        var (aside, higher) = (35 * MathF.Min(1, 4 * waving) * MathF.Sin(Clock.Now * 12), isHidden ? 0.6f * (150 - Guest.Place.Y) : 0);
        foreach (var arm in (Arm[])[Guest.Left, Guest.Right]) arm.Lift((340 - 140 * raised) * arm.Side + aside, higher - 60, raised);
    }
}
