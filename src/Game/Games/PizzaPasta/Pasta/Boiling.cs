namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>The pasta boils on a stove that the cat would love to open, leaps out of the water like fish, and lands in a colander.</summary>
sealed class Boiling : Panel
{
    readonly PastaGame game;
    readonly Stove Stove;
    readonly Pot Pot;
    readonly Portion Water;
    readonly Vessel Bowl;
    readonly Strainer Strainer;

    public Boiling(PastaGame game) : base(game)
    {
        this.game = game;
        Stove = new(this, -400, -215, PastaGame.Hearth) { Meanwhile = Leap };
        Stove.Measure(40, 100);
        Pot = new(Stove);
        Water = new(this, Ingredient.Water, Pot, 190, -270);
        Bowl = new(this, Ware.BowlYellow, 590, -280, 460);
        Strainer = new(this, 380, -250, Palette.Sky);
        Wait(Stove, Water, Bowl, Strainer.Bowl);
    }

    protected override async Task Steps()
    {
        var (piece, heap) = (game.Shape.Piece, game.Shape.Heap);
        Bowl.Holds(heap, 0.9f).Stand();
        Alongside(Game.Pipkin.SlideTo(x: -770));
        Alongside(Game.Guest.SlideTo(x: 740));
        await Enter(Stove, Water, Bowl);
        await Stove.TurnedOn();
        await Water.GoesIn();
        await Bowl.DroppedOn(Pot).Saying(Voices.Pasta);
        await Bowl.TipOnto(Pot.Holds(heap, 0.85f), piece);
        Alongside(Bowl.Leave());
        Alongside(game.Tower.Knock());
        await Pot.Cook();
        Alongside(Stove.TurnOff());
        await Strainer.Bowl.Enter();
        await Pot.DroppedOn(Strainer.Colander).Saying(Voices.PourItIn);
        Pot.PutOn(this);
        await Pot.DrainInto(Strainer, Strainer.Colander.Holds(heap, 0.95f), piece, (Liquid)Ingredient.Water.Flow);
        await Leave(Pot, Stove);
        Cheer(Strainer.Bowl);
        await Next();
    }

    /// <summary>For a moment the cat thinks that it is fish.</summary>
    async Task Leap()
    {
        for (var side = 1; Stove.IsOn; side = -side)
        {
            Alongside(Leap(side));
            Game.Guest.OpenMouth(0.3f);
            await After(0.4f);
        }
    }

    async Task Leap(int side)
    {
        var piece = new Image(Pot.Inside, game.Shape.Piece, width: 120, order: 50) { Position = Pot.Middle + new Vector2(-90 * side, 0) };
        Game.Play(Effects.Splash);
        Alongside(piece.TurnTo(-200 * side, 0.8f));
        await piece.JumpTo(Pot.Middle + new Vector2(90 * side, 0), 420, 0.8f);
        piece.Remove();
    }
}
