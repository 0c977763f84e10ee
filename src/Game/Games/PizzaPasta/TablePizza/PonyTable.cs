namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>One of the eight tables. It brings what the next step needs, and gets a lump of sugar for it.</summary>
abstract class PonyTable : Panel<TablePizzaGame>
{
    readonly Picture place;

    /// <param name="place">Where it stands: a table with legs gets about.</param>
    protected PonyTable(TablePizzaGame game, Palette mane, Picture place) : base(game) => (this.place, Pony) = (place, new(this, mane));

    /// <summary>From higher up, where a pizza is nearly round.</summary>
    protected static View High { get; } = new(95, new(1, 1.42f), 1);

    protected internal override View View => View.Nearer;

    protected Pony Pony { get; }

    protected internal override bool EndsBehindCurtain => false;

    protected Task TrotIn()
    {
        Game.SpreadGrass(Game.View);
        Game.WalkTo(place);
        return Pony.TrotIn();
    }

    /// <summary>Its work is done. It goes when the child does, and waits behind the dog.</summary>
    protected async Task TrotOff()
    {
        Pony.WakeUp();
        Alongside(Game.Reward(Pony));
        await Next();
        await Pony.TrotOff();
        Game.Follow(Pony.Mane);
    }
}
