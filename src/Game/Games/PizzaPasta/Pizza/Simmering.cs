namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>Tomato sauce in a kettle on a chain. Pushed, it swings against two benches, and all that stands there hops in.</summary>
sealed class Simmering : Panel
{
    readonly PizzaGame Pizza;
    readonly Campfire Fire;
    readonly Kettle Kettle;
    readonly Item[] Benches;
    readonly Portion[] Sauce;
    readonly Cap Cap;
    readonly Pouch[] Spices;
    readonly Content Cooked;
    readonly Image Spoon;
    readonly Particles Steam;

    public Simmering(PizzaGame game) : base(game)
    {
        Pizza = game;
        Fire = new(this, 0, -355);
        Kettle = new(Fire, 0, 255);
        Benches = [new(this, Pictures.Bench, -660, -270, 380), new(this, Pictures.Bench, 660, -270, 380)];
        var oil = Stands(Benches[1], Ingredient.Oil with { IsForFrying = false, Heap = (Pantry.OilFilm, 0.6f) }, -85, 105);
        Cap = new(oil, Pantry.OilBottleCap);
        Sauce = [Stands(Benches[0], Ingredient.Ketchup, 85, 115), Stands(Benches[0], Ingredient.WaterForSauce, -75, 175), oil, Stands(Benches[1], Ingredient.Garlic, 80, 180)];
        Spices = [Hangs(Ingredient.Salt, Pantry.SaltGrains, Palette.White, -143, 191), Hangs(Ingredient.Paprika, Pantry.RedSpiceGrains, Palette.Red, -62, 231),
            Hangs(Ingredient.Herbs, Pantry.HerbFlakes, Palette.Leaf, 62, 231), Hangs(Ingredient.Pepper, Pantry.PepperGrains, Palette.Iron, 143, 191)];
        Cooked = Kettle.Holds(Palette.Red);
        Spoon = new(Kettle.Inside, Vessels.WoodenSpoon, width: 150, order: 1000);
        Spoon.Position = SpoonAt(0);
        Steam = new(Kettle, Sprays.Steam, y: 90, order: 4);
        ComeLater([.. Benches, .. Spices, Spoon]);
    }

    Portion Stands(Item bench, Ingredient ingredient, float x, float width) => Portion.Standing(bench, ingredient, Kettle, x, 85, width);
    Pouch Hangs(Ingredient spice, Picture grains, Palette colour, float x, float y) => new(Kettle, spice, grains, colour, x, y);

    protected override async Task Steps()
    {
        Stand(pipkin: -680);
        Alongside(Pizza.Lean(x: 680));
        Alongside(Enter(Benches));
        await Fire.TurnedOn();
        await AllIn();
        Alongside(Leave(Benches));
        await Task.WhenAll(Spices.Select(static pouch => pouch.DropIn()));
        await Rain();
        await Whirl();
        Cheer(Kettle);
        Alongside(Game.Guest.SniffAt(Kettle));
        await Next();
    }

    /// <summary>Whatever it bumps, one thing from there leaps up and pours itself out.</summary>
    async Task AllIn()
    {
        var (left, inside) = (Sauce.ToList(), 0);
        using (Kettle.StaysInReach(Voices.PutItIn))
        using (Allow(OneOf(left).DroppedOn(Kettle).TakesBack(), Go))
            while (true)
            {
                var before = Kettle.Bumps;
                await Until(() => Kettle.Bumps > before || left.Count == 0);
                if (left.Count == 0) break;
                Alongside(Benches[Kettle.Side < 0 ? 0 : 1].Hop(40, 0.3f));
                if (left.Find(thing => thing.Place.X * Kettle.Side > 0) is { } next) Go(next);
            }
        await Until(() => inside == Sauce.Length);

        void Go(Portion thing)
        {
            left.Remove(thing);
            Alongside(Leap(thing));
        }

        async Task Leap(Portion thing)
        {
            thing.NameAloud();
            thing.PutOn(Kettle);
            thing.Order = 5;
            if (thing == Cap.Parent) Alongside(Cap.Pop());
            await thing.Follow();
            inside++;
        }
    }

    /// <summary>A tug at one of the bags, and its neighbour rains, too. So do two when the kettle is pushed.</summary>
    async Task Rain()
    {
        List<Pouch[]> pairs = [[Spices[0], Spices[1]], [Spices[2], Spices[3]]];
        List<Task> falling = [];
        while (pairs.Count > 0)
        {
            var tugged = await OneOf<Thing>([.. pairs.SelectMany(static pair => pair), Kettle]).Pressed().Saying(Voices.ShakeIt);
            var pair = pairs.Find(pair => pair.Contains(tugged)) ?? pairs[0];
            pairs.Remove(pair);
            foreach (var pouch in pair) falling.Add(pouch.Rain());
        }
        await Task.WhenAll(falling);
        Alongside(Leave(Spices));
        Alongside(Game.Pipkin.Sneeze());
    }

    /// <summary>It leans on the rim, and goes round with the kettle.</summary>
    Vector2 SpoonAt(float degrees)
    {
        var (side, front) = MathF.SinCos((degrees + 60) * (MathF.PI / 180));
        return Kettle.Middle + new Vector2(0.28f * Kettle.Surface * side, 0.2f * Spoon.Height - 14 * front);
    }

    /// <summary>Stirred, it twists its chain, and whirls back: nobody can take his eyes off it.</summary>
    async Task Whirl()
    {
        const float seconds = 2.4f, step = 0.02f;
        Kettle.IsSteady = true;
        await Spoon.DropIn();
        await OneOf<Thing>([Spoon, Kettle]).HeldFor(0.05f, round: new(80, 26)).Saying(Voices.TurnIt).ShownAtOnce();        // a touch is enough
        Steam.Flows = true;
        for (var part = 0f; part < 1; part += step / seconds)
        {
            Kettle.Spin = part < 0.25f ? -360 * part : 1170 * Ease.InOut((part - 0.25f) / 0.75f) - 90;
            Spoon.Position = SpoonAt(Kettle.Spin);
            Kettle.Mix(part, [Cooked], with: Kettle);
            Game.Pipkin.Turn = Game.Guest.Turn = 9 * MathF.Sin(Kettle.Spin * (MathF.PI / 360));
            await After(step);
        }
        Kettle.Spin = Game.Pipkin.Turn = Game.Guest.Turn = 0;
        Kettle.Mix(1, [Cooked], with: Kettle);
    }
}
