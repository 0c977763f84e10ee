namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>A meat grinder with an appetite: it gulps, shivers down to its screws, and squeezes out fat curls.</summary>
sealed class Grinder : Machine
{
    const float Wide = 620, Unit = Wide / 800, Highest = 0.38f, Lowest = 0.8f;
    readonly Image crank, curls;

    public Grinder(Panel panel, float x, float y) : base(panel, x, y, Loops.Machine, order: 2)
    {
        _ = new Image(this, Interface.Shadow, 10 * Unit, -410 * Unit, 460 * Unit, order: -2) { LetsPressesThrough = true };
        _ = new Image(this, Appliances.MeatGrinder, width: Wide, order: -1);
        curls = new(this, Appliances.MeatGrinderMince, width: Wide, order: 1) { Fill = 0, FillFrom = FillFrom.Top, LetsPressesThrough = true };
        Switch = crank = new(this, Appliances.MeatGrinderCrank, 264 * Unit, 40 * Unit, 400 * Unit, order: 2);
    }

    public override Vector2 Extent => new(300 * Unit, 460 * Unit);
    static Vector2 Mouth => new(18 * Unit, 344 * Unit);

    /// <summary>One piece goes in on top, and comes out at the side.</summary>
    public async Task Grind(Item meat, Content mince, float filled)
    {
        meat.PutOn(this);
        meat.Order = 3;
        await meat.JumpTo(Mouth + new Vector2(0, 90), 100, 0.3f);
        Scene.Speaker.Play(Effects.Gulp);
        Alongside(meat.MoveTo(Mouth, 0.2f, ease: Ease.In));
        await meat.ScaleTo(new Vector2(0.8f, 0), 0.2f, ease: Ease.In);
        meat.IsVisible = false;
        Alongside(this.Squash(0.12f, 0.5f));
        Alongside(this.Shake(9, 0.8f));
        for (var i = 1; i <= 3; i++)
        {
            Scene.Speaker.Play(Effects.SqueezeBottle, speed: 0.7f + 0.15f * i);
            if (i == 1) curls.Fill = Highest;
            await curls.FillTo(float.Lerp(Highest, Lowest, i / 3f), 0.2f, ease: Ease.Out);
        }
        Alongside(mince.Rise(0.4f, filled));
        await curls.MoveTo(0, -60, 0.25f, ease: Ease.In);
        Scene.Speaker.Play(Effects.ButterPlop);
        (curls.Fill, curls.Position) = (0, Vector2.Zero);
    }

    protected override Task Show(bool isOn)
    {
        Scene.Speaker.Play(isOn ? Effects.MachineStart : Effects.MachineStop);
        return Task.CompletedTask;
    }

    protected override void Advance(float seconds)
    {
        if (IsOn) crank.Turn -= 300 * seconds;
    }
}
