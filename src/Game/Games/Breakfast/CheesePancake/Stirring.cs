namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>Nine things make the batter. Whenever one is in, the fox peeps over the edge and is sorry for it.</summary>
sealed class Stirring(CheesePancakeGame game) : MixingTable(game, Ware.BowlYellow, Batter,
    Ingredient.Flour, Ingredient.LittleWater, Ingredient.BakingPowder, Ingredient.Egg, Ingredient.Egg,
    Ingredient.Cream, Ingredient.Oil, Ingredient.Salt, Ingredient.Herbs)
{
    protected override Task Added(int count)
    {
        if (count % 3 == 0) Alongside(Tremble());
        return Task.CompletedTask;
    }

    async Task Tremble()
    {
        Alongside(game.Scarf.MoveTo(0, 62, 0.25f));
        await After(0.75f);
        Game.Play(Effects.Squeak);
        Alongside(game.Guest.Shake(8, 0.6f));
        Alongside(game.Scarf.MoveTo(0, -6, 0.2f));
    }
}
