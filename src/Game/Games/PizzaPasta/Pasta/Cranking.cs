namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>The child chooses a shape and turns the crank: at every turn one piece pops out, plop.</summary>
sealed class Cranking : Panel
{
    const int Count = 8;
    readonly PastaGame game;
    readonly DoughMachine Machine;
    readonly Item Lump;
    readonly Tray Shapes;
    readonly Vessel Bowl;
    readonly Image Sign;                             // which shape it is for
    readonly ProgressBar Bar;
    readonly Label Number;

    public Cranking(PastaGame game) : base(game)
    {
        this.game = game;
        Machine = DoughMachine.ForPasta(this, -380, -160);
        Lump = new(this, Mains.DoughBall, 250, -350, 260);
        Shapes = new(this, [.. Shape.All.Select(static shape => shape.Piece)], x: -130) { Key = "Pasta" };
        Shapes.Lock(last: 1);
        Bowl = new(this, Ware.BowlYellow, 270, -270, 520);
        Shapes.Goal = Bowl;
        Sign = new(Bowl, Shape.All[0].Piece, 0, -70, 120, order: 2) { IsVisible = false, LetsPressesThrough = true };
        Bar = new(this, -340, 190);
        Number = new(Bar, "", 0, 0, 40, Palette.White.Light, Palette.Chocolate.Line, order: 2);
        Wait(Machine, Lump, Bowl);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -790));
        Alongside(game.Tower.Tempt());
        await Enter(Machine, Lump);
        await Machine.Takes(Lump);
        await Bowl.Enter();
        var trying = await Shapes.TryOn(Paint);
        Show(0);
        await Bar.Show();
        await Machine.Cranked(Count, piece =>
        {
            if (piece == 0) Alongside(trying.End());
            Alongside(Plop(piece));
        });
        await After(0.6f);
        Cheer(Bowl);
        await Bar.Hide();
        await Machine.Leave();
        await Next();
    }

    Task Paint(TrayChoice shape)
    {
        Sign.Picture = shape.Picture;
        return Sign.PopUpAnew();
    }

    void Show(int made) => (Bar.Part, Number.Text) = (made / (float)Count, $"{made}/{Count}");

    async Task Plop(int number)
    {
        var piece = new Image(Bowl.Inside, game.Shape.Piece, width: 120, order: number) { Position = Bowl.Inside.ToLocal(Machine.ToScene(0, -60)), Scale = new(0.3f) };
        Game.Play(Effects.Pop);
        Alongside(piece.ScaleTo(1, 0.3f, ease: Ease.Back));
        Alongside(piece.TurnTo(380, 0.5f));
        await piece.JumpTo(Bowl.Middle + new Vector2(84 * (number % 4 - 1.5f), 34 - 46 * (number / 4)), 260, 0.5f);
        Game.Speaker.Play(Effects.ButterPlop, speed: 0.8f + 0.08f * number);
        Alongside(Bowl.Squash(0.05f));
        Show(number + 1);
        await piece.Squash(0.3f);
    }
}
