namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>Two wooden cogs on the wall. They turn with the wind, and faster while there is work.</summary>
sealed class Mill : Thing
{
    const float Idle = 8, Busy = 90;
    readonly Image large, small;
    float speed;

    public Mill(Game game) : base(game, order: Layers.Backdrop + 1)
    {
        LetsPressesThrough = true;
        large = new(this, Pictures.Cog, -448, 205, 330);
        small = new(this, Pictures.Cog, 440, 225, 270);
    }

    public bool IsBusy { get; set; }

    protected override void Advance(float seconds)
    {
        speed = float.Lerp(speed, IsBusy ? Busy : Idle, 1 - MathF.Exp(-2 * seconds));
        large.Turn += speed * seconds;
        small.Turn -= 1.2f * speed * seconds;
    }
}
