namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>The child turns the crank: at every turn one piece pops out, plop. Whoever takes another shape meanwhile changes them all.</summary>
sealed class Cranking : Panel
{
    const int Count = 8;
    readonly PastaGame game;
    readonly DoughMachine Machine;
    readonly Item Lump;
    readonly Tray Shapes;
    readonly Vessel Bowl;
    readonly Image Mouth;                            // the next piece looks out of the machine
    readonly ProgressBar Bar;
    readonly Label Number;
    readonly List<Image> Pieces = [];

    public Cranking(PastaGame game) : base(game)
    {
        this.game = game;
        Machine = new(this, -290, -160);
        Lump = new(this, Mains.DoughBall, 250, -350, 260);
        Shapes = new(this, [.. Shape.All.Select(static shape => shape.Piece)], x: -130) { Key = "Pasta" };
        Shapes.Lock(last: 1);
        Bowl = new(this, Ware.BowlYellow, 330, -270, 520);
        Mouth = new(Machine, game.Shape.Piece, -30, -75, 100, order: 3) { LetsPressesThrough = true };
        Bar = new(this, -130, 230);
        Number = new(Bar, "", 0, 0, 40, Palette.White.Light, Palette.Chocolate.Line, order: 2);
        Wait(Machine, Lump, Bowl, Mouth);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -790));
        Alongside(game.Tower.Tempt());
        await Enter(Machine, Lump);
        await Machine.Takes(Lump);
        Alongside(Bowl.Enter());
        Alongside(Bar.Show());
        Show(0);
        await using (Shapes.Propose(_ => Change()))
        {
            Alongside(Change());
            await Machine.Cranked(Count, piece => Alongside(Plop(piece)));
            Mouth.IsVisible = false;
            await After(0.6f);
        }
        Cheer(Bowl);
        Alongside(Bar.Hide());
        await Machine.Leave();
        await Next();
    }

    /// <summary>Pop: all that came and all that will come is of this shape.</summary>
    Task Change()
    {
        foreach (var piece in Pieces) Alongside(piece.Squash(0.3f));
        foreach (var piece in Pieces.Append(Mouth)) piece.Picture = game.Shape.Piece;
        return Mouth.PopUpAnew();
    }

    void Show(int made) => (Bar.Part, Number.Text) = (made / (float)Count, $"{made}/{Count}");

    async Task Plop(int number)
    {
        var piece = new Image(Bowl.Inside, game.Shape.Piece, width: 120, order: number) { Position = Bowl.Inside.ToLocal(Mouth.Place), Scale = new(0.8f) };
        Pieces.Add(piece);
        Game.Play(Effects.Pop);
        Alongside(Mouth.Squash(0.4f));
        Alongside(piece.ScaleTo(1, 0.3f, ease: Ease.Back));
        Alongside(piece.TurnTo(380, 0.5f));
        await piece.JumpTo(Bowl.Middle + new Vector2(84 * (number % 4 - 1.5f), 34 - 46 * (number / 4)), 260, 0.5f);
        Game.Speaker.Play(Effects.ButterPlop, speed: 0.8f + 0.08f * number);
        Alongside(Bowl.Squash(0.05f));
        Show(number + 1);
        await piece.Squash(0.3f);
    }
}
