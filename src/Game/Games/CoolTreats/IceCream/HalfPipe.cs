namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>Pulled up a wall of snow and let go, a tub swings from one wall to the other, and each time it is higher up. That churns what is in it.</summary>
sealed class HalfPipe : Thing
{
    const int Pulls = 3;
    const float Radius = 800, High = 360, Inside = 155, Steepest = 1.15f, Gravity = 11, Drag = 0.7f, Kick = 0.9f, Churning = 3, Below = 800;
    readonly Vessel tub;
    readonly Character[] friends;
    readonly Particles snow;
    float angle, speed, churned;
    int pulls;
    Action<float>? show;

    public HalfPipe(Panel panel, Vessel tub, params Character[] friends) : base(panel, 0, High - Below, order: -1)
    {
        (this.tub, this.friends, IsVisible) = (tub, friends, false);
        _ = new Image(this, Pictures.HalfPipe, 0, -525, 1930) { IsFixed = true, LetsPressesThrough = true };
        snow = new(this, Sprays.Cloud(Interface.SteamPuff) with { Life = (0.3f, 0.5f), Width = (50, 100) }, order: 1);
    }

    /// <summary>Where the tub is, as soon as it stands in there.</summary>
    public Vector2 Seat => new Vector2(0, High) + (Radius - Inside) * new Vector2(MathF.Sin(angle), -MathF.Cos(angle));

    public async Task Rise()
    {
        IsVisible = true;
        Play(Effects.WhooshIn);
        await MoveTo(0, High, 0.4f, ease: Ease.Back);
    }

    /// <param name="filling">Hears how far it has come, from 0 to 1.</param>
    public async Task Churn(Action<float> filling)
    {
        show = filling;
        while (pulls < Pulls)
        {
            await tub.Flung(new(480, 190)).Saying(Voices.MixIt).Quietly(pulls > 0);
            tub.StayHere();
            pulls++;
            speed = -MathF.CopySign(Kick * pulls, angle);
            Play(Effects.Whee, speed: 0.8f + 0.15f * pulls);
        }
        await Until(() => churned == 1);
    }

    protected override void Advance(float seconds)
    {
        if (show is null || !IsShown) return;
        if (Scene.Loop.Pointer.Held == tub)
        {
            var way = tub.Position - new Vector2(0, High);
            (angle, speed) = (Math.Clamp(MathF.Atan2(way.X, -way.Y), -Steepest, Steepest), 0);
        }
        else Swing(seconds);
        (tub.Position, tub.Turn) = (Seat, float.RadiansToDegrees(angle));
    }

    /// <summary>Where it turns back some of the cream flies on, and sticks to the wall.</summary>
    void Spatter()
    {
        const float thick = 30;
        var (sin, cos) = MathF.SinCos(angle);
        var lump = new Image(this, Pictures.SnowyHill, (Radius - thick) * sin, (thick - Radius) * cos, 130 + 40 * pulls)
            { Turn = float.RadiansToDegrees(angle), Scale = new(0.3f), LetsPressesThrough = true };
        lump.ScaleTo(1, 0.3f, ease: Ease.Back);
        Play(Effects.ButterPlop, speed: 0.8f + 0.15f * pulls);
    }

    void Swing(float seconds)
    {
        var (before, way) = (angle, speed);
        speed -= (Gravity * MathF.Sin(angle) + Drag * speed) * seconds;
        angle += speed * seconds;
        if (way * speed < 0 && MathF.Abs(angle) > 0.25f) Spatter();
        if (MathF.Abs(speed) < 0.3f) return;
        tub.Stir(160 * speed * seconds);
        churned = MathF.Min(pulls / (float)Pulls, churned + MathF.Abs(speed) * seconds / Churning);
        show!(churned);
        foreach (var friend in friends) friend.Glance(tub.Place, 0.3f);
        if (before * angle > 0) return;
        Play(Effects.WhooshIn);
        snow.Burst(10, ToLocal(tub.ToScene(0, -0.9f * tub.Extent.Y)));
        foreach (var friend in friends) friend.Hop(12 * pulls, 0.3f);
    }
}
