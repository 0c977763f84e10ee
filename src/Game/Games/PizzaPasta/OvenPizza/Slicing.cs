namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>In the cockpit provisions are cut by a knife that flies. The frog counts down, up goes the board, each time higher, and the slices go into orbit.</summary>
sealed class Slicing : Panel<OvenPizzaGame>
{
    const float Spinning = 26;
    static readonly Cuttable[] kinds = [Cuttable.Tomato, Cuttable.Olive, Cuttable.Mushroom];
    readonly KnifeBoard board;
    readonly Image rotor;
    readonly Particles smoke;
    readonly Orbit orbit;
    readonly Food[] vegetables;
    int launches;

    public Slicing(OvenPizzaGame game) : base(game, Pictures.Cockpit)
    {
        board = new(this, 0, -340, 620, knifeX: 300, knifeY: 0);
        smoke = new(this, OvenPizzaGame.Exhaust with { Area = new(180, 10) }, 0, -400, order: 0);
        rotor = new(board.Knife, Pictures.Rotor, 0, 205, 250, order: 1);
        orbit = new(this, 20, 270);
        vegetables = [.. kinds.Zip([new Vector2(-720, -260), new(-470, -150), new(700, -270)], Float)];
        _ = new Weightless(this, [board.Knife, .. vegetables]);
        ComeLater([board, board.Knife, orbit, .. vegetables]);
    }

    Food Float(Cuttable kind, Vector2 place) => new(this, kind.Whole, place.X, place.Y, 1.3f * kind.Width) { Looks = kind.Looks };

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
        Alongside(Game.Count(left + 1, x: 345, y: 390, size: 0.5f));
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

    protected override void Advance(float seconds) => rotor.Scale = new(MathF.Cos(Spinning * Game.Clock.Now), 1);
}
