namespace Pipkin.Games.Desserts.Cake;

/// <summary>A present with birthday candles, on which fruit that the child likes, water and sugar are cooked until they are a cream.</summary>
sealed class Simmering : Panel
{
    const float Foot = -425;
    static readonly Hearth candles = new(Pictures.PresentStove, Pictures.PresentStoveLit) { Knob = Appliances.StoveKnob.Recoloured(Palette.Steel, Palette.Butter) };
    static readonly Ingredient sugar = Ingredient.Sugar with { Heap = (Pantry.SugarHeap, 0.35f), Flow = new Shaken(Pantry.SugarGrains, Times: 2) };
    readonly CakeGame game;
    readonly Stove Stove;
    readonly Pot Pot;
    readonly Tray Fruits;
    readonly Portion[] Plates;
    readonly Portion Water, Sugar;
    readonly Conga Guests;

    public Simmering(CakeGame game) : base(game)
    {
        this.game = game;
        Stove = new(this, 240, -245, candles);
        Pot = new(Stove) { Position = new(0, 101), Scale = new(0.85f) };         // between the candles
        Fruits = new(this, [.. Fruit.All.Select(static fruit => fruit.Heap)]);
        Fruits.Lock(last: 1);
        Plates = [.. Fruit.All.Select(fruit => Portion.Standing(this, fruit.OnPlate, Pot, -290, Foot))];
        Water = Portion.Standing(this, Ingredient.Water, Pot, -560, Foot, 220);
        Sugar = Portion.Standing(this, sugar, Pot, -800, Foot, 170);
        Guests = new(game, this, Pot, [Water, Sugar, .. Plates]);
        Wait(Stove);
    }

    protected override async Task Steps()
    {
        await Stove.Enter();
        await (await Fruits.TryOn(Choose)).End();
        await Task.WhenAll(Guests.Lead([Plates[Array.IndexOf(Fruit.All, game.Fruit)], Water, Sugar]), HeatUp());
        var stirring = new Mixing(this, MixingTool.Spoon, Pot, -290, -200, Pot.Holds(Pantry.OilPuddle.Recoloured(Palette.Butter, game.Fruit.Colour), 0.95f));
        Alongside(stirring.Tool.Enter());
        await Guests.AllIn();
        await stirring.Run(3, Voices.StirIt);
        Alongside(Stove.TurnOff());
        Cheer(Pot);
        await Next();
    }

    async Task HeatUp()
    {
        await Stove.TurnedOn();
        Pot.IsHot = true;
    }

    Task Choose(TrayChoice fruit)
    {
        game.Fruit = Fruit.All[fruit.Index];
        return Task.CompletedTask;
    }
}
