namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>A meat grinder with an appetite: it gulps, shivers down to its screws, and squeezes out fat curls.</summary>
sealed class Grinder : Machine
{
    const float Wide = 620, Unit = Wide / 800, Highest = 0.38f, Lowest = 0.8f;
    readonly Image crank, curls;
    readonly PushButton button;
    readonly Content mince;
    int swallowed, ground;                           // pieces

    public Grinder(Panel panel, float x, float y, Content mince) : base(panel, x, y, Loops.Machine, order: 2)
    {
        this.mince = mince;
        _ = new Image(this, Interface.Shadow, 10 * Unit, -410 * Unit, 460 * Unit, order: -2) { LetsPressesThrough = true };
        _ = new Image(this, Appliances.MeatGrinder, width: Wide, order: -1);
        curls = new(this, Appliances.MeatGrinderMince, width: Wide, order: 1) { Fill = 0, FillFrom = FillFrom.Top, IsSoft = true, LetsPressesThrough = true };
        crank = new(this, Appliances.MeatGrinderCrank, 264 * Unit, 40 * Unit, 400 * Unit, order: 2);
        Switch = button = new(this, 60 * Unit, -200 * Unit, 110);
    }

    public override Vector2 Extent => new(300 * Unit, 460 * Unit);

    /// <summary>One gulp, and out it comes in fat curls, when all that it swallowed before is out.</summary>
    public async Task Grind(Item meat)
    {
        await Gulp(meat);
        var before = swallowed++;
        await Until(() => ground == before);
        curls.Fill = Highest;
        await curls.FillTo(Lowest, 0.45f);
        curls.Fill = 0;
        ground++;
        Play(Effects.ButterPlop, speed: 0.8f + 0.08f * before);
        Play(Effects.SqueezeBottle, speed: 0.7f + 0.1f * before);
        Shake(9, 0.6f);
        Alongside(mince.Rise(0.4f, 0.2f + 0.16f * ground));
    }

    async Task Gulp(Item meat)
    {
        var mouth = new Vector2(18, 344) * Unit;
        meat.PutOn(this);
        meat.Order = 3;
        await meat.JumpTo(mouth + new Vector2(0, 90), 100, 0.3f);
        Play(Effects.Gulp);
        meat.MoveTo(mouth, 0.2f, ease: Ease.In);
        await meat.ScaleTo(new Vector2(0.8f, 0), 0.2f, ease: Ease.In);
        meat.IsVisible = false;
        Squash(0.12f, 0.5f);
    }

    /// <summary>Its crank goes round, and faster with something in its stomach.</summary>
    protected override void Advance(float seconds)
    {
        if (IsOn) crank.Turn -= seconds * (ground < swallowed ? 720 : 180);
    }

    protected override Task Show(bool isOn) => button.Show(isOn);
}
