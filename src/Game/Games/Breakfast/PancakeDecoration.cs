namespace Pipkin.Games.Breakfast;

/// <summary>A pancake on its plate: sauce, cream and sprinkles from above, and small things in each game's own way.</summary>
abstract class PancakeDecoration : Panel
{
    const int Enough = 5;
    static readonly (float X, float Y)[] places = [(-200, 95), (200, 95), (-135, 140), (135, 140), (-50, 155), (50, 155), (-145, 55), (145, 55), (-55, 40), (55, 40)];
    readonly Tray upper;

    /// <param name="poured">Two sauces, two creams, and two things to strew.</param>
    protected PancakeDecoration(Game game, Picture[] poured, TrayLook upper) : base(game)
    {
        Toppings = new(Dish, 86, places) { Ground = (new(0, 103), new(200, 56)), Lands = Lands };
        this.upper = new(this, poured, upper);
    }

    /// <summary>There is so much on it that everybody takes large bites.</summary>
    public static Tasting Taste(Thing dish) => new Nibbling(dish, dish.Children.Where(static part => part is not Shadow), crumb: Palette.Cream, mouthful: 85);

    protected Garnish Toppings { get; }

    protected override async Task Steps()
    {
        var top = Pancake.Order;
        Layer[] layers = [new(Dish, 0, 30, 340, order: top + 1) { Sticks = true }, new(Dish, 0, 160, 190, order: top + 3), new(Dish, 0, 32, 400, order: top + 2) { Sticks = true }];
        await Arrive();
        upper.Open();
        var served = 0;
        using (upper.StaysInReach(choice => { served++; return Serve(choice, layers[choice.Index / 2]); }))
        {
            await Offer(Enough, () => served);
            await Next(withCamera: true);
        }
        upper.Close();
        await PutAway();
    }

    // White sugar can't be seen on a white tray: its bowl stands there.
    static async Task Serve(TrayChoice choice, Layer layer)
    {
        var look = choice.Picture == Pantry.SugarBowl ? Sweets.CakeSugar : choice.Picture;
        (await choice.FlyTo(layer.Parent!, layer.Spot, layer.Room, layer.Order, look)).Remove();
        layer.Wear(look);
    }

    protected abstract Image Pancake { get; }
    /// <summary>The pancake comes to the table.</summary>
    protected abstract Task Arrive();
    /// <summary>The child lays small things on it, until there are enough with the others, and as long as it likes.</summary>
    protected abstract Task Offer(int enough, Func<int> others);
    /// <summary>They go.</summary>
    protected abstract Task PutAway();
    /// <summary>What happens when a topping has come to lie on it.</summary>
    protected virtual void Lands(Bit topping) { }
}
