namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>On the stove, with a pinch of salt, it is stirred until it is clear. Somebody finds that much too hot.</summary>
sealed class Cooking : Panel
{
    readonly FruitJellyGame game;
    readonly Stove Stove;
    readonly Pot Pot;
    readonly Portion Salt;

    public Cooking(FruitJellyGame game) : base(game)
    {
        this.game = game;
        Stove = new(this, -60, -240) { Scale = new(1.1f) };
        Pot = new(Stove);
        Salt = new(this, Ingredient.Salt, Pot, 560, -270);
        ComeLater(Stove);
        ComeLater(Salt);
    }

    protected override async Task Steps()
    {
        var colour = game.Flavour.Colour;
        var stirring = new Mixing(this, MixingTool.Spoon, Pot, 560, -220, Pot.Holds(colour)) { Splash = Pantry.WaterSplash.Recoloured(Palette.Sky, colour) };
        Pot.Holds(colour).Stand();
        game.House.StandBehind(this);
        Stand(pipkin: 480);
        Stove.Measure(20, 90, pace: 35);
        await Stove.DropIn();
        await Stove.TurnedOn();
        Pot.IsHot = true;
        Alongside(game.House.Scold());
        await Portion.OneByOne(Salt);
        await stirring.Run(4, Voices.StirIt);
        Cheer(Pot);
        await After(0.7f);
    }
}
