namespace Pipkin.Games.PizzaPasta.Spaghetti;

/// <summary>Noodles and salt into boiling water, and a stir.</summary>
sealed class Boiling : SimmeringTable
{
    static readonly Ingredient noodles = Ingredient.InBowl(Mains.DoughStrips, Voices.Noodles, 0.85f) with { Width = 400 };

    public Boiling(SpaghettiGame game) : base(game, static stove => new Pot(stove), Mains.SpaghettiCooked, noodles, Ingredient.Salt)
    {
        Pan.Holds(Palette.Sky).Stand();
        Pan.IsHot = true;
    }
}
