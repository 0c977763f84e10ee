namespace Pipkin.Games.Snacks.Nachos;

/// <summary>Oil, tomato, garlic, salt and pepper become a sauce. The pan spits, and the piglet is prepared for it.</summary>
sealed class Cooking(NachosGame game) : SimmeringTable(game, Palette.Red,
    Ingredient.Oil, Ingredient.TomatoPaste, Ingredient.Garlic, Ingredient.Salt, Ingredient.Pepper)
{
    protected override void Added()
    {
        Alongside(Pan.Jiggle());
        Alongside(game.Umbrella.Flinch());
    }
}
