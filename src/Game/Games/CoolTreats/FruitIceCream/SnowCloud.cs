namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>A cloud full of snow, with icicles for teeth. What lies in its mouth it chews, and shakes everybody round it as well, until that is taken out.</summary>
sealed class SnowCloud : Machine
{
    const float Wide = 960, Unit = Wide / 900;
    static readonly Vector2 mouth = new(0, -70 * Unit);
    static readonly Spray snowfall = new(Appliances.IceFlower, Interface.SteamPuff)
        { Width = (34, 64), Life = (0.6f, 1), Speed = (160, 380), Spread = 150, Gravity = 240, Spin = 90, Area = new(200 * Unit, 20), Rate = 26 };
    readonly Character[] friends;
    readonly Particles snow;
    readonly Thing head;
    float wild, pressed;                             // the longer it is on; how far its jaws are shut

    public SnowCloud(Panel panel, float x, float y, params Character[] friends) : base(panel, x, y, Loops.Machine)
    {
        this.friends = friends;
        _ = new Image(this, Interface.Shadow, 0, -255 * Unit, 0.8f * Wide, order: -1) { LetsPressesThrough = true };
        head = new(this);
        _ = new Image(head, Pictures.SnowCloudThroat, width: Wide);
        Switch = new Image(head, Pictures.SnowCloud, width: Wide, order: 2);
        snow = new(head, snowfall, mouth.X, mouth.Y, order: 3);
        Starts = _ => HeldFor(0.4f, filling: part => pressed = part).ShownAtOnce();
    }

    public override Vector2 Extent => new(0.45f * Wide, 270 * Unit);
    protected override float BarHeight => 400;

    /// <summary>Onto its tongue, behind its teeth.</summary>
    public async Task Swallows(Thing tin)
    {
        await tin.JumpOnto(head, mouth.X, mouth.Y - 6, scale: 0.62f);
        tin.Order = 1;
        Play(Effects.Gulp);
        Squash(0.1f);
    }

    protected override Task Show(bool isOn)
    {
        snow.Flows = isOn;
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
        var (chew, shake) = (IsOn ? MathF.Abs(MathF.Sin(9 * Scene.Clock.Now)) : pressed, wild * MathF.Sin(Scene.Clock.Now * 55));
        (head.Scale, head.Position, head.Turn) = (new(1 + 0.04f * chew, 1 - 0.08f * chew), new(3 * shake, 3 * MathF.Abs(shake) - 18 * chew), 0.8f * shake);
    }
}
