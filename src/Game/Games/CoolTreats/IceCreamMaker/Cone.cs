namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>Soft ice in a cone, and what comes on it. In the end it is something else that looks the same.</summary>
sealed class Cone : Edible
{
    readonly Image tail;

    public Cone(Thing parent) : base(parent)
    {
        IsVisible = false;
        _ = new Image(this, Interface.Shadow, 0, -355, 200, order: -2) { LetsPressesThrough = true };
        _ = new Image(this, Vessels.EggCupBack, 0, -245, 220, order: -1);
        Wafer = new(Flesh, 0, -150, 340);
        Ice = new(Flesh, 0, 20, order: 2) { Scale = new(1.18f) };
        tail = new(Flesh, Pictures.Tail, 0, 240, 420, order: 2) { IsVisible = false };
        Sauce = new(Flesh, 0, 239, 227, order: 3);
        Sprinkles = new(Flesh, 0, 148, 225, order: 4);
        Sweets = new(Flesh, 96, (-82, 52), (84, 48), (2, 30), (-52, 128), (58, 122)) { Lowest = 25 };
        _ = new Image(this, Vessels.EggCupFront, 0, -245, 220, order: 4);
    }

    public Layer Wafer { get; }
    public SoftIce Ice { get; }
    public Layer Sauce { get; }
    public Layer Sprinkles { get; }
    /// <summary>Fruit, too.</summary>
    public Garnish Sweets { get; }
    /// <summary>How high it stands.</summary>
    public float Tip => 400;
    public override Vector2 Extent => new(150, 360);

    /// <summary>All is eaten. Who has put his tail in there?</summary>
    public void BecomeTail()
    {
        Heal();
        (Ice.IsVisible, tail.IsVisible) = (false, true);
    }

    /// <summary>As a wet dog does it.</summary>
    public async Task ShakeOff(Character[] friends)
    {
        Play(Effects.Shudder);
        Shake(14, 0.8f);
        await InARow(Sweets.Bits.ToArray(), 0.07f, sweet => Alongside(friends[sweet.Place.X < Place.X ? 0 : 1].Swallow(sweet)));
    }

    /// <summary>Out of its cup, and off to this place.</summary>
    public async Task Leave(Vector2 place)
    {
        Play(Effects.Whee);
        Flesh.ScaleTo(0.6f, 0.5f);
        await Flesh.JumpTo(ToLocal(place), 200, 0.5f).AndGone();
    }

    // It can't keep still.
    protected override void Advance(float seconds)
    {
        if (tail.IsVisible) Flesh.Turn = 3 * MathF.Sin(4 * Scene.Clock.Now);
    }
}
