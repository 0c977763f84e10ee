namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>A scoop on a cone, sprinkles and a waffle. The piglet puts on the same.</summary>
sealed class Topping(FruitIceCreamGame game, Freezing freezing) : Panel<FruitIceCreamGame>(game)
{
    static readonly Picture[] sprinkles =
        [Sweets.IceCreamSprinkles, Strewn(84, Sweets.CandyStarYellow), Strewn(84, Sweets.CandyHeartRed),
            Strewn(118, Sweets.SugarFlowerWhite, Sweets.SugarFlowerPink, Sweets.SugarFlowerBlue)];

    static Collage Strewn(float size, params Picture[] sweets)
    {
        (float X, float Y)[] places = [(-130, 40), (-50, 100), (60, 95), (135, 30), (5, 20), (-75, -50), (75, -55)];
        return new($"strewn {sweets[0].Name}", new(360, 260), [.. places.Select((place, i) => (sweets[i % sweets.Length], place.X, place.Y, size))]);
    }

    static Collage Heaped(Picture scoop, int balls) => new($"{balls} of {scoop.Name}", new(400, 340),
        [.. new (Picture, float, float, float)[] { (scoop, -82, -55, 250), (scoop, 82, -55, 250), (scoop, 0, 60, 250) }.Take(balls)]);

    protected override async Task Steps()
    {
        var (cone, tin, unicorn) = (Game.Cone, freezing.Tin, Game.Unicorn);
        var tabs = new Tabs(this, SkyBridge.Lollipops) { Goal = cone };
        var cones = tabs.Add(Sweets.ConeWaffle, [Sweets.ConeWaffle, Sweets.ConeChocolate, Sweets.ConePlain], ChangeCone);
        tabs.Add(Sweets.IceCreamSprinkles, sprinkles, Sprinkle);
        tabs.Add(Sweets.Waffle, [Sweets.Waffle, Sweets.WaferRoll, Sweets.WaferStick], AddWaffle);
        tin.PutOn(this, -480, -300);
        cone.PutOn(this, -60, -115);
        cone.IsVisible = true;
        cone.Wafer.Wear(Sweets.ConeWaffle);
        Stand(pipkin: -760, guest: 610);
        await Scoop();
        unicorn.GrowHorn(Sweets.ConeWaffle, Game.Flavour.Colour);
        cones.IsUsed = true;                         // it is on one already
        await tabs.Decorate(kinds: 3);
        await Next(withCamera: true);

        async Task Scoop()
        {
            var scoop = new Spoon(this, Vessels.IceCreamScoop, Vessels.IceCreamScoopStrawberry.Recoloured(Palette.Pink, Game.Flavour.Colour), 400, -290, 190)
                { From = tin, Sound = Effects.Lever, IsVisible = false };
            await scoop.Enter();
            await scoop.EmptiedOn([cone], cone =>
            {
                Alongside(HopAfter());
                return cone.Squash();
            }, Voices.IceCream);
            Cheer(cone);
            Leave(scoop, tin);
        }

        // The first ball has come with the scoop, and two more come by themselves.
        async Task HopAfter()
        {
            var scoop = Game.Flavour.Scoop;
            cone.Ball.Wear(Heaped(scoop, 1));
            for (var balls = 2; balls <= 3; balls++)
            {
                var ball = new Image(this, scoop, tin.Rest.X, tin.Rest.Y + 60, 216, order: 5) { LetsPressesThrough = true };
                await ball.JumpTo(cone.Position + new Vector2(0, 120), 260, 0.4f);
                ball.Remove();
                cone.Ball.Picture = Heaped(scoop, balls);
                Play(Effects.ButterPlop);
                cone.Squash(0.08f);
            }
        }

        async Task ChangeCone(TrayChoice choice)
        {
            Alongside(choice.FlyTo(unicorn.Horn));
            await choice.FlyTo(cone.Wafer);
        }

        async Task Sprinkle(TrayChoice choice)
        {
            await choice.FlyTo(cone.Sprinkles);
            await unicorn.GrowMane(choice.Picture);
        }

        async Task AddWaffle(TrayChoice choice)
        {
            await choice.FlyTo(cone.Waffle);
            unicorn.GrowWings(choice.Picture);
        }
    }
}
