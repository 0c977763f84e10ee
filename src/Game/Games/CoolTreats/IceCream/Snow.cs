namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>Cream that stiffens while it is churned: first it sloshes, then it plops, and at last it stands up in snowy hills.</summary>
sealed class Snow(Vessel bowl) : Thing(bowl.Inside, order: Layers.Surface)
{
    const int Looks = 11, Sloshing = 3, Plopping = 6;
    int look;

    public void Stiffen(float part)
    {
        if ((int)(part * Looks) is var now && now == look) return;
        look = now;
        var (sound, speed) = look <= Sloshing ? (Effects.Splash, 1) : look <= Plopping ? (Effects.ButterPlop, 0.7f) : (Effects.DropSoft, 0.5f + 0.1f * look);
        Play(sound, speed: speed);
        if (look > Plopping) Rise(bowl.Middle + bowl.Surface * new Vector2(0.33f * MathF.Cos(2.4f * look), 0.07f * MathF.Sin(2.4f * look)));
    }

    void Rise(Vector2 place)
    {
        var hilltop = new Image(this, Pictures.SnowyHill, place.X, place.Y, 0.34f * bowl.Surface, order: -(int)place.Y) { Scale = new(0.6f, 0) };
        hilltop.MoveTo(place + new Vector2(0, 0.35f * hilltop.Height), 0.5f);
        hilltop.ScaleTo(1, 0.5f, ease: Ease.Back);
    }
}
