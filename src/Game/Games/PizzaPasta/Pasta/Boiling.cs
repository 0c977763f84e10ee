namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>The pasta boils, and the water runs off through a colander.</summary>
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
        Stove = new(this, -380, -250);
        Stove.Measure(40, 100);
        Pot = new(Stove);
        Water = new(this, Ingredient.Water, Pot, 380, -250);
        Bowl = new(this, Ware.BowlYellow, 380, -280, 460);
        Strainer = new(this, 380, -250, Palette.Sky);
        Wait(Stove, Water, Bowl, Strainer.Bowl);
    }

    protected override async Task Steps()
    {
        var (piece, heap) = (game.Shape.Piece, game.Shape.Heap);
        Bowl.Holds(heap, 0.9f).Stand();
        Alongside(Game.Pipkin.SlideTo(x: 60));
        Alongside(Game.Guest.SlideTo(x: 740));
        await Stove.Enter();
        await Stove.TurnedOn();
        await Portion.OneByOne(Water);
        await Bowl.Enter();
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
}
