namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>Flour, salt, water and an egg, and a mixer. The cat isn't interested.</summary>
sealed class Kneading(PastaGame game) : MixingTable(game, Ware.BowlTeal, Dough, Ingredient.Flour, Ingredient.Salt, Ingredient.LittleWater, Ingredient.Egg)
{
    protected override MixingTool Only => MixingTool.HandMixer;

    protected override async Task Steps()
    {
        Alongside(ComeIn());
        await base.Steps();
    }

    async Task ComeIn()
    {
        await Game.Guest.Enter();
        await game.Tower.Tempt();
    }
}
