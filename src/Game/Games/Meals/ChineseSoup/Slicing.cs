namespace Pipkin.Games.Meals.ChineseSoup;

/// <summary>Who needs a knife with a master of kung fu at the table? At each touch the panda strikes: with his paw, with his belly, and at last in the air.</summary>
sealed class Slicing(ChineseSoupGame game) : SlicingTable(game, Worktop.Wooden with { Board = Pictures.BambooBoard, BoardAt = new(0, -170),
        BowlsAt = [new(-770, 40), new(-770, -300), new(770, -140)], Pipkin = -480 }, diced, Cuttable.Onion.Diced(Vegetables.OnionChopped), Cuttable.Tomato)
{
    static readonly Cuttable diced = Cuttable.Tomato.Diced(Vegetables.TomatoChopped)
        .CutInto(Vegetables.TomatoCut1, Vegetables.TomatoCut2, Slices(-105, -35, 35, 105), Cuttable.Tomato.Heap, HalfDiced(0.5f), HalfDiced(0.8f));

    // Leaning on each other in a row.
    static Collage Slices(params float[] row) =>
        new("sliced tomato", new(440, 400), [.. row.Select(static x => (Vegetables.TomatoSlice, x, 0f, 220f))]);

    static Collage HalfDiced(float part) =>
        new($"tomato diced by {part}", new(440, 400), (Cuttable.Tomato.Heap, 0, 0, 440), (Vegetables.TomatoChopped, 0, -70 * (1 - part), 440 * part));

    int taken, scraps;

    protected internal override View View { get; } = new(130, new(1, 1.5f), 0.9f);     // his paw is what cuts: it must be seen

    protected override Task Steps()
    {
        _ = new Image(this, Pictures.River, 0, View.Back - 345, 1920, order: -1) { IsFixed = true };
        Board.Scale = new(1.75f);                    // it is a raft
        return base.Steps();
    }

    protected override async Task Apart(Food food)
    {
        taken++;
        var strikes = Task.CompletedTask;
        for (var strike = 1; strike <= food.Looks.Length; strike++)
        {
            await Any(game.Guest.Pressed(), OneOf<Thing>([food, Board]).Pressed().TakesBack()).Saying(Voices.CutIt).Quietly(strike > 1);
            strikes = Strike(food, strike, strikes);
        }
        await strikes;
    }

    /// <summary>The board feels it more each time.</summary>
    async Task Strike(Food food, int strike, Task before)
    {
        await before;                                // who taps faster than he strikes is not forgotten
        await Until(() => !food.IsJumping);
        await (taken == 2 ? Bounce(strike) : Chop(food, taken == 3 ? 90 + 70 * Math.Min(strike, 3) : 0));
        Board.SquashDown(0.03f * strike, 0.3f);
        Cut(food);
    }

    /// <summary>Up with his paw, and down.</summary>
    /// <param name="height">Where he hits it: to show off, in the air.</param>
    async Task Chop(Food food, float height)
    {
        var (panda, paw) = (game.Guest, game.Guest.Left);
        if (height > 0) food.Hop(height, 0.34f);
        var place = panda.ToLocal(food.Place + new Vector2(0, height));
        await After(paw.Go(true, (place + new Vector2(60, 190), 0.1f), (place, 0.07f)));
        Play(Effects.Chop);
        Alongside(paw.DrawBack());
    }

    /// <summary>Boom! All that stands on the table jumps, and the onion falls apart for fright.</summary>
    async Task Bounce(int strike)
    {
        await game.Guest.Hop(90 + 40 * strike, 0.32f);
        Play(Effects.Drum, speed: 1.2f - 0.1f * strike);
        game.Guest.SquashDown(0.25f, 0.35f);
        foreach (var thing in (Thing[])[Board, .. Bowls, game.Pipkin]) thing.Hop(15 + 15 * strike, 0.3f);
    }

    /// <summary>Hah!</summary>
    protected override void Sliced(Food food)
    {
        game.Guest.OpenMouth(0.3f);
        game.Play(Effects.La, speed: 1.7f);
        game.Guest.Hop(45, 0.3f);
        // A slice flies off, and stays at one end of the raft or the other.
        var (place, side) = (scraps / 2, scraps++ % 2 == 0 ? -1 : 1);
        var scrap = new Image(Board, taken == 2 ? Vegetables.OnionSlice : Vegetables.TomatoSlice, side * (160 - 75 * (place / 4)), 75 - 52 * (place % 4), 88, order: 1)
            { LetsPressesThrough = true };
        Alongside(scrap.PopUp());
    }

    protected override Task Done(Vessel bowl)
    {
        game.Bamboo.Snack();
        return Task.CompletedTask;
    }
}
