namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>A bear or a flower? What was cooked is poured into it.</summary>
sealed class Moulding : Panel
{
    readonly FruitJellyGame game;
    readonly Tray Moulds;
    readonly Vessel Bowl;

    public Moulding(FruitJellyGame game) : base(game)
    {
        this.game = game;
        Moulds = new(this, [.. Shape.All.Select(static shape => shape.Mould)], y: 330, size: 260);
        Bowl = new(this, Ware.BowlGlass, 570, -230, 440);
        Wait(Bowl);
    }

    protected override async Task Steps()
    {
        var (mould, colour) = (game.Mould, game.Flavour.Colour);
        Bowl.Holds(colour).Stand();
        game.House.StandBehind(this);
        Alongside(Game.Pipkin.SlideTo(x: 560));
        game.Choose(Shape.All[(await Moulds.Choose()).Index]);
        mould.Wear(game.Shape, colour);
        mould.PutOn(this, -60, -270);
        await mould.DropIn();
        await Bowl.Enter();
        await Bowl.DroppedOn(mould).Saying(Voices.PourItIn);
        await Bowl.PourOnto(mould.Filling, Liquid.Thick(colour), seconds: 2);
        await Bowl.Leave();
        Cheer(mould);
        await Next();
    }
}
