namespace Pipkin.Games.Breakfast;

/// <summary>A pancake on its plate: sauce, cream and sprinkles from the upper tray, and stickers that never run dry from the lower one.</summary>
abstract class PancakeDecoration : Panel
{
    const int Enough = 5;
    static readonly Picture[] poured =
        [Pantry.ChocolateDrizzle, Pantry.StrawberrySyrupDrizzle, Sweets.CreamSwirlWhite, Sweets.CreamSwirlPink, Sweets.CakeSprinkles, Sweets.CakeSugar];
    static readonly Picture[] toppings =
        [Sweets.Strawberry, Sweets.BananaSlice, Sweets.Blueberry, Sweets.KiwiSlice, Sweets.Raspberry, Sweets.MintLeaf, Sweets.MacaronPink];
    readonly Tray Upper, Lower;

    protected PancakeDecoration(Game game) : base(game)
    {
        Toppings = new(Dish, 96) { Aim = () => Pancake, Lands = Lands };
        Upper = new(this, poured, size: 110);
        Lower = new(this, toppings, y: -440, size: 96);
    }

    protected Garnish Toppings { get; }

    protected override async Task Steps()
    {
        Layer[] layers = [new(Dish, 0, 92, 430, order: 2), new(Dish, 0, 160, 190, order: 4), new(Dish, 0, 90, 400, order: 3)];
        await Arrive();
        Alongside(Upper.Open());
        using (Upper.StaysInReach(choice => choice.FlyTo(layers[choice.Index / 2])))
        {
            await Lower.Decorate(Toppings, Enough);
            await Next(withCamera: true);
        }
        Alongside(Upper.Close());
        await Lower.Close();
    }

    protected abstract Image Pancake { get; }
    /// <summary>The pancake comes to the table.</summary>
    protected abstract Task Arrive();
    /// <summary>What happens when a topping has come to lie on it.</summary>
    protected virtual void Lands(Bit topping) { }
}
