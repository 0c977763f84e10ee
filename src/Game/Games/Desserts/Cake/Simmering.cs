namespace Pipkin.Games.Desserts.Cake;

/// <summary>A present with birthday candles. Fruit and water play musical chairs round it, sugar comes too late, and all waltz until they are a cream.</summary>
sealed class Simmering : Panel<CakeGame>
{
    static readonly Hearth candles = new(Pictures.PresentStove, Pictures.PresentStoveLit) { Fire = Palette.Orange };
    static readonly Ware pink = Ware.Pot with { Back = Vessels.PotBack.Recoloured(Palette.Coral, Palette.Pink), Front = Vessels.PotFront.Recoloured(Palette.Coral, Palette.Pink) };
    static readonly int[] waltz = [0, 4, 4, 2, 5, 5];
    static readonly Vector2 onFire = new(0, 101);
    static readonly (float X, float Y)[] pieces = [(-95, 8), (20, 26), (90, -14)];         // what the spoon doesn't crush
    readonly MusicalChairs Chairs;
    readonly Stove Stove;
    readonly Pot Pot;
    readonly Portion[] Fruits;
    readonly Portion Water;
    readonly Item SugarPack;
    readonly Spoon SugarSpoon;
    readonly Content Sugar;
    readonly Image[] Candles;
    int notes;

    public Simmering(CakeGame game) : base(game)
    {
        Chairs = new(Game, this);
        Stove = new(Chairs, 0, -165, candles);                       // whoever passes in front doesn't cover its candles
        Pot = new(Stove) { Position = onFire, Scale = new(0.85f), Ware = pink };
        Fruits = [.. Fruit.All.Select(fruit => new Portion(Chairs, fruit.OnPlate, Pot, 0, 0, 230))];
        Water = new(Chairs, Ingredient.Water, Pot, 0, 0, 200);
        _ = new Present(Fruits[^1], 0, 0, 190);
        SugarPack = new(this, Pantry.SugarPackOpen, 800, -280, 190);
        SugarSpoon = new(this, Vessels.TableSpoon, Vessels.TableSpoonSugar, 640, -390, 105, order: 7)
        {
            From = SugarPack,
            Powder = new(Pantry.SugarGrains),
            Sound = Effects.Sprinkle,
        };
        Sugar = Pot.Holds(Ingredient.Sugar);
        Stove.Switch.IsVisible = false;                              // it has candles
        Candles = [.. IcedCake.Candles.Append(Sweets.CandlePink).Select((candle, i) => new Image(Stove, candle, 112 * (i - 2), -60, 66, order: 4))];
        ComeLater([Stove, .. Fruits, Water, SugarPack, SugarSpoon]);
    }

    protected override async Task Steps()
    {
        await Stove.Enter();
        var flames = await LightUp();
        Chairs.Begin([Fruits[0], Water, .. Fruits[1..]]);
        await Dance();
        await Sweeten();
        Pot.IsHot = true;
        foreach (var (x, y) in pieces) Pot.Holds(Game.Fruit.Heap, 70, new(x, y)).FloatOnTop();
        await new Mixing(this, MixingTool.Spoon, Pot, -620, -250, Pot.Holds(Game.Fruit.Colour)) { Filling = Waltz }.Run(1.6f, Voices.StirIt);
        Alongside(Stove.TurnOff());
        foreach (var flame in flames) Alongside(flame.GoOut());
        await Next(Pot);
    }

    /// <summary>First the child chooses who may stay: there is one chair for fruit. Each touch stops the band, and two of them embarrass somebody.</summary>
    async Task Dance()
    {
        var shows = new Queue<Func<Task>>([() => Game.Peep(Pot.Place), DanceOn]);
        for (var isChosen = false; Chairs.GoesOn;)
        {
            var guest = await Chairs.Stop(isChosen ? [Water, .. Fruits] : Fruits, Pot, isChosen ? Voices.PutItIn : Voices.ChooseOne);
            if (shows.TryDequeue(out var show)) Alongside(Chairs.Freeze(show));
            if (isChosen || guest == Water) Alongside(Chairs.SitDown(guest));
            else Choose(guest);
            isChosen |= guest != Water;
        }
        Alongside(Enter(SugarPack, SugarSpoon));
        await Pot.Done();
    }

    void Choose(Portion fruit)
    {
        Game.Fruit = Fruit.All[Array.IndexOf(Fruits, fruit)];
        if (fruit.Children.OfType<Present>().FirstOrDefault() is { } wrapping) Alongside(wrapping.Open());
        fruit.NameAloud();
        Game.Celebration.Burst(fruit.Place, 12);
        Chairs.SendAway(Fruits.Where(other => other != fruit));
    }

    /// <summary>Sugar comes too late, and needn't run: here comes its chair.</summary>
    async Task Sweeten()
    {
        Game.Play(Effects.Boing);
        Pot.PutOn(this);
        Pot.IsOnTop = true;
        await Pot.JumpTo(new(470, -201), 300, 0.6f);
        Pot.IsOnTop = false;
        Pot.Squash();
        await SugarSpoon.Fills(Pot, Sugar, Voices.Sugar);
        Alongside(BackOntoFire());
    }

    async Task BackOntoFire()
    {
        await Pot.Done();
        Leave(SugarSpoon, SugarPack);
        Pot.PutOn(Stove.Top);
        await Pot.JumpTo(onFire, 200, 0.4f);
    }

    async Task<Flame[]> LightUp()
    {
        await OneOf<Thing>([.. Candles, Stove]).Pressed().Saying(Voices.TurnItOn);
        Allow(OneOf(Candles).Pressed().TakesBack(), static candle => candle.Hop(30, 0.3f));
        Alongside(Stove.TurnOn());
        List<Flame> flames = [];
        foreach (var (note, candle) in Candles.Index())
        {
            Game.PlayNote(Effects.Chime, note);
            flames.Add(new(candle));
            Alongside(flames[^1].PopUpAnew());
            await After(0.12f);
        }
        return [.. flames];
    }

    /// <summary>Pipkin hasn't noticed, and goes on dancing. How embarrassing!</summary>
    async Task DanceOn()
    {
        Game.Guest.Glance(Game.Pipkin.Place, 2);
        for (var step = 0; step < 4; step++)
        {
            Game.Play(Effects.Castanet);
            Game.Pipkin.Wobble(step % 2 == 0 ? 14 : -14, 0.3f);
            await Game.Pipkin.Hop(50, 0.3f);
        }
        Game.Pipkin.OpenMouth(0.7f);
        Game.Play(Effects.Hiccup);
        await After(0.5f);
    }

    /// <summary>One, two, three: the pot dances with its spoon, and so does who hears it.</summary>
    void Waltz(float part)
    {
        const int steps = 6;
        var side = MathF.Sin(steps * MathF.PI * part);
        (Stove.Top.Position, Stove.Top.Turn) = (Stove.Top.Position with { X = 30 * side }, -7 * side);
        (Game.Pipkin.Turn, Game.Guest.Turn) = (8 * side, 8 * side);
        if ((int)(3 * steps * part) is var number && number != notes) Game.PlayNote(Effects.Chime, waltz[(notes = number) % waltz.Length]);
    }
}
