namespace Pipkin.Games.Breakfast.Croissants;

/// <summary>The piglet counts the stars on its fingers. It hasn't many.</summary>
sealed class Counting(CroissantsGame game)
{
    readonly Thing[] arms = [.. new[] { -1, 1 }.Select(side => Arm(game.Guest, side))];
    int stars;

    static Thing Arm(Thing piglet, int side)
    {
        var arm = new Thing(piglet, side * 97, -236, order: 2) { Turn = side * -38, IsVisible = false };
        _ = new Image(arm, Characters.PigletTrotter, 0, 95, 110);
        return arm;
    }

    /// <summary>One, two... and then somebody has to help.</summary>
    public async Task Count()
    {
        if (stars++ < arms.Length)
        {
            var arm = arms[stars - 1];
            (arm.IsVisible, arm.Scale) = (true, new(1, 0.2f));
            game.Guest.Cheer();
            await arm.ScaleTo(1, 0.4f, ease: Ease.Back);
            return;
        }
        game.Guest.ShakeHead();
        foreach (var arm in arms) Alongside(arm.Wobble());
        if (stars == arms.Length + 1) await game.Pipkin.Wave();
    }
}
