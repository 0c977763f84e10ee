namespace Pipkin.Games.Meals.ChineseSoup;

/// <summary>With rings, and behind the raccoon. As soon as he is in the air it is his propeller.</summary>
sealed class Tail : Thing
{
    const float Wide = 105, Calm = -36, Fast = 1100;
    readonly Character raccoon;

    public Tail(Character raccoon) : base(raccoon, 90, -150, order: -2)
    {
        (this.raccoon, LetsPressesThrough) = (raccoon, true);
        var tail = new Image(this, Pictures.Tail, width: Wide) { LetsPressesThrough = true };
        tail.Position = new(0, 0.46f * tail.Height);
    }

    protected override void Advance(float seconds)
    {
        var goal = Calm + 9 * MathF.Sin(3 * Scene.Clock.Now);
        Turn = raccoon.IsOnItsFeet ? goal + MathF.IEEERemainder(Turn - goal, 360) * (1 - Ease.Follow(8 * seconds)) : Turn - Fast * seconds;
    }
}
