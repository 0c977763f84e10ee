namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>
/// One shape after the other looks out of the machine, until the child takes one. At every turn of the crank one piece pops out, plop. Whoever takes
/// another shape meanwhile changes them all.
/// </summary>
sealed class Cranking : Panel<PastaGame>
{
    internal const int Count = 8;
    const float Showing = 0.7f;
    static readonly TrayLook mobile = new(Pictures.Mobile, 780, new(-130, 388), new(-130, 900), 124, [new(-270, -62), new(-90, -42), new(90, -62), new(270, -42)]);
    readonly DoughMachine Machine;
    readonly Item Lump;
    readonly Tray Shapes;
    readonly Vessel Bowl;
    readonly Image Mouth;                            // the next piece looks out of the machine
    readonly ProgressBar Bar;
    readonly Image[] Places;                         // on the bar, one for each piece
    readonly List<Image> Pieces = [];
    bool isChosen;

    public Cranking(PastaGame game) : base(game)
    {
        Machine = new(this, -290, -160);
        Lump = new(this, Mains.DoughBall, -170, -215, 560);
        Shapes = new(this, [.. Shape.All.Select(static shape => shape.Piece)], mobile) { Key = PastaGame.ShapeKey };
        Shapes.Lock(last: 1);
        Bowl = new(this, Ware.BowlYellow, 330, -270, 520);
        Mouth = new(Machine, game.Shape.Piece, -30, -75, 130, order: 3) { LetsPressesThrough = true };
        Bar = new(this, -130, 178, width: 700);
        Places = [.. Enumerable.Range(0, Count).Select(i => new Image(Bar, game.Shape.Piece, 80 * (i - (Count - 1) / 2f), 0, 84, order: 2) { Opacity = 0.4f })];
        ComeLater(Machine, Bowl, Mouth);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -790);
        Alongside(Game.Tower.Tempt());
        Lump.JumpTo(new(330, -310), 200, 0.5f);
        await Machine.Enter();
        await Lump.DroppedOn(Machine).Saying(Voices.Dough);
        Alongside(Bowl.Enter());
        await Machine.Swallow(Lump);
        Alongside(ShowAll());
        await using (await Shapes.TryOn(Take))
        {
            Bar.Part = 0;
            Bar.Show();
            await Machine.Cranked(Count, piece => Alongside(Plop(piece)));
            Mouth.IsVisible = false;
            Cheer(Bowl);
            Bar.Hide();
            Machine.Leave();
            await Next();
        }
    }

    Task Take(TrayChoice choice)
    {
        isChosen = true;
        Change();
        Alongside(Bat(choice));
        return Task.CompletedTask;
    }

    async Task ShowAll()
    {
        Mouth.IsVisible = true;
        for (var i = 0; !isChosen; i++)
        {
            var shown = Shapes.Choices[i % (Shapes.Choices.Count - 1)];
            Mouth.Picture = shown.Picture;
            Mouth.Squash(0.4f);
            shown.Hop(40, 0.4f);
            await After(Showing);
        }
    }

    /// <summary>What dangles must be batted at.</summary>
    async Task Bat(Thing toy)
    {
        var arm = Game.Guest.Left;
        await arm.Poke(toy.Place);
        Alongside(arm.DrawBack());
        Shapes.Wobble(5);
    }

    /// <summary>Pop: all that came and all that will come is of this shape.</summary>
    void Change()
    {
        Game.Play(Effects.Pop);
        foreach (var piece in (Image[])[.. Pieces, .. Places, Mouth])
        {
            piece.Picture = Game.Shape.Piece;
            piece.Squash(0.3f);
        }
    }

    async Task Plop(int number)
    {
        var piece = new Image(Bowl.Inside, Game.Shape.Piece, width: 120, order: number) { Position = Bowl.Inside.ToLocal(Mouth.Place), Scale = new(0.8f) };
        Pieces.Add(piece);
        Bar.Part = (number + 1f) / Count;
        Game.Play(Effects.Pop);
        Mouth.Squash(0.4f);
        piece.ScaleTo(1, 0.3f, ease: Ease.Back);
        await piece.JumpTo(Bowl.Middle + new Vector2(84 * (number % 4 - 1.5f), 34 - 46 * (number / 4)), 260, 0.5f, turn: 380);
        Game.Speaker.Play(Effects.ButterPlop, speed: 0.8f + 0.08f * number);
        Bowl.Squash(0.05f);
        Places[number].Opacity = 1;
        Places[number].Punch(0.3f);
        await piece.Squash(0.3f);
    }
}
