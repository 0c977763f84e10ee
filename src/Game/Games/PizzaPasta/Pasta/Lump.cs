namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>Dough under a mixer: it gives way, and takes up all the flour round it. Who pushes it with bare fingers leaves a print.</summary>
sealed class Lump : Item
{
    const int Pushes = 6;
    const float Small = 0.35f;
    static readonly MixingTool kind = MixingTool.HandMixer;
    readonly Vector2 middle;
    readonly Noise motor;
    float size = Small, push;
    bool isMixed, isHeld;

    public Lump(Thing panel, float x, float y) : base(panel, Mains.DoughBall, x, y, 560, order: 4)
    {
        middle = Position;
        Mixer = new(panel, kind.Picture, 580, -290, kind.Width, order: 5);
        motor = new(Mixer, kind.Sound);
    }

    public Item Mixer { get; }

    /// <summary>The child brings the mixer, and holds it until all the flour is dough.</summary>
    /// <param name="each">What comes of each push.</param>
    public async Task Mixed(Vessel flour, Action each)
    {
        await Mixer.Enter();
        await Mixer.DroppedOn(flour).Saying(Voices.MixIt);
        (IsVisible, Scale, isMixed) = (true, Vector2.Zero, true);
        var (full, high) = (flour.Scale, flour.Position);
        await OneOf<Thing>([Mixer, this, flour]).HeldFor(2.5f, filling: Grow, doing: held => isHeld = motor.IsOn = held).Saying(Voices.MixIt);
        (isMixed, isHeld, motor.IsOn, flour.IsVisible) = (false, false, false, false);
        Mixer.Picture = kind.Picture;
        Mixer.Leave();

        void Grow(float part)
        {
            size = float.Lerp(Small, 1, part);
            flour.Scale = full * new Vector2(1 - 0.3f * part, 1 - 0.85f * part);
            flour.Position = high - new Vector2(0, 0.7f * part * flour.Extent.Y);
            flour.Opacity = MathF.Min(1, 3 * (1 - part));
            if ((int)push == (int)(push = Pushes * part)) return;
            Play(Effects.ButterPlop, speed: 0.8f + 0.3f * size);
            each();
            if (Scene.Loop.Pointer.Held != Mixer) Alongside(Print());
        }
    }

    /// <summary>The child's hand, white with flour.</summary>
    async Task Print()
    {
        var place = Vector2.Clamp(ToLocal(Scene.Loop.Pointer.Place), -Extent / 2, Extent / 2);
        var print = new Image(this, Pictures.HandPrint, width: 150, order: 1) { Position = place, Turn = Scene.Loop.Random.Next(-35, 35), LetsPressesThrough = true };
        await print.FadeTo(0, 0.6f, delay: 0.9f).AndGone();
    }

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        var hand = isHeld ? Vector2.Clamp(0.35f * (Parent!.ToLocal(Scene.Loop.Pointer.Place) - middle), new(-90, -30), new(90, 30)) : Vector2.Zero;
        var flat = isHeld ? 0.22f * MathF.Sin(push * MathF.Tau) : 0;
        var soon = Ease.Follow(14 * seconds);
        Position = Vector2.Lerp(Position, middle + hand, soon);
        Scale = Vector2.Lerp(Scale, size * new Vector2(1 + flat, 1 - flat), soon);
        Turn = float.Lerp(Turn, -0.12f * hand.X, soon);
        if (!isMixed) return;
        Mixer.Position = Vector2.Lerp(Mixer.Position, Position + new Vector2(0, 0.3f * size * Height + 0.36f * Mixer.Height), soon);
        Mixer.Picture = isHeld && Scene.Clock.Now % 0.08f < 0.04f ? kind.Running! : kind.Picture;
    }
}
