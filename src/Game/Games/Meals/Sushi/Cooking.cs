namespace Pipkin.Games.Meals.Sushi;

/// <summary>Rice is cooked, and drained spoon by spoon.</summary>
sealed class Cooking : Panel
{
    readonly PandaRoll PandaRoll;
    readonly Stove Stove;
    readonly Pot Pot;
    readonly Portion Rice, Water;
    readonly Content Cooked, Strained, Caught;
    readonly Vessel Below, Colander;
    readonly Particles Drops;
    readonly Spoon Spoon;

    public Cooking(SushiGame game) : base(game)
    {
        PandaRoll = game.PandaRoll;
        Stove = new(this, -330, -250);
        Pot = new(Stove);
        Rice = new(this, Ingredient.RiceBowl, Pot, 480, -260);
        Water = new(this, Ingredient.Water, Pot, 480, -270);
        Cooked = Pot.Holds(Pantry.RiceHeapCooked, 1);
        Below = new(this, Ware.BowlYellow, 470, -335, 450);
        Colander = new(this, Ware.Colander, 470, -135, 480);
        Drops = new(this, Sprays.Dripping(Interface.WaterDrop), 470, -250);
        Strained = Colander.Holds(Pantry.RiceHeapCooked, 0.95f);
        Caught = Below.Holds(Palette.Sky);
        Spoon = Spoonfuls.SpoonOn(this, 60, -260);
        Wait(Stove, Rice, Water, Below, Colander, Spoon);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 130));
        Alongside(Game.Guest.Enter());
        await Stove.Enter();
        await Portion.OneByOne(Rice, Water);
        await Stove.TurnedOn();
        Alongside(Cooked.Rise(5));
        await Pot.Cook(5);
        await Stove.TurnOff();
        Cheer(Pot);
        Pot.PutOn(this);
        Alongside(Stove.Leave());
        await Pot.MoveTo(-400, -230);
        await Enter(Below, Colander, Spoon);
        for (var spoonful = 1; spoonful <= Spoonfuls.All; spoonful++) await Drain(spoonful);
        Alongside(Leave(Pot, Below, Spoon));
        Alongside(Colander.ScaleTo(1.3f));
        await Colander.MoveTo(0, -220);
        Alongside(PandaRoll.Collect(Pantry.RiceHeapCooked, Colander.Place));
        await Next();
    }

    async Task Drain(int spoonful)
    {
        var part = spoonful / (float)Spoonfuls.All;
        await Spoon.Scoop(spoonful, Pot, Cooked);
        await Spoon.EmptiedOn([Colander], async _ =>
        {
            Drops.Flows = true;
            Game.Play(Effects.PourWater);
            Alongside(Caught.Rise(0.8f, part));
            await Strained.Rise(0.8f, part);
            Drops.Flows = false;
        }, Voices.PutItIn);
    }
}
