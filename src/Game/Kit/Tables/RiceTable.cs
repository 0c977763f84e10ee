/*
 * Plays a cooking scene in two halves: rice and water go into a pot on the stove and cook, then
 * the cooked rice is moved by spoon into a colander with a bowl under it. The constructor lays
 * everything out, and Steps brings it on, stove first, the draining things later. The cooked heap
 * links the halves: Steps lets it rise, and Drain scoops from it. Derived tables add to it through
 * Simmer, started alongside the cooking, and Finish, awaited once the colander stands alone in the
 * middle.
 */
namespace Pipkin.Kit;

/// <summary>A stove and a colander: rice is cooked, and drained spoon by spoon.</summary>
public abstract class RiceTable : Panel
{
    readonly Stove stove;
    readonly Pot pot;
    readonly Portion rice, water;
    readonly Content cooked, strained, caught;
    readonly Vessel below;
    readonly Particles drops;

    protected RiceTable(Game game) : base(game)
    {
        stove = new(this, -330, -250);
        pot = new(stove);
        rice = new(this, Ingredient.RiceBowl, pot, 480, -260);
        water = new(this, Ingredient.Water, pot, 480, -270);
        cooked = pot.Holds(Pantry.RiceHeapCooked, 1);
        below = new(this, Ware.BowlYellow, 470, -335, 450);
        Colander = new(this, Ware.Colander, 470, -135, 480);
        drops = new(this, Sprays.Dripping(Interface.WaterDrop), 470, -250);
        strained = Colander.Holds(Pantry.RiceHeapCooked, 0.95f);
        caught = below.Holds(Palette.Sky);
        Spoon = Spoonfuls.SpoonOn(this, 60, -260);
        // The pot is not listed, as it sits on the stove and comes in with it.
        Wait(stove, rice, water, below, Colander, Spoon);
    }

    /// <summary>At last all the rice is in it.</summary>
    protected Vessel Colander { get; }
    protected Spoon Spoon { get; }

    protected override async Task Steps()
    {
        await stove.Enter();
        await Portion.OneByOne(rice, water);
        await stove.TurnedOn();
        // The cooked heap rises in the same time as the raw rice fades, so one seems to turn into
        // the other.
        Alongside(cooked.Rise(Machine.Seconds));
        Alongside(rice.Placed.FadeTo(0, Machine.Seconds));
        Alongside(Simmer(pot));
        await pot.Cook();
        await stove.TurnOff();
        Cheer(pot);
        // Must come before the stove leaves, or the pot would go with it.
        pot.PutOn(this);
        Alongside(stove.Leave());
        Alongside(pot.MoveTo(-400, -230));
        await Enter(below, Colander, Spoon);
        for (var spoonful = 1; spoonful <= Spoonfuls.All; spoonful++) await Drain(spoonful);
        Alongside(Leave(pot, below, Spoon));
        Alongside(Colander.ScaleTo(1.3f));
        await Colander.MoveTo(0, -220);
        await Finish();
        await Next();
    }

    /// <summary>What happens while the rice cooks.</summary>
    protected virtual Task Simmer(Vessel pot) => Task.CompletedTask;
    /// <summary>Where the rice goes.</summary>
    protected virtual Task Finish() => Task.CompletedTask;

    async Task Drain(int spoonful)
    {
        // The share drained after this spoonful: with four in all, 0.25, 0.5, 0.75 and 1. Without
        // the cast, whole-number division would give 0 until the last.
        var part = spoonful / (float)Spoonfuls.All;
        await Spoon.Scoop(spoonful, pot, cooked);
        await Spoon.EmptiedOn([Colander], async _ =>
        {
            drops.Flows = true;
            Game.Play(Effects.PourWater);
            // Water and rice rise together for 0.8 seconds; the drops stop once the rice is up.
            Alongside(caught.Rise(0.8f, part));
            await strained.Rise(0.8f, part);
            drops.Flows = false;
        }, Voices.PutItIn);
    }
}
