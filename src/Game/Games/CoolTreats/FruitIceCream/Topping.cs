namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>Scoops on a cone, and a magic horn: what is pale gets its colours under the finger, then it changes, and the piglet wears the same.</summary>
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

    protected override async Task Steps()
    {
        const float pale = 0.4f;
        var (cone, tin, unicorn, balls) = (Game.Cone, freezing.Tin, Game.Unicorn, 0);
        var ice = Game.Mixed(Game.Flavour.Scoop, 0.18f);
        var scoop = new Spoon(this, Vessels.IceCreamScoop, Vessels.IceCreamScoopStrawberry.Recoloured(Palette.Pink, Game.Flavour.Colour), -270, -330, 190)
            { From = tin, Sound = Effects.Lever, IsVisible = false };
        Layer[] wishes = [cone.Sprinkles, cone.Waffle];
        tin.PutOn(this, -480, -300);
        tin.Scale = Vector2.One;
        cone.PutOn(this, -60, -115);
        cone.IsVisible = true;
        cone.Wafer.Wear(cones[0]);
        Stand(pipkin: -760, guest: 610);
        await scoop.Enter();
        await scoop.EmptiedOn([cone], _ => Add(), Voices.IceCream);
        Cheer(cone);
        unicorn.GrowHorn(cones[0], Game.Flavour.Colour);
        Alongside(ScoopOn());
        foreach (var (wish, look) in wishes.Zip([sprinkles[0], waffles[0]]))
        {
            wish.Wear(look);
            wish.Opacity = pale;
            wish.Position -= new Vector2(0, 75);     // it rises with the third ball
        }
        Allow(OneOf(new[] { cone.Wafer, cone.Sprinkles, cone.Waffle }.Where(static layer => layer.Opacity == 1)).Pressed().TakesBack(), Conjure);
        await Each(wishes, left => Any([.. left.Select(Coloured)]).Saying(Voices.PaintIt).ShownAtOnce(), Conjure);
        await Next(withCamera: true);

        // Under the finger.
        Invitation<Layer> Coloured(Layer layer) => OneOf([layer]).RubbedOn(layer, 500, filling: part =>
        {
            layer.Opacity = float.Lerp(pale, 0.95f, part);
            Game.Celebration.Burst(Game.Loop.Pointer.Place, 1);
        });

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
            if (many == 3) foreach (var wish in wishes) wish.MoveTo(wish.Spot, 0.2f);
        }

        // What is pale is there, or what is there is something else.
        async Task Conjure(Layer layer)
        {
            Game.Shine();
            if (layer.Opacity < 1) layer.Opacity = 1;
            else layer.Wear(After(layer.Picture, layer == cone.Wafer ? cones : layer == cone.Waffle ? waffles : sprinkles));
            if (layer == cone.Sprinkles && balls < 3) Heap(3);
            Game.Celebration.Burst(layer.Place);
            if (layer == cone.Wafer) unicorn.Horn.Wear(layer.Picture);
            else if (layer == cone.Waffle) unicorn.GrowWings(layer.Picture);
            else await unicorn.GrowMane(layer.Picture);
        }

        static Picture After(Picture look, Picture[] looks) => looks[(Array.IndexOf(looks, look) + 1) % looks.Length];
    }
}
