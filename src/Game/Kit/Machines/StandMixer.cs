namespace Pipkin.Kit;

/// <summary>Takes a bowl under its head, and shakes all over while it mixes.</summary>
public sealed class StandMixer : Machine
{
    const float Wide = 720, Unit = Wide / 840, BowlWidth = 440 * Unit;
    static readonly Vector2 stand = new(-126 * Unit, -222 * Unit);
    readonly Image body, head;
    readonly PushButton button;
    Drawing up = Appliances.MixerHeadUp, down = Appliances.MixerHeadDown;
    Vessel? bowl;
    Content[] looks = [];
    float part;

    public StandMixer(Panel panel, float x, float y) : base(panel, x, y, Loops.MixerMotor)
    {
        _ = new Image(this, Interface.Shadow, 0, -480 * Unit, 0.95f * Wide, order: -1) { LetsPressesThrough = true };
        body = new(this, Appliances.MixerBody, width: Wide);
        head = new(this, up, width: Wide, order: 1);
        Switch = button = new PushButton(this, 250 * Unit, -232 * Unit, 110, order: 3, Palette.Butter);      // it is seen on every colour
    }

    /// <summary>What it is painted with.</summary>
    public Palette Colour
    {
        set
        {
            body.Picture = Appliances.MixerBody.Recoloured(Palette.Red, value);
            (up, down) = (Appliances.MixerHeadUp.Recoloured(Palette.Red, value), Appliances.MixerHeadDown.Recoloured(Palette.Red, value));
            head.Picture = up;
        }
    }

    /// <summary>Hears how far it has come, from 0 to 1.</summary>
    public Action<float> Filling { get; init; } = static _ => { };
    public override Vector2 Extent => new(Wide / 2, 490 * Unit);
    // The room for the bowl belongs to it.
    protected override bool Shows(Vector2 local, float margin) => MathF.Abs(local.X - stand.X) < BowlWidth / 2 && MathF.Abs(local.Y) < -stand.Y;
    protected override float BarHeight => 330;

    public static Picture Look(Palette colour) =>
        new Collage("mixer", Appliances.MixerBody.Recoloured(Palette.Red, colour), Appliances.MixerHeadDown.Recoloured(Palette.Red, colour));

    /// <summary>The child puts the bowl in, and the head comes down into it.</summary>
    public async Task Takes(Vessel bowl, Content[] looks)
    {
        await bowl.DroppedOn(this).Saying(Voices.PutItIn);
        await Hold(bowl, looks);
    }

    /// <summary>The bowl jumps under its head.</summary>
    public async Task Hold(Vessel bowl, Content[] looks)
    {
        (this.bowl, this.looks) = (bowl, looks);
        await bowl.JumpOnto(this, stand.X, stand.Y, BowlWidth / bowl.Width);
        bowl.Order = 2;
        head.PutOn(bowl.Inside);
        (head.Order, head.Picture) = (Layers.Above, down);
        Play(Effects.Lever);
        await Squash(0.04f);
    }

    /// <summary>The bowl goes back to the table.</summary>
    public async Task GivesBack(float x, float y, float scale = 1)
    {
        head.PutOn(this);
        (head.Order, head.Picture) = (1, up);
        await bowl!.JumpOnto(Parent!, x, y, scale);
    }

    protected override Task Show(bool isOn) => button.Show(isOn);

    protected override void Advance(float seconds)
    {
        Turn = IsOn ? 1.3f * MathF.Sin(Scene.Clock.Now * 50) : 0;
        if (!IsOn || part == 1) return;
        bowl!.Stir(420 * seconds);
        Mix(MathF.Min(1, part + seconds / Seconds));
    }

    void Mix(float part)
    {
        this.part = part;
        bowl!.Mix(part, looks, head);
        Filling(part);
    }
}
