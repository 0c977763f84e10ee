namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>Scoops on a cone, sprinkles and a wafer, and a magic horn: whatever is touched there changes, and the piglet wears the same.</summary>
sealed class Topping(FruitIceCreamGame game, Freezing freezing) : Panel<FruitIceCreamGame>(game)
{
    static readonly Picture[]
        cones = [Sweets.ConeWaffle, Sweets.ConeChocolate, Sweets.ConePlain],
        waffles = [Sweets.WaferRoll, Sweets.Waffle, Sweets.WaferStick],
        sprinkles = [Sweets.IceCreamSprinkles, Strewn(84, Sweets.CandyStarYellow), Strewn(84, Sweets.CandyHeartRed),
            Strewn(118, Sweets.SugarFlowerWhite, Sweets.SugarFlowerPink, Sweets.SugarFlowerBlue)];

    static readonly Picture cream = Sweets.IceCreamSauceStrawberry.Recoloured(Palette.Berry, Palette.White);

    static Collage Strewn(float size, params Picture[] sweets)
    {
        (float X, float Y)[] places = [(-130, 40), (-50, 100), (60, 95), (135, 30), (5, 20), (-75, -50), (75, -55)];
        return new($"strewn {sweets[0].Name}", new(390, 320), [.. places.Select((place, i) => (sweets[i % sweets.Length], place.X, place.Y, size))]);
    }

    /// <summary>One, two, or three with cream on top.</summary>
    static Collage Heaped(Picture scoop, int balls)
    {
        (Picture, float, float, float)[] whole = [(scoop, balls == 1 ? 0 : -82, -55, 250), (scoop, 82, -55, 250), (scoop, 0, 60, 250), (cream, 0, 84, 205)];
        return new($"{balls} of {scoop.Name}", new(400, 340), whole[..(balls == 3 ? 4 : balls)]);
    }

    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        var (cone, tin, unicorn, balls) = (Game.Cone, freezing.Tin, Game.Unicorn, 0);
        var ice = Game.Mixed(Game.Flavour.Scoop, 0.18f);
        var scoop = new Spoon(this, Vessels.IceCreamScoop, Vessels.IceCreamScoopStrawberry.Recoloured(Palette.Pink, Game.Flavour.Colour), -290, -330, 240)
            { From = tin, Sound = Effects.Lever };
        var jar = new Item(this, Pantry.SprinklesJar, 400, -300, 220);
        var wafer = new Item(this, waffles[0], 610, -290, waffles[0].WidthIn(270));
        ComeLater(jar, wafer);
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) _ = new Raft(friend, Pictures.Cloud, -285, 500);
        tin.HasShadow = jar.HasShadow = wafer.HasShadow = false;
        _ = new Image(tin, Pictures.Cloud, 0, -0.95f * tin.Extent.Y, 2.2f * tin.Extent.X, order: -5) { LetsPressesThrough = true };
        _ = new Image(this, Pictures.Cloud, 505, -415, 560, order: -1) { LetsPressesThrough = true };
        tin.PutOn(this, -655, -300);
        tin.Scale = new(0.78f);
        cone.PutOn(this, 10, -12);
        cone.Scale = new(1.2f);
        cone.IsVisible = true;
        cone.Wafer.Wear(cones[0]);
        Stand(pipkin: -385, guest: 610);
        Alongside(Enter(jar, wafer));
        await scoop.EmptiedOn([cone], _ => Add(), Voices.IceCream);
        Cheer(cone);
        unicorn.GrowHorn(cones[0], Game.Flavour.Colour);
        Alongside(ScoopOn());
        Allow(OneOf(new[] { cone.Wafer, cone.Sprinkles, cone.Waffle }.Where(static layer => layer.IsVisible)).Pressed().TakesBack(), Conjure);
        await Each<Item>([jar, wafer], left => OneOf(left).DroppedOn(cone).Saying(Voices.DecorateIt).Quietly(left.Count < 2), Decorate);
        await Next(withCamera: true);

        async Task Decorate(Item item)
        {
            if (balls < 3) Heap(3);                  // there is room for both
            if (item == jar)
            {
                cone.Sprinkles.Keep(sprinkles[0]);
                await jar.Season(cone.Sprinkles, Pictures.Sprinkles);
                jar.Leave();
            }
            else
            {
                await wafer.JumpOnto(cone, cone.Waffle.Position.X, cone.Waffle.Position.Y);
                wafer.Remove();
                cone.Waffle.Wear(waffles[0]);
                Play(Effects.ButterPlop);
            }
            Alongside(Match(item == jar ? cone.Sprinkles : cone.Waffle));
        }

        // The child may fetch two more balls. Who doesn't gets them by magic.
        async Task ScoopOn()
        {
            while (balls < 3)
            {
                await scoop.Dip(tin);
                await Any(scoop.DroppedOn(cone), OneOf<Thing>([scoop, tin]).Pressed()).TakesBack();
                await scoop.Empty(cone, Add);
            }
            Leave(scoop, tin);
        }

        Task Add()
        {
            Heap(Math.Min(3, balls + 1));
            return cone.Squash();
        }

        void Heap(int many)
        {
            cone.Ball.Keep(Heaped(ice, balls = many));
            Play(Effects.ButterPlop);
        }

        Task Conjure(Layer layer)
        {
            layer.Wear(After(layer.Picture, layer == cone.Wafer ? cones : layer == cone.Waffle ? waffles : sprinkles));
            return Match(layer);
        }

        async Task Match(Layer layer)
        {
            Game.Shine();
            Game.Celebration.Burst(layer.Place);
            if (layer == cone.Wafer) unicorn.Horn.Wear(layer.Picture);
            else if (layer == cone.Waffle) unicorn.GrowWings(layer.Picture);
            else await unicorn.GrowMane(layer.Picture);
        }

        static Picture After(Picture look, Picture[] looks) => looks[(Array.IndexOf(looks, look) + 1) % looks.Length];
    }
}
