namespace Pipkin.Games.Desserts.Cake;

/// <summary>A present with birthday candles. Fruit, water and sugar play musical chairs round it, and are cooked until they are a cream.</summary>
sealed class Simmering : Panel
{
    static readonly Hearth candles = new(Pictures.PresentStove, Pictures.PresentStoveLit) { Fire = Palette.Orange };
    static readonly Ware pink = Ware.Pot with { Back = Vessels.PotBack.Recoloured(Palette.Coral, Palette.Pink), Front = Vessels.PotFront.Recoloured(Palette.Coral, Palette.Pink) };
    const float Pause = 1.8f;
    static readonly int[] waltz = [0, 4, 4, 2, 5, 5];
    static readonly Vector2 onFire = new(0, 101);
    readonly CakeGame game;
    readonly MusicalChairs Chairs;
    readonly Stove Stove;
    readonly Pot Pot;
    readonly Portion[] Fruits, Others;
    readonly Image[] Candles;
    readonly ProgressBar Bar;
    int notes;
    float calm;                                      // when the child will have left the candles alone for long enough

    public Simmering(CakeGame game) : base(game)
    {
        this.game = game;
        Chairs = new(game, this);
        Stove = new(Chairs, 0, -165, candles);                       // whoever passes in front doesn't cover its candles
        Pot = new(Stove) { Position = onFire, Scale = new(0.85f), Ware = pink };
        Fruits = [.. Fruit.All.Select(fruit => new Portion(Chairs, fruit.OnPlate, Pot, 0, 0, 230))];
        Others = [new(Chairs, Ingredient.Water, Pot, 0, 0, 200), new(Chairs, Ingredient.Sugar, Pot, 0, 0, 160)];
        _ = new Present(Fruits[^1], 0, 0, 190);
        Stove.Switch.IsVisible = false;                              // it has candles
        Candles = [.. IcedCake.Candles.Append(Sweets.CandlePink).Select((candle, i) => new Image(Stove, candle, 112 * (i - 2), -60, 66, order: 4))];
        Bar = new(this, 0, 460);
        ComeLater([Stove, .. Fruits, .. Others]);
    }

    protected override async Task Steps()
    {
        await Stove.Enter();
        var flames = await LightUp();
        await Until(() => Game.Clock.Now >= calm);
        Chairs.Begin([Fruits[0], Others[0], Fruits[1], Fruits[2], Others[1], Fruits[3]]);
        await SitDown(_ => game.Peep(Pot.Place));                    // why is it so quiet?
        await SitDown(_ => game.ListenTo(DanceOn));
        await SitDown(guest => game.ListenTo(() => ComeFor(guest)));
        await Pot.JumpTo(onFire, 200, 0.4f);
        (Pot.IsOnTop, Pot.IsHot) = (false, true);
        var cream = Pot.Holds(Pantry.OilPuddle.Recoloured(Palette.Butter, game.Fruit.Colour), 0.95f);
        await Bar.Show();
        await Pot.HeldFor(1.6f, filling: part => Waltz(part, cream), round: new(110, 0)).Saying(Voices.StirIt);
        Alongside(Bar.Hide());
        Alongside(Stove.TurnOff());
        foreach (var flame in flames) Alongside(flame.GoOut());
        Cheer(Pot);
        await Next();
    }

    async Task<Flame[]> LightUp()
    {
        await OneOf<Thing>([.. Candles, Stove]).Pressed().Saying(Voices.TurnItOn);
        Allow(OneOf<Thing>([.. Candles, Stove]).Pressed().TakesBack(), Flare);
        Alongside(Stove.TurnOn());
        List<Flame> flames = [];
        foreach (var (note, candle) in Candles.Index())
        {
            Game.PlayNote(Effects.Chime, note);
            flames.Add(new(candle));
            Alongside(flames[^1].PopUpAnew());
            await After(0.12f);
        }
        calm = MathF.Max(calm, Game.Clock.Now + Pause);
        return [.. flames];
    }

    /// <summary>Who wants to light the others as well isn't asked to dance yet.</summary>
    void Flare()
    {
        calm = Game.Clock.Now + Pause;
        var (note, candle) = Candles.Index().MinBy(candle => Vector2.Distance(candle.Item.Place, Game.Loop.Pointer.Place));
        Game.PlayNote(Effects.Chime, note);
        Alongside(candle.Hop(30, 0.3f));
        foreach (var flame in candle.Children) Alongside(flame.Punch(0.5f));
    }

    /// <summary>There is one chair for fruit.</summary>
    async Task SitDown(Func<Portion, Task> surprise)
    {
        var guest = await Chairs.Stop(Pot, surprise);
        if (guest == Others[0])                                      // what water has covered comes up again
            foreach (var other in (Portion[])[.. Fruits, Others[1]])
                if (other.Placed.Opacity > 0) other.Placed.Lift(0.3f);
        if (Array.IndexOf(Fruits, guest) is not (>= 0 and var number)) return;
        game.Fruit = Fruit.All[number];
        Chairs.SendAway(Fruits);
    }

    /// <summary>Pipkin hasn't noticed, and goes on dancing. How embarrassing!</summary>
    async Task DanceOn()
    {
        Game.Guest.Glance(Game.Pipkin.Place, 2);
        for (var step = 0; step < 4; step++)
        {
            Game.Play(Effects.Castanet);
            Alongside(Game.Pipkin.Wobble(step % 2 == 0 ? 14 : -14, 0.3f));
            await Game.Pipkin.Hop(50, 0.3f);
        }
        Game.Pipkin.OpenMouth(0.7f);
        Game.Play(Effects.Hiccup);
        await After(0.5f);
    }

    /// <summary>The last one needn't run: here comes its chair.</summary>
    async Task ComeFor(Portion guest)
    {
        await After(0.3f);
        Game.Play(Effects.Boing);
        var beside = guest.Place - new Vector2(MathF.Sign(guest.Place.X) * 290, -40);
        Pot.IsOnTop = true;
        await Pot.JumpTo(Stove.ToLocal(beside), 300, 0.6f);
        Alongside(Pot.Squash());
    }

    /// <summary>One, two, three: the pot dances, and so does who hears it.</summary>
    void Waltz(float part, Content cream)
    {
        const int steps = 6;
        var side = MathF.Sin(steps * MathF.PI * part);
        Bar.Part = part;
        Pot.Mix(part, [cream], Pot);
        Pot.Stir(6);
        (Pot.Position, Pot.Turn) = (Pot.Position with { X = 30 * side }, -7 * side);
        (Game.Pipkin.Turn, Game.Guest.Turn) = (8 * side, 8 * side);
        if ((int)(3 * steps * part) is var number && number != notes) Game.PlayNote(Effects.Chime, waltz[(notes = number) % waltz.Length]);
    }
}
