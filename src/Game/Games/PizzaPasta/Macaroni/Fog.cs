namespace Pipkin.Games.PizzaPasta.Macaroni;

/// <summary>Each kebab in the pan steams up the fox's goggles some more: he feels for the plate, and finds Pipkin. Each one that comes out sets off the wipers.</summary>
sealed class Fog(MacaroniGame game)
{
    int Frying
    {
        get
        {
            var frying = 0;
            foreach (var kebab in game.Kebabs) if (kebab.Parent != game.Dish) frying++;
            return frying;
        }
    }

    public async Task Rise()
    {
        for (var before = 0; ;)
        {
            await Until(() => Frying != before);
            var (isMore, isFirst) = (Frying > before, before == 0);
            before = Frying;
            game.Goggles.Fog = before / (float)game.Kebabs.Length;
            if (isFirst) game.Goggles.PullDown();
            await (isMore ? Feel() : See());
            if (before == 0) game.Goggles.PushUp();
        }
    }

    async Task Feel()
    {
        var (paw, cheek) = (game.Guest.Left, game.Pipkin.ToScene(70, -30));
        await paw.Poke(cheek);
        game.Play(Effects.Squeak);
        game.Pipkin.Squash(0.1f);
        await After(0.3f);
        await paw.DrawBack();
    }

    async Task See()
    {
        await game.Goggles.Wipe();
        await game.Guest.PointAt(game.Dish.Place);
    }
}
