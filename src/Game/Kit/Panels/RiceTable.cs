namespace Pipkin.Kit;

/// <summary>A stove and a colander: rice is cooked, and drained in three parts.</summary>
public abstract class RiceTable : Panel
{
    readonly int side;
    readonly Stove stove;
    readonly Pot pot;
    readonly Portion rice, water;
    readonly Content cooked, strained;
    readonly Strainer strainer;
    readonly Particles drops;

    /// <param name="side">Where the stove stands: -1 is left. All else is on the other one.</param>
    protected RiceTable(Game game, int side = -1) : base(game)
    {
        this.side = side;
        stove = new(this, 330 * side, -250);
        pot = new(stove);
        rice = new(this, Ingredient.RiceBowl, pot, -480 * side, -260);
        water = new(this, Ingredient.Water, pot, -480 * side, -270);
        cooked = pot.Heap(Pantry.RiceHeapCooked, 1);
        strainer = new(this, -470 * side, -250, Palette.Sky);
        drops = new(strainer.Bowl.Inside, Sprays.Dripping(Interface.WaterDrop), 0, -30);
        strained = Colander.Heap(Pantry.RiceHeapCooked, 0.95f);
        ComeLater(stove, rice, water, strainer.Bowl);
    }

    /// <summary>Rice and water.</summary>
    protected Portion[] Portions => [rice, water];
    /// <summary>At last all the rice is in it.</summary>
    protected Vessel Colander => strainer.Colander;

    protected override async Task Steps()
    {
        await stove.Enter();
        if (IsLitFirst) await stove.TurnedOn();
        await using (stove.StaysInReach()) await Portion.OneByOne(Portions);
        if (!stove.IsOn) await stove.TurnedOn();
        Alongside(cooked.Rise(Machine.Seconds));
        rice.Placed.FadeTo(0, Machine.Seconds);
        Alongside(Simmer(pot));
        Alongside(strainer.Bowl.Enter());
        await pot.Cook();
        Alongside(stove.TurnOff());
        Cheer(pot);
        pot.PutOn(this);
        stove.Leave();
        pot.MoveTo(400 * side, -230);
        for (var helping = 1; helping <= Spoonfuls.All; helping++) await Take(helping, pot, cooked);
        strainer.LiftOut();
        Leave(pot, strainer.Bowl);
        await Colander.MoveTo(Served, -220, scale: 1.3f);
        await Finish();
        await Next();
    }

    /// <summary>Whether the fire burns before there is anything in the pot.</summary>
    protected virtual bool IsLitFirst => false;
    /// <summary>Where the colander stands at last, from the middle to the right.</summary>
    protected virtual float Served => 0;
    /// <summary>What happens while the rice cooks.</summary>
    protected virtual Task Simmer(Vessel pot) => Task.CompletedTask;
    /// <summary>How the next helping gets out of the pot and into the colander.</summary>
    protected abstract Task Take(int helping, Vessel pot, Content cooked);
    /// <summary>Where the rice goes.</summary>
    protected virtual Task Finish() => Task.CompletedTask;

    /// <summary>It is there, and drips.</summary>
    protected async Task Drain(int helping)
    {
        const float seconds = 0.5f;
        var part = helping / (float)Spoonfuls.All;
        drops.Flows = true;
        Play(Effects.PourWater);
        Alongside(strainer.Caught.Rise(seconds, 0.6f * part));
        await strained.Rise(seconds, part);
        drops.Flows = false;
    }
}
