namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>The child chooses what the jelly tastes of, and holds the switch until all is smooth.</summary>
sealed class Blending(FruitJellyGame game) : Panel<FruitJellyGame>(game)
{
    protected override async Task Steps()
    {
        var fruits = new Tray(this, [.. Flavour.All.Select(static flavour => flavour.Fruit)], Frost.For(Flavour.All.Length, 150)) { Chosen = Choose };
        var blender = new Blender(this, -190, -65);
        var sugar = new Portion(this, Ingredient.Sugar, blender.Jug, 550, -250);
        var water = new Portion(this, Ingredient.Water, blender.Jug, 810, -260);
        Portion[] bowls = [.. Flavour.All.Select(flavour => new Portion(this, FruitBowl.Of(flavour.Fruit, flavour.Name), blender.Jug, 270, -310))];
        ComeLater([blender, .. bowls, sugar, water]);
        Game.House.StandBehind(this);
        Stand(pipkin: 690);
        await blender.Enter();
        await fruits.Fill(blender.Jug, bowls, Voices.PutItIn);
        await Enter(sugar, water);
        await Portion.GoIn(sugar, water);
        await blender.Closed();
        await blender.BlendWhileHeld(blender.Jug.Fill(Game.Flavour.Colour));
        Cheer(blender);
        await Next();
    }

    void Choose(int kind)
    {
        Game.Choose(Flavour.All[kind]);
        Game.Say(Game.Flavour.Name);
    }
}
