namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>Four heaps of cheese, then what was cut and some more, wherever the child wants it. There was pepper on it: the fox adds the rest.</summary>
sealed class Toppings : Panel
{
    const float Size = 118;
    static readonly Picture[] kinds =
        [Chopping.Capsicum.Slice, Chopping.Chili.Slice, Vegetables.TomatoSlice, Vegetables.CarrotSlice, Vegetables.MushroomSlice, Vegetables.OliveBlackRing, Pictures.ChickenStrip];
    readonly PizzaGame Pizza;
    readonly Grater Grater;
    readonly Item Block;
    readonly Garnish Garnish;
    readonly Tray Tray;

    public Toppings(PizzaGame game) : base(game)
    {
        (Pizza, IsFollowedByBreak) = (game, false);
        Grater = new(this, 560, -230, Pantry.CheeseGrated);
        Block = new(this, Pantry.CheeseWedge, 780, -330, 250, order: 7);
        Garnish = new(game.Pie.Cheese, Size);
        Tray = new(this, kinds, size: 100);
        Wait(Grater, Block);
    }

    protected override async Task Steps()
    {
        Serve(0, -270);
        Alongside(Game.Pipkin.SlideTo(x: -660));
        Alongside(Pizza.Lean(x: 330));
        await Enter(Block, Grater);
        await Grater.Grates(Block, Dish, Pizza.Pie.Strew);
        Alongside(Game.Guest.SlideTo(x: 730));
        await Pizza.Pie.CoverWithCheese();
        Cheer(Dish);
        await Tray.Decorate(Garnish, enough: 6);
        await Game.Guest.Sneeze();
        var blown = Tray.Choices.Select(One).ToArray();
        await Task.WhenAll(blown.Zip(Tray.Choices, Blow));
        await Next();
    }

    // Each slice will show what lies on the pizza, and not what lies on its cheese.
    protected internal override void TidyUp()
    {
        foreach (var bit in Pizza.Pie.Cheese.Children.OfType<Bit>().ToArray())
        {
            bit.PutOn(Pizza.Pie);
            bit.Order += 10;
        }
    }

    /// <summary>One more of these, where there is room for it.</summary>
    Bit One(TrayChoice choice)
    {
        var cheese = Pizza.Pie.Cheese;
        var place = cheese.ToLocal(cheese.FreePlace(Game.Loop.Random));
        return new(cheese, choice.Picture, place.X, place.Y, choice.Picture.WidthIn(Size), order: 10);
    }

    /// <summary>Off the tray it flies, and comes down there.</summary>
    async Task Blow(Bit bit, TrayChoice from)
    {
        var place = bit.Position;
        (bit.Position, bit.IsOnTop) = (bit.Parent!.ToLocal(from.Place), true);
        Alongside(bit.TurnTo(360, 0.8f, ease: Ease.Linear));
        await bit.JumpTo(place, 300, 0.8f);
        bit.IsOnTop = false;
        await Garnish.Add(bit);
    }
}
