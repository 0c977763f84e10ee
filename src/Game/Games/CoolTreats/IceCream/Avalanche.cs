namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>A ball of all flavours. Once it has come to rest, a finger rolls it up and down the slope, and whoever looks out of it goes head over heels.</summary>
sealed class Avalanche : Thing
{
    const float Radius = 340, Steep = 0.42f, Farthest = 480, Squeaks = 300;
    Vector2? rest;
    Spring x = new(0);
    float heard;

    public Avalanche(Thing parent) : base(parent, -1250, 800, order: 1)
    {
        Scale = new(0.5f);
        _ = new Image(this, Pictures.GreatBall, width: 2 * Radius);
    }

    /// <summary>From now on it is the child's.</summary>
    public void Stay() => rest = Position;

    protected override void Advance(float seconds)
    {
        if (rest is not { } place) return;
        var pointer = Scene.Loop.Pointer;
        x.Aim = pointer.IsDown ? Math.Clamp(pointer.Place.X, -Farthest, Farthest) : 0;
        x.Pull(30, 3, seconds);
        (Position, Turn) = (place + x.Value * new Vector2(1, -Steep), -float.RadiansToDegrees(x.Value / Radius));
        if (MathF.Abs(x.Value - heard) < Squeaks) return;
        heard = x.Value;
        Play(Effects.Whee, speed: x.Speed > 0 ? 1.2f : 0.9f);
    }
}
