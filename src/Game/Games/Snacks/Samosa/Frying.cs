namespace Pipkin.Games.Snacks.Samosa;

/// <summary>Folded like paper planes, they are thrown like them, into the pan. There they crackle, and each push of the pan flings a golden one back.</summary>
sealed class Frying(SamosaGame game) : Panel<SamosaGame>(game)
{
    protected override async Task Steps()
    {
        var stove = new Stove(this, 330, -240);
        var pan = new FryingPan(stove) { IsHot = true };
        pan.Heap(Pantry.OilFilm, 1.2f).Stand();
        ComeLater(stove);
        Stand(pipkin: -60, guest: -600);
        await stove.Enter();
        await stove.TurnedOn();
        await Fetch(-440, -310, scale: 0.85f);
        var places = new Places(pan.Bottom, (-95, 55), (40, 65), (-40, 5), (95, 10));
        await Each(Game.Samosas, static left => OneOf(left).Flung(new(-170, -40)).Saying(Voices.FryIt), samosa => Fly(samosa, pan.Bottom, places.Next(), 0.58f));
        await pan.Cook([.. Game.Samosas]);
        await stove.TurnedOff();
        places = new(Dish, SamosaGame.Places);
        for (var left = Game.Samosas.ToList(); left.Count > 0;)
        {
            var ready = OneOf<Thing>(left);
            var taken = await Any(pan.Pressed(), Any(ready.Pressed(), ready.DroppedOn(Dish)).TakesBack()).Saying(Voices.OnThePlate);
            var samosa = taken as Food ?? left[0];
            left.Remove(samosa);
            pan.Hop(80, 0.3f);
            Alongside(Fly(samosa, Dish, places.Next(), 1.18f));
        }
        await Game.AllLanded();
        Play(Effects.DropPlate);
        Alongside(Game.TakeCover());                 // he was so proud
        stove.Leave();
        await Dish.MoveTo(0, -300, scale: 1.1f);
        await Next(Dish, withCamera: true);
    }

    async Task Fly(Food samosa, Thing to, Vector2 place, float scale)
    {
        samosa.PutOn(this);
        var wings = new Wings(samosa, Palette.Coral) { Smoke = true };
        Play(Effects.WhooshOut, speed: 1.3f);
        var flight = samosa.JumpOnto(to, place.X, place.Y, scale, height: 260);
        samosa.IsOnTop = true;
        Alongside(Game.TakeCover());
        await flight;
        samosa.IsOnTop = false;
        wings.Remove();
    }
}
