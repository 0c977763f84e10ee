namespace Pipkin.Games.Meals.PokeBowl;

/// <summary>The hippo has a paddle, and rows along behind the counter, out on the right and in again on the left, faster and faster.</summary>
sealed class Rower : Thing
{
    const float Edge = 1180, Slow = 600, Fast = 1900, Faster = 350;
    readonly Character hippo;
    readonly Image paddle;
    float speed, stroke, seat;                       // the last: where he was before

    public Rower(Character hippo) : base(hippo.Scene)
    {
        this.hippo = hippo;
        paddle = new(hippo.Right.Paw, Pictures.Paddle, 0, -85, 105, order: -1) { IsVisible = false, LetsPressesThrough = true };
    }

    /// <summary>When he stops he drifts back to his place.</summary>
    public bool IsRowing
    {
        get;
        set
        {
            if (value && speed == 0) seat = hippo.Rest.X;
            field = value;
        }
    }

    /// <summary>He is at his place, and his hand is on the counter.</summary>
    public void Stop()
    {
        if (speed > 0) hippo.Position = hippo.Position with { X = seat };
        (IsRowing, speed, hippo.Turn, hippo.Order) = (false, 0, 0, Layers.Friends);
        paddle.IsVisible = false;
        hippo.Right.Go(false, (hippo.Right.Resting, 0.3f));
    }

    protected override void Advance(float seconds)
    {
        if (!IsRowing && speed == 0) return;
        var x = hippo.Position.X;
        speed = IsRowing ? Math.Clamp(speed + Faster * seconds, Slow, Fast) : MathF.Max(Slow, speed * MathF.Exp(-2 * seconds));
        var next = x + speed * seconds;
        if (!IsRowing && x <= seat && next >= seat) { Stop(); return; }
        hippo.Order = Layers.Friends - 1;          // behind Pipkin
        hippo.Position = hippo.Position with { X = next > Edge ? next - 2 * Edge : next };
        var before = stroke;
        stroke += seconds * (1 + speed / Slow) * 0.8f;
        if ((int)stroke > (int)before) Play(Effects.Splash, volume: 0.5f, speed: 0.9f + 0.2f * speed / Fast);
        var (sin, cos) = MathF.SinCos(stroke * MathF.Tau);
        hippo.Turn = 6 * sin - 4;
        hippo.Right.Lift(165 + 35 * cos, -50 + 45 * sin);
        (paddle.IsVisible, paddle.Turn) = (true, 30 * cos);
    }
}
