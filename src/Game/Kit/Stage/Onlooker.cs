namespace Pipkin.Kit;

/// <summary>Somebody small who lives in the room and looks on. Each touch shows another of its tricks.</summary>
public sealed class Onlooker : Image
{
    const float Seconds = 0.6f;
    readonly Sound voice;
    Vector2 home;
    int tricks;
    float busy;                                      // with a trick, until then
    Vector2 upright = Vector2.One;

    public Onlooker(Thing room, Picture picture, float x, float y, float width, Sound voice) : base(room, picture, x, y, width) =>
        (this.voice, home, WhenTouched) = (voice, new(x, y), ShowTrick);

    /// <summary>Where it comes out again after it has hidden, and next time here.</summary>
    public Vector2? Elsewhere { private get; set; }

    /// <summary>A room that is seen from above is drawn taller. Who lives there isn't.</summary>
    Vector2 Upright => new(1, Parent is { Scale: { X: > 0, Y: > 0 } room } ? room.X / room.Y : 1);

    protected override void Advance(float seconds)
    {
        if (Upright != upright && Scene.Clock.Now > busy) Scale = upright = Upright;
    }

    void ShowTrick()
    {
        Play(voice, speed: 0.9f + 0.1f * (tricks % 4));
        (Position, Scale, Turn, busy) = (home, Upright, 0, Scene.Clock.Now + 2 * Seconds);
        switch (tricks++ % 4)
        {
            case 0: this.Hop(0.8f * Width, Seconds); break;
            case 1: TurnTo(-360, Seconds); break;
            case 2: Alongside(Hide()); break;
            default: Alongside(this.Grow(0.6f, Seconds)); break;
        }
    }

    async Task Hide()
    {
        await ScaleTo(0, Seconds / 3, ease: Ease.In).Yields();
        Play(Effects.Pop);
        if (Elsewhere is { } place) (Position, home, Elsewhere) = (place, place, home);
        await ScaleTo(Upright, Seconds, ease: Ease.Back).Yields();
    }
}
