namespace Pipkin.Games.Desserts.Cake;

/// <summary>Fruit that the child likes, water and sugar are cooked until they are a cream.</summary>
sealed class Simmering : Panel
{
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
        Water = new(this, Ingredient.LittleWater, Pan, 430, -230);
        Sugar = new(this, Ingredient.Sugar, Pan, 430, -230);
        Fruits = new(this, [.. Fruit.All.Select(static fruit => fruit.Heap)]);
        Fruits.Choices[^1].Lock();
        Plate = new(this, Vessels.PlateYellow, 470, -320, 480);
        Heap = new(Plate, Sweets.StrawberryChopped, 0, 80, 250, order: 1);
        Wait(Stove, Water, Sugar, Plate);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 60));
        Alongside(Game.Guest.SlideTo(x: 480));
        await Stove.Enter();
        game.Fruit = await ChooseFruit();
        Heap.Picture = game.Fruit.Heap;
        await Portion.OneByOne(Water);
        await Stove.TurnedOn();
        Pan.IsHot = true;
        await Plate.Enter();
        await Plate.DroppedOn(Pan).Saying(game.Fruit.Name);
        Alongside(Heap.ScaleTo(0, 1.2f, delay: 0.5f));
        await Plate.TipOnto(Pan.Holds(game.Fruit.Heap, 0.6f), game.Fruit.Piece);
        await Plate.Leave();
        await Portion.OneByOne(Sugar);
        await new Mixing(this, MixingTool.Spoon, Pan, 420, -200, Pan.Holds(Pantry.OilPuddle.Recoloured(Palette.Butter, game.Fruit.Colour), 0.95f)).Run(5, Voices.StirIt);
        await Stove.TurnedOff();
        Cheer(Pan);
        await Next();
    }

    async Task<Fruit> ChooseFruit()
    {
        var choice = await Fruits.ChooseOpen(Game.App);
        return Fruit.All[choice.Index];
    }
}
