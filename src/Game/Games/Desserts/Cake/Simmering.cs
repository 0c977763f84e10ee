namespace Pipkin.Games.Desserts.Cake;

/// <summary>Fruit that the child likes, water and sugar are cooked until they are a cream.</summary>
sealed class Simmering : Panel
{
    static readonly Ingredient sugar = Ingredient.Sugar with { Emptied = null, Flow = new Spooned(Vessels.TableSpoonSugar, Pantry.SugarGrains) };
    readonly CakeGame game;
    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Portion Water, Sugar;
    readonly Tray Fruits;
    readonly Item Plate;
    readonly Image Heap;

    public Simmering(CakeGame game) : base(game)
    {
        this.game = game;
        Stove = new(this, -420, -225) { Scale = new(1.1f) };
        Pan = new(Stove, y: 115, ware: Ware.Saucepan);
        Water = new(this, Ingredient.LittleWater, Pan, 120, -265);
        Sugar = new(this, sugar, Pan, 130, -265);
        Fruits = new(this, [.. Fruit.All.Select(static fruit => fruit.Heap)]);
        Fruits.Lock(last: 1);
        Plate = new(this, Vessels.PlateYellow, 560, -330, 460);
        Heap = new(Plate, Sweets.StrawberryChopped, 0, 80, 250, order: 1);
        Wait(Stove, Water, Sugar, Plate);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 250));
        Alongside(Game.Guest.SlideTo(x: 580));
        await Stove.Enter();
        var fruit = await Fruits.TryOn(Bring);
        await Task.WhenAll(Portion.OneByOne(Water), HeatUp(), TipIn(fruit));
        await Portion.OneByOne(Sugar);
        await new Mixing(this, MixingTool.Spoon, Pan, 300, -200, Pan.Holds(Pantry.OilPuddle.Recoloured(Palette.Butter, game.Fruit.Colour), 0.95f)).Run(5, Voices.StirIt);
        Alongside(Stove.TurnOff());
        Cheer(Pan);
        await Next();
    }

    async Task HeatUp()
    {
        await Stove.TurnedOn();
        Pan.IsHot = true;
    }

    /// <summary>Until then the child may change its mind.</summary>
    async Task TipIn(Trying fruit)
    {
        await Plate.DroppedOn(Pan).Saying(game.Fruit.Name).Quietly();
        await fruit.End();
        Alongside(Heap.ScaleTo(0, 1.2f, delay: 0.5f));
        await Plate.TipOnto(Pan.Holds(game.Fruit.Heap, 0.6f), game.Fruit.Piece);
        await Plate.Leave();
    }

    Task Bring(TrayChoice fruit)
    {
        game.Fruit = Fruit.All[fruit.Index];
        Heap.Picture = game.Fruit.Heap;
        return Plate.PopUpAnew();
    }
}
