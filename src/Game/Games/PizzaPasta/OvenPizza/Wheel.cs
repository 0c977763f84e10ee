namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>Out in space nobody knows what is up. The pizza is a little planet, friends stand on its edge, one of them head down, and a finger spins all of it.</summary>
sealed class Wheel : Thing
{
    const float Rider = 0.82f, Foot = 212, Large = 1.2f, Aslant = 52;         // Aslant: where there is most room for two
    const float Wide = 690, Idle = 1, Still = 2.5f, Pushed = 460, Fastest = 700, Friction = 1.2f, Calm = 140, Apart = 250;       // in degrees, and degrees a second
    Turning finger;
    float speed = Idle, turned;
    bool isHeld, isFree;

    public Wheel(OvenPizzaGame game) : base(game)
    {
        (IsFixed, IsVisible) = (true, false);
        _ = new Image(this, Pictures.LandedSaucer, width: Wide, order: -1) { LetsPressesThrough = true };
        game.Pie.PutOn(this, 0, 0);
        game.Pie.Scale = Vector2.One;
    }

    public bool IsFast => MathF.Abs(speed) > Calm;

    /// <summary>All that is there comes out of the dark, and friends land on it.</summary>
    public async Task Come(Character[] friends)
    {
        (Position, Scale, IsVisible) = (Vector2.Zero, new(0.1f), true);
        foreach (var (i, friend) in friends.Index())
        {
            var turn = Aslant - 180 * i;
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(turn));
            friend.Sit(this, (Wide / 2 - 45 + Rider * Foot) * new Vector2(-sin, cos), Rider, order: -2);
            friend.Turn = turn;
        }
        Play(Effects.WhooshIn);
        await ScaleTo(Large, 0.9f, ease: Ease.Back);
    }

    /// <summary>Nothing lies on it any more. Who stood on it floats.</summary>
    public async Task FlyOff()
    {
        isFree = true;
        foreach (var friend in Children.OfType<Character>().ToArray())
        {
            friend.PutOn(Parent!);
            friend.TurnTo(friend.Turn + 200, 1.2f);
            friend.ScaleTo(0.6f, 0.5f);
            friend.MoveTo(0.95f * friend.Position, 1.2f);
        }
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
        if (!IsFast && !isHeld) Turn = float.Lerp(Turn, 180 * MathF.Round(Turn / 180) + 9 * MathF.Sin(0.8f * Scene.Clock.Now), Ease.Follow(Still * seconds));
        if (IsFast) turned += MathF.Abs(speed) * seconds;
    }
}
