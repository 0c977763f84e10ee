namespace Pipkin.Games.Snacks.Samosa;

/// <summary>Four samosas crackle in the pan, and come back golden.</summary>
sealed class Frying(SamosaGame game) : Panel<SamosaGame>(game)
{
    protected override async Task Steps()
    {
        var stove = new Stove(this, -330, -240);
        var pan = new FryingPan(stove) { IsHot = true };
        pan.Heap(Pantry.OilFilm, 1.1f).Stand();
        ComeLater(stove);
        Stand(pipkin: 240, guest: 660);
        await stove.Enter();
        await stove.TurnedOn();
        await Fetch(470, -310, scale: 0.85f);
        Game.Cover.IsWary = true;
        await new Places(pan.Bottom, (-95, 55), (40, 65), (-40, 5), (95, 10)).Take(Game.Samosas, Voices.FryIt, pan, scale: 0.58f);
        await pan.Cook([.. Game.Samosas]);
        Game.Cover.IsWary = false;
        await stove.TurnedOff();
        await new Places(Dish, SamosaGame.Places).Take(Game.Samosas, Voices.OnThePlate, scale: 1.18f);
        Play(Effects.DropPlate);
        Game.Cover.Duck(0.9f);                            // he was so proud
        stove.Leave();
        Dish.ScaleTo(1.1f);
        await Dish.MoveTo(0, -300);
        Cheer(Dish);
        await Next(withCamera: true);
    }
}
