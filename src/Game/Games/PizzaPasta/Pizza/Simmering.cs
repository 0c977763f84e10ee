namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>Tomato sauce in a kettle on a chain. Whatever leaps in sets it swinging, and it bumps into the benches where the rest stands.</summary>
sealed class Simmering : Panel<PizzaGame>
{
    readonly Campfire Fire;
    readonly Kettle Kettle;
    readonly Item[] Benches;
    readonly Portion[] Sauce;
    readonly Pouch[] Spices;
    readonly Content Cooked;
    readonly Item Spoon;
    readonly Particles Steam;

    public Simmering(PizzaGame game) : base(game)
    {
        Fire = new(this, 0, -355);
        Benches = [new(this, Pictures.Bench, -660, -270, 380), new(this, Pictures.Bench, 660, -270, 380)];
        Kettle = new(Fire, 0, 255) { Bumps = side => Benches[side < 0 ? 0 : 1].Hop(40, 0.3f) };
        Sauce = [Stands(Benches[0], Ingredient.Ketchup, 85, 115), Stands(Benches[0], Ingredient.WaterForSauce, -75, 175),
            Stands(Benches[1], Ingredient.Oil with { IsForFrying = false, Heap = (Pantry.OilFilm, 0.6f) }, -85, 105), Stands(Benches[1], Ingredient.Garlic, 80, 180)];
        Sauce[2].Cap = Pantry.OilBottleCap;
        Spices = [Hangs(Ingredient.Salt, Pantry.SaltGrains, Palette.White, -143, 191), Hangs(Ingredient.Paprika, Pantry.RedSpiceGrains, Palette.Red, -62, 231),
            Hangs(Ingredient.Herbs, Pantry.HerbFlakes, Palette.Leaf, 62, 231), Hangs(Ingredient.Pepper, Pantry.PepperGrains, Palette.Iron, 143, 191)];
        Cooked = Kettle.Holds(Palette.Red);
        Spoon = new(this, Vessels.WoodenSpoon, 560, -300, 150) { Lies = Item.Lying };
        Steam = new(Kettle, Sprays.Steam, y: 90, order: 4);
        ComeLater([.. Benches, .. Spices, Spoon]);
    }

    Portion Stands(Item bench, Ingredient ingredient, float x, float width) => Portion.Standing(bench, ingredient, Kettle, x, 85, width);
    Pouch Hangs(Ingredient spice, Picture grains, Palette colour, float x, float y) => new(Kettle, spice, grains, colour, x, y);

    protected override async Task Steps()
    {
        Stand(pipkin: -680);
        Alongside(Game.Lean(x: 680));
        Alongside(Enter(Benches));
        await Fire.TurnedOn();
        await Portion.AreBrought(Sauce, Leap, Kettle);
        Leave(Benches);
        foreach (var pouch in Spices) Alongside(pouch.DropIn());
        using (Allow(Kettle.Pressed().TakesBack(), () => Kettle.Push(Game.Loop.Pointer.Place.X > Kettle.Place.X ? -1 : 1)))
            await Each(Spices, static left => OneOf(left, goodMove: left[0]).Pressed().Saying(Voices.ShakeIt), static pouch => pouch.Rain());
        Leave(Spices);
        Alongside(Game.Pipkin.Sneeze());
        await Stir();
        Alongside(Fire.TurnOff());
        Cheer(Kettle);
        Alongside(Game.Guest.SniffAt(Kettle));
        await Next();
    }

    /// <summary>It leaps in, and the kettle swings.</summary>
    async Task Leap(Portion thing)
    {
        thing.PutOn(Kettle);
        thing.Order = 5;
        Kettle.Push(thing.Position.X < 0 ? 1 : -1);
        await thing.Give();
    }

    /// <summary>The spoon turns the kettle round and round on its chain, which twists. Let go, it whirls back: nobody can take his eyes off it.</summary>
    async Task Stir()
    {
        const float seconds = 2;
        await Spoon.Enter();
        await Spoon.DroppedOn(Kettle).Saying(Voices.MixIt);
        Spoon.PutOn(Kettle.Inside);
        (Spoon.Order, Steam.Flows) = (1000, true);
        Spoon.TurnTo(0, 0.15f);
        await Spoon.MoveTo(SpoonAt(0), 0.15f);
        await OneOf<Thing>([Spoon, Kettle]).HeldFor(seconds, filling: part => Spin(-540 * part, part), round: new(80, 26)).Saying(Voices.TurnIt);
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
        Kettle.Spin = degrees;
        Spoon.Position = SpoonAt(degrees);
        Kettle.Mix(part, [Cooked], with: Spoon);
        Game.Pipkin.Turn = Game.Guest.Turn = 9 * MathF.Sin(degrees * (MathF.PI / 360));
    }

    /// <summary>It leans on the rim, and goes round with the kettle.</summary>
    Vector2 SpoonAt(float degrees)
    {
        var (side, front) = MathF.SinCos((degrees + 60) * (MathF.PI / 180));
        return Kettle.Middle + new Vector2(0.28f * Kettle.Surface * side, 0.2f * Spoon.Height - 14 * front);
    }
}
