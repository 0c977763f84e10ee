namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>
/// The cat tastes the pasta: not bad at all, for something without tuna. Two forkfuls, and then all the rest. One piece of each gets away, and
/// suits whoever it lands on.
/// </summary>
sealed class Eating : Panel
{
    static readonly Vector2 ear = new(-146, 74), collar = new(0, -176), hat = new(0, 196);
    readonly PastaGame game;
    readonly Image[] Forkfuls;

    public Eating(PastaGame game) : base(game)
    {
        this.game = game;
        Forkfuls = [.. new[] { -150, 150 }.Select(x => new Image(Dish, game.Shape.Forkful, x, 36, 190, order: 3) { IsVisible = false })];
    }

    protected override async Task Steps()
    {
        var (meal, cat) = (game.Meal, Game.Guest);
        foreach (var forkful in Forkfuls) (forkful.Picture, forkful.IsVisible) = (game.Shape.Forkful, true);
        Serve(-300, -300);
        Alongside(Game.Pipkin.ScaleTo(1));
        Alongside(Game.Pipkin.MoveTo(-480, 150));
        Alongside(cat.ScaleTo(1.2f));
        await cat.MoveTo(400, 200);
        await cat.EatAll(Forkfuls, forkful => Lose(cat, forkful == Forkfuls[0] ? ear : collar));
        await cat.Fed(meal);
        Game.Play(Effects.Burp);
        cat.OpenMouth(0.6f);
        Alongside(Lose(Game.Pipkin, hat));
    }

    // Who has eaten pays at the same table.
    protected internal override bool EndsBehindCurtain => false;

    async Task Lose(Character wearer, Vector2 place)
    {
        var piece = new Image(wearer, game.Shape.Piece, width: 92, order: 3) { Position = wearer.ToLocal(Game.Guest.Mouth), LetsPressesThrough = true };
        Alongside(piece.TurnTo(360, 0.5f));
        await piece.JumpTo(place, 130, 0.5f);
        Game.Play(Effects.Boing);
        await piece.Squash(0.3f);
    }

    protected internal override void TidyUp()
    {
        foreach (var forkful in Forkfuls) forkful.Remove();
    }
}
