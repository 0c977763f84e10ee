namespace Pipkin.Games.Meals.PokeBowl;

/// <summary>The penguin has a paddle, and takes chopsticks for oars. He rows along behind the counter, out on the right and in again on the left, faster and faster.</summary>
sealed class Rower : Thing
{
    const float Seat = 480, Edge = 1180, Slow = 600, Fast = 1900, Faster = 350;
    readonly Character penguin;
    readonly (Arm Arm, Image Oar)[] oars;
    float speed, stroke;

    /// <param name="arms">Those that have an oar.</param>
    public Rower(Character penguin, Picture oar, float width, params Arm[] arms) : base(penguin.Scene)
    {
        this.penguin = penguin;
        oars = [.. arms.Select(arm => (arm, new Image(arm.Paw, oar, 0, -85, width, order: -1) { IsVisible = false, LetsPressesThrough = true }))];
    }

    /// <summary>When he stops he drifts back to his place.</summary>
    public bool IsRowing { get; set; }

    /// <summary>He is at his place, and his hands are on the counter.</summary>
    public void Stop()
    {
        if (speed > 0) penguin.Position = penguin.Position with { X = Seat };
        (IsRowing, speed, penguin.Turn, penguin.Order) = (false, 0, 0, Layers.Friends);
        foreach (var (arm, oar) in oars)
        {
            oar.IsVisible = false;
            arm.Go(false, (arm.Resting, 0.3f));
        }
    }

    protected override void Advance(float seconds)
    {
        if (!IsRowing && speed == 0) return;
        var x = penguin.Position.X;
        speed = IsRowing ? Math.Clamp(speed + Faster * seconds, Slow, Fast) : MathF.Max(Slow, speed * MathF.Exp(-2 * seconds));
        var next = x + speed * seconds;
        if (!IsRowing && x <= Seat && next >= Seat) { Stop(); return; }
        penguin.Order = Layers.Friends - 1;          // behind Pipkin
        penguin.Position = penguin.Position with { X = next > Edge ? next - 2 * Edge : next };
        var before = stroke;
        stroke += seconds * (1 + speed / Slow) * 0.8f;
        if ((int)stroke > (int)before) Play(Effects.Splash, volume: 0.5f, speed: 0.9f + 0.2f * speed / Fast);
        var (sin, cos) = MathF.SinCos(stroke * MathF.Tau);
        penguin.Turn = 6 * sin - 4;
        foreach (var (arm, oar) in oars)
        {
            arm.Lift((arm == penguin.Left ? -1 : 1) * 165 + 35 * cos, -50 + 45 * sin);
            (oar.IsVisible, oar.Turn) = (true, 30 * cos);
        }
    }
}
