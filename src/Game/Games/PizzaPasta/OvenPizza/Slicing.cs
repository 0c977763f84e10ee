namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>Vegetables are planets, and a ring like Saturn's slices them. The frog counts down, up goes their pad, each time higher, and the slices go into orbit.</summary>
sealed class Slicing : Panel<OvenPizzaGame>
{
    static readonly Cuttable[] kinds = [Cuttable.Tomato, Cuttable.Olive, Cuttable.Mushroom];
    readonly KnifeBoard board;
    readonly Particles smoke;
    readonly Orbit orbit;
    readonly Food[] vegetables;
    int launches;

    public Slicing(OvenPizzaGame game) : base(game, Pictures.Cockpit)
    {
        board = new(this, 0, -385, 400, knifeX: 0, knifeY: 60, look: Pictures.HoverPad) { Scale = new(1.7f) };
        smoke = new(this, OvenPizzaGame.Exhaust with { Area = new(180, 10) }, 0, -400, order: 0);
        orbit = new(this, 20, 270);
        vegetables = [.. kinds.Zip([new Vector2(-760, -290), new(-470, -370), new(740, -310)], Float)];
        _ = new Weightless(this, [board.Knife, .. vegetables]);
        ComeLater([board, board.Knife, orbit, .. vegetables]);
    }

    Food Float(Cuttable kind, Vector2 place) => new(this, kind.Whole, place.X, place.Y, 1.8f * kind.Width) { Looks = kind.Looks };

    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        Stand(pipkin: -650, guest: 660);
        Alongside(orbit.PopUp());
        Alongside(Enter([board, .. vegetables, board.Knife]));
        await board.CutsAll([.. vegetables.Zip(kinds, static (food, kind) => (food, kind.Name))], async food =>
        {
            await food.DroppedOn(orbit).Saying(Voices.InItGoes);
            food.IsVisible = false;
            return orbit.Take(kinds[Array.IndexOf(vegetables, food)].Slice, food.Place);
        }, Count);
        Leave(board, board.Knife);
        Cheer(orbit);
        orbit.ScaleTo(1.5f);
        orbit.MoveTo(0, -150);
        await Next();
    }

    void Count(Food food)
    {
        var left = (int)MathF.Round((1 - food.Part) * food.Looks.Length);
        Alongside(Game.Count(left + 1, 0, -345, 0.45f));          // on the pad
        if (left == 0) Alongside(LiftOff(height: 100 + 150 * launches++));
    }

    async Task LiftOff(float height)
    {
        smoke.Burst(20);
        Play(Effects.WhooshOut);
        Alongside(Game.Pipkin.Jump());
        await board.Hop(height, 0.9f);
        Play(Effects.DropPlate);
    }
}
