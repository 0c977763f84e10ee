namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>Two windmills far away in the wheat. They turn with the wind, and faster while there is work.</summary>
sealed class Mill : Thing
{
    readonly Image[] sails;

    public Mill(Thing wall) : base(wall, order: 1) => sails = [Build(-415, 168, 96), Build(395, 190, 80)];

    public bool IsBusy { get; set; }

    Image Build(float x, float y, float wide)
    {
        _ = new Image(this, Garden.Mill, x, y, wide);
        return new(this, Garden.Sails, x, y + 0.55f * wide, 2.3f * wide);
    }

    protected override void Advance(float seconds)
    {
        foreach (var wheel in sails) wheel.Turn -= (IsBusy ? 150 : 25) * seconds;
    }
}
