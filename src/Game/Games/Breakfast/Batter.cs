namespace Pipkin.Games.Breakfast;

static class Batter
{
    /// <summary>It runs over the pan as soon as it gets there.</summary>
    public static async Task Spread(this Food batter)
    {
        (batter.IsVisible, batter.Scale) = (true, new(0.15f));
        await batter.ScaleTo(1, 0.7f);
    }
}
