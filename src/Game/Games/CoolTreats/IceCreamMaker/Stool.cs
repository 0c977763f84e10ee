namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>
/// It spins as long as its button is held, and screws itself up to the ceiling. Whoever sits on it with a bowl on his head mixes what is in that, and doesn't know any more
/// where he is.
/// </summary>
sealed class Stool : Machine
{
    const float Wide = 520, High = 212, Up = 175, Head = 300, Small = 0.84f;         // High: how far his middle is above the drum, and Head the bowl above that
    readonly Character rider;
    readonly Vessel bowl;
    readonly Content[] looks;
    readonly Image drum, seat;
    readonly PushButton button;
    float part, lift, angle;
    bool isTaken;

    /// <param name="seat">It is on the rider.</param>
    public Stool(Panel panel, Character rider, Image seat, Vessel bowl, Content[] looks) : base(panel, 0, -452, Loops.MixerMotor, order: 3)
    {
        (this.rider, this.seat, this.bowl, this.looks, seat.IsVisible) = (rider, seat, bowl, looks, false);
        drum = new(this, Pictures.StoolDrum, width: Wide);
        Switch = button = new PushButton(this, 0, -22, 128, order: 1);
    }

    public override Vector2 Extent => drum.Extent;
    protected override float BarHeight => 930;
    public static Picture Look(Palette colour) => new Collage("stool", new(560, 640),
        (Pictures.StoolSeat.Recoloured(Palette.Red, colour), 0, 90, 440), (Drum(colour), 0, -190, 560));
    static Drawing Drum(Palette colour) => Pictures.StoolDrum.Recoloured(Palette.Pink, colour);

    /// <summary>He gets on, or off again.</summary>
    public void Carry(Palette? colour)
    {
        (isTaken, seat.IsVisible) = (colour is not null, colour is not null);
        if (colour is null) return;
        drum.Picture = Drum(colour);
        rider.ScaleTo(1, 0.3f);
        bowl.ScaleTo(Small, 0.3f);
    }

    /// <summary>Until all is mixed. Then he comes down again, and everything goes round.</summary>
    public async Task SpinWhileHeld()
    {
        await RunWhileHeld(Seconds);
        Mix(1);
        isTaken = false;
        Play(Effects.Whee, speed: 0.8f);
        rider.Scale = Vector2.One;
        rider.MoveTo(Rider(0), 0.5f, ease: Ease.Bounce);
        await bowl.MoveTo(Rider(0) + new Vector2(0, Head), 0.5f, ease: Ease.Bounce);
        rider.Wobble(14, 1.2f);
    }

    Vector2 Rider(float lift) => Position + new Vector2(0, High + Up * lift);
    protected override Task Show(bool isOn) => button.Show(isOn);

    protected override void Advance(float seconds)
    {
        if (!isTaken) return;
        lift = float.Lerp(lift, part, Ease.Follow(7 * seconds));
        rider.Position = Vector2.Lerp(rider.Position, Rider(lift), Ease.Follow(14 * seconds));
        bowl.Position = rider.Position + new Vector2(0, Head);
        if (!IsOn) { rider.Scale = Vector2.One; return; }
        const float narrow = 0.3f;
        angle += (9 + 12 * part) * seconds;
        var side = MathF.Cos(angle);
        rider.Scale = new(MathF.CopySign(MathF.Max(narrow, MathF.Abs(side)), side), 1);
        bowl.Stir(500 * seconds);
        if (part < 1) Mix(MathF.Min(1, part + seconds / Seconds));
    }

    void Mix(float part)
    {
        this.part = part;
        bowl.Mix(part, looks, rider);
    }
}
