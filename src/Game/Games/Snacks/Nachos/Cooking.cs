namespace Pipkin.Games.Snacks.Nachos;

/// <summary>Oil, tomato, garlic, salt and pepper fall out of the sky into a volcano, which gets angrier with each. The piglet is prepared for it.</summary>
sealed class Cooking : SimmeringTable
{
    readonly NachosGame game;

    public Cooking(NachosGame game) : base(game, Palette.Red, Ingredient.Oil, Ingredient.TomatoPaste, Ingredient.Garlic, Ingredient.Salt, Ingredient.Pepper)
    {
        this.game = game;
        foreach (var portion in Portions) _ = new Glider(this, portion, Pan, -420, 230);
    }

    protected override void Added()
    {
        Stove.Heat += 0.1f;
        Alongside(Pan.Jiggle());
        Alongside(game.Umbrella.Flinch());
    }

    protected override async Task Thicken()
    {
        await base.Thicken();
        Stove.Heat = 1;
    }
}
