namespace Pipkin.Games.Snacks.Tacos;

/// <summary>
/// On the candles of a cake onion, garlic, meat, spices and tomato become a filling. What the frog has for it three tacos snatch away: touched, they spit it into the pan.
/// </summary>
sealed class Cooking : SimmeringTable
{
    static readonly int[] turns = [0, 2, 1, 0, 2];   // who snatches what
    readonly Taco[] tacos;
    readonly TacosGame game;

    public Cooking(TacosGame game) : base(game, static stove => new FryingPan(stove, x: 0, ware: TacosGame.Pan), Mains.MincedMeatCooked,
        Ingredient.Onion, Ingredient.Garlic, Ingredient.MincedMeat, Ingredient.Spices, Ingredient.TomatoPaste)
    {
        this.game = game;
        (Cook, Stove.Position, Stove.Scale) = (790, new(-470, -205), new(1.2f));
        tacos = [new(this, Temper.Slow, 40), new(this, Temper.Shy, 345), new(this, Temper.Greedy, 650)];
        foreach (var taco in tacos)
        {
            taco.Position = taco.Position with { Y = -280 };
            _ = new Shadow(taco) { Foot = (0, -98, 270) };
        }
        foreach (var (portion, turn) in Portions.Zip(turns))
        {
            var taco = tacos[turn];
            taco.Snatches(portion);
            portion.Asks = left => Any(left.Pressed(), left.MeantBy(taco));
            portion.Gives = _ => Spit(taco, portion);
        }
    }

    protected override Task Steps()
    {
        game.FillCheeks();
        return base.Steps();
    }

    /// <summary>Ptui!</summary>
    async Task Spit(Taco taco, Portion portion)
    {
        Play(Effects.Thwip);
        taco.Squash(0.25f, 0.4f);
        await portion.Plunge(height: 260, seconds: 0.6f);
    }

    /// <summary>The spoon goes round by itself, and whatever flies out of the pan they snap at.</summary>
    protected override Task Thicken() => new Mixing(this, MixingTool.Spoon, Pan, 340, -388, Sauce) { WorksByItself = true, Turns = Snap }.Run(words: Voices.StirIt);

    void Snap(bool isTurning)
    {
        if (isTurning) Alongside(InARow(tacos, 0.25f, static taco => taco.Snap()));
    }

    /// <summary>Candles aren't turned off but blown out: they shrink as long as the child holds on.</summary>
    protected override async Task PutOut()
    {
        await OneOf<Thing>([Stove.Switch, Stove]).HeldFor(0.6f, filling: part => Stove.Heat = 1 - part, doing: Blow).Saying(Voices.TurnItOff);
        await Stove.TurnOff();
        new Particles(Stove, Sprays.Steam with { Area = new(260, 30) }, order: 3).Burst(12);

        void Blow(bool isHeld)
        {
            if (isHeld) Play(Effects.WhooshOut, speed: 0.6f);
        }
    }
}
