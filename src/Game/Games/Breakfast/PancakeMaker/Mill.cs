namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>Two wooden cogs on the wall. They turn with the wind, and faster while there is work.</summary>
sealed class Mill : Thing
{
    readonly Image large, small;

    public Mill(Thing wall) : base(wall, order: 1)
    {
        large = new(this, Pictures.Cog, -700, 345, 330);
        small = new(this, Pictures.Cog, 715, 365, 270);
    }

    public bool IsBusy { get; set; }

    protected override void Advance(float seconds)
    {
        var turn = (IsBusy ? 90 : 8) * seconds;
        large.Turn += turn;
        small.Turn -= 1.2f * turn;
    }
}
