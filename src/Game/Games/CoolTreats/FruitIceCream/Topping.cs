namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>A scoop on a cone, sprinkles and a waffle. The piglet puts on the same.</summary>
sealed class Topping(FruitIceCreamGame game, Freezing freezing) : Panel<FruitIceCreamGame>(game)
{
    const float Patience = 2;
    static readonly Picture[] sprinkles =
        [Sweets.IceCreamSprinkles, Strewn(84, Sweets.CandyStarYellow), Strewn(84, Sweets.CandyHeartRed),
            Strewn(118, Sweets.SugarFlowerWhite, Sweets.SugarFlowerPink, Sweets.SugarFlowerBlue)];

    static Collage Strewn(float size, params Picture[] sweets)
    {
        (float X, float Y)[] places = [(-130, 40), (-50, 100), (60, 95), (135, 30), (5, 20), (-75, -50), (75, -55)];
        return new($"strewn {sweets[0].Name}", new(390, 320), [.. places.Select((place, i) => (sweets[i % sweets.Length], place.X, place.Y, size))]);
    }

    static Collage Heaped(Picture scoop, int balls) => new($"{balls} of {scoop.Name}", new(400, 340),
        [.. new (Picture, float, float, float)[] { (scoop, balls == 1 ? 0 : -82, -55, 250), (scoop, 82, -55, 250), (scoop, 0, 60, 250) }.Take(balls)]);

    protected override async Task Steps()
    {
        var (cone, tin, unicorn) = (Game.Cone, freezing.Tin, Game.Unicorn);
        var tabs = new Tabs(this, SkyBridge.Lollipops) { Goal = cone };
        var cones = tabs.Add(Sweets.ConeWaffle, [Sweets.ConeWaffle, Sweets.ConeChocolate, Sweets.ConePlain], ChangeCone);
        tabs.Add(Sweets.SprinklesHeap, sprinkles, Sprinkle);
        tabs.Add(Sweets.Waffle, [Sweets.Waffle, Sweets.WaferRoll, Sweets.WaferStick], AddWaffle);
        tin.PutOn(this, -480, -300);
        cone.PutOn(this, -60, -115);
        cone.IsVisible = true;
        cone.Wafer.Wear(Sweets.ConeWaffle);
        Stand(pipkin: -760, guest: 610);
        var (ice, balls, isOver) = (Game.Mixed(Game.Flavour.Scoop), 0, false);
        var scoop = new Spoon(this, Vessels.IceCreamScoop, Vessels.IceCreamScoopStrawberry.Recoloured(Palette.Pink, Game.Flavour.Colour), -270, -330, 190)
            { From = tin, Sound = Effects.Lever, IsVisible = false };
        await scoop.Enter();
        await scoop.EmptiedOn([cone], _ => Add(), Voices.IceCream);
        Cheer(cone);
        unicorn.GrowHorn(Sweets.ConeWaffle, Game.Flavour.Colour);
        cones.IsUsed = true;                         // it is on one already
        Alongside(ScoopOn());
        await tabs.Decorate(kinds: 3);
        await Next(withCamera: true);
        isOver = true;
        cone.Ball.Keep(Heaped(ice, 3));              // whoever was quicker than the scoop gets all of them, too

        // Two more balls: who doesn't fetch them sees the scoop go by itself.
        async Task ScoopOn()
        {
            while (balls < 3 && !isOver)
            {
                await scoop.Dip(tin);
                var (isWanted, begin) = (false, Game.Clock.Now);
                using (Allow(Any(scoop.DroppedOn(cone), OneOf<Thing>([scoop, tin]).Pressed()).TakesBack(), () => isWanted = true))
                    await Until(() => isWanted || isOver || Game.Loop.Pointer.Hand != scoop && (cone.Sprinkles.IsVisible || Game.Clock.Now > begin + Patience));
                if (!isOver) await scoop.Empty(cone, Add);
            }
            Leave(scoop, tin);
        }

        Task Add()
        {
            if (isOver) return Task.CompletedTask;
            cone.Ball.Keep(Heaped(ice, ++balls));
            Play(Effects.ButterPlop);
            return cone.Squash();
        }

        Task ChangeCone(TrayChoice choice) => Task.WhenAll(choice.FlyTo(unicorn.Horn), choice.FlyTo(cone.Wafer));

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
