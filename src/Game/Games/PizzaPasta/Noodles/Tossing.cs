namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>
/// A gong wakes the dragon, and is the wok into which it breathes its fire. Each sauce tickles it, and when the child does so, too, the noodles fly:
/// first all over the place, then like a dragon. It hands them over in its own way.
/// </summary>
sealed class Tossing : Panel
{
    const int Rockets = 6, Bronze = 1;
    const float Middle = 300, Saddle = 75;           // Middle: of the wok
    const float Tickle = 260;                        // as far as a finger rubs until it laughs
    static readonly Ware jade = Ware.Wok with { Back = Pictures.JadeWokBack, Front = Jade(Vessels.WokFront) };
    static readonly Picture fried = Mains.NoodlesCooked.Recoloured(Palette.Cream, Palette.Honey);
    static readonly Picture slices = new Collage("a slice of everything", fried.Size, [.. Firework.All.SelectMany(Scattered)]);
    static readonly (Picture Bottle, Palette Colour, Vector2 Place, float Turn, Sound Noise)[] sauces =
    [
        (Pantry.KetchupBottle, Palette.Red, new(0, 52), 0, Effects.Hiccup),
        (Pantry.SoySauceBottle, Palette.Crust, new(94, -8), -10, Effects.Burp),
        (Pantry.GreenSauceBottle, Palette.Lettuce, new(-94, -8), 10, Effects.Kettle),
    ];
    readonly Stove stove;
    readonly FryingPan wok;
    readonly Hanging gong;
    readonly Portion oil;
    readonly Portion[] vegetables;
    readonly Item[] bottles;
    readonly Sky sky;
    readonly Image laughter;
    readonly Particles flames, pieces;
    int fed, poured;

    public Tossing(NoodlesGame game) : base(game)
    {
        stove = new(this, 0, -190) { Opening = new(-40, 0), Scale = new(1.5f), HasShadow = false };
        wok = new(stove, x: 262, y: 38, ware: jade) { IsVisible = false, Scale = new(1.2f) };
        gong = new(this, Jade(Pictures.Gong), Middle, 320, 330);
        oil = new(this, Ingredient.Oil, wok, 840, -350) { Gives = static oil => oil.Plunge(height: 200, seconds: 0.35f) };
        vegetables = [.. Firework.All.Select((firework, i) => Stand(firework.Served, PlaceOf(i)))];
        bottles = [.. sauces.Select((sauce, i) => new Item(this, sauce.Bottle, 300 + 210 * i, -385, 180))];
        sky = new(this, new(Middle, 100));
        laughter = new(stove, Pictures.DragonLaughing, width: 1466, order: -1) { IsVisible = false, LetsPressesThrough = true };
        flames = new(stove, Firework.Flames with { Direction = 0, Spread = 30, Area = new(20, 30) }, order: 3);
        pieces = new(wok.Bottom, new Spray([.. Firework.All.Select(static firework => firework.Piece)])
        {
            Width = (70, 70), Life = (0.9f, 0.9f), Speed = (800, 1100), Spread = 16, Gravity = 2100, Spin = 500,
        }, order: 9);
        ComeLater([gong, oil, .. bottles]);
    }

    static Vector2 PlaceOf(int kind) => new(-130 + 205 * kind, -425);
    Portion Stand(Ingredient kind, Vector2 place) => new(this, kind, wok, place.X, place.Y, 1.15f * kind.Width) { Needs = plates => plates.DroppedOn(stove) };
    static Drawing Jade(Drawing iron) => iron.Recoloured(Palette.Iron, Palette.Teal);

    /// <summary>Two slices of each, all over the heap.</summary>
    static IEnumerable<(Picture, float, float, float)> Scattered(Firework firework, int kind)
    {
        yield return (firework.Piece, 62 * (kind - 2), 20 + 26 * (kind % 2) - 9 * MathF.Abs(kind - 2), 62);
        yield return (firework.Piece, 66 * ((kind + 2) % 5 - 2), -60 + 20 * (kind % 2), 60);
    }

    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        Stand(pipkin: -690, guest: 760);
        Game.Pipkin.Aloft = Saddle;                  // he rides on it
        Play(Effects.Snore);
        await gong.ComeDown();
        await gong.Pressed().Saying(Voices.TurnItOn).ShownAtOnce();
        Alongside(oil.Enter());
        await WakeUp();
        await Portion.GoIn(oil);
        wok.IsHot = true;
        await Portion.AreBrought(vegetables, Feed);
        await Fetch(500, -400, scale: 0.6f);
        var noodles = Dish.Children.OfType<Food>().Single();
        await wok.Takes(noodles, Voices.Noodles);
        noodles.Looks = [fried];
        Dish.Leave();
        Alongside(Enter(bottles));
        await Each(bottles, left => OneOf(left).DroppedOn(wok).Saying(Voices.Sauce), bottle => Season(noodles, bottle));
        await Tickled();
        await Toss(noodles);
        await Tickled();
        await FlyOut(noodles);
        await stove.TurnedOff();
        laughter.IsVisible = false;
        Dish.Picture = Ware.BowlRed.Whole;
        _ = new Image(Dish, Vessels.Chopsticks, 255, 262, 130, order: 10) { Turn = -76 };          // nobody leaves them standing in there
        _ = new Image(Dish, Vessels.BowlRedFront, width: Dish.Width, order: 9);
        (Dish.Position, Dish.Scale) = (new(700, -330), new(0.55f));
        await Dish.Enter();
        await Burp(noodles);
        stove.Leave();
        Game.Pipkin.Aloft = 0;
        Stand(pipkin: -600, guest: 600);             // the bowl stands between them
        Dish.MoveTo(0, -180, scale: 1);
        await Next(Dish, withCamera: true);
    }

    /// <summary>Nobody sleeps through that.</summary>
    async Task WakeUp()
    {
        Play(Effects.Gong);
        sky.Burst(Bronze, gong.Position, 40);
        foreach (var friend in (ReadOnlySpan<Character>)[Game.Pipkin, Game.Guest]) Alongside(friend.Jump());
        gong.Shake(24, 0.3f);
        Alongside(stove.TurnOn());
        await stove.Hop(60, 0.2f);
        gong.ComeOff();
        gong.ScaleTo(new Vector2(1.4f, 0.5f), 0.18f, ease: Ease.In);
        await gong.MoveTo(ToLocal(wok.Bottom.Place), 0.18f, ease: Ease.In).AndGone();
        wok.IsVisible = true;
        Play(Effects.DropPlate);
        stove.Squash(0.12f);
        wok.Wobble();
    }

    /// <summary>It swallows the plate and all, and spits it into the wok. In hot oil it bursts once more.</summary>
    async Task Feed(Portion vegetable)
    {
        const float swallowed = 0.3f;
        vegetable.ScaleTo(swallowed, 0.2f);
        await vegetable.JumpTo(ToLocal(stove.ToScene(stove.Opening)), 60, 0.2f);
        Play(Effects.Gulp);
        await stove.Squash(0.1f, 0.25f);
        Play(Effects.Burp, speed: 1.2f);
        stove.Squash(-0.12f, 0.35f);
        stove.Heat = 1 + 0.05f * ++fed;              // each is hotter than the one before
        flames.Burst(2 + fed, look: Interface.Flame.Recoloured(Palette.Orange, Firework.All[Array.IndexOf(vegetables, vegetable)].Colour));
        vegetable.ScaleTo(1, 0.3f);
        await vegetable.Plunge(height: 560, seconds: 0.5f, turns: 1);
        Alongside(wok.Jiggle());
        Alongside(sky.Rocket(Array.IndexOf(vegetables, vegetable)));
    }

    /// <summary>It stays in its place on the noodles, however they are tossed. The stove tries not to laugh, and what is left colours another dragon's fire.</summary>
    async Task Season(Food noodles, Item bottle)
    {
        var (_, colour, place, turn, noise) = sauces[Array.IndexOf(bottles, bottle)];
        var drizzle = new Image(noodles, Pictures.Drizzle.Recoloured(Palette.Red, colour), place.X, place.Y, 165, order: 1)
        {
            Turn = turn, IsVisible = false, LetsPressesThrough = true,
        };
        await bottle.PourOnto(drizzle, Liquid.Thick(colour), seconds: 0.4f);
        Alongside(Giggle(noodles, ++poured));
        Alongside(DrinkUp());

        async Task DrinkUp()
        {
            await bottle.Done();
            await bottle.ReturnHome();
            Game.Guest.OpenMouth(0.8f);
            bottle.IsOnTop = true;
            bottle.TurnTo(150, 0.25f);
            await bottle.JumpTo(ToLocal(Game.Guest.ToScene(40, 40)), 60, 0.25f);
            Play(Effects.Slurp);
            await bottle.Squash(-0.2f, 0.3f);
            bottle.Leave();
            Play(Effects.Gulp);
            await Game.Guest.GiveBack(this, (Firework.Fire(colour) with { Direction = 155 }, noise));
        }
    }

    async Task Giggle(Food noodles, int times)
    {
        Play(Effects.Giggle);
        stove.Heat = 1.25f + 0.08f * times;
        stove.Wobble(3 * times, 0.5f);
        await noodles.Hop(50 * times, 0.4f);
    }

    /// <summary>Wherever a finger finds it.</summary>
    async Task Tickled()
    {
        await Any(stove.RubbedOn(stove, Tickle), wok.RubbedOn(wok, Tickle).TakesBack(), OneOf<Thing>([stove, wok]).Pressed().TakesBack())
            .Saying(Voices.FryIt).ShownAtOnce();
        laughter.IsVisible = true;
    }

    /// <summary>Fire and vegetables go up with it.</summary>
    void Laugh()
    {
        Play(Effects.Giggle, speed: 0.7f);
        Play(Effects.StoveOn);
        Play(Effects.WhooshIn);
        flames.Burst(40);
        stove.Heat = 1;
        pieces.Burst(10);
    }

    /// <summary>It hops itself. All that is in the wok flies up and comes down again as one, all but what the dragon has caught.</summary>
    async Task Toss(Food noodles)
    {
        Laugh();
        stove.Hop(110, 0.5f);
        foreach (var part in wok.Inside.Children.OfType<Content>()) part.FadeTo(0, 0.3f);
        Alongside(noodles.Become(0.7f));
        new Image(noodles, slices, width: noodles.Width, order: 2) { Opacity = 0 }.FadeTo(1, 0.9f);
        noodles.TurnTo(noodles.Turn + 360, 0.75f);
        Alongside(LongNoodle.Slurp(Game.Guest, noodles));
        await noodles.Hop(480, 0.75f);
        Play(Effects.ButterPlop);
        stove.Squash(0.12f, 0.4f);
        foreach (var friend in (ReadOnlySpan<Character>)[Game.Pipkin, Game.Guest]) Alongside(friend.Jump());
    }

    /// <summary>Nobody has ever seen such noodles. The real one tries its tail.</summary>
    async Task FlyOut(Food noodles)
    {
        Laugh();
        stove.Squash(-0.14f, 0.5f);
        for (var i = 0; i < Rockets; i++) Alongside(sky.Rocket(i));
        noodles.IsVisible = false;
        var dragon = new NoodleDragon(this, ToLocal(wok.Bottom.Place));
        Play(Effects.Whee);
        Game.Pipkin.OpenMouth(2.4f);
        Game.Guest.OpenMouth(2.4f);
        Alongside(dragon.Fly());
        await After(0.8f * NoodleDragon.Round);
        Alongside(LongNoodle.Slurp(Game.Guest, dragon.Tail));
        await After(0.2f * NoodleDragon.Round);
        Play(Effects.ButterPlop);
        Alongside(noodles.PopUp());
    }

    /// <summary>It gulps its own fire. That has to come out again.</summary>
    async Task Burp(Food noodles)
    {
        Play(Effects.Gulp);
        await stove.Squash(0.08f, 0.25f);
        Play(Effects.Burp);
        stove.Squash(-0.16f, 0.5f);
        var smoke = new Particles(this, Sprays.Cloud(Interface.SteamPuff)) { Position = ToLocal(wok.Bottom.Place) };
        smoke.Burst(14);
        await noodles.JumpOnto(Dish, 0, 185, scale: 1.42f, height: 420);
    }
}
