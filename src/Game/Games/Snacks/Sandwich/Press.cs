namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>A sandwich toaster whose lid slides on a mast. It shuts only on what is thin enough.</summary>
sealed class Press : Machine
{
    const float Wide = 640, Unit = Wide / 760, Grate = -162 * Unit, Raised = 235 * Unit, Thin = 0.36f, Small = 0.8f;
    readonly Image oil;
    readonly Particles steam;
    Stack? sandwich;
    Thing? helping;                                  // at the party

    public Press(Thing parent, float x, float y) : base(parent, x, y, Loops.Sizzle)
    {
        _ = new Shadow(this) { Foot = (0, -310 * Unit, Wide) };
        _ = new Image(this, Pictures.PressBase, width: Wide, order: -2);
        Switch = Lid = new(this, Pictures.PressLid, 0, Lying, Wide, order: 3);
        oil = new(this, Pantry.OilPuddle, -20, Grate, 0.7f * Wide, order: -1) { Scale = new(1, 0.12f), Opacity = 0, LetsPressesThrough = true };
        steam = new(this, Sprays.Steam with { Area = new(0.35f * Wide, 20) }, y: Grate, order: 4);
    }

    static float Lying => Grate + 75 * Unit;
    public Image Lid { get; }
    protected override float BarHeight => 675;
    public float Oil { set => oil.Opacity = value; }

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

    /// <summary>The sandwich stands in it, and the lid on the sandwich.</summary>
    public async Task Take(Stack sandwich)
    {
        this.sandwich = sandwich;
        sandwich.Order = Lid.Order + 1;              // it isn't under the lid before that lies on it
        await sandwich.JumpOnto(this, -20, Grate, Small);
        await Sink(1, 0.3f);
        sandwich.Order = Lid.Order - 1;
        Play(Effects.Boing);
    }

    public async Task Push(float to)
    {
        Play(Effects.Squeak);
        await Sink(to, 0.12f);
        Play(Effects.Boing);
        await Sink(0.5f + to / 2, 0.3f);
    }

    /// <summary>Click!</summary>
    public async Task Snap()
    {
        await Sink(Thin, 0.15f);
        Play(Effects.Lever);
        steam.Burst(20);
        Shake(10, 0.4f);
    }

    /// <summary>Golden it lies in it, with all its layers, and the cheese runs.</summary>
    public void Offer(Thing toast)
    {
        helping = toast;
        toast.PutOn(this, -20, Grate);
        toast.Order = Lid.Order + 1;
    }

    /// <summary>Somebody gets what lies in it, and throws in something that was never meant to be toasted: that comes out as a sandwich, too.</summary>
    public async Task Serve(Character friend, Picture food)
    {
        const float room = 250;
        var eating = friend.Taste(helping!);
        var next = new Image(this, food, width: food.WidthIn(room), order: Lid.Order - 1) { Position = ToLocal(friend.Place), Scale = new(0.4f) };
        Play(Effects.WhooshOut);
        next.ScaleTo(1, 0.35f);
        await next.JumpTo(new(-20, Grate + next.Height / 2), 160, 0.35f);
        next.ScaleTo(new Vector2(1.8f, 0.16f), 0.14f, delay: 0.08f);
        next.MoveTo(-20, Grate + 0.08f * next.Height, 0.14f, delay: 0.08f);
        await Lid.MoveTo(0, Lying + 0.16f * next.Height, 0.22f, ease: Ease.In);
        Play(Effects.DropPlate);
        steam.Burst(20);
        await Shake(10, 0.2f);
        next.Remove();
        Offer(new Toastie(this, food));
        Alongside(Open());
        Play(Effects.ToasterPop);
        await helping!.Squash(-0.3f, 0.4f);
        await eating;
    }

    /// <summary>One more lies in it, and the lid on that.</summary>
    public async Task LieDown()
    {
        var (low, high) = helping!.Outline();
        helping!.Order = Lid.Order - 1;
        await Lid.MoveTo(0, Lying + 0.9f * helping.Scale.Y * (high.Y - low.Y), 0.3f, ease: Ease.Bounce);
        Play(Effects.DropSoft);
    }

    Motion Sink(float part, float seconds)
    {
        sandwich!.ScaleTo(Small * new Vector2(1.3f - 0.3f * part, part), seconds);
        return Lid.MoveTo(0, Lying + Small * sandwich.High * part, seconds);
    }

    protected override Task Show(bool isOn)
    {
        steam.Flows = isOn;
        return Task.CompletedTask;
    }
}
