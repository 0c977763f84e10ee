namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>A bear or a flower? Where the child touches the ice the penguin throws himself into it and leaves that hollow, and what was cooked is poured into it.</summary>
sealed class Moulding(FruitJellyGame game) : Panel<FruitJellyGame>(game)
{
    protected internal override View View => View.Over;

    protected override async Task Steps()
    {
        var (mould, colour) = (Game.Mould, Game.Flavour.Colour);
        var bowl = new Vessel(this, Ware.BowlGlass, 640, -230, 440);
        bowl.Fill(colour).Stand();
        Game.House.StandBehind(this, 470, 215);
        Stand(pipkin: 820);
        mould.PutOn(this, -260, -150);
        mould.IsSeenFromAbove = true;
        Image[] hollows = [.. Shape.All.Select((shape, i) => new Image(mould, shape.Hollow, 400 * i - 200, 40, 420, order: 2) { Scale = new(1, 0.9f) })];
        await mould.PopUp();
        Game.Shape = Shape.All[Array.IndexOf(hollows, await OneOf(hollows).Pressed().Saying(Voices.ChooseOne))];
        Game.Say(Game.Shape.Name);
        foreach (var hollow in hollows) Alongside(hollow.FadeTo(0, 0.3f).AndGone());
        await Game.House.DiveOnto(mould);
        mould.Wear(Game.Shape, colour);
        mould.Squash(0.12f);
        await bowl.DroppedOn(mould).Saying(Voices.PourItIn);
        await bowl.PourOnto(mould.Filling, Liquid.Thick(colour), seconds: 2);
        bowl.Leave();
        await Next(mould);
    }
}
