namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>Nine things make the batter. Whenever one is in, the fox peeps over the edge and is sorry for it.</summary>
sealed class Stirring(CheesePancakeGame game) : MixingTable(game, Ware.BowlYellow, Batter,
    Ingredient.Flour, Ingredient.LittleWater, Ingredient.BakingPowder, Ingredient.Egg, Ingredient.Egg,
    Ingredient.Cream, Ingredient.Oil, Ingredient.Salt, Ingredient.Herbs)
{
    protected override async Task Added(int count)
    {
        if (count == 1) Alongside(game.Guest.Enter());
        if (count % 3 != 0) return;
        await game.Scarf.MoveTo(0, 62, 0.25f);
        Alongside(Tremble());
    }

    async Task Tremble()
    {
        await After(0.5f);
        Game.Play(Effects.Squeak);
        Alongside(game.Guest.Shake(8, 0.6f));
        await game.Scarf.MoveTo(0, -6, 0.2f);
    }
}
