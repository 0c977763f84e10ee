namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>Where nothing weighs much, a pizza doesn't lie: it is on a flying saucer that has landed on its edge. A finger spins that.</summary>
sealed class Wheel : Thing
{
    const float Wide = 690, Idle = 20, Pushed = 460, Fastest = 700, Friction = 1.2f, Calm = 140, Apart = 160;       // in degrees, and degrees a second
    readonly Image shadow;
    Turning finger;
    float speed = Idle, turned;
    bool isHeld, isFree;

    public Wheel(OvenPizzaGame game) : base(game)
    {
        IsVisible = false;
        shadow = new(this, Interface.Shadow, 0, -Wide / 2, 0.8f * Wide, order: -2) { LetsPressesThrough = true };
        _ = new Image(this, Pictures.LandedSaucer, width: Wide, order: -1) { LetsPressesThrough = true };
        game.Pie.PutOn(this, 0, 0);
        game.Pie.Scale = Vector2.One;
    }

    public bool IsFast => MathF.Abs(speed) > Calm;

    /// <summary>Nothing lies on it any more.</summary>
    public async Task FlyOff()
    {
        (isFree, shadow.IsVisible) = (true, false);
        Play(Effects.WhooshOut);
        await MoveTo(0, 1100, 0.4f, ease: Ease.In);
    }

    public void Push()
    {
        Play(Effects.Whee);
        speed = MathF.CopySign(MathF.Max(Pushed, MathF.Abs(speed)), speed);
    }

    /// <summary>Whether the next piece can't hold on any longer.</summary>
    public bool LetsGo()
    {
        if (turned < Apart) return false;
        turned = 0;
        return true;
    }

    protected override void Advance(float seconds)
    {
        if (isFree) return;
        var pointer = Scene.Loop.Pointer;
        isHeld = pointer.IsDown && (isHeld || Vector2.Distance(pointer.Place, Place) < ScaleInScene.X * Wide / 2);
        if (finger.Of(this, isHeld) is { } way && !pointer.IsTap) speed = float.Lerp(speed, Math.Clamp(way / seconds, -Fastest, Fastest), Ease.Follow(12 * seconds));
        else speed = float.Lerp(speed, MathF.CopySign(Idle, speed), Ease.Follow(Friction * seconds));
        Turn += speed * seconds;
        (shadow.Position, shadow.Turn) = (ToLocal(Place - new Vector2(0, ScaleInScene.Y * Wide / 2)), -Turn);
        if (IsFast) turned += MathF.Abs(speed) * seconds;
    }
}
