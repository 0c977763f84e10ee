namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>Provisions for the journey, cut by a knife that flies. The frog counts down, and up goes the board, each time higher.</summary>
sealed class Slicing : Panel<OvenPizzaGame>
{
    const float Spinning = 26;
    readonly KnifeBoard board;
    readonly Image rotor;
    readonly Particles smoke;
    readonly Vessel colander;
    readonly (Food Food, Vessel Bowl, Sound Name)[] vegetables;
    int launches;

    public Slicing(OvenPizzaGame game) : base(game)
    {
        board = new(this, 0, -340, 560, knifeX: 90, knifeY: 190);
        smoke = new(this, OvenPizzaGame.Exhaust with { Area = new(180, 10) }, 0, -400, order: 0);
        rotor = new(board.Knife, Pictures.Rotor, 0, 205, 250, order: 1);
        colander = new(this, Ware.Colander, 590, -280, 400);
        vegetables =
        [
            Float(Cuttable.Tomato, -390, 190, new(this, Ware.SmallBowlCoral, -700, -330, 270)),
            Float(Cuttable.Olive, -160, 380, new(this, Ware.SmallBowlYellow, -430, -150, 270)),
            Float(Cuttable.Mushroom, 260, 340, colander),
        ];
        _ = new Weightless(this, [board.Knife, .. vegetables.Select(static vegetable => vegetable.Food)]);
        ComeLater([board, board.Knife, colander, .. vegetables.Select(static vegetable => vegetable.Food)]);
    }

    (Food, Vessel, Sound) Float(Cuttable kind, float x, float y, Vessel bowl) =>
        (new(this, kind.Whole, x, y, kind.Width) { Looks = kind.Looks }, bowl, kind.Name);

    protected override async Task Steps()
    {
        Stand(pipkin: -690, guest: 745);
        Alongside(LendHelmet());
        Alongside(Enter([board, .. vegetables.Select(static vegetable => vegetable.Food), board.Knife]));
        await board.CutsAll(vegetables, Count, then: Cheer);
        Leave(board, board.Knife);
        await Next();
    }

    /// <summary>There are but two bowls on board. Off his head, over, and there it stands.</summary>
    async Task LendHelmet()
    {
        var place = colander.Position;
        (colander.Position, colander.Turn, colander.IsVisible, Game.Helmet.IsVisible) = (ToLocal(Game.Helmet.Place), 180, true, false);
        Play(Effects.Boing);
        colander.TurnTo(360, 0.7f);
        await colander.JumpTo(place, 160, 0.7f);
        colander.Turn = 0;
        Play(Effects.DropPlate);
    }

    void Count(Food food)
    {
        var left = (int)MathF.Round((1 - food.Part) * food.Looks.Length);
        Alongside(Game.Count(left + 1, x: 490, y: 290, size: 0.5f));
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

    protected internal override void TidyUp() => Game.Helmet.IsVisible = true;
}
