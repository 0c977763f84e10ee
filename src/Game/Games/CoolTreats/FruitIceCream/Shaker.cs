namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>A thundercloud: pressed down, it shakes the air out of what stands on it, and everybody round it as well, until that is taken off.</summary>
sealed class Shaker : Machine
{
    const float Wide = 660, PlateHeight = 108, Deep = 66;
    static readonly Spray bubbles = new(Interface.Bubble) { Width = (20, 90), Life = (0.5f, 0.9f), Speed = (80, 260), Spread = 50, Gravity = 0, Area = new(180, 10), Rate = 14 };
    readonly Character[] friends;
    readonly Particles air;
    float wild, pressed;                             // the longer it is on; how far down it is

    public Shaker(Panel panel, float x, float y, params Character[] friends) : base(panel, x, y, Loops.Machine)
    {
        this.friends = friends;
        _ = new Image(this, Interface.Shadow, 0, -124, Wide, order: -1) { LetsPressesThrough = true };
        _ = new Image(this, Pictures.ShakerBase, width: Wide);
        Switch = Plate = new(this, Pictures.ShakerPlate, 0, PlateHeight, 0.96f * Wide, order: 1);
        air = new(Plate, bubbles, 0, 170, order: 5);
        Starts = _ => HeldFor(0.4f, filling: part => pressed = part).ShownAtOnce();
    }

    public Image Plate { get; }
    public override Vector2 Extent => new(Wide / 2, 140);
    protected override float BarHeight => 485;

    protected override Task Show(bool isOn)
    {
        air.Flows = isOn;
        if (!isOn) Play(Effects.Burp, speed: 1.4f);  // the last of it
        else Play(Effects.Boing);
        pressed = 0;
        return Task.CompletedTask;
    }

    protected override void Working()
    {
        foreach (var (i, friend) in friends.Index()) Alongside(Sing(friend, pitch: 1.3f - 0.4f * i));
    }

    // Aaaah, until somebody turns it off.
    async Task Sing(Character friend, float pitch)
    {
        while (IsOn)
        {
            friend.OpenMouth(0.5f);
            friend.Play(Effects.La, speed: pitch + 0.1f * wild);
            await friend.Shake(8 * wild, 0.6f);
        }
    }

    protected override void Advance(float seconds)
    {
        wild = IsOn ? MathF.Min(4, wild + seconds) : 0;
        var shake = wild * MathF.Sin(Scene.Clock.Now * 55);
        (Plate.Position, Plate.Turn) = (new(5 * shake, PlateHeight - Deep * pressed + 5 * MathF.Abs(shake)), 1.5f * shake);
    }
}
