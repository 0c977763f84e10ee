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
    readonly DoughMachine machine;
    readonly Item lump;
    readonly Tray shapes;
    readonly Vessel bowl;
    readonly Image mouth;                            // the next piece looks out of the machine
    readonly List<Image> pieces = [];
    bool isChosen;

    public Cranking(PastaGame game) : base(game)
    {
        machine = new(this, -310, -110, Palette.Honey) { Scale = new(1.25f) };
        lump = new(this, Mains.DoughBall, Kneading.Middle.X, Kneading.Middle.Y, 560);
        shapes = new(this, [.. Shape.All.Select(static shape => shape.Piece)], mobile) { Key = PastaGame.ShapeKey };
        shapes.Lock(last: 1);
        bowl = new(this, PastaGame.Tin, 370, -235, 660);
        mouth = new(machine, game.Shape.Piece, -30, -75, 200, order: 3) { LetsPressesThrough = true };
        ComeLater(machine, bowl, mouth);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -790);
        Alongside(Game.Tower.Tempt());
        lump.JumpTo(new(330, -310), 200, 0.5f);
        await machine.Enter();
        await lump.DroppedOn(machine).Saying(Voices.Dough);
        Alongside(bowl.Enter());
        await machine.Swallow(lump);
        Alongside(ShowAll());
        await using (await shapes.TryOn(Take))
        {
            await machine.Cranked(Count, piece => Alongside(Plop(piece)));
            mouth.IsVisible = false;
            Cheer(bowl);
            machine.Leave();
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
        mouth.IsVisible = true;
        for (var i = 0; !isChosen; i++)
        {
            var shown = shapes.Choices[i % (shapes.Choices.Count - 1)];
            mouth.Picture = shown.Picture;
            mouth.Squash(0.4f);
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
        shapes.Wobble(5);
    }

    /// <summary>Pop: all that came and all that will come is of this shape.</summary>
    void Change()
    {
        Play(Effects.Pop);
        foreach (var piece in (Image[])[.. pieces, mouth])
        {
            piece.Picture = Game.Shape.Piece;
            piece.Squash(0.3f);
        }
    }

    async Task Plop(int number)
    {
        var piece = new Image(bowl.Inside, Game.Shape.Piece, width: 205, order: number) { Position = bowl.Inside.ToLocal(mouth.Place), Scale = new(0.8f) };
        pieces.Add(piece);
        Play(Effects.Pop);
        mouth.Squash(0.4f);
        piece.ScaleTo(1, 0.3f, ease: Ease.Back);
        await piece.JumpTo(bowl.Middle + new Vector2(108 * (number % 4 - 1.5f), 60 - 52 * (number / 4)), 300, 0.5f, turn: 380);
        Play(Effects.ButterPlop, speed: 0.8f + 0.08f * number);
        bowl.Squash(0.05f);
        await piece.Squash(0.3f);
    }
}
