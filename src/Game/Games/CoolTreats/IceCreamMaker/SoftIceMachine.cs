namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>Fruit and sugar go in on top, and its lever whirls. While that is pulled, soft ice comes out below, and a cone goes round under it.</summary>
sealed class SoftIceMachine : Machine
{
    const float Wide = 760, High = 780, Foot = -445, Head = 200, Far = 0.86f, Near = 1.42f, ConeScale = 0.76f, Up = 0, Down = -85, Rounds = 720;
    static readonly Vector2 mouth = new(0, 98);
    static readonly (Picture Scoop, Palette Colour)[] creams =
        [(Sweets.IceCreamScoopVanilla, Palette.White), (Sweets.IceCreamScoopChocolate, Palette.Cocoa), (Sweets.IceCreamScoopMint, Palette.Teal)];
    readonly Image lever, cover, cream, light;       // light: behind the flavour that comes now
    readonly Noise motor;
    readonly Content mixture;
    readonly Picture lump;
    readonly (Picture Scoop, Palette Colour)[] flavours;
    int flavour;                                     // what comes out from now on
    bool hasChosen;
    Trickle? stream;

    public SoftIceMachine(Panel panel, FruitIce fruit) : base(panel, 0, Foot + Far * High / 2, Loops.Machine)
    {
        Scale = new(Far);
        _ = new Image(this, Interface.Shadow, 0, 14 - High / 2, Wide, order: -1) { LetsPressesThrough = true };
        _ = new Image(this, Pictures.Machine, width: Wide);
        cream = new(this, Pictures.MachineCream.Recoloured(Palette.Pink, fruit.Colour), width: Wide)
            { Fill = Level(0), FillFrom = FillFrom.Bottom, Opacity = 0.55f, LetsPressesThrough = true };         // a cone before it has to be seen
        Hopper = new(this, Ware.BowlGlass, 0, High / 2 + 60, 400);
        cover = new(this, Appliances.BlenderLid, 0, High / 2 + 168, 396, order: 4);
        lump = fruit.Scoop;
        mixture = Hopper.Fill(Vessels.BowlFillIce.Recoloured(Palette.Cream, fruit.Colour));
        Switch = lever = new(this, Appliances.CreamMachineLever, 336, Head, 260, order: 3);
        motor = new(this, Loops.MixerMotor, volume: 0.5f);
        light = new(this, Interface.GlowRing, Slot(0).X, Head, 150, order: 1) { IsVisible = false, LetsPressesThrough = true };
        flavours = [.. creams.Prepend((fruit.Scoop, fruit.Colour))];
    }

    public Vessel Hopper { get; }
    public override Vector2 Extent => new(Wide / 2, High / 2);
    protected override float BarHeight => 590;
    protected override (float X, float Y, float Size) Clock => (440, BarHeight, 110);

    /// <summary>A tap, and its cover hops off.</summary>
    public async Task Opened()
    {
        await cover.Pressed().Saying(Voices.OpenIt);
        Play(Effects.Pop);
        cover.FadeTo(0, 0.25f, delay: 0.25f);
        cover.JumpTo(cover.Position + new Vector2(420, -60), 130, 0.5f);
    }

    /// <summary>It is frozen, and falls in lumps.</summary>
    public async Task TakesMixture(Vessel bowl)
    {
        await bowl.DroppedOn(this).Saying(Voices.PourItIn);
        await bowl.TipOnto(mixture, lump);
        Play(Effects.ButterPlop, speed: 0.6f);
        cream.FillTo(Level(1), 1.2f);
    }

    /// <summary>How high it is seen behind the glass when so much is left.</summary>
    static float Level(float part) => float.Lerp(0.1f, 0.64f, part);

    protected override async Task Show(bool isOn)
    {
        Play(Effects.Lever);
        if (!isOn) await lever.TurnTo(MathF.Round(lever.Turn / 360) * 360, 0.3f, ease: Ease.Back);
    }

    /// <summary>It comes so near that only the cone matters, and shows what it has to give.</summary>
    public async Task ComeNear(Cone cone)
    {
        var stand = Below(cone);
        await cone.JumpOnto(this, stand.X, stand.Y, ConeScale);
        cone.Order = 5;
        lever.Turn = Up;
        Play(Effects.WhooshIn);
        ScaleTo(Near, 0.7f, ease: Ease.InOut);
        await MoveTo(0, Foot + Near * High / 2, 0.7f, ease: Ease.InOut);
        light.IsVisible = true;
        foreach (var (i, one) in flavours.Index())
        {
            var choice = new Image(this, Interface.SlotRound, Slot(i).X, Head, 78, order: 7) { IsVisible = false };         // a finger on it means no cone
            _ = new Image(choice, one.Scoop, width: 52) { LetsPressesThrough = true };
            Alongside(choice.PopUp());
            Allow(choice.Pressed().TakesBack(), () =>
            {
                hasChosen = true;
                Light(i);
            });
            await After(0.1f);
        }
    }

    static Vector2 Slot(int flavour) => new(-132 + 88 * flavour, Head);
    void Light(int next) => light.Position = Slot(flavour = next % flavours.Length);

    /// <summary>The child pulls the lever until there is a whole tower in the cone.</summary>
    public async Task Fills(Cone cone)
    {
        await lever.HeldFor(5, filling: part => Wind(cone, part), doing: isHeld => Pull(cone, isHeld)).Saying(Voices.PullIt);
        await cone.MoveTo(0, cone.Position.Y, 0.3f);
        await cone.Ice.Curl();
    }

    /// <summary>The higher its ice, the lower it is held.</summary>
    static Vector2 Below(Cone cone)
    {
        const float gap = 45;
        return mouth - new Vector2(0, gap) - ConeScale * (cone.Ice.Position + cone.Ice.Scale * cone.Ice.Landing);
    }

    void Pull(Cone cone, bool isHeld)
    {
        motor.IsOn = isHeld;
        Play(Effects.Lever);
        lever.TurnTo(isHeld ? Down : Up, 0.2f);
        if (isHeld) stream = new(this, Liquid.Thick(flavours[flavour].Colour), mouth, () => ToLocal(cone.Ice.ToScene(cone.Ice.Landing)).Y) { Width = 34, Thins = 0.7f };
        else
        {
            Alongside(stream!.RunDry());
            if (!hasChosen) Light(flavour + 1);      // each pull brings another one
        }
    }

    void Wind(Cone cone, float part)
    {
        var round = cone.Ice.Round;
        cone.Ice.Wind(part, flavours[flavour].Colour);
        if (cone.Ice.Round > round) Scene.PlayNote(Effects.Chime, cone.Ice.Round);
        cone.Position = Below(cone);
        stream!.Order = cone.Ice.IsBehind ? cone.Order - 1 : cone.Order + 1;
        mixture.StandAt(1 - 0.8f * part);
        cream.Fill = Level(1 - 0.75f * part);
    }

    protected override void Advance(float seconds)
    {
        Turn = IsOn ? 1.5f * MathF.Sin(Scene.Clock.Now * 30) : 0;
        if (!IsOn) return;
        Hopper.Stir(300 * seconds);
        lever.Turn -= Rounds * seconds;
    }
}
