namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>One of the eight tables. It brings what the next step needs, and gets a lump of sugar for it.</summary>
abstract class PonyTable : Panel<TablePizzaGame>
{
    readonly Palette cloth;
    readonly Pony pony;

    protected PonyTable(TablePizzaGame game, Palette cloth) : base(game) => (this.cloth, pony) = (cloth, new(this, cloth));

    protected internal override bool EndsBehindCurtain => false;

    protected async Task TrotIn()
    {
        await pony.TrotIn();
        pony.AnswersTouches();
    }

    /// <summary>Its work is done. It goes when the child does, and waits behind the customer.</summary>
    protected async Task TrotOff()
    {
        Alongside(Game.Reward(pony));
        await Next();
        await pony.TrotOff();
        Game.Follow(cloth);
    }
}
