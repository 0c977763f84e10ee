namespace Pipkin.Games.Breakfast.Croissants;

/// <summary>The piglet counts the stars on its trotters. It hasn't many.</summary>
sealed class Counting(CroissantsGame game)
{
    int stars;

    /// <summary>One, two... and then somebody has to help.</summary>
    public async Task Count()
    {
        var piglet = game.Guest;
        stars++;
        if (stars <= 2)
        {
            piglet.Cheer();
            await (stars == 1 ? piglet.Left.Raise(-215, -30) : piglet.Right.Raise(215, -30));
            return;
        }
        piglet.ShakeHead();
        if (stars == 3) await game.Pipkin.Wave();
    }
}
