namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>
/// A cloud full of snow, with icicles for teeth. It swallows us, too: from inside its mouth we see who looks in, and chews until what lies on its tongue is taken out.
/// </summary>
sealed class SnowCloud : Machine
{
    const float Wide = 960, Unit = Wide / 900, Jaw = 2080;       // Jaw: wider than all we see, however it shakes
    static readonly Vector2 mouth = new(0, -70 * Unit);
    static readonly Spray snowfall = new(Appliances.IceFlower, Interface.SteamPuff)
        { Width = (34, 64), Life = (0.6f, 1), Speed = (160, 380), Spread = 150, Gravity = 240, Spin = 90, Area = new(200 * Unit, 20), Rate = 26 };
    readonly Character[] friends;
    readonly Particles snow;
    readonly Thing head, maw;
    readonly Image upper, lower;                     // jaws, from inside
    float wild, pressed;                             // the longer it is on; how far its jaws are shut

    public SnowCloud(Panel panel, float x, float y, params Character[] friends) : base(panel, x, y, Loops.Machine)
    {
        this.friends = friends;
        _ = new Image(this, Interface.Shadow, 0, -255 * Unit, 0.8f * Wide, order: -1) { LetsPressesThrough = true };
        head = new(this);
        _ = new Image(head, Pictures.SnowCloudThroat, width: Wide);
        Switch = new Image(head, Pictures.SnowCloud, width: Wide, order: 2);
        maw = new(this, -x, -y, order: 4) { IsVisible = false };
        lower = new(maw, Pictures.MawLower, width: Jaw);
        upper = new(maw, Pictures.MawUpper, width: Jaw, order: 1);
        snow = new(maw, snowfall, 0, 60, order: 2);
        Starts = _ => HeldFor(0.4f, filling: part => pressed = part).ShownAtOnce();
    }

    public override Vector2 Extent => new(0.45f * Wide, 270 * Unit);
    protected override float BarHeight => 575;

    /// <summary>Onto its tongue, behind its teeth, and we with it.</summary>
    public async Task Swallows(Thing tin)
    {
        await tin.JumpOnto(head, mouth.X, mouth.Y - 6, scale: 0.62f);
        tin.Order = 1;
        Play(Effects.Gulp);
        await ScaleTo(1.9f, 0.16f, ease: Ease.In);
        (Scale, head.IsVisible, maw.IsVisible) = (Vector2.One, false, true);
        tin.PutOn(maw, 0, -325);
        (tin.Order, tin.Scale, tin.Turn) = (3, new(1.05f), 0);
        tin.Squash();
    }

    /// <summary>Out again, with what was in there.</summary>
    public void Opens() => (head.IsVisible, maw.IsVisible) = (true, false);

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
        var (chew, shake) = (IsOn ? MathF.Pow(MathF.Sin(5.5f * Scene.Clock.Now), 2) : pressed, wild * MathF.Sin(Scene.Clock.Now * 55));
        (head.Scale, head.Position) = (new(1 + 0.04f * chew, 1 - 0.08f * chew), new(0, -18 * chew));
        (upper.Position, lower.Position) = (new(2 * shake, 205 + 350 * Jaw / 1920 - 400 * chew), new(-2 * shake, -300 + 55 * chew));
    }
}
