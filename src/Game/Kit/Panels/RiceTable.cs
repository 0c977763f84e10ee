namespace Pipkin.Kit;

/// <summary>A stove and a colander: rice is cooked, and drained spoon by spoon.</summary>
public abstract class RiceTable : Panel
{
    readonly Stove stove;
    readonly Pot pot;
    readonly Portion rice, water;
    readonly Content cooked, strained;
    readonly Strainer strainer;
    readonly Particles drops;

    protected RiceTable(Game game) : base(game)
    {
        stove = new(this, -330, -250);
        pot = new(stove);
        rice = new(this, Ingredient.RiceBowl, pot, 480, -260);
        water = new(this, Ingredient.Water, pot, 480, -270);
        cooked = pot.Heap(Pantry.RiceHeapCooked, 1);
        strainer = new(this, 470, -250, Palette.Sky);
        drops = new(strainer.Bowl.Inside, Sprays.Dripping(Interface.WaterDrop), 0, -30);
        strained = Colander.Heap(Pantry.RiceHeapCooked, 0.95f);
        Spoon = Spoonfuls.SpoonOn(this, 25, -260);
        ComeLater(stove, rice, water, strainer.Bowl, Spoon);
    }

    /// <summary>At last all the rice is in it.</summary>
    protected Vessel Colander => strainer.Colander;
    protected Spoon Spoon { get; }

    protected override async Task Steps()
    {
        await stove.Enter();
        if (IsLitFirst) await stove.TurnedOn();
        await using (stove.StaysInReach()) await Portion.OneByOne(rice, water);
        if (!stove.IsOn) await stove.TurnedOn();
        Alongside(cooked.Rise(Machine.Seconds));
        rice.Placed.FadeTo(0, Machine.Seconds);
        Alongside(Simmer(pot));
        Alongside(Enter(strainer.Bowl, Spoon));
        await pot.Cook();
        Alongside(stove.TurnOff());
        Cheer(pot);
        pot.PutOn(this);
        stove.Leave();
        pot.MoveTo(-400, -230);
        for (var spoonful = 1; spoonful <= Spoonfuls.All; spoonful++) await Drain(spoonful);
        strainer.LiftOut();
        Leave(pot, strainer.Bowl, Spoon);
        Colander.ScaleTo(1.3f);
        await Colander.MoveTo(Served, -220);
        await Finish();
        await Next();
    }

    /// <summary>Whether the fire burns before there is anything in the pot.</summary>
    protected virtual bool IsLitFirst => false;
    /// <summary>Where the colander stands at last, from the middle to the right.</summary>
    protected virtual float Served => 0;
    /// <summary>What happens while the rice cooks.</summary>
    protected virtual Task Simmer(Vessel pot) => Task.CompletedTask;
    /// <summary>What happens beside each spoonful that is drained, told its number.</summary>
    protected virtual Task Drained(int spoonful) => Task.CompletedTask;
    /// <summary>Where the rice goes.</summary>
    protected virtual Task Finish() => Task.CompletedTask;

    async Task Drain(int spoonful)
    {
        var part = spoonful / (float)Spoonfuls.All;
        Alongside(Spoon.Scoop(spoonful, pot, cooked));
        await Spoon.EmptiedOn([Colander], async _ =>
        {
            drops.Flows = true;
            Play(Effects.PourWater);
            Alongside(strainer.Caught.Rise(0.8f, 0.6f * part));
            Alongside(Drained(spoonful));
            await strained.Rise(0.8f, part);
            drops.Flows = false;
        }, Voices.PutItIn);
    }
}
