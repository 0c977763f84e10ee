namespace Pipkin.Games.Snacks.Samosa;

/// <summary>Folded like paper planes, they are thrown like them, and the pan is a round lake of golden oil: in they come, between the buoys. Each push flings one back.</summary>
sealed class Frying(SamosaGame game) : Panel<SamosaGame>(game)
{
    static readonly Vector2 middle = new(10, 45), radius = new(245, 60);             // of their round trip
    static readonly Spray bubbles = new(Interface.Bubble.Recoloured(Palette.Sky, Palette.Orange))
    {
        Width = (24, 72), Life = (0.5f, 1.1f), Speed = (10, 50), Gravity = 0, Area = new(330, 90), Rate = 40,
    };
    const float Deep = -860;                         // before it comes up, and when it is gone

    protected override async Task Steps()
    {
        var lake = new Stove(this, 430, Deep) { HasShadow = false, Bar = 745 };
        var pan = new FryingPan(lake, lake.Top, SamosaGame.Bay, 0, -50, 860) { IsHot = true, HasShadow = false };
        Game.Flight.IsVisible = true;                // all aboard
        Stand(pipkin: 690, guest: -690);
        Alongside(Fetch(-440, -320, scale: 0.95f));
        Play(Effects.Splash);
        await lake.MoveTo(430, -280, 0.5f, ease: Ease.Back);
        await lake.TurnedOn();
        Game.Frighten();                             // it hisses
        var boiling = new Particles(pan.Bottom, bubbles, 0, 45, order: 8) { Flows = true };
        var (dives, places) = (0, new Places(pan.Bottom, (-225, 30), (-75, 118), (60, -12), (225, 75)));
        await Each(Game.Samosas, static left => OneOf(left).Flung(new(-170, -40)).Saying(Voices.FryIt), Dive);
        lake.Meanwhile = () => InARow(Game.Samosas, 0.05f, samosa => Alongside(DriveRound(samosa)));
        await pan.Cook([.. Game.Samosas]);
        await lake.TurnedOff();
        boiling.Flows = false;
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
        Alongside(Game.TakeCover());                 // she was so proud
        lake.MoveTo(430, Deep, 0.6f, ease: Ease.In);
        await Dish.MoveTo(0, -300, scale: 1.1f);
        await Next(Dish, withCamera: true);

        // Each from higher up, and into deeper oil: it goes in pale, and comes up golden. That of the last one is seen from the tower.
        async Task Dive(Food samosa)
        {
            var dive = ++dives;
            await Fly(samosa, pan.Bottom, places.Next(), 1.42f, 180 + 80 * dive);
            Play(Effects.Splash, speed: 1.4f - 0.15f * dive);
            (samosa.Picture, samosa.Looks) = (Mains.SamosaFried, [SamosaGame.Fried]);
            samosa.Squash(0.1f * dive, 0.5f);
            var drops = Sprays.Spatter(Interface.OilDrop) with { Width = (60, 30), Speed = (250, 350 + 80 * dive), Spread = 60, Area = new(120, 20) };
            new Particles(pan.Bottom, drops, samosa.Position.X, samosa.Position.Y, order: 9).Burst(9 * dive);
            if (dive == Game.Samosas.Count) Game.Frighten();
        }
    }

    /// <summary>One behind the other, as on a roundabout, each back to where it was.</summary>
    static async Task DriveRound(Food samosa)
    {
        const int stops = 16;
        var place = samosa.Position;
        var start = MathF.Atan2((place.Y - middle.Y) / radius.Y, (place.X - middle.X) / radius.X);
        await samosa.MoveAlong([.. Enumerable.Range(1, stops).Select(On), place], 0.85f * Machine.Seconds);

        Vector2 On(int stop)
        {
            var (sin, cos) = MathF.SinCos(start - stop * MathF.Tau / stops);
            return middle + radius * new Vector2(cos, sin);
        }
    }

    async Task Fly(Food samosa, Thing to, Vector2 place, float scale, float height = 260)
    {
        samosa.PutOn(this);
        var wings = new Wings(samosa, Palette.Coral) { Smoke = true };
        Play(Effects.WhooshOut, speed: 1.3f);
        var flight = samosa.JumpOnto(to, place.X, place.Y, scale, height);
        samosa.IsOnTop = true;
        Game.WaveIn(1);
        await flight;
        samosa.IsOnTop = false;
        wings.ComeOff();
    }
}
