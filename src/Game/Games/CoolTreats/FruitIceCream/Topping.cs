namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>A scoop on a cone, sprinkles and a waffle. The piglet puts on the same.</summary>
sealed class Topping : Panel
{
    static readonly Picture[] sprinkles =
        [Sweets.IceCreamSprinkles, Strewn(84, Sweets.CandyStarYellow), Strewn(84, Sweets.CandyHeartRed),
            Strewn(118, Sweets.SugarFlowerWhite, Sweets.SugarFlowerPink, Sweets.SugarFlowerBlue)];
    readonly FruitIceCreamGame game;
    readonly Cone Cone;
    readonly Vessel Tin;
    readonly Tabs Tabs;
    readonly Tab Cones;

    /// <param name="tin">What the ice cream froze in.</param>
    public Topping(FruitIceCreamGame game, Vessel tin) : base(game)
    {
        (this.game, Cone, Tin) = (game, game.Cone, tin);
        Tabs = new(this, SkyBridge.Lollipops) { Goal = Cone };
        Cones = Tabs.Add(Sweets.ConeWaffle, [Sweets.ConeWaffle, Sweets.ConeChocolate, Sweets.ConePlain], ChangeCone);
        Tabs.Add(Sweets.IceCreamSprinkles, sprinkles, Sprinkle);
        Tabs.Add(Sweets.Waffle, [Sweets.Waffle, Sweets.WaferRoll, Sweets.WaferStick], AddWaffle);
    }

    static Collage Strewn(float size, params Picture[] sweets)
    {
        (float X, float Y)[] places = [(-130, 40), (-50, 100), (60, 95), (135, 30), (5, 20), (-75, -50), (75, -55)];
        return new($"strewn {sweets[0].Name}", new(360, 260), [.. places.Select((place, i) => (sweets[i % sweets.Length], place.X, place.Y, size))]);
    }

    protected override async Task Steps()
    {
        Tin.PutOn(this, -480, -300);
        Cone.PutOn(this, -60, -115);
        Cone.IsVisible = true;
        Cone.Wafer.Wear(Sweets.ConeWaffle);
        Stand(pipkin: -760, guest: 610);
        await Scoop();
        game.Unicorn.Horn.Wear(Sweets.ConeWaffle);
        Game.Guest.Cheer(2);
        Cones.IsUsed = true;                         // it is on one already
        await Tabs.Decorate(kinds: 3);
        await Next(withCamera: true);
    }

    async Task Scoop()
    {
        var scoop = new Spoon(this, Vessels.IceCreamScoop, Vessels.IceCreamScoopStrawberry.Recoloured(Palette.Pink, game.Flavour.Colour), 400, -290, 190)
            { From = Tin, Sound = Effects.Lever, IsVisible = false };
        await scoop.Enter();
        await scoop.EmptiedOn([Cone], cone =>
        {
            cone.Ball.Wear(game.Flavour.Scoop);
            return cone.Squash();
        }, Voices.IceCream);
        Cheer(Cone);
        await Leave(scoop, Tin);
    }

    async Task ChangeCone(TrayChoice cone)
    {
        Alongside(cone.FlyTo(game.Unicorn.Horn));
        await cone.FlyTo(Cone.Wafer);
    }

    async Task Sprinkle(TrayChoice sprinkles)
    {
        await sprinkles.FlyTo(Cone.Sprinkles);
        await game.Unicorn.GrowMane(game.Flavour.Colour, sprinkles.Picture);
    }

    async Task AddWaffle(TrayChoice waffle)
    {
        await waffle.FlyTo(Cone.Waffle);
        game.Unicorn.GrowWings(waffle.Picture);
    }
}
