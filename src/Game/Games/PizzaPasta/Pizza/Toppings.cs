namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>Four heaps of cheese, then what was cut and some more, three pieces of it wherever the child wants them. There was pepper on it: the fox adds more of the same.</summary>
sealed class Toppings : Panel
{
    const int Enough = 3, All = 13;
    const float Size = 145;
    static readonly Picture[] kinds =
        [Chopping.Capsicum.Slice, Chopping.Chili.Slice, Vegetables.TomatoSlice, Vegetables.CarrotSlice, Vegetables.MushroomSlice, Vegetables.OliveBlackRing, Pictures.ChickenStrip];
    /// <summary>They hang from the ceiling like garlic.</summary>
    static readonly TrayLook garland = new(Pictures.Garland, 1300, Open: new(0, 485), Shut: new(0, 900), Size: 140,
        [.. Enumerable.Range(-3, kinds.Length).Select(static i => new Vector2(165 * i, 7 * i * i - 142))]);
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
        Tray = new(this, kinds, garland) { Chosen = _ => Swing(2) };
        ComeLater(Grater, Block);
    }

    protected override async Task Steps()
    {
        Serve(0, -270);
        Stand(pipkin: -660);
        Alongside(Pizza.Lean(x: 330));
        await Enter(Block, Grater);
        await Grater.Grates(Block, Dish, Pizza.Pie.Strew);
        Stand(guest: 730);
        await Pizza.Pie.CoverWithCheese();
        Cheer(Dish);
        await Tray.Decorate(Garnish, Enough);
        await Until(() => !Game.Loop.Pointer.IsDown);                  // who has one more in its hand may lay it
        await Game.Guest.Sneeze();
        Swing(5);
        var laid = Pizza.Pie.Cheese.Children.OfType<Bit>().Take(All).ToArray();
        foreach (var bit in laid) Pizza.Pie.Take(bit.Place);
        var taken = Tray.Choices.Where(choice => laid.Any(bit => bit.Picture == choice.Picture)).ToArray();
        await Task.WhenAll(Enumerable.Range(0, All - laid.Length).Select(i => Blow(taken[i % taken.Length], delay: 0.05f * i)));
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

    void Swing(float degrees) => Tray.Wobble(degrees, 0.8f);

    /// <summary>Off the rope it flies, and comes down where there is room for it.</summary>
    async Task Blow(TrayChoice choice, float delay)
    {
        var cheese = Pizza.Pie.Cheese;
        var place = Pizza.Pie.Take(choice.Place);
        var start = cheese.ToLocal(choice.Place);
        var bit = new Bit(cheese, choice.Picture, start.X, start.Y, choice.Picture.WidthIn(Size), order: 10) { IsOnTop = true };
        Alongside(bit.TurnTo(360, 0.7f, delay, Ease.Linear));
        await bit.JumpTo(place, 300, 0.7f, delay);
        bit.IsOnTop = false;
        await Garnish.Add(bit);
        bit.Order = 0;                               // what the child has laid stays on top
    }
}
