namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>
/// The cone is led through the sky: a giant scoop winds up on it, stars stick to that, and a butterfly of waffles settles there. Whatever is touched on it changes,
/// and the piglet wears the same.
/// </summary>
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
        var (home, left, right) = (new Vector2(-150, -20), new Vector2(-195, 115), new Vector2(205, 115));
        var (scoop, colour) = (Game.Flavour.Scoop, Game.Flavour.Colour);
        var sauce = Sweets.IceCreamSauceStrawberry.Recoloured(Palette.Berry, colour == Palette.Pink ? Palette.Berry : colour);
        var ice = Game.Mixed(new Collage($"{scoop.Name} with sauce", scoop.Size, (scoop, 0, 0, scoop.Size.X), (sauce, 0, 0.08f * scoop.Size.X, 0.8f * scoop.Size.X)), 0.18f);
        var whirl = new GiantScoop(this, Game.Mixed(Game.Flavour.Scoop, 0.13f), right);
        var stars = new Swarm(this, left, 10, static swarm => new Image(swarm, Sweets.CandyStarYellow, width: 92));
        var butterflies = new Swarm(this, right, 3, static swarm => new Butterfly(swarm));
        ComeLater(whirl, stars, butterflies);
        Game.Float(0, -70);
        tin.PutOn(this, right.X, -330);
        cone.PutOn(this, home.X, home.Y);
        cone.Scale = new(1.42f);
        (cone.IsVisible, cone.IsLoose) = (true, true);
        cone.Wafer.Wear(cones[0]);
        Stand(pipkin: -655, guest: 680);
        await whirl.JumpOut(tin.Place, height: 60);
        tin.Leave();
        await Led(whirl, 1100, WindUp).Saying(Voices.TurnIt).ShownAtOnce();
        await Task.WhenAll(Reach(whirl), WindRest());
        whirl.Remove();
        unicorn.GrowHorn(cones[0], Game.Flavour.Colour);
        Alongside(Game.Lift(40));
        await Catch(stars, cone.Sprinkles, sprinkles[1], beside: right);
        await Catch(butterflies, cone.Waffle, waffles[1], beside: left);
        await Until(() => cone.Sprinkles.IsVisible && cone.Waffle.IsVisible);
        cone.IsLoose = false;
        cone.ScaleTo(1.5f, 0.4f);
        cone.MoveTo(10, 2, 0.4f, ease: Ease.Back);
        Allow(OneOf([cone.Wafer, cone.Sprinkles, cone.Waffle]).Pressed().TakesBack(), Conjure);
        await Next(withCamera: true);

        // The cone goes there, and nothing is brought to it. Who lets go of it there has meant all of it.
        Invitation<Thing> Led(Thing through, float way, Action<float>? filling = null) =>
            Any(cone.RubbedOn(through, way, filling, round: new(150, 90)), Any(OneOf<Thing>([cone]).LetGoOn(through), OneOf([cone, through]).Pressed()).TakesBack());

        // Who only touches it sees it fly there, just below.
        async Task Reach(Thing place)
        {
            if (Game.Loop.Pointer.Held != cone) await cone.MoveToPlace(place.Place - new Vector2(0, 110), 0.25f);
        }

        // What the child has begun goes on by itself.
        async Task WindRest()
        {
            const float seconds = 0.4f;
            var (from, begun) = (whirl.Wound, Game.Clock.Now);
            await Until(() =>
            {
                WindUp(MathF.Min(1, from + (Game.Clock.Now - begun) / seconds));
                return whirl.Wound == 1;
            });
        }

        // Round and round, as one winds up candy floss.
        void WindUp(float part)
        {
            whirl.Wound = part;
            var wound = Math.Clamp((int)(4 * part), 0, 3);
            if (wound <= balls) return;
            cone.Ball.Keep(Heaped(ice, balls = wound));
            cone.Ball.Squash();
            Game.PlayNote(Effects.ButterPlop, balls);
        }

        // They come on the other side, and settle while the next do.
        async Task Catch(Swarm swarm, Layer layer, Picture look, Vector2 beside)
        {
            var rest = beside with { Y = home.Y };
            if (Game.Loop.Pointer.Held == cone) cone.Home = (this, rest);
            else cone.MoveTo(rest, 0.3f);
            Alongside(swarm.PopUp());
            await Led(swarm, 150).Saying(Voices.DecorateIt);
            await Reach(swarm);
            Alongside(Settle());

            async Task Settle()
            {
                await swarm.Settle(cone.Ball, Game.Guest);
                layer.Wear(look);
                Alongside(Game.Lift(55));
                Alongside(Match(layer));
                if (swarm == butterflies) Alongside(unicorn.Somersault());
            }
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
