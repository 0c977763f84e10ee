namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>
/// Out in the forest: tomato sauce in a hollow tomato on a long chain. The child pulls it aside and lets go: it bangs into the benches, and whatever stands there leaps
/// in. Each time everybody jumps higher.
/// </summary>
sealed class Simmering : Panel<PizzaGame>
{
    readonly Campfire fire;
    readonly Kettle kettle;
    readonly Item[] benches;
    readonly Portion[] sauce;
    readonly Pouch[] spices;
    readonly Content cooked;
    readonly Item spoon;
    readonly Particles steam;
    int swings, bangs;

    public Simmering(PizzaGame game) : base(game, Backgrounds.ForestClearing)
    {
        fire = new(this, 0, -355);
        benches = [new(this, Pictures.Bench, -660, -270, 380), new(this, Pictures.Bench, 660, -270, 380)];
        kettle = new(fire, 0, 255) { Bumps = Bang };
        sauce = [Stands(benches[0], Ingredient.Ketchup, 85, 115), Stands(benches[0], Ingredient.LittleWater, -75, 175),
            Stands(benches[1], Ingredient.Oil with { IsForFrying = false, Heap = (Pantry.OilFilm, 0.6f) }, -85, 105), Stands(benches[1], Ingredient.Garlic, 80, 180)];
        sauce[2].Cap = Pantry.OilBottleCap;
        // Who swings the kettle when only the oil is left means that, though it is closed.
        foreach (var thing in sauce) thing.Asks = left => kettle.Flung(new(-260, 60), () => left.Things.FirstOrDefault() ?? sauce[2]).OrPressed(left);
        spices = [Hangs(Ingredient.Salt, Pantry.SaltGrains, Palette.White, -143, 191),
            Hangs(Ingredient.Paprika with { Heap = (Pantry.RedSpiceGrains, 0.16f) }, Pantry.RedSpiceGrains, Palette.Red, -62, 231),
            Hangs(Ingredient.Herbs, Pantry.HerbFlakes, Palette.Leaf, 62, 231), Hangs(Ingredient.Pepper, Pantry.PepperGrains, Palette.Iron, 143, 191)];
        cooked = kettle.Fill(Palette.Red);
        spoon = new(this, Vessels.WoodenSpoon, 560, -300, 150) { Lies = Item.Lying };
        steam = new(kettle, Sprays.Steam, y: 90, order: 4);
        ComeLater([.. benches, .. spices, spoon]);
    }

    Portion Stands(Item bench, Ingredient ingredient, float x, float width) => Portion.Standing(bench, ingredient, kettle, x, 85, width);
    Pouch Hangs(Ingredient spice, Picture grains, Palette colour, float x, float y) => new(kettle, spice, grains, colour, x, y);

    protected internal override View View => View.Nearer;

    protected override async Task Steps()
    {
        Stand(pipkin: -680);
        Alongside(Game.Lean(x: 680));
        Alongside(Enter(benches));
        await fire.TurnedOn();
        Allow(fire.Switch.Pressed().TakesBack(), fire.Blow);
        await Portion.AreBrought(sauce, Leap, kettle);
        Leave(benches);
        await Redden();
        foreach (var pouch in spices) Alongside(pouch.DropIn());
        using (Allow(kettle.Pressed().TakesBack(), () => kettle.Swing()))
            await Each(spices, static left => OneOf(left, goodMove: left[0]).Pressed().Saying(Voices.ShakeIt), static pouch => pouch.Rain());
        Leave(spices);
        Alongside(Game.Pipkin.Sneeze());
        await Stir();
        Alongside(fire.TurnOff());
        Cheer(kettle);
        Alongside(Game.Guest.SniffAt(kettle));
        await Next();
    }

    /// <summary>Garlic and water are gone in it before the spices come.</summary>
    async Task Redden()
    {
        const int steps = 8;
        await kettle.Done();
        for (var step = 1; step <= steps; step++)
        {
            kettle.Mix(step / (float)steps, [cooked], with: spoon);
            await After(0.04f);
        }
    }

    /// <summary>It is off its bench with the first bang.</summary>
    async Task Leap(Portion thing)
    {
        swings++;
        var before = bangs;
        kettle.Swing(wildness: 1 + 0.15f * swings);
        await Until(() => bangs > before);
        thing.PutOn(kettle);
        thing.Order = 5;
        await thing.Give();
    }

    void Bang(int side)
    {
        bangs++;
        benches[side < 0 ? 0 : 1].Hop(30 + 25 * swings, 0.35f);
        (side < 0 ? Game.Pipkin : Game.Guest).Hop(20 * swings, 0.35f);
    }

    /// <summary>The spoon turns the kettle round and round on its chain, which twists. Let go, it whirls back: nobody can take his eyes off it.</summary>
    async Task Stir()
    {
        const float seconds = 2;
        await spoon.Enter();
        await spoon.DroppedOn(kettle).Saying(Voices.MixIt);
        spoon.PutOn(kettle.Inside);
        (spoon.Order, steam.Flows) = (Layers.Above, true);
        spoon.TurnTo(0, 0.15f);
        await spoon.MoveTo(SpoonAt(0), 0.15f);
        await OneOf<Thing>([spoon, kettle]).HeldFor(seconds, filling: part => Spin(-540 * part, part), round: new(80, 26)).Saying(Voices.TurnIt);
        Alongside(Whirl());
    }

    async Task Whirl()
    {
        const float seconds = 1.4f, step = 0.02f;
        for (var part = 0f; part < 1; part += step / seconds)
        {
            Spin(1260 * Ease.InOut(part) - 540, 1);
            await After(step);
        }
        Spin(0, 1);
    }

    void Spin(float degrees, float part)
    {
        kettle.Spin = degrees;
        spoon.Position = SpoonAt(degrees);
        kettle.Mix(part, [cooked], with: spoon);
        Game.Pipkin.Turn = Game.Guest.Turn = 9 * MathF.Sin(degrees * (MathF.PI / 360));
    }

    Vector2 SpoonAt(float degrees)
    {
        var (side, front) = MathF.SinCos(float.DegreesToRadians(degrees + 60));
        return kettle.Middle + new Vector2(0.28f * kettle.Surface * side, 0.2f * spoon.Height - 14 * front);
    }
}
