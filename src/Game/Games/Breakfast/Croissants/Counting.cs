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
            await (counted == 1 ? piglet.Left.Raise(-215, -30) : piglet.Right.Raise(215, -30));
            return;
        }
        piglet.ShakeHead();
        if (counted == 3) await game.Pipkin.Wave();
    }
}
