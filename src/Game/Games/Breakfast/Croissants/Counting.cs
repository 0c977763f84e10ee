namespace Pipkin.Games.Breakfast.Croissants;

/// <summary>The piglet counts on its trotters. It hasn't many.</summary>
sealed class Counting(CroissantsGame game)
{
    int counted;

    /// <summary>One, two... and then somebody has to help.</summary>
    public async Task Count()
    {
        var piglet = game.Guest;
        counted++;
        if (counted <= 2)
        {
            piglet.Cheer();
            var (arm, side) = counted == 1 ? (piglet.Left, -1) : (piglet.Right, 1);
            await arm.Raise(215 * side, -30);
            await After(0.5f);
            await arm.DrawBack();
            return;
        }
        piglet.ShakeHead();
        if (counted == 3) await game.Pipkin.Wave();
    }
}
