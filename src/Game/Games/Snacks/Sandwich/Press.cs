namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>A sandwich toaster whose lid slides on a mast. It shuts only on what is thin enough.</summary>
sealed class Press : Machine
{
    const float Wide = 640, Unit = Wide / 760, Grate = -162 * Unit, Raised = 235 * Unit, Thin = 0.36f;
    static readonly Vector2 size = new(1.3f, 0.8f);  // of the sandwich in it: that gives way already
    readonly Image oil, cheese, rest;
    readonly Particles steam;
    Thing? food;                                     // on which the lid lies

    /// <param name="filling">The cheese that comes out.</param>
    public Press(Thing parent, float x, float y, Palette filling) : base(parent, x, y, Loops.Sizzle)
    {
        _ = new Shadow(this) { Foot = (0, -310 * Unit, Wide) };
        _ = new Image(this, Pictures.PressBase, width: Wide, order: -2);
        Switch = Lid = new(this, Pictures.PressLid, 0, Lying, Wide, order: 3);
        Opening = new(0, Grate);
        oil = new(this, Pantry.OilPuddle, -20, Grate, 0.7f * Wide, order: -1) { Scale = new(1, 0.12f), Opacity = 0, LetsPressesThrough = true };
        cheese = new(this, Pictures.CheeseSquirt.Recoloured(Palette.Honey, filling), 0, Grate + 70, Wide, order: 1) { IsVisible = false, LetsPressesThrough = true };
        rest = new(this, Pictures.CheeseLeft.Recoloured(Palette.Honey, filling), -10, Grate + 30, 400, order: 1) { IsVisible = false, LetsPressesThrough = true };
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

    /// <summary>To and fro somebody skates over it on this, and all shines behind her.</summary>
    public async Task Grease(Thing butter)
    {
        const int laps = 3;
        const float far = 0.33f * Wide, high = Grate + 45;
        butter.Order = Lid.Order + 1;                // before a sandwich that is there already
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
        food = sandwich;
        sandwich.Order = Lid.Order + 1;              // it isn't under the lid before that lies on it
        await sandwich.JumpOnto(this, -20, Grate, size.Y);
        await Squeeze(1, 0.3f);
        sandwich.Order = Lid.Order - 1;
        Play(Effects.Boing);
    }

    public async Task Push(float to)
    {
        Play(Effects.Squeak);
        await Squeeze(to, 0.12f);
        Ooze(1 - to);
        Play(Effects.Boing);
        await Squeeze(0.5f + to / 2, 0.3f);
    }

    /// <summary>Click!</summary>
    public async Task Snap()
    {
        await Squeeze(Thin, 0.15f);
        Ooze(0.6f);
        Play(Effects.Lever);
        steam.Burst(20);
        Shake(10, 0.4f);
    }

    /// <summary>So much cheese has run out that some is left, and it bubbles.</summary>
    public async Task Bubble()
    {
        rest.IsVisible = true;
        while (rest.IsVisible)
        {
            rest.Squash(0.22f, 0.5f);
            Play(Effects.Bubble, 0.4f, speed: 0.8f);
            await After(0.8f);
        }
    }

    /// <summary>Splat! Who shuts it on that bakes crackers.</summary>
    public async Task Bake()
    {
        await Lid.MoveTo(0, Lying, 0.15f, ease: Ease.In);
        rest.IsVisible = false;
        Ooze(0.6f);
        steam.Burst(12);
        Shake(10, 0.3f);
    }

    /// <summary>Out on both sides, further each time.</summary>
    void Ooze(float far)
    {
        Play(Effects.RudeLittle, speed: 1.5f - far);
        (cheese.IsVisible, cheese.Scale) = (true, new(0.5f, 0.3f));
        cheese.ScaleTo(new Vector2(0.95f + 0.5f * far, 0.4f + far), 0.2f, ease: Ease.Back);
        Alongside(cheese.ScaleTo(new Vector2(0.5f, 0.2f), 0.4f, delay: 0.5f).AndGone());
    }

    Motion Squeeze(float part, float seconds)
    {
        food!.ScaleTo(size * new Vector2(1.2f - 0.2f * part, part), seconds);
        return Lid.MoveTo(0, Lying + part * size.Y * food.Outline().High.Y, seconds);
    }

    protected override Task Show(bool isOn)
    {
        steam.Flows = isOn;
        return Task.CompletedTask;
    }
}
