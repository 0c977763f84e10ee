namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>The fox's tail looks just like soft ice, above all to somebody who looks at another's ice cream.</summary>
sealed class Tail : Crop
{
    const float Counter = -54, High = 640, Side = -190, Wide = 190, Hidden = -70, InCone = 105;
    readonly Character fox;
    readonly Thing root, brush;
    readonly Layer cone;
    readonly Image tongue;
    bool isLicked;

    // The counter hides its foot.
    public Tail(Game game, Character fox) : base(game, 0, Counter + High / 2, 470, High, Layers.Friends - 1)
    {
        this.fox = fox;
        root = new(this, 0, Hidden - High / 2);
        cone = new(root, 0, -70, 190);
        brush = new(root, order: 1) { Scale = new(0.7f, 0.85f) };
        _ = new Image(brush, Pictures.Tail, 0, 115, Wide);
        tongue = new(this, Interface.Tongue, order: 4) { IsVisible = false, LetsPressesThrough = true };
    }

    /// <summary>So cold!</summary>
    public async Task FluffUp(float seconds)
    {
        Alongside(brush.ScaleTo(1, seconds));
        for (; seconds > 0; seconds -= 0.5f) await brush.Shake(5, 0.5f);
    }

    /// <summary>He has a cone of his own, and something that fits.</summary>
    public async Task PutInto(Picture wafer)
    {
        await After(0.6f);
        cone.Wear(wafer);
        Scene.Speaker.Play(Effects.Pop);
        await root.MoveTo(0, InCone - High / 2, 0.6f, ease: Ease.Back);
        fox.Cheer();
    }

    /// <summary>He brings it to his mouth, and licks it from the foot to the tip. It tastes of hair.</summary>
    public async Task GetLicked(bool isLast = false)
    {
        if (isLicked && !isLast) return;
        await Until(() => !isLicked);
        isLicked = true;
        var (home, seconds) = (root.Position, isLast ? 0.6f : 0.4f);
        fox.OpenMouth(seconds + 0.3f);
        Order = Layers.Friends;
        Alongside(root.TurnTo(-48, 0.25f));
        await root.MoveTo(home + new Vector2(30, -10), 0.25f);
        Stick(Interface.Tongue, 80, -75, new(-52, 12));
        Scene.Speaker.Play(Effects.Slurp, speed: isLast ? 0.6f : 1);
        await root.MoveTo(home + new Vector2(-75, -70), seconds, ease: Ease.InOut);
        Alongside(root.TurnTo(0, 0.5f, ease: Ease.Back));
        Alongside(root.MoveTo(home, 0.5f, ease: Ease.Back));
        fox.OpenMouth(0.9f);
        Stick(Pictures.HairyTongue, isLast ? 120 : 90, 0, new(0, isLast ? -62 : -48));
        Alongside(fox.Wobble(5, 0.8f));
        await After(isLast ? 0.5f : 0.9f);
        Order = Layers.Friends - 1;
        tongue.IsVisible = isLicked = false;
    }

    /// <summary>It pays him back.</summary>
    public async Task Tickle()
    {
        Order = Layers.Friends;
        for (var i = 0; i < 2; i++)
        {
            await root.TurnTo(-62, 0.18f);
            await root.TurnTo(-30, 0.18f);
        }
        Scene.Speaker.Play(Effects.Sneeze);
        Alongside(root.TurnTo(0, 0.4f, ease: Ease.Back));
        await fox.Duck();
        Order = Layers.Friends - 1;
        fox.Cheer(2);
    }

    /// <summary>His tongue, seen from his mouth.</summary>
    void Stick(Picture look, float width, float turn, Vector2 place) =>
        (tongue.IsVisible, tongue.Picture, tongue.Width, tongue.Turn, tongue.Position) = (true, look, width, turn, ToLocal(fox.Mouth) + place);

    protected override void Advance(float seconds)
    {
        IsVisible = fox.IsShown;
        Position = new(fox.Place.X + Side, Position.Y);
        brush.Turn = 5 * MathF.Sin(Scene.Clock.Now * 3);
    }
}
