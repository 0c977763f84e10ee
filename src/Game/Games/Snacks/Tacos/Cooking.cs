namespace Pipkin.Games.Snacks.Tacos;

/// <summary>Onion, garlic, meat, spices and tomato become a filling, and somebody can't wait for it.</summary>
sealed class Cooking : SimmeringTable
{
    readonly Peepers peepers;

    public Cooking(TacosGame game) : base(game, static stove => new FryingPan(stove), Mains.MincedMeatCooked,
        Ingredient.Onion, Ingredient.Garlic, Ingredient.MincedMeat, Ingredient.Spices, Ingredient.TomatoPaste) => peepers = new(Pan);

    protected override void Added() => Alongside(peepers.LookOut());

    protected override Task Thicken()
    {
        var stirring = new Mixing(this, MixingTool.Spoon, Pan, 420, -200, Sauce);
        peepers.Prey = stirring.Tool;
        return stirring.Run(5, Voices.StirIt);
    }
}
