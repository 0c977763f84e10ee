namespace Pipkin.Games.PizzaPasta.Spaghetti;

/// <summary>Noodles and salt into boiling water, and a stir.</summary>
sealed class Boiling : SimmeringTable
{
    static readonly Ingredient noodles = Ingredient.InBowl(Mains.DoughStrips, Voices.Noodles, 0.85f) with { Width = 400 };
    readonly Whiskers whiskers;
    int added;

    public Boiling(SpaghettiGame game) : base(game, static stove => new Pot(stove), Mains.SpaghettiCooked, noodles, Ingredient.Salt)
    {
        whiskers = game.Whiskers;
        Pan.Fill(Palette.Sky).Stand();
        Pan.IsHot = true;
    }

    protected override void Added() => Alongside(whiskers.Droop(3 * added++, 3));

    protected override Task Thicken() => new Mixing(this, MixingTool.Spoon, Pan, 420, -200, Sauce)
    {
        Filling = whiskers.WindUp,
        Turns = isTurning => { if (!isTurning) Alongside(whiskers.Bounce()); },
    }.Run(5, Voices.StirIt);
}
