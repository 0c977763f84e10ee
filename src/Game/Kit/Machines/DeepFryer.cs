namespace Pipkin.Kit;

/// <summary>A tank of hot oil and the basket that hangs in it.</summary>
public sealed class DeepFryer : Machine
{
    const float Wide = 660, Unit = Wide / 860, Up = 180 * Unit;
    static readonly Ware basket = new(Appliances.DeepFryerBasketBack, Appliances.DeepFryerBasketFront) { Surface = (-0.046f, 0.02f, 0.42f) };
    readonly Simmer simmer;
    readonly Image dark;                             // its lamp, as long as it is off

    public DeepFryer(Thing parent, float x, float y, Palette? colour = null) : base(parent, x, y, Loops.OvenHum)
    {
        colour ??= Palette.Coral;
        var tank = new Ware(Appliances.DeepFryer.Recoloured(Palette.Coral, colour), Appliances.DeepFryerFront.Recoloured(Palette.Coral, colour))
            { Surface = (-0.046f, 0.05f, 0.55f) };
        _ = new Image(this, Interface.Shadow, -40 * Unit, -340 * Unit, 0.85f * Wide, order: -3) { LetsPressesThrough = true };
        Tank = new(this, tank, 0, 0, Wide);
        Oil = Tank.Fill(Appliances.DeepFryerOil);
        simmer = new(Tank, Loops.Sizzle, FryingPan.Fat);
        Basket = new(this, basket, 0, Up, Wide, order: 3);
        dark = new(this, Appliances.DeepFryerLamp, 130 * Unit, -180 * Unit, 64 * Unit, order: 2) { LetsPressesThrough = true };
        Switch = new Image(this, Appliances.OvenKnob, -32, -138, 118, order: 2);
    }

    /// <summary>What its front looks like, in register with it, if it isn't enamelled.</summary>
    public Picture Front { init => _ = new Image(Tank, value, width: Wide, order: 1) { LetsPressesThrough = true }; }
    public Vessel Tank { get; }
    /// <summary>Fills the tank once it is poured in.</summary>
    public Content Oil { get; }
    /// <summary>Hangs over the tank until something fries in it.</summary>
    public Vessel Basket { get; }
    public override Vector2 Extent => new(400 * Unit, 340 * Unit);

    /// <summary>Its basket by itself, on a table.</summary>
    public static Vessel BasketOn(Panel panel, float x, float y) => new(panel, basket, x, y, Wide);

    /// <summary>The basket goes down into the oil, and comes up when all is done. The child may shake it. It turns off again what it has turned on.</summary>
    public async Task Fry(params Food[] foods)
    {
        Basket.PutOn(Tank.Inside);                   // behind its front wall
        await Basket.MoveTo(0, 0, 0.3f, ease: Ease.In);
        Play(Effects.Splash);
        var isChilds = IsOn;
        if (!isChilds) await TurnOn();
        using (Allow(Basket.Pressed().TakesBack(), () => Shake(foods))) await Work(foods);
        if (isChilds) await TurnedOff();
        else Alongside(TurnOff());
        await Basket.MoveTo(0, Up, 0.3f);
        Basket.PutOn(this);
    }

    async Task Shake(Food[] foods)
    {
        simmer.Hiss();
        Play(Effects.Splash);
        foreach (var food in foods) food.Hop(60);
        await Basket.Shake(14, 0.5f);
    }

    protected override Task Show(bool isOn)
    {
        simmer.IsOn = isOn;
        dark.IsVisible = !isOn;
        Play(Effects.Switch);
        Switch.TurnTo(isOn ? -90 : 0, 0.3f);
        return Task.CompletedTask;
    }
}
