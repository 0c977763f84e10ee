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
        Moulds = new(this, [.. Shape.All.Select(static shape => shape.Mould)], Frost.For(Shape.All.Length, 150));
        Bowl = new(this, Ware.BowlGlass, 570, -230, 440);
        ComeLater(Bowl);
    }

    protected override async Task Steps()
    {
        var (mould, colour) = (game.Mould, game.Flavour.Colour);
        Bowl.Holds(colour).Stand();
        game.House.StandBehind(this);
        Stand(pipkin: 560);
        mould.PutOn(this, -60, -270);
        await using (await Moulds.TryOn(Lay))
        {
            await Bowl.Enter();
            await Bowl.DroppedOn(mould).Saying(Voices.PourItIn);
        }
        await Bowl.PourOnto(mould.Filling, Liquid.Thick(colour), seconds: 2);
        await Bowl.Leave();
        Cheer(mould);
        await Next();
    }

    Task Lay(TrayChoice choice)
    {
        game.Choose(Shape.All[choice.Index]);
        game.Mould.Wear(game.Shape, game.Flavour.Colour);
        return game.Mould.PopUpAnew();
    }
}
