namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>Dough under a mixer: it gives way where it is pushed, and takes up all the flour round it.</summary>
sealed class Lump : Item
{
    const float Small = 0.35f, Pushes = 1.6f;        // a second
    static readonly MixingTool kind = MixingTool.HandMixer;
    readonly Vector2 middle;
    readonly Noise motor;
    Action each = static () => { };
    float size = Small, push;
    bool isMixed, isHeld;

    public Lump(Thing panel, float x, float y) : base(panel, Mains.DoughBall, x, y, 560, order: 4)
    {
        middle = Position;
        Mixer = new(panel, kind.Picture, 600, -220, kind.Width, order: 5);
        motor = new(Mixer, kind.Sound);
    }

    public Item Mixer { get; }

    /// <param name="each">What comes of each push.</param>
    public async Task Mixed(Vessel flour, Thing board, Action each)
    {
        await Mixer.Enter();
        await Mixer.DroppedOn(flour).Saying(Voices.MixIt);
        (this.each, IsVisible, Scale) = (each, true, Vector2.Zero);
        var (full, high) = (flour.Scale, flour.Position);
        isMixed = true;
        await OneOf([Mixer, this, flour, board]).HeldFor(4, filling: Grow, doing: held => isHeld = motor.IsOn = held).Saying(Voices.MixIt);
        (isMixed, isHeld, motor.IsOn, flour.IsVisible) = (false, false, false, false);
        Mixer.Picture = kind.Picture;
        Alongside(Mixer.Leave());

        void Grow(float part)
        {
            size = float.Lerp(Small, 1, part);
            flour.Scale = full * new Vector2(1 - 0.3f * part, 1 - 0.85f * part);
            flour.Position = high - new Vector2(0, 0.7f * part * flour.Extent.Y);
            flour.Opacity = MathF.Min(1, 3 * (1 - part));
        }
    }

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        var hand = isHeld ? Vector2.Clamp(0.35f * (Parent!.ToLocal(Scene.Loop.Pointer.Place) - middle), new(-90, -30), new(90, 30)) : Vector2.Zero;
        if (isHeld && (int)push != (int)(push += Pushes * seconds))
        {
            Scene.Speaker.Play(Effects.ButterPlop, speed: 0.8f + 0.3f * size);
            each();
        }
        var flat = isHeld ? 0.22f * MathF.Sin(push * MathF.Tau) : 0;
        var soon = 1 - MathF.Exp(-14 * seconds);
        Position = Vector2.Lerp(Position, middle + hand, soon);
        Scale = Vector2.Lerp(Scale, size * new Vector2(1 + flat, 1 - flat), soon);
        Turn = float.Lerp(Turn, -0.12f * hand.X, soon);
        if (!isMixed) return;
        Mixer.Position = Vector2.Lerp(Mixer.Position, Position + new Vector2(0, 0.3f * size * Height + 0.36f * Mixer.Height), soon);
        Mixer.Picture = isHeld && Scene.Clock.Now % 0.08f < 0.04f ? kind.Running! : kind.Picture;
    }
}
