namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>A plate on springs that shakes the air out of what stands on it, and everybody round it as well.</summary>
sealed class Shaker : Machine
{
    const float Wide = 520, PlateHeight = 66;
    readonly Character[] friends;
    readonly PushButton button;

    public Shaker(Panel panel, float x, float y, params Character[] friends) : base(panel, x, y, Loops.Machine)
    {
        this.friends = friends;
        _ = new Image(this, Interface.Shadow, 0, -98, Wide, order: -1) { LetsPressesThrough = true };
        _ = new Image(this, Pictures.ShakerBase, width: Wide);
        Plate = new(this, Pictures.ShakerPlate, 0, PlateHeight + 38, 0.96f * Wide, order: 1);
        Switch = button = new PushButton(this, 0, -30, 120, order: 1);
    }

    public Image Plate { get; }
    public override Vector2 Extent => new(Wide / 2, 110);
    protected override float BarHeight => 400;

    protected override Task Show(bool isOn) => button.Show(isOn);

    protected override void Working()
    {
        foreach (var (i, friend) in friends.Index()) Alongside(Sing(friend, pitch: 1.3f - 0.4f * i));
    }

    // Aaaah, through all that shaking.
    static async Task Sing(Character friend, float pitch)
    {
        for (var left = Seconds; left > 0.6f; left -= 0.6f)
        {
            friend.OpenMouth(0.5f);
            friend.Play(Effects.La, speed: pitch + 0.05f * left);
            await friend.Shake(9, 0.6f);
        }
    }

    protected override void Advance(float seconds)
    {
        var shake = IsOn ? MathF.Sin(Scene.Clock.Now * 55) : 0;
        (Plate.Position, Plate.Turn) = (new(5 * shake, PlateHeight + 38 + 5 * MathF.Abs(shake)), 1.5f * shake);
    }
}
