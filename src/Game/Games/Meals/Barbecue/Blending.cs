namespace Pipkin.Games.Meals.Barbecue;

/// <summary>Chili, garlic, ginger, salt, spices and water become a marinade: they lie there like balls before a serve, and a racket sends them into the jug.</summary>
sealed class Blending(BarbecueGame game) : Panel<BarbecueGame>(game)
{
    // All of it gets as red as the chili.
    static readonly Ingredient[] recipe =
        [Ingredient.Chili, Ingredient.Garlic, Ingredient.Ginger, Ingredient.Salt, Ingredient.Spices, Ingredient.Water with { Colour = BarbecueGame.Fiery }];

    protected override async Task Steps()
    {
        _ = new Image(this, Pictures.Court, 0, -268, 1850, order: -3) { IsFixed = true, LetsPressesThrough = true, Scale = new(1, 0.72f) };
        var blender = new Blender(this, 0, 47)
        {
            Scale = new(1.3f),
            // Nobody has a socket in the woods: shaken, it is awake, and a hand on its lid calms it.
            Look = (Pictures.StumpFoot, BarbecueGame.Jar), Switch = { IsVisible = false },
            Starts = static jar => jar.RubbedOn(jar, 450, part => jar.Turn = 9 * MathF.Sin(8 * MathF.PI * part)).ShownAtOnce(),
            Stops = static jar => jar.HeldFor(0.4f, filling: part => jar.Scale = 1.3f * new Vector2(1 + 0.05f * part, 1 - 0.1f * part),
                doing: isHeld => { if (!isHeld) jar.ScaleTo(1.3f, 0.3f, ease: Ease.Bounce); }, round: new(0.01f)),
        };
        Content[] levels = [.. recipe.Select(_ => blender.Jug.Fill(Palette.Orange))];
        var marinade = blender.Jug.Fill(BarbecueGame.Fiery);
        Portion[] portions = [.. recipe.Select((kind, i) => new Portion(this, kind, blender.Jug, i < 3 ? 225 * i - 825 : 225 * i - 295, -195) { Scale = new(0.9f) })];
        var (beside, hits, added) = (new Vector2(-560, -395), 0, 0);
        var racket = new Item(this, Pictures.Racket, beside.X, beside.Y, 270) { Lies = -90 };
        foreach (var portion in portions)
        {
            portion.Asks = static choice => choice.Pressed();
            portion.Needs = choice => racket.DroppedOn(choice);
            portion.Gives = Hit;
        }
        ComeLater([blender, racket, .. portions]);
        var boast = Passing(new Boast(Game.Guest));
        Stand(pipkin: -600, guest: 600);
        Alongside(Game.Guest.Enter());
        Alongside(Enter(portions));
        await Enter(blender, racket);
        await Portion.GoIn(portions, Add);
        racket.Leave();
        await blender.Closed();
        await blender.Blend(marinade);
        await blender.TurnedOff();
        boast.End();                                 // so loud!
        await Next(blender);

        // Each is hit harder than the one before, and heads go down under it.
        async Task Hit(Portion ball)
        {
            var hit = hits++;
            Play(Effects.WhooshIn);
            racket.MoveToPlace(ball.Place - new Vector2(0, 90), 0.12f, ease: Ease.In);
            await After(0.12f);
            Play(Effects.Twang, speed: 1 + 0.1f * hit);
            Game.Celebration.Burst(ball.Place, 8);
            racket.Wobble(60, 0.4f);
            Alongside(ComeBack());
            Alongside(Splash(hit));
            ball.Squash(0.35f, 0.5f);
            Game.Pipkin.Duck();
            if (hit % 2 == 1) Game.Guest.Duck();
            await ball.Plunge(260 + 20 * hit, 0.4f, turns: hit / 2, bounce: 500);
            blender.Wobble(2 + hit);
        }

        // With each of them there is more in the jug.
        async Task Splash(int hit)
        {
            await After(0.2f);
            await levels[hit].Rise(0.25f, to: 0.15f * (hit + 1));
        }

        // Who is quick has drawn it back already.
        async Task ComeBack()
        {
            await Until(() => Game.Loop.Pointer.Held != racket);
            racket.Home = (this, beside);
            racket.GoHome();
        }

        Task Add(Portion ball)
        {
            if (ball != portions[^1]) ball.Placed.FloatOnTop();      // it is seen through the water
            boast.Smell(++added);
            return Task.CompletedTask;
        }
    }
}
