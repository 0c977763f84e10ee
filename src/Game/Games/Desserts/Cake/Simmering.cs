namespace Pipkin.Games.Desserts.Cake;

/// <summary>A present with birthday candles, on which fruit that the child likes, water and sugar are cooked until they are a cream.</summary>
sealed class Simmering : Panel
{
    const float Foot = -425;
    static readonly Hearth candles = new(Pictures.PresentStove, Pictures.PresentStoveLit) { Fire = Palette.Orange };
    static readonly Ingredient sugar = Ingredient.Sugar with { Heap = (Pantry.SugarHeap, 0.35f), Flow = new Shaken(Pantry.SugarGrains, Times: 2) };
    static readonly Ware pink = Ware.Pot with { Back = Vessels.PotBack.Recoloured(Palette.Coral, Palette.Pink), Front = Vessels.PotFront.Recoloured(Palette.Coral, Palette.Pink) };
    static readonly int[] waltz = [0, 4, 4, 2, 5, 5];
    readonly CakeGame game;
    readonly Stove Stove;
    readonly Pot Pot;
    readonly Tray Fruits;
    readonly Portion[] Plates, Line;
    readonly Image[] Candles;
    readonly ProgressBar Bar;
    readonly Conga Guests;
    int notes;

    public Simmering(CakeGame game) : base(game)
    {
        this.game = game;
        Stove = new(this, 240, -245, candles);
        Pot = new(Stove) { Position = new(0, 101), Scale = new(0.85f), Ware = pink };
        Fruits = new(this, [.. Fruit.All.Select(static fruit => fruit.Heap)]);
        Fruits.Lock(last: 1);
        Plates = [.. Fruit.All.Select(fruit => Portion.Standing(this, fruit.OnPlate, Pot, -290, Foot))];
        Line = [Plates[0], Portion.Standing(this, Ingredient.Water, Pot, -560, Foot, 220), Portion.Standing(this, sugar, Pot, -800, Foot, 170)];
        Guests = new(game, this, Pot, [.. Line[1..], .. Plates]);
        Stove.Switch.IsVisible = false;                              // it has candles
        Candles = [.. IcedCake.Candles.Append(Sweets.CandlePink).Select((candle, i) => new Image(Stove, candle, 112 * (i - 2), -60, 66, order: 4))];
        Bar = new(this, 0, 460);
        Wait(Stove);
    }

    protected override async Task Steps()
    {
        await Stove.Enter();
        await using (await Fruits.TryOn(Choose)) await Guests.Come(Line);
        await Task.WhenAll(Guests.Follow(isHeard: true), HeatUp());
        await Guests.AllIn();
        var cream = Pot.Holds(Pantry.OilPuddle.Recoloured(Palette.Butter, game.Fruit.Colour), 0.95f);
        await Bar.Show();
        await Pot.HeldFor(1.6f, filling: part => Waltz(part, cream), round: new(110, 0)).Saying(Voices.StirIt);
        Alongside(Bar.Hide());
        Alongside(Stove.TurnOff());
        Cheer(Pot);
        await Next();
    }

    async Task HeatUp()
    {
        await OneOf<Thing>([.. Candles, Stove]).Pressed().Saying(Voices.TurnItOn);
        foreach (var candle in Candles)
        {
            Alongside(Light(candle));
            await After(0.12f);
        }
        await Stove.TurnOn();
        Pot.IsHot = true;
    }

    async Task Light(Image candle)
    {
        Game.PlayNote(Effects.Chime, Array.IndexOf(Candles, candle));
        await new Flame(candle).PopUpAnew();
    }

    /// <summary>One, two, three: the pot dances, and so does who hears it.</summary>
    void Waltz(float part, Content cream)
    {
        const int steps = 6;
        var (side, beat) = (MathF.Sin(steps * MathF.PI * part), MathF.Abs(MathF.Cos(steps * MathF.PI * part)));
        Bar.Part = part;
        Pot.Mix(part, [cream], Pot);
        Pot.Stir(6);
        (Pot.Position, Pot.Turn) = (Pot.Position with { X = 30 * side }, -7 * side);
        (Game.Pipkin.Turn, Game.Guest.Turn) = (8 * side, 8 * side);
        if ((int)(3 * steps * part) is var number && number != notes) Game.PlayNote(Effects.Chime, waltz[(notes = number) % waltz.Length]);
    }

    /// <summary>Until one is in the pot, the child may take another.</summary>
    async Task Choose(TrayChoice fruit)
    {
        var (before, plate) = (Line[0], Plates[fruit.Index]);
        (game.Fruit, Line[0]) = (Fruit.All[fruit.Index], plate);
        if (before == plate || !before.IsVisible) return;
        before.IsVisible = false;
        await plate.PopUp();
    }
}
