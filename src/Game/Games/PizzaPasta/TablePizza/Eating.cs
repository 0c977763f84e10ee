namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The last one brings the wheel, which is a pony, too. Two cuts, and then the child eats as it likes. What drops off meanwhile, a pony or a friend snaps up.</summary>
sealed class Eating(TablePizzaGame game) : PonyTable(game, Palette.Orange, Backgrounds.Paddock)
{
    const int Enough = 8;
    static readonly Picture[] droppings = [Vegetables.MushroomSlice, Vegetables.OliveBlackRing, Vegetables.CapsicumRedSlice, Pantry.SugarCube];
    int bites;

    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        var wheel = new CutterWheel(this, -830, -190);
        _ = new Image(wheel, Pony.Head(Palette.Orange), 12, 0.5f * wheel.Height, 120) { LetsPressesThrough = true };
        Serve(0, -275, scale: 1.1f);
        Stand(pipkin: -470, guest: 400);             // the wheel has a long neck, and so has the table
        await TrotIn();
        await Game.Pie.IsCutWith(wheel);
        var party = new Rodeo(Game) { IsVisible = false };
        await Edible.Eaten([.. Game.Pie.FallApart().Select(quarter => new Edible(this, quarter, mouth: 100) { Crumb = Palette.Butter })], Bitten, Enough);
        await TrotOff();
        Game.Treat = party;
    }

    void Bitten()
    {
        var crumb = new Image(this, droppings[bites % droppings.Length], width: 100 + 8 * Math.Min(bites, Enough), order: 9)
        {
            Position = ToLocal(Game.Loop.Pointer.Place), LetsPressesThrough = true,
        };
        Alongside((bites++ % 3) switch { 0 => Game.Guest.Taste(crumb), 1 => Game.Feed(crumb), _ => Game.Pipkin.Taste(crumb) });
        if (bites == Enough) Play(Effects.NoseTrumpet, speed: 0.7f, delay: 0.6f);
    }
}
