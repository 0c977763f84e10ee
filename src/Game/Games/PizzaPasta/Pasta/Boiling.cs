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
        Alongside(Game.Guest.SlideTo(x: 690));
        await Enter(Stove, Water, Bowl);
        await Stove.TurnedOn();
        await Water.GoesIn();
        Pot.IsHot = true;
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
        while (Stove.IsOn)
        {
            Alongside(LeapToCat());
            await After(0.4f);
        }
        Game.Guest.ShakeHead();
    }

    async Task LeapToCat()
    {
        var piece = new Image(this, game.Shape.Piece, width: 110, order: 9) { Position = ToLocal(Pot.ToScene(Pot.Middle)) };
        Game.Play(Effects.Splash);
        Game.Guest.OpenMouth(0.9f);
        Alongside(piece.TurnTo(-400, 0.8f));
        await piece.JumpTo(ToLocal(Game.Guest.Mouth), 170, 0.8f);
        piece.Remove();
        Game.Play(Effects.Gulp);
    }
}
