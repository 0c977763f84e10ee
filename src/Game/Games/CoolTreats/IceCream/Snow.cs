namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>Cream that stiffens while it is stirred: first it sloshes, then it drags, and at last the ski leaves snowy hills that stay.</summary>
sealed class Snow(Vessel bowl) : Thing(bowl.Inside, order: Layers.Surface)
{
    const int Looks = 11, Sloshing = 3, Dragging = 6;
    int look;

    public void Stiffen(float part, Item ski)
    {
        if ((int)(part * Looks) is var now && now == look) return;
        look = now;
        var (sound, speed) = look <= Sloshing ? (Effects.Splash, 1) : look <= Dragging ? (Effects.ButterPlop, 0.7f) : (Effects.DropSoft, 0.5f + 0.1f * look);
        Play(sound, speed: speed);
        if (look > Dragging) Alongside(Rise(ToLocal(ski.ToScene(0, -0.34f * ski.Height))));
    }

    async Task Rise(Vector2 place)
    {
        var hilltop = new Image(this, Pictures.SnowyHill, place.X, place.Y, 0.34f * bowl.Surface, order: -(int)place.Y) { Scale = new(0.6f, 0) };
        hilltop.MoveTo(place + new Vector2(0, 0.35f * hilltop.Height), 0.5f);
        await hilltop.ScaleTo(1, 0.5f, ease: Ease.Back);
    }
}
