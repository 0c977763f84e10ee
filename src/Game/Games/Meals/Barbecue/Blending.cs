namespace Pipkin.Games.Meals.Barbecue;

/// <summary>Chili, garlic, ginger, salt, spices and water become a marinade: who camps here plays them into the jug like balls. The panda wants more chili.</summary>
sealed class Blending(BarbecueGame game) : Panel<BarbecueGame>(game)
{
    static readonly Ingredient[] recipe = [Ingredient.Chili, Ingredient.Garlic, Ingredient.Ginger, Ingredient.Salt, Ingredient.Spices, Ingredient.Water];

    protected override async Task Steps()
    {
        var blender = new Blender(this, -260, -65);
        Portion[] portions = [.. recipe.Select(kind => new Portion(this, kind, blender.Jug, 670, -280))];
        var (racket, hits) = (new Item(this, Pictures.Racket, 210, -320, 200, order: 5) { Turn = 60 }, 0);
        foreach (var portion in portions)
        {
            portion.Asks = choice => Any(racket.DroppedOn(choice), choice.Pressed().TakesBack());
            portion.Gives = Hit;
        }
        var marinade = blender.Jug.Fill(BarbecueGame.Fiery);
        ComeLater([blender, racket, .. portions]);
        var boast = Passing(new Boast(Game.Guest));
        Stand(pipkin: 130);
        Alongside(Game.Guest.Enter());
        await Enter(blender, racket);
        await Portion.OneByOne([portions[0]], Add);
        Game.Speaker.Say(Voices.MorePlease);
        await Portion.OneByOne(portions[1..], count => Add(count + 1));
        racket.Leave();
        await blender.Closed();
        await blender.Blend(marinade);
        await blender.TurnedOff();
        boast.End();                                 // so loud!
        await Next(blender);

        // Each is hit harder than the one before, and heads go down under it. What is only tapped has the racket come to it.
        async Task Hit(Portion ball)
        {
            racket.Home ??= (this, racket.Rest);
            if (!racket.Covers(ball.Place, margin: 80))
            {
                racket.MoveToPlace(ball.Place, 0.12f);
                await After(0.12f);
            }
            Play(Effects.Twang, speed: 1 + 0.1f * hits);
            Game.Celebration.Burst(ball.Place, 8);
            racket.Wobble(60, 0.4f);
            racket.GoHome();
            ball.Squash(0.35f, 0.5f);
            Game.Pipkin.Duck();
            if (hits % 2 == 1) Game.Guest.Duck();
            await ball.Plunge(180 + 20 * hits, 0.5f, turns: hits / 2, bounce: 500);
            blender.Wobble(2 + hits++);
        }

        void Add(int count)
        {
            if (count < portions.Length) portions[count - 1].Placed.FloatOnTop();         // it is seen through the water
            boast.Smell(count);
        }
    }
}
