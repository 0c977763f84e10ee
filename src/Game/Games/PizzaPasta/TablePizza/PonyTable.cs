namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>One of the eight tables. It brings what the next step needs, and gets a lump of sugar for it.</summary>
abstract class PonyTable : Panel<TablePizzaGame>
{
    protected PonyTable(TablePizzaGame game, Palette cloth) : base(game) => Pony = new(this, cloth);

    protected Pony Pony { get; }

    protected internal override bool EndsBehindCurtain => false;

    protected Task TrotIn() => Pony.TrotIn();

    /// <summary>Its work is done. It goes when the child does, and waits behind the customer.</summary>
    protected async Task TrotOff()
    {
        Pony.WakeUp();
        Alongside(Game.Reward(Pony));
        await Next();
        await Pony.TrotOff();
        Game.Follow(Pony.Mane);
    }
}
