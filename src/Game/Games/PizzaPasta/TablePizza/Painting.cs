namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The fourth one brings a pony for the child: a wooden spoon. Two spoonfuls of sauce are poured, and it gallops over them until the dough is flat and red.</summary>
sealed class Painting(TablePizzaGame game) : PonyTable(game, Palette.Leaf, Pictures.Tulips)
{
    static readonly Picture hobbyHorse = new Collage("wooden-spoon", new(400, 800), (Vessels.WoodenSpoon, 0, -96, 276), (Pony.Head(Palette.Leaf), 25, 185, 240));

    protected internal override View View => High;

    protected override async Task Steps()
    {
        var sauce = new Vessel(this, Ware.SmallBowlWhite, -750, -160, 320);
        sauce.Heap(Simmering.Sauce, 0.95f).Stand();
        var spoon = new Spoon(this, Vessels.TableSpoon, Vessels.TableSpoonSauce, -760, -400, 120, order: 8) { From = sauce };
        var horse = new Item(this, hobbyHorse, 750, -270, 210, order: 8) { Lies = Item.Lying, WorkingEnd = new(0, -150) };
        var prints = new Hoofprints(Game.Pie, spoon);
        ComeLater(horse);                            // nobody needs it before there is enough to spread
        Game.Pie.Base.Scale = new(Hoofprints.Small);
        Serve(0, -195, scale: 1.25f);
        Stand(pipkin: -590, guest: 390);             // the horse needs room
        Game.Graze();
        await TrotIn();
        for (var spoonful = 0; spoonful < 2; spoonful++)
        {
            await spoon.Dip(sauce);
            await Any(OneOf<Thing>([spoon]).LetGoOn(Dish), spoon.PulledOut(), OneOf<Thing>([Dish, sauce]).Pressed().TakesBack()).Saying(Voices.Sauce);
            await prints.Takes();
        }
        Alongside(horse.Enter());
        await horse.DroppedOn(Dish).Saying(Voices.SpreadIt);
        Leave(spoon, sauce);
        horse.PutOn(Dish);
        Play(Effects.NoseTrumpet, speed: 1.8f);
        await OneOf<Thing>([horse, Dish]).HeldFor(2.5f, filling: part => prints.Gallop(horse, part)).Saying(Voices.SpreadIt);
        prints.Remove();
        horse.Leave();
        Cheer(Dish);
        await TrotOff();
    }
}
