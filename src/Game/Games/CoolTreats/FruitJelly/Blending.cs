namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>The child chooses what the jelly tastes of, and holds the switch until all is smooth.</summary>
sealed class Blending : Panel
{
    readonly FruitJellyGame game;
    readonly Tray Fruits;
    readonly Blender Blender;
    readonly Portion[] Bowls;
    readonly Portion Sugar, Water;

    public Blending(FruitJellyGame game) : base(game)
    {
        this.game = game;
        Fruits = new(this, [.. Flavour.All.Select(static flavour => flavour.Fruit)], Frost.For(Flavour.All.Length, 150)) { Chosen = Choose };
        Blender = new(this, -190, -65);
        Sugar = new(this, Ingredient.Sugar, Blender.Jug, 550, -250);
        Water = new(this, Ingredient.Water, Blender.Jug, 810, -260);
        Bowls = [.. Flavour.All.Select(flavour => new Portion(this, FruitBowl.Of(flavour.Fruit, flavour.Name), Blender.Jug, 270, -310))];
        ComeLater([Blender, .. Bowls, Sugar, Water]);
    }

    protected override async Task Steps()
    {
        game.House.StandBehind(this);
        Stand(pipkin: 690);
        await Blender.Enter();
        await Fruits.Fill(Blender.Jug, Bowls, Voices.PutItIn);
        await Enter(Sugar, Water);
        await Portion.GoIn(Sugar, Water);
        await Blender.Closed();
        await Blender.BlendWhileHeld(Blender.Jug.Holds(game.Flavour.Colour));
        Cheer(Blender);
        await Next();
    }

    void Choose(int kind)
    {
        game.Choose(Flavour.All[kind]);
        Game.Say(game.Flavour.Name);
    }
}
