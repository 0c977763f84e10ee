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

    static Collage Heaped(Picture scoop) => new($"heaped {scoop.Name}", new(400, 340), (scoop, 0, 60, 250), (scoop, -82, -55, 250), (scoop, 82, -55, 250));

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
                cone.Ball.Wear(Heaped(Game.Flavour.Scoop));
                return cone.Squash();
            }, Voices.IceCream);
            Cheer(cone);
            Leave(scoop, tin);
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
