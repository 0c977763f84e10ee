namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>The child chooses what the jelly tastes of, and leads the penguin round the blender until all is smooth. He is cross whenever it stops.</summary>
sealed class Blending(FruitJellyGame game) : Panel<FruitJellyGame>(game)
{
    protected override async Task Steps()
    {
        var (middle, reach) = (new Vector2(-190, -410), new Vector2(330, 45));
        var rink = new Image(this, Pictures.Rink, middle.X, middle.Y, 800, order: -1) { IsFixed = true, Scale = new(1, 0.72f) };
        var fruits = new Tray(this, [.. Flavour.All.Select(static flavour => flavour.Fruit)], Frost.For(Flavour.All.Length, 150))
            { Chosen = kind => Game.Say((Game.Flavour = Flavour.All[kind]).Name) };
        var blender = new Blender(this, -190, -65) { Colour = Palette.Sky };
        var sugar = new Portion(this, Ingredient.Sugar, blender.Jug, 550, -250);
        var water = new Portion(this, Ingredient.Water, blender.Jug, 810, -260);
        Portion[] bowls = [.. Flavour.All.Select(flavour => new Portion(this, FruitBowl.Of(flavour.Piece, flavour.Name), blender.Jug, 270, -310))];
        ComeLater([blender, .. bowls, sugar, water]);
        Game.House.StandBehind(this);
        Stand(pipkin: 690);
        await blender.Enter();
        await fruits.Fill(blender.Jug, bowls, Voices.PutItIn);
        await Enter(sugar, water);
        await Portion.GoIn(sugar, water);
        await blender.Closed();
        var isSmooth = false;
        Game.House.Skater.IsVisible = false;
        _ = new Skater(this, middle, reach, 130, () => !blender.IsOn && !isSmooth) { LetsPressesThrough = true, IsLed = true };
        blender.Drive = (rink, reach);
        await blender.BlendWhileHeld(blender.Jug.Fill(Game.Flavour.Colour));
        isSmooth = true;
        await Next(blender);
        Game.House.Skater.IsVisible = true;
    }
}
