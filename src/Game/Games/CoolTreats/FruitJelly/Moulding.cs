namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>A bear or a flower? The penguin throws himself into the ice and leaves that hollow, and what was cooked is poured into it.</summary>
sealed class Moulding(FruitJellyGame game) : Panel<FruitJellyGame>(game)
{
    protected internal override View View => View.Over;

    protected override async Task Steps()
    {
        var (mould, colour) = (Game.Mould, Game.Flavour.Colour);
        var moulds = new Tray(this, [.. Shape.All.Select(static shape => shape.Mould)], Frost.Stacked);
        var bowl = new Vessel(this, Ware.BowlGlass, 640, -230, 440);
        bowl.Fill(colour).Stand();
        Game.House.StandBehind(this, 470, 215);
        Stand(pipkin: 820);
        mould.PutOn(this, -50, -150);
        mould.IsSeenFromAbove = true;
        await mould.PopUp();
        await using (await moulds.TryOn(Lay)) await bowl.DroppedOn(mould).Saying(Voices.PourItIn);
        await bowl.PourOnto(mould.Filling, Liquid.Thick(colour), seconds: 2);
        bowl.Leave();
        await Next(mould);

        async Task Lay(TrayChoice choice)
        {
            Game.Shape = Shape.All[choice.Index];
            await Game.House.DiveOnto(mould);
            mould.Wear(Game.Shape, colour);
            mould.Squash(0.12f);
        }
    }
}
