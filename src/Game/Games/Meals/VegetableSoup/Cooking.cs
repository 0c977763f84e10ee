namespace Pipkin.Games.Meals.VegetableSoup;

/// <summary>Four vegetables dive into the pot, salt and a spoon follow, and a ladle fills the bowl. Meanwhile the window steams up.</summary>
sealed class Cooking(VegetableSoupGame game) : Panel<VegetableSoupGame>(game)
{
    static readonly (float Mist, Vector2[][] Sketch)[] looks = [(0.5f, []), (0.9f, Sketch.Smile), (0.95f, Sketch.Ears), (1, Sketch.Hat)];

    protected override async Task Steps()
    {
        var stove = new Stove(this, -500, -240);
        var pot = new Pot(stove, ware: Ware.Pot.In(Palette.Leaf));
        pot.Fill(Palette.Sky).StandAt(1);
        var tomato = Vegetable(0, Vegetables.Tomato, Vegetables.TomatoSlice, 250);
        var carrot = Vegetable(1, Vegetables.Carrot, Vegetables.CarrotSlice, 320);
        var onion = Vegetable(2, Vegetables.Onion, Vegetables.OnionSlice, 240);
        var capsicum = Vegetable(3, Vegetables.CapsicumGreen, Vegetables.CapsicumGreenSlice, 240);
        var salt = new Portion(this, Ingredient.Salt, pot, 200, -240);
        var mixing = new Mixing(this, MixingTool.Spoon, pot, 100, -210, pot.Fill(Palette.Butter), pot.Fill(Palette.Honey)) { Splash = Interface.OilDrop };
        var ladle = new Spoon(this, Vessels.Ladle, Vessels.LadleSoup, 10, -360, 170) { Liquid = Liquid.Thick(Palette.Honey), Above = 200 };
        var steam = new Particles(Game.Bowl.Inside, Sprays.Steam, y: 110, order: Layers.Falling);       // as long as there is soup
        ComeLater(stove, tomato, carrot, onion, capsicum, salt, ladle);
        Stand(pipkin: 800);
        Alongside(Game.Guest.Wave());
        await stove.Enter();
        await stove.TurnOn();
        pot.IsHot = true;
        await Choppable.OneByOne([(tomato, Voices.Tomato), (carrot, Voices.Carrot), (onion, Voices.Onion), (capsicum, Voices.Pepper)], SteamUp);
        await Portion.OneByOne(salt);
        Alongside(Game.Pipkin.Jump());
        await mixing.Tool.PopUp();
        Game.Window.Draw(290, -25, Game.Window.IsDrawnOn ? Sketch.Frame : Sketch.Frog);
        await mixing.Mix(words: Voices.StirIt);
        Cheer(pot);
        mixing.Tool.Leave();
        await Fetch(480, -300);
        await ladle.Enter();
        await ladle.Dip(pot);                        // who goes on stirring doesn't pour
        await ladle.EmptiedOn([Game.Bowl], _ => Game.Soup.Rise(0.8f));
        steam.Flows = true;
        ladle.Leave();
        stove.Leave();
        await Game.Garnish.Float();
        Game.Guest.Cheer();
        Cheer(Dish);

        Choppable Vegetable(int number, Picture whole, Picture slice, float width) =>
            new(this, whole, slice, pot, (number, 4), 200, -240, width, slices: 80) { Drops = Interface.WaterDrop };
    }

    /// <summary>The more is in the pot, the less is seen of the rain, and the more of Pipkin's portrait.</summary>
    void SteamUp(int vegetables)
    {
        var (mist, sketch) = looks[vegetables - 1];
        Game.Pipkin.Cheer();
        Game.Window.SteamUp(mist);
        Game.Window.Draw(-290, -25, sketch);
        if (vegetables == 2) Alongside(Game.Window.ShowHow());
    }
}
