namespace Pipkin.Games.Meals.Barbecue;

/// <summary>The child sits among the embers, and two friends look in over the stones. Off their hats onto the grate, a brush of oil, fire!</summary>
sealed class Grilling(BarbecueGame game) : Panel<BarbecueGame>(game, Pictures.PitSky)
{
    static readonly Spray breeze = new(Interface.SteamPuff)
        { Width = (50, 120), Life = (0.4f, 0.7f), Speed = (700, 1100), Direction = -105, Spread = 30, Area = new(30, 10) };
    // What else lies there, above the chicken and below it.
    static readonly (Picture Picture, float X, float Y, float Width)[] beside =
    [
        (Vegetables.CapsicumRedSlice, -390, 290, 165), (Pictures.CornCob, -165, 335, 300), (Vegetables.MushroomSlice, 60, 340, 150), (Mains.HotdogSausageBrown, 290, 310, 300),
        (Mains.HotdogSausageBrown, -270, -135, 300), (Vegetables.CapsicumYellowSlice, -40, -165, 165), (Pictures.CornCob, 200, -140, 300),
    ];
    int headers;

    protected override async Task Steps()
    {
        var grill = new Grill(this) { Stops = fire => Any(OneOf<Thing>([Game.Guest, fire]).HeldFor(0.7f, filling: ((Grill)fire).Blow, doing: Puff).ShownAtOnce(),
            Game.Guest.PressedFor(() => BlowOut(fire)).TakesBack(), fire.PressedFor(() => BlowOut(fire)).TakesBack()) };
        var oilBowl = new Item(this, Vessels.SmallBowlTeal, 700, -375, 290);
        _ = new Image(oilBowl, Vessels.SmallBowlFillOil, width: 290);
        var brush = new Image(oilBowl, Vessels.PastryBrush, 60, 170, 130, order: 3) { Turn = -25 };
        var rain = new Rain(this, Game.Guest, Game.Pipkin, rim: new(560, -190));
        ComeLater(oilBowl);
        foreach (var (i, friend) in new[] { Game.Pipkin, Game.Guest }.Index())
        {
            friend.Sit(grill, new(1340 * i - 670, 52), 0.8f, order: 1);      // beside all that is grilled
        }
        foreach (var (picture, x, y, width) in beside) _ = new Image(grill.Grate, picture, x, y, width) { Turn = x / 20, LetsPressesThrough = true };
        foreach (var (i, breast) in Game.Breasts.Index())
        {
            breast.PutOn(this, 330 * i - 770, -350);
            (breast.Scale, breast.Turn) = (new(1.1f), 0);
        }
        var first = await OneOf(Game.Breasts).DroppedOn(grill).Saying(Voices.PutItIn);
        var landed = Land();
        await oilBowl.Enter();
        await brush.DroppedOn(grill).Saying(Voices.BrushIt);
        await landed;
        var oiled = Tickle(brush, grill);
        await grill.TurnedOn();
        await oiled;
        oilBowl.Leave();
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
        Dish.MoveTo(0, -290, scale: 1.3f);
        await serving;
        await Next();
        rain.End();

        async Task Land()
        {
            await Follow(first, grill.Grate, reach: 215, y: 65, scale: 1.35f, Header);
            Alongside(Fetch(-620, -365, scale: 0.75f));
        }

        // A dragon who blows fire out, like a birthday cake, with his cheeks full of air.
        void Puff(bool isBlowing)
        {
            if (!isBlowing) return;
            Play(Effects.WhooshOut);
            Game.Guest.HoldBreath(0.8f);
            Game.Guest.Grow(0.15f, 0.6f);
            new Particles(this, breeze, Game.Guest.Mouth.X, Game.Guest.Mouth.Y - 40, order: 7).Burst(14);
        }

        // In one breath.
        Thing BlowOut(Thing fire)
        {
            Puff(isBlowing: true);
            ((Grill)fire).Blow(1);
            return fire;
        }

        async Task Spit(Breast breast)
        {
            Play(Effects.Splash);
            Alongside(rain.Drip());
            await breast.Hop();
        }
    }

    protected internal override void TidyUp()
    {
        Game.Pipkin.ComeBack(Game, -560);
        Game.Guest.ComeBack(Game, 730);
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
            await brush.MoveToPlace(grill.Grate.ToScene(stroke % 2 == 0 ? -330 : 330, 60), 0.18f);
        }
        foreach (var breast in Game.Breasts) Game.Celebration.Burst(breast.Place, 8);
        brush.GoHome();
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

    /// <summary>By way of a hat. Once he ducks in time, it is the dragon's turn.</summary>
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
