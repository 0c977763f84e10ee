namespace Pipkin.Games.Snacks.FishSticks;

/// <summary>Oil, fire, and back onto the plate.</summary>
sealed class Frying : Panel<FishSticksGame>
{
    readonly Stove stove;
    readonly FryingPan pan;
    readonly Portion oil;

    public Frying(FishSticksGame game) : base(game)
    {
        stove = new(this, -330, -240);
        pan = new(stove);
        oil = new(this, Ingredient.Oil, pan, 300, -260);
        _ = new Thief(this, game.Guest, Dish, Game.Sticks);
        ComeLater(stove, oil);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 240, guest: 640);
        await Enter(stove, oil);
        await stove.HeatsUp(oil);
        pan.IsHot = true;
        await Fetch(480, -310, scale: 0.85f);
        await new Places(pan.Bottom, (-70, 60), (60, 35), (-30, 0)).Take(Game.Sticks, Voices.FryIt, pan, scale: 0.62f);
        foreach (var stick in Game.Sticks) stick.Looks = [Mains.FishFingerFried];
        await pan.Cook(Game.Sticks);
        await stove.TurnedOff();
        await new Places(Dish, FishSticksGame.Places).Take(Game.Sticks, Voices.OnThePlate);
        stove.Leave();
        await Dish.SlideTo(x: 0);
        await Next();
    }
}
