namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>The child chooses what the jelly tastes of, and holds the switch until all is smooth.</summary>
sealed class Blending : Panel
{
    readonly FruitJellyGame game;
    readonly Tray Fruits;
    readonly Blender Blender;
    readonly Portion Sugar, Water;

    public Blending(FruitJellyGame game) : base(game)
    {
        this.game = game;
        Fruits = new(this, [.. Flavour.All.Select(static flavour => flavour.Fruit)], y: 360, size: 200);
        Blender = new(this, -190, -65);
        Sugar = new(this, Ingredient.Sugar, Blender.Jug, 550, -250);
        Water = new(this, Ingredient.Water, Blender.Jug, 810, -260);
        Wait(Blender, Sugar, Water);
    }

    protected override async Task Steps()
    {
        game.House.StandBehind(this);
        Alongside(Game.Pipkin.SlideTo(x: 690));
        var fruit = new Portion(this, await Choose(), Blender.Jug, 270, -310) { IsVisible = false };
        await Blender.Enter();
        await Enter(fruit, Sugar, Water);
        await Portion.GoIn(fruit, Sugar, Water);
        await Blender.Closed();
        await Blender.BlendWhileHeld(Blender.Jug.Holds(game.Flavour.Colour));
        Cheer(Blender);
        await Next();
    }

    async Task<Ingredient> Choose()
    {
        game.Choose(Flavour.All[(await Fruits.Choose()).Index]);
        Game.Speaker.Say(game.Flavour.Name);
        return FruitBowl.Of(game.Flavour.Fruit, game.Flavour.Name);
    }
}
