namespace Pipkin.Games.PizzaPasta.Spaghetti;

/// <summary>
/// Out in the snow, where wool is needed: a huge pot between two friends, whose whiskers of spaghetti hang in its steam. Noodles and salt go into it, and a spoon stirs them.
/// </summary>
sealed class Boiling : SimmeringTable
{
    static readonly Ingredient noodles = Ingredient.InBowl(Mains.DoughStrips, Voices.Noodles, 0.85f) with { Width = 400 };
    readonly Whiskers whiskers;
    int added;

    public Boiling(SpaghettiGame game) : base(game, static stove => new Pot(stove), Mains.SpaghettiCooked, noodles, Ingredient.Salt)
    {
        (whiskers, Backdrop) = (game.Whiskers, Pictures.WinterYard);
        Pan.Fill(Palette.Sky).Stand();
        Pan.IsHot = true;
        (Stove.Position, Stove.Scale, Cook) = (new(-90, -225), new(1.25f), -650);
        foreach (var portion in Portions) portion.Position += new Vector2(200, 0);
    }

    protected internal override View View => View.Near;

    protected override Task Steps()
    {
        Stand(guest: 640);
        return base.Steps();
    }

    protected override void Added() => Alongside(whiskers.Droop(3 * added++, 3));

    protected override Task Thicken() => new Mixing(this, MixingTool.Spoon, Pan, 420, -200, Sauce)
    {
        Filling = whiskers.WindUp,
        Turns = isTurning => { if (!isTurning) Alongside(whiskers.Bounce()); },
    }.Run(5, Voices.StirIt);
}
