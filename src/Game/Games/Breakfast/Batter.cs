namespace Pipkin.Games.Breakfast;

static class Batter
{
    /// <summary>It runs over the pan as soon as it gets there.</summary>
    public static async Task Spread(this Food batter)
    {
        (batter.IsVisible, batter.Scale) = (true, new(0.15f));
        await batter.ScaleTo(1, 0.7f);
    }

    /// <summary>Whatever becomes of it, they can be seen.</summary>
    public static void AddHerbs(this Thing batter)
    {
        foreach (var (x, y) in new[] { (-85, 2), (75, -14), (-5, 34) })
            _ = new Image(batter, Pantry.HerbsStrewn, x, y, 80, order: 1) { LetsPressesThrough = true };
    }
}
