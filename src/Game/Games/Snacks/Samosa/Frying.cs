namespace Pipkin.Games.Snacks.Samosa;

/// <summary>Four samosas crackle in the pan, and come back golden.</summary>
sealed class Frying : Panel<SamosaGame>
{
    readonly Stove Stove;
    readonly FryingPan Pan;

    public Frying(SamosaGame game) : base(game)
    {
        Stove = new(this, -330, -240);
        Pan = new(Stove) { IsHot = true };
        Pan.Holds(Palette.Butter).Stand();
        ComeLater(Stove);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 240, guest: 620);
        await Stove.Enter();
        await Stove.TurnedOn();
        await Fetch(470, -310, scale: 0.85f);
        await new Places(Pan.Bottom, (-95, 55), (40, 65), (-40, 5), (95, 10)).Take(Game.Samosas, Voices.FryIt, Pan, scale: 0.58f);
        foreach (var samosa in Game.Samosas) samosa.Looks = [Mains.SamosaFried];
        await Pan.Cook([.. Game.Samosas]);
        await Stove.TurnedOff();
        await new Places(Dish, SamosaGame.Places).Take(Game.Samosas, Voices.OnThePlate, scale: 1.18f);
        await Stove.Leave();
        Alongside(Dish.ScaleTo(1.1f));
        await Dish.MoveTo(0, -300);
        Cheer(Dish);
        await Next(withCamera: true);
    }
}
