namespace Pipkin.Games.Snacks.FishSticks;

/// <summary>Oil, fire, and back onto the plate.</summary>
sealed class Frying : Panel<FishSticksGame>
{
    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Portion Oil;

    public Frying(FishSticksGame game) : base(game)
    {
        Stove = new(this, -330, -240);
        Pan = new(Stove);
        Oil = new(this, Ingredient.Oil, Pan, 300, -260);
        _ = new Thief(this, game.Guest, Dish, Game.Sticks);
        ComeLater(Stove, Oil);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 240, guest: 640);
        await Enter(Stove, Oil);
        await Stove.HeatsUp(Oil);
        Pan.IsHot = true;
        await Fetch(480, -310, scale: 0.85f);
        await new Places(Pan.Bottom, (-70, 60), (60, 35), (-30, 0)).Take(Game.Sticks, Voices.FryIt, Pan, scale: 0.62f);
        foreach (var stick in Game.Sticks) stick.Looks = [Mains.FishFingerFried];
        await Pan.Cook(Game.Sticks);
        await Stove.TurnedOff();
        await new Places(Dish, FishSticksGame.Places).Take(Game.Sticks, Voices.OnThePlate);
        Stove.Leave();
        await Dish.SlideTo(x: 0);
        await Next();
    }
}
