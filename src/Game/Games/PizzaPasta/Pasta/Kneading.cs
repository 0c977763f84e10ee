namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>Flour, salt, water and an egg, and a mixer. The cat isn't interested.</summary>
sealed class Kneading(PastaGame game) : MixingTable(game, Ware.BowlTeal, Dough, [Ingredient.Flour, Ingredient.Salt, Ingredient.LittleWater, Ingredient.Egg])
{
    protected override MixingTool Only => MixingTool.HandMixer;

    protected override async Task Steps()
    {
        Alongside(Game.Guest.Enter());
        await base.Steps();
    }

    protected override Task Added(int count)
    {
        Alongside(game.Tower.Tug());
        return Task.CompletedTask;
    }
}
