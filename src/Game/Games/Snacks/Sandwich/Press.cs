namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>A sandwich toaster whose lid slides on a mast. It shuts only on what is thin enough.</summary>
sealed class Press : Machine
{
    const float Wide = 640, Unit = Wide / 760, Grate = -162 * Unit, Raised = 235 * Unit, Thin = 0.36f, Small = 0.8f;
    readonly Image oil, cheese;
    readonly Particles steam;
    Thing? food;                                     // on which the lid lies
    Vector2 full;                                    // its size, before anybody pushes the lid down
    bool isReady;                                    // at the party: the child may push

    public Press(Thing parent, float x, float y) : base(parent, x, y, Loops.Sizzle)
    {
        _ = new Shadow(this) { Foot = (0, -310 * Unit, Wide) };
        _ = new Image(this, Pictures.PressBase, width: Wide, order: -2);
        Switch = Lid = new(this, Pictures.PressLid, 0, Lying, Wide, order: 3);
        Opening = new(0, Grate);
        oil = new(this, Pantry.OilPuddle, -20, Grate, 0.7f * Wide, order: -1) { Scale = new(1, 0.12f), Opacity = 0, LetsPressesThrough = true };
        cheese = new(this, Pictures.CheeseSquirt, -10, Grate + 60, 1.3f * Wide, order: 2) { IsVisible = false, LetsPressesThrough = true };
        steam = new(this, Sprays.Steam with { Area = new(0.35f * Wide, 20) }, y: Grate, order: 4);
    }

    static float Lying => Grate + 75 * Unit;
    public Image Lid { get; }
    protected override float BarHeight => 675;

    public async Task Open()
    {
        Play(Effects.OvenDoor);
        await Lid.MoveTo(0, Raised, 0.4f, ease: Ease.Back);
    }

    public async Task Shut()
    {
        await Lid.MoveTo(0, Lying, 0.3f, ease: Ease.Bounce);
        Play(Effects.DropPlate);
    }

    /// <summary>To and fro somebody skates over it on this, and all shines behind her.</summary>
    public async Task Grease(Thing butter)
    {
        const int laps = 3;
        const float far = 0.33f * Wide, high = Grate + 45;
        await butter.JumpOnto(this, -far, high);
        Play(Effects.Whee);
        for (var lap = 1; lap <= laps; lap++)
        {
            oil.FadeTo(lap / (float)laps, 0.3f);
            butter.TurnTo(lap % 2 == 0 ? 12 : -12, 0.1f);
            await butter.MoveTo(lap % 2 == 0 ? -far : far, high, 0.3f, ease: Ease.InOut);
        }
    }

    /// <summary>The sandwich stands in it, and the lid on the sandwich.</summary>
    public async Task Take(Stack sandwich)
    {
        (food, full) = (sandwich, new(Small));
        sandwich.Order = Lid.Order + 1;              // it isn't under the lid before that lies on it
        await sandwich.JumpOnto(this, -20, Grate, Small);
        await Squeeze(1, 0.3f);
        sandwich.Order = Lid.Order - 1;
        Play(Effects.Boing);
    }

    public async Task Push(float to)
    {
        Play(Effects.Squeak);
        await Squeeze(to, 0.12f);
        Play(Effects.Boing);
        await Squeeze(0.5f + to / 2, 0.3f);
    }

    /// <summary>Click!</summary>
    public async Task Snap()
    {
        await Squeeze(Thin, 0.15f);
        Play(Effects.Lever);
        steam.Burst(20);
        Shake(10, 0.4f);
    }

    /// <summary>The lid lies on this, however thick it is, and can be pushed down.</summary>
    public async Task Offer(Thing food)
    {
        (this.food, full) = (food, food.Scale);
        food.PutOn(this, -20, Grate);
        food.Order = Lid.Order - 1;
        await Squeeze(1, 0.3f, Ease.Bounce);
        isReady = true;
    }

    /// <summary>The lid follows a finger that pulls it, and springs up again if nobody was meant to get anything.</summary>
    public async Task Follow()
    {
        const float far = 260, step = 0.03f;
        for (var pointer = Scene.Loop.Pointer; ;)
        {
            await Until(() => isReady && pointer.IsDown && !pointer.IsTap);
            for (var top = pointer.Place.Y; isReady && pointer.IsDown; await After(step)) Squeeze(1 - Math.Clamp((top - pointer.Place.Y) / far, 0, 0.85f), 2 * step);
            if (isReady) Squeeze(1, 0.2f);
        }
    }

    /// <summary>A hand pushes the lid down, and it springs up again: the rest is for the child.</summary>
    public async Task ShowLid(Thing hand)
    {
        var top = Lid.Place;
        await hand.MoveTo(top, 0.2f);
        if (isReady) Squeeze(0.3f, 0.5f);
        await hand.MoveTo(top - new Vector2(0, 200), 0.5f);
        if (isReady) Squeeze(1, 0.3f, Ease.Back);
    }

    /// <summary>Bang! Whatever was in it is a hot sandwich now, and flies. Who got none throws in the next that was never meant to be toasted.</summary>
    public async Task Serve(Character friend, Character other, Picture? thrown)
    {
        isReady = false;
        await Squeeze(0.22f, 0.1f, Ease.In);
        Alongside(Squirt());
        Play(Effects.DropPlate);
        steam.Burst(20);
        Shake(10, 0.2f);
        await After(0.1f);
        (food as Toastie)?.Toast();
        Play(Effects.ToasterPop);
        await Squeeze(1, 0.25f, Ease.Back);
        Lid.MoveTo(0, Raised, 0.2f);
        var eating = friend.Taste(food!);
        if (thrown is not null)
        {
            var next = new Toastie(this, thrown) { Position = ToLocal(other.Place), Order = Lid.Order - 1 };
            await next.JumpTo(new(-20, Grate), 160, 0.45f);
            await Offer(next);
        }
        await eating;
    }

    /// <summary>There was more cheese in it than there is room.</summary>
    async Task Squirt()
    {
        (cheese.IsVisible, cheese.Scale) = (true, new(0.7f, 0.5f));
        await cheese.ScaleTo(1, 0.25f, ease: Ease.Back);
        await cheese.ScaleTo(new Vector2(0.8f, 0), 0.25f, ease: Ease.In).AndGone();
    }

    Motion Squeeze(float part, float seconds, Func<float, float>? ease = null)
    {
        food!.ScaleTo(full * new Vector2(1.4f - 0.4f * part, part), seconds, ease: ease);
        return Lid.MoveTo(0, Lying + part * full.Y * food.Outline().High.Y, seconds, ease: ease);
    }

    protected override Task Show(bool isOn)
    {
        steam.Flows = isOn;
        return Task.CompletedTask;
    }
}
