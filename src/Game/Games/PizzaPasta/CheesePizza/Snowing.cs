namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>The dough is rolled, sauce runs over it, and then it snows exactly where the child grates.</summary>
sealed class Snowing : Panel
{
    readonly CheesePizzaGame game;
    readonly Tool Pin;
    readonly Vessel SauceBowl;
    readonly Grater Grater;
    readonly Item Cheese;
    readonly Snowdrift Drift;

    public Snowing(CheesePizzaGame game) : base(game)
    {
        this.game = game;
        Pin = new(this, Craft.Rolling, 620, -80);
        SauceBowl = new(this, Ware.BowlYellow, 700, -230, 360);
        SauceBowl.Holds(Palette.Red).StandAt(1);
        Grater = new(this, 640, -200, Pictures.Flake);
        Cheese = new(this, Pantry.CheeseWedge, -680, -290, 240, order: 7);
        Drift = new(this, game.Guest);
        Wait(Pin, SauceBowl, Grater, Cheese);
    }

    protected override async Task Steps()
    {
        var pie = game.Pie;
        Alongside(Game.Pipkin.SlideTo(x: -430));
        Alongside(Game.Guest.SlideTo(x: 400));
        await Fetch(0, -285);
        await Pin.Enter();
        await Pin.WorkOn(pie.Base);
        await Pin.Leave();
        Cheer(Dish);
        await SauceBowl.Enter();
        await SauceBowl.DroppedOn(Dish).Saying(Voices.Sauce);
        await SauceBowl.PourOnto(pie.Sauce, Liquid.Thick(Palette.Red), seconds: 1.6f);
        await SauceBowl.Leave();
        await Grater.Enter();
        (pie.Cheese.IsVisible, pie.Cheese.Opacity) = (true, 0);
        await Grater.Grates(Cheese, Dish, part => pie.Cheese.Opacity = Drift.Part = part, Snow);
        Cheer(Dish);
        await Drift.EatFree();
        await Next();
    }

    void Snow(bool isRubbed)
    {
        Drift.Snows = isRubbed;
        if (isRubbed) Game.Guest.OpenMouth(2);
    }
}
