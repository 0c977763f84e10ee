/*
 * Three drifting vegetables are sliced on a hovering pad, and their slices go into orbit. Steps
 * hands the board two callbacks: Dance does the cutting, swing by swing, and the other waits for
 * the drop on the orbit and turns the food into slices there. Dance moves food.Part on, Count
 * reads it to show a number and starts LiftOff at the last cut. The arrays kinds and vegetables
 * share their indices, and launches carries the height from one vegetable to the next.
 */
namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>
/// Vegetables are planets, and dance with a hoop like Saturn's ring: the child swings it, and it slices them. The monkey counts down, up goes their pad, each time higher,
/// and the slices go into orbit.
/// </summary>
sealed class Slicing : Panel<OvenPizzaGame>
{
    const float Above = 110;                         // where the hoop waits
    static readonly Cuttable[] kinds = [Cuttable.Tomato, Cuttable.Olive, Cuttable.Mushroom];
    readonly KnifeBoard board;
    readonly Particles smoke;
    readonly Orbit orbit;
    readonly Hoop hoop;
    readonly Food[] vegetables;
    int launches;

    public Slicing(OvenPizzaGame game) : base(game, Pictures.Cockpit)
    {
        board = new(this, 0, -385, 400, look: Pictures.HoverPad) { Scale = new(1.7f) };
        smoke = new(this, OvenPizzaGame.Exhaust with { Area = new(180, 10) }, 0, -400, order: 0);
        orbit = new(this, 20, 270) { Order = 1 };
        hoop = new(this, game, 0, Above);
        // Zip pairs by index and stops at the shorter list, so a new kind also needs a place here.
        vegetables = [.. kinds.Zip([new Vector2(-760, -290), new(-470, -370), new(740, -310)], Float)];
        // It notes each position when it is made, so the vegetables must be in place first. It
        // skips any whose parent is no longer this panel.
        _ = new Weightless(this, vegetables);
        ComeLater([board, orbit, .. vegetables]);
    }

    Food Float(Cuttable kind, Vector2 place) => new(this, kind.Whole, place.X, place.Y, 1.8f * kind.Width) { Looks = kind.Looks };

    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        Stand(pipkin: -650, guest: 660);
        Alongside(orbit.PopUp());
        Alongside(Enter([board, .. vegetables]));
        await board.CutsAll([.. vegetables.Zip(kinds, static (food, kind) => (food, kind.Name))], async food =>
        {
            await food.DroppedOn(orbit).Saying(Voices.InItGoes);
            food.IsVisible = false;
            return orbit.Take(kinds[Array.IndexOf(vegetables, food)].Slice, food.Place);
        }, apart: Dance);
        board.Leave();
        Cheer(orbit);
        orbit.ScaleTo(1.5f);
        orbit.MoveTo(0, -150);
        hoop.MoveTo(0, -150);                        // the moon dances, too
        hoop.Whirl();
        await Next();
    }

    /// <summary>Each swing is a slice.</summary>
    async Task Dance(Food food)
    {
        const float swing = 200;
        // The smaller ratio fits the food into 400 by 330, and the division cancels the pad's own
        // scale of 1.7.
        food.ScaleTo(MathF.Min(400 / food.Width, 330 / food.Height) / board.Scale.X, 0.25f, ease: Ease.Back);      // as large as a planet
        hoop.SinkRound(food);
        for (var cut = 1; cut <= food.Looks.Length; cut++)
        {
            // The condition is false only for the very first cut of the first vegetable.
            await Any(board.RubbedOn(board, swing, Whirl), hoop.Front.RubbedOn(hoop.Front, swing, Whirl).TakesBack(), OneOf([board, hoop.Front]).Played().TakesBack())
                .Saying(Voices.TurnIt).Quietly(launches > 0 || cut > 1);
            hoop.Whirl();
            hoop.Take(kinds[Array.IndexOf(vegetables, food)].Slice);
            Play(Effects.Slice);
            Play(Effects.Whee, speed: 1 + 0.1f * cut);
            // Set before Count, which works out from it what is left. With 4 looks it goes 0.25,
            // 0.5, 0.75, 1.
            food.Part = cut / (float)food.Looks.Length;
            Count(food);
        }
        hoop.Rise(Above);

        void Whirl(float part) => hoop.Whirl();
    }

    protected internal override void TidyUp()
    {
        hoop.Remove();
        Game.Pipkin.Turn = Game.Guest.Turn = 0;
    }

    void Count(Food food)
    {
        // Rounded, since a float just below 2 would be cut down to 1.
        var left = (int)MathF.Round((1 - food.Part) * food.Looks.Length);
        // With 3 looks the pad shows 3, 2, 1, and the last cut launches at heights of 100, 250,
        // then 400.
        Alongside(Game.Count(left + 1, 0, -345, 0.45f));          // on the pad
        if (left == 0) Alongside(LiftOff(food, height: 100 + 150 * launches++));
    }

    /// <summary>A tomato spins, an olive rolls about, and a mushroom is a parachute.</summary>
    async Task LiftOff(Food food, float height)
    {
        // Chosen by index, so reordering kinds swaps these moves. Each lasts 0.9 seconds, as long
        // as the hop.
        if (food == vegetables[0]) food.TurnTo(-720, 0.9f);
        else if (food == vegetables[1]) food.Wobble(60, 0.9f);
        else food.Squash(0.45f, 0.9f);
        smoke.Burst(20);
        Play(Effects.WhooshOut);
        Alongside(Game.Pipkin.Jump());
        await board.Hop(height, 0.9f);
        Play(Effects.DropPlate);
    }
}
