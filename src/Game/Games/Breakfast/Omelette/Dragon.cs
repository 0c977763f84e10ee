namespace Pipkin.Games.Breakfast.Omelette;

/// <summary>
/// A pan stands on an egg. Who knocks there wakes the fire: a baby dragon, who lifts the pan on long arms and breathes up at it, until somebody puts his
/// lid on again.
/// </summary>
sealed class Dragon : Machine
{
    const float Size = 1.35f, Wide = 390, Asleep = 205, Awake = 325, Sunk = 28, Nostril = 15 - Sunk;
    static readonly Vector2 grip = new(296, 18), rim = new(96, -62);
    readonly Image body;
    readonly Item lid;
    readonly Thing top;
    readonly DragonArm[] arms;
    readonly Image[] flames;
    bool isHolding = true;

    public Dragon(Thing table, float x, float y) : base(table, x, y, Loops.StoveFire)
    {
        Scale = new(Size);
        Switch = body = new Image(this, Pictures.DragonEgg, width: Wide);
        _ = new Image(this, Interface.Shadow, 0, -225, 520, order: -2) { LetsPressesThrough = true };
        _ = new Image(this, Pictures.Nest, 0, -178, 480, order: 2);
        lid = new(table, Pictures.DragonEggTop, x, y, Size * Wide, order: 2) { IsVisible = false };
        top = new(this, 0, Asleep, order: 3);
        Pan = new(this, top, Ware.PaellaPan, 0, 0, 660);
        Stops = _ => lid.DroppedOn(this);
        flames = [.. new[] { -36, 36 }.Select(side => new Image(this, Interface.Flame, side, 0, 84, order: 1) { LetsPressesThrough = true, IsVisible = false })];
        arms = DragonArm.Both(this);
        foreach (var arm in arms) arm.IsVisible = false;
    }

    public FryingPan Pan { get; }
    /// <summary>How high he breathes.</summary>
    public float Breath { private get; set; } = 1;
    /// <summary>It is empty, and his paws are his own again.</summary>
    public void LetGo()
    {
        isHolding = false;
        Pan.Leave();
    }

    protected override float BarHeight => -250;              // what is poured comes from above

    protected override async Task Show(bool isOn)
    {
        Play(isOn ? Effects.EggCrack : Effects.StoveOff);
        body.Picture = isOn ? Pictures.Dragon : Pictures.DragonEgg;
        body.Position = new(0, isOn ? -Sunk : 0);    // a pan is heavy
        lid.IsVisible = isOn;
        foreach (var arm in arms) arm.IsVisible = isOn;
        foreach (var flame in flames) flame.IsVisible = isOn;
        body.Squash(0.2f);
        if (!isOn) return;
        Play(Effects.Squeak);
        top.MoveTo(0, Awake, 0.5f, ease: Ease.Back);
        lid.ScaleTo(0.7f, 0.7f);                     // there isn't much room beside him
        await lid.JumpTo(new(-530, -335), 330, 0.7f, turn: -360);
        lid.Turn = 0;
    }

    protected override void Advance(float seconds)
    {
        foreach (var arm in arms)
        {
            var mirror = new Vector2(arm.Side, 1);
            arm.Paw = isHolding ? ToLocal(Pan.ToScene(mirror * grip)) : Vector2.Lerp(arm.Paw, mirror * rim, MathF.Min(1, 9 * seconds));
        }
        for (var i = 0; i < flames.Length; i++)
        {
            var flame = flames[i];
            flame.Scale = new(1, Breath * (1 + 0.14f * MathF.Sin(Scene.Clock.Now * (11 + 3 * i))));
            flame.Position = flame.Position with { Y = Nostril + flame.Scale.Y * flame.Height / 2 };
        }
    }
}
