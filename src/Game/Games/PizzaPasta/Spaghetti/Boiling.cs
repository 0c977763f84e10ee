namespace Pipkin.Games.PizzaPasta.Spaghetti;

/// <summary>
/// Out in the snow, where wool is needed, there is a hot spring. Friends sit in it up to their necks, and their whiskers of spaghetti hang in the steam. Noodles and salt go
/// into it, too, and a spoon stirs all of them. In so much steam a sheep's hair goes frizzy.
/// </summary>
sealed class Boiling : SimmeringTable
{
    static readonly Ingredient noodles = Ingredient.InBowl(Mains.DoughStrips, Voices.Noodles, 0.85f) with { Width = 400, Heap = (Pictures.NoodlesBathing, 1.25f) };
    static readonly Ware spring = new(Pictures.SpringBack, Pictures.SpringFront) { Surface = (0, 0.06f, 0.38f) };
    static readonly Spray bubbles = new(Interface.Bubble) { Width = (20, 64), Life = (0.7f, 1.4f), Speed = (4, 26), Gravity = 0, Area = new(200, 60), Rate = 10 };
    readonly Whiskers whiskers;
    readonly Image frizz;
    int added;

    public Boiling(SpaghettiGame game) : base(game, static stove => new Pot(stove, y: 51, width: 1920, spring), Mains.SpaghettiCooked, noodles, Ingredient.Salt)
    {
        (whiskers, Backdrop) = (game.Whiskers, Pictures.WinterYard);
        (Pan.IsHot, Pan.HasShadow, Stove.HasShadow) = (true, false, false);
        (Stove.Position, Stove.Scale, Cook) = (new(0, -380), Vector2.One, -520);
        frizz = new(game.Guest, Pictures.Frizz, 0, 102, 380, order: -1) { IsVisible = false, LetsPressesThrough = true };
        foreach (var portion in Portions) portion.Position += new Vector2(180, 0);
    }

    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        Stand(guest: 520);
        Stove.IsVisible = true;                      // the spring was there before them
        _ = new Particles(this, Sprays.Steam, 0, -20, order: 1) { Flows = true };         // and is warm
        foreach (var x in (float[])[-400, 0, 400]) _ = new Particles(this, bubbles, x, -145, order: 1) { Flows = true };
        await After(0.5f);                           // the curtain is up
        await base.Steps();
    }

    protected override void Added()
    {
        Alongside(whiskers.Droop(3 * added++, 3));
        frizz.IsVisible = true;
        frizz.ScaleTo(1 + 0.13f * added, 0.5f, ease: Ease.Back);
    }

    protected internal override void TidyUp() => frizz.Remove();

    protected override Task Thicken() => new Mixing(this, MixingTool.Spoon, Pan, 420, -200, Sauce)
    {
        Filling = whiskers.WindUp,
        Turns = isTurning => { if (!isTurning) Alongside(whiskers.Bounce()); },
    }.Run(5, Voices.StirIt);
}
