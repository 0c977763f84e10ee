namespace Pipkin.Games.Meals.Barbecue;

/// <summary>Over two heads onto the grate, a brush of oil, fire! And when they are done the coals spit the chicken out.</summary>
sealed class Grilling(BarbecueGame game) : Panel<BarbecueGame>(game)
{
    int headers;

    protected override async Task Steps()
    {
        BarbecueGame.Spread(this);
        var grill = new Grill(this, 250, -88) { Scale = new(1.22f) };
        var oilBowl = new Item(this, Vessels.SmallBowlTeal, 790, -340, 300);
        _ = new Image(oilBowl, Vessels.SmallBowlFillOil, width: 300);
        var brush = new Image(oilBowl, Vessels.PastryBrush, 60, 170, 130, order: 3) { Turn = -25 };
        var rain = new Rain(this, Game.Guest, Game.Pipkin, rim: new(590, 90));
        ComeLater(grill, oilBowl);
        Game.Bowl.PutOn(this, -560, -280);
        Stand(pipkin: -330, guest: 795);
        await grill.Enter();
        var first = await OneOf(Game.Breasts).DroppedOn(grill).Saying(Voices.PutItIn);
        var landed = Land();
        await oilBowl.Enter();
        await brush.DroppedOn(grill).Saying(Voices.BrushIt);
        await landed;
        var oiled = Tickle(brush, grill);
        await grill.TurnedOn();
        await oiled;
        Alongside(PutAway());
        Alongside(rain.Begin());
        foreach (var breast in Game.Breasts)
        {
            breast.Looks = [Pictures.BreastGolden];
            Alongside(breast.Brown());
        }
        using (Allow(OneOf(Game.Breasts).Pressed().TakesBack(), Spit)) await grill.Work(Game.Breasts);
        await grill.TurnedOff();
        var serving = Follow(await OneOf(Game.Breasts).DroppedOn(Dish).Saying(Voices.OnThePlate), Dish, reach: 170, y: 55, scale: 1, grill.SpitOut);
        await After(0.35f);                          // both are in the air
        grill.Leave();
        Stand(pipkin: -560);
        Dish.MoveTo(0, -290, scale: 1.3f);
        await serving;
        await Next();
        rain.End();

        // Once the bowl is empty, the dish takes its place.
        async Task Land()
        {
            await Follow(first, grill.Grate, reach: 145, y: -6, scale: 0.85f, Header);
            Game.Bowl.Leave();
            Alongside(Fetch(-520, -310, scale: 0.85f));
        }

        async Task PutAway()
        {
            await brush.GoHome();
            oilBowl.Leave();
        }

        async Task Spit(Breast breast)
        {
            Play(Effects.Splash);
            Alongside(rain.Drip());
            await breast.Hop();
        }
    }

    /// <summary>The brush knows its way, to and fro, and both giggle under it.</summary>
    async Task Tickle(Image brush, Grill grill)
    {
        const int strokes = 4;
        brush.IsOnTop = true;
        for (var stroke = 1; stroke <= strokes; stroke++)
        {
            Play(Effects.Giggle, volume: 0.6f, speed: 0.9f + 0.15f * stroke);
            foreach (var breast in Game.Breasts)
            {
                breast.Oil(stroke / (float)strokes);
                breast.Squash(0.08f, 0.2f);
            }
            await brush.MoveToPlace(grill.Grate.ToScene(stroke % 2 == 0 ? -200 : 200, 110), 0.18f);
        }
        foreach (var breast in Game.Breasts) Game.Celebration.Burst(breast.Place, 8);
    }

    /// <summary>Where one goes, the other one follows.</summary>
    /// <param name="takeOff">How each of them sets out.</param>
    async Task Follow(Breast first, Thing onto, float reach, float y, float scale, Func<Breast, Task> takeOff)
    {
        var second = Game.Breasts.First(breast => breast != first);
        var landing = Land(first, -reach, order: 5);
        await After(0.25f);
        await Land(second, reach, order: 6);
        await landing;
        Game.Pipkin.Cheer();

        async Task Land(Breast breast, float x, int order)
        {
            await takeOff(breast);
            await breast.JumpOnto(onto, x, y, scale, height: 260);
            breast.Order = order;
        }
    }

    /// <summary>By way of a chef's hat. Once he ducks in time, it is the panda's turn.</summary>
    async Task Header(Breast ball)
    {
        var head = headers++ == 0 ? Game.Pipkin : Game.Guest;
        ball.IsOnTop = true;
        if (head == Game.Guest) Game.Pipkin.Duck();
        await ball.JumpTo(ball.Parent!.ToLocal(head.ToScene(0, 230)), 150, 0.35f, turn: -360);
        ball.Turn = 0;
        Play(Effects.Boing, speed: 0.8f + 0.2f * headers);
        head.SquashDown(0.2f, 0.4f);
    }
}
