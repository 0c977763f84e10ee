namespace Pipkin.Games.Meals.VegetableSoup;

/// <summary>Four vegetables dive into the pot, salt and a spoon follow, and a ladle fills the bowl. Meanwhile the window steams up.</summary>
sealed class Cooking : Panel<VegetableSoupGame>
{
    static readonly (float Mist, Vector2[][] Sketch)[] looks = [(0.5f, []), (0.9f, Sketch.Smile), (0.95f, Sketch.Ears), (1, Sketch.Hat)];

    readonly Stove Stove;
    readonly Pot Pot;
    readonly Choppable Tomato, Carrot, Onion, Capsicum;
    readonly Portion Salt;
    readonly Mixing Mixing;
    readonly Spoon Ladle;
    readonly Particles Steam;

    public Cooking(VegetableSoupGame game) : base(game)
    {
        Stove = new(this, -500, -240);
        Pot = new(Stove);
        Pot.Holds(Palette.Sky).StandAt(1);
        Tomato = Vegetable(0, Vegetables.Tomato, Vegetables.TomatoSlice, 250);
        Carrot = Vegetable(1, Vegetables.Carrot, Vegetables.CarrotSlice, 320);
        Onion = Vegetable(2, Vegetables.Onion, Vegetables.OnionSlice, 240);
        Capsicum = Vegetable(3, Vegetables.CapsicumGreen, Vegetables.CapsicumGreenSlice, 240);
        Salt = new(this, Ingredient.Salt, Pot, 200, -240);
        Mixing = new(this, MixingTool.Spoon, Pot, 100, -210, Pot.Holds(Palette.Butter), Pot.Holds(Palette.Honey)) { Splash = Interface.OilDrop };
        Ladle = new(this, Vessels.Ladle, Vessels.LadleSoup, 10, -360, 170) { From = Pot, Liquid = Liquid.Thick(Palette.Honey), Above = 200 };
        Steam = new(game.Bowl, Sprays.Steam, y: 110, order: 6);
        ComeLater(Stove, Tomato, Carrot, Onion, Capsicum, Salt, Ladle);
    }

    Choppable Vegetable(int number, Picture whole, Picture slice, float width) =>
        new(this, whole, slice, Pot, (number, 4), 200, -240, width, slices: 80) { Drops = Interface.WaterDrop };

    protected override async Task Steps()
    {
        Stand(pipkin: 800);
        Alongside(Game.Guest.Wave());
        await Stove.Enter();
        await Stove.TurnOn();
        Pot.IsHot = true;
        await Choppable.OneByOne([(Tomato, Voices.Tomato), (Carrot, Voices.Carrot), (Onion, Voices.Onion), (Capsicum, Voices.Pepper)], SteamUp);
        await Portion.OneByOne(Salt);
        Alongside(Game.Pipkin.Jump());
        await Mixing.Tool.PopUp();
        Game.Window.Draw(290, -25, Sketch.Frog);
        await Mixing.Mix(words: Voices.StirIt);
        Cheer(Pot);
        Alongside(Mixing.Tool.Leave());
        await Fetch(480, -300);
        await Ladle.Enter();
        await Ladle.EmptiedOn([Game.Bowl], _ => Game.Soup.Rise(0.8f));
        Steam.Flows = true;
        Alongside(Ladle.Leave());
        Alongside(Stove.Leave());
        await Game.Garnish.Float();
        Game.Guest.Cheer();
        Cheer(Dish);
    }

    /// <summary>The more is in the pot, the less is seen of the rain, and the more of Pipkin's portrait.</summary>
    void SteamUp(int vegetables)
    {
        var (mist, sketch) = looks[vegetables - 1];
        Game.Pipkin.Cheer();
        Game.Window.SteamUp(mist);
        Game.Window.Draw(-290, -25, sketch);
    }
}
