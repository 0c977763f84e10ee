namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>The dough is rolled, sauce runs over it, and then it snows exactly where the child grates.</summary>
sealed class Snowing : Panel
{
    readonly CheesePizzaGame game;
    readonly Tool Pin;
    readonly Vessel SauceBowl;
    readonly Item Cheese, Grater;
    readonly Snowdrift Drift;
    readonly Particles Flakes;

    public Snowing(CheesePizzaGame game) : base(game)
    {
        this.game = game;
        Pin = new(this, Craft.Rolling, 620, -80);
        SauceBowl = new(this, Ware.BowlYellow, 700, -230, 360);
        SauceBowl.Holds(Palette.Red).StandAt(1);
        Grater = new(this, Vessels.Grater, 640, -200, 220, order: 6);
        Cheese = new(this, Pantry.CheeseWedge, -680, -290, 240, order: 7);
        Drift = new(this, game.Guest);
        Flakes = new(this, Sprays.Falling(Pictures.Flake), order: Layers.Controls);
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
        await Enter(Grater, Cheese);
        await Grater.DroppedOn(Dish).Saying(Voices.GrateIt);
        await Grater.MoveTo(0, 40, 0.3f);
        Game.Guest.OpenMouth(2);
        (pie.Cheese.IsVisible, pie.Cheese.Opacity) = (true, 0);
        await Cheese.RubbedOn(Grater, 4200, filling: Fall, doing: isRubbed => Drift.Snows = Flakes.Flows = isRubbed).Saying(Voices.GrateIt);
        Alongside(Leave(Grater, Cheese));
        Cheer(Dish);
        await Drift.EatFree();
        await Next();
    }

    void Fall(float part)
    {
        (game.Pie.Cheese.Opacity, Drift.Part) = (part, part);
        Cheese.Scale = new(1 - 0.5f * part);
        Flakes.Position = Grater.Position - new Vector2(0, 100);
    }
}
