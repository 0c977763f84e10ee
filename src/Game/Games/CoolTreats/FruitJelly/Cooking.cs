namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>On the stove, with a pinch of salt, the child stirs it until it is clear. Somebody finds that much too hot, but the spoon is a roundabout.</summary>
sealed class Cooking(FruitJellyGame game) : Panel<FruitJellyGame>(game)
{
    protected override async Task Steps()
    {
        var colour = Game.Flavour.Colour;
        var stove = new Stove(this, 130, -240) { Scale = new(1.1f) };
        var pot = new Pot(stove);
        var salt = new Portion(this, Ingredient.Salt, pot, 680, -270);
        var stirring = new Mixing(this, MixingTool.Spoon, pot, 680, -220, pot.Fill(colour)) { Splash = Pantry.WaterSplash.Recoloured(Palette.Sky, colour) };
        salt.Gives = portion =>
        {
            Alongside(stirring.Tool.Enter());        // there is room for it now
            return Game.House.ThrowIn(portion);
        };
        ComeLater(stove, salt);
        pot.Fill(colour).Stand();
        Game.House.StandBehind(this);
        Stand(pipkin: 620);
        stove.Measure(20, 90, pace: 35);
        await stove.DropIn();
        await stove.TurnedOn();
        pot.IsHot = true;
        Alongside(Game.House.Scold());
        await Portion.OneByOne(salt);
        await stirring.Begin(Voices.StirIt);
        var mixing = stirring.Mix(seconds: 2.5f, Voices.StirIt);
        Alongside(Game.House.RideOn(stirring.Tool, new(0, 130), () => mixing.IsCompleted));
        await mixing;
        stirring.Tool.Leave();
        Cheer(pot);
        await After(0.3f);
    }
}
