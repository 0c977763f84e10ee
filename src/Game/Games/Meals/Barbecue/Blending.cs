namespace Pipkin.Games.Meals.Barbecue;

/// <summary>Chili, garlic, ginger, salt, spices and water become a marinade. They are still asleep: unzipped, each leaps out of its sleeping bag, and into the jug.</summary>
sealed class Blending(BarbecueGame game) : Panel<BarbecueGame>(game)
{
    // Each is a layer of its own in the jug, until all of it whirls and gets as red as it is hot.
    static readonly (Ingredient Kind, Palette Bag, Palette Layer)[] recipe =
    [
        (Ingredient.Chili, Palette.Teal, Palette.Red), (Ingredient.Garlic, Palette.Plum, Palette.Cream), (Ingredient.Ginger, Palette.Berry, Palette.Honey),
        (Ingredient.Salt, Palette.Orange, Palette.White), (Ingredient.Spices, Palette.Sky, Palette.Orange), (Ingredient.Water, Palette.Pink, Palette.Sky),
    ];

    readonly List<Content> afloat = [];
    Content? water;
    Item? lid;

    protected override async Task Steps()
    {
        BarbecueGame.Spread(this);
        var blender = new Blender(this, 0, 47)
        {
            Scale = new(1.3f),
            // Nobody has a socket in the woods: shaken, it is awake, and a hand on its lid calms it.
            Look = (Pictures.StumpFoot, BarbecueGame.Jar), Switch = { IsVisible = false },
            Starts = static jar => jar.RubbedOn(jar, 450, part => jar.Turn = 9 * MathF.Sin(8 * MathF.PI * part)).ShownAtOnce().OrPressed(jar),
            Stops = static jar => jar.HeldFor(0.4f, filling: part => jar.Scale = 1.3f * new Vector2(1 + 0.05f * part, 1 - 0.1f * part),
                doing: isHeld => { if (!isHeld) jar.ScaleTo(1.3f, 0.3f, ease: Ease.Bounce); }, round: new(0.01f)).OrPressed(jar),
        };
        lid = blender.Lid;
        var marinade = blender.Jug.Fill(BarbecueGame.Fiery);
        SleepingBag[] bags = [.. recipe.Select((one, i) => new SleepingBag(this, one.Bag, 225 * i + (i < 3 ? -820 : -305), one.Kind, blender.Jug))];
        var woken = 0;
        ComeLater([blender, .. bags]);
        var boast = Passing(new Boast(Game.Guest));
        Stand(pipkin: -800, guest: 800);                 // nothing leaps over their faces
        Alongside(Game.Guest.Enter());
        Alongside(Enter(bags));
        await blender.Enter();
        await Each(bags, left => Any([.. left.Select(static bag => bag.Unzipped())]).Saying(left[0].Sleeper.Kind.Name).ShownAtOnce(left.Count == bags.Length), Wake);
        await blender.Closed();
        afloat.Clear();                              // from now on it whirls
        blender.Meanwhile = () => InARow(Enumerable.Range(0, 4).SelectMany(_ => bags), 0.09f, static bag => bag.Hop(70, 0.35f));
        await blender.Blend(marinade);
        foreach (var x in (int[])[-60, 55]) blender.Jug.Piece(Pantry.HerbsStrewn, 110, new(x, 0)).FloatOnTop();
        await blender.TurnedOff();
        boast.End();                                 // so loud!
        Alongside(Crown());
        await Next(blender);

        // Each has slept better than the one before, and leaps higher. Heads go down under it.
        async Task Wake(SleepingBag bag)
        {
            var (sleeper, leap) = (bag.Sleeper, woken++);
            bag.Open();
            Play(Effects.Whee, speed: 0.9f + 0.1f * leap);
            Alongside(Splash(leap, recipe.First(one => one.Kind == sleeper.Kind).Layer));
            Game.Pipkin.Duck();
            if (leap % 2 == 1) Game.Guest.Duck();
            if (sleeper.Placed.Floats) afloat.Add(sleeper.Placed);
            else water = sleeper.Placed;
            await sleeper.Plunge(260 + 20 * leap, 0.4f, turns: leap / 2, bounce: 500);
            blender.Wobble(2 + leap);
            if (sleeper.Kind != recipe[^1].Kind) sleeper.Placed.FloatOnTop();          // it is seen through the water
            boast.Smell(leap + 1);
            await bag.StandBack(x: Array.IndexOf(bags, bag) is var i && i < 3 ? 125 * i - 625 : 125 * i);
        }

        // Plop! And it sits on his horns.
        async Task Crown()
        {
            Play(Effects.Pop);
            await lid.JumpOnto(Game.Guest, 0, 190, 0.85f, height: 200, turn: -10);
            lid.Order = 3;
            Game.Guest.SquashDown(0.2f, 0.4f);
        }

        // With each of them there is more in the jug.
        async Task Splash(int leap, Palette colour)
        {
            await After(0.2f);
            var layer = blender.Jug.Fill(colour);
            var rising = layer.Rise(0.25f, to: 0.15f * (leap + 1));
            layer.Order = -leap;                     // it lies on those before
            await rising;
        }
    }

    protected internal override void TidyUp() => lid?.Remove();

    /// <summary>What floats is as high as the marinade, and not where that will be in the end. Water is seen above all layers, and behind them.</summary>
    protected override void Advance(float seconds)
    {
        water?.Order = -recipe.Length;
        foreach (var heap in afloat) heap.Position = heap.Position with { Y = heap.Parent!.ToLocal(heap.Vessel.Level).Y };
    }
}
