namespace Pipkin.Kit;

/// <summary>Somebody small who lives in the room and looks on. Each touch shows another of its tricks.</summary>
public sealed class Onlooker : Image
{
    const float Seconds = 0.6f;
    readonly Sound voice;
    readonly Vector2 home;
    int tricks;

    public Onlooker(Thing room, Picture picture, float x, float y, float width, Sound voice) : base(room, picture, x, y, width) =>
        (this.voice, home, WhenTouched) = (voice, new(x, y), ShowTrick);

    void ShowTrick()
    {
        Play(voice, speed: 0.9f + 0.1f * (tricks % 4));
        (Position, Scale, Turn) = (home, Vector2.One, 0);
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
        await ScaleTo(1, Seconds, ease: Ease.Back).Yields();
    }
}
