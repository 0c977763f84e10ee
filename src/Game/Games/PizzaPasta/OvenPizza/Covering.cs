namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>
/// On the moon all of it comes from above: a ball of sauce follows its spoon and bursts, the cheese is a moon, and each of three bowls shoots off to bring a
/// shower of meteors.
/// </summary>
sealed class Covering : Panel<OvenPizzaGame>
{
    const int Meteors = 3;                           // from each bowl
    const float Blob = 0.35f;                        // of the sauce, before it is spread
    static readonly Picture[] slices = [Vegetables.TomatoSlice, Vegetables.OliveBlackRing, Vegetables.MushroomSlice];
    static readonly Ware[] wares = [Ware.SmallBowlCoral, Ware.SmallBowlYellow, Ware.SmallBowlTeal];
    readonly Item sauce, moon, spreader;
    readonly Spoon spoon;
    readonly Grater grater;
    readonly Vessel[] bowls;
    readonly Particles splashes, crumbs;
    readonly List<Meteor> falling = [], lying = [];
    Image? spare;                                    // helmet of mission control
    int launched, landed;

    public Covering(OvenPizzaGame game) : base(game, Pictures.OnTheMoon)
    {
        sauce = Float(Pictures.SauceBlob, -60, 140, 370);
        moon = Float(Pictures.CheeseMoon, 190, 290, 420);
        spoon = new(this, Vessels.TableSpoon, Vessels.TableSpoonSauce, 360, 200, 110, order: 9) { From = sauce };
        spreader = new(this, Vessels.WoodenSpoon, 340, 180, 130, order: 9);
        grater = new(this, -200, 220, Pantry.CheeseGrated);
        splashes = new(this, OvenPizzaGame.Splash, 0, -230, order: 9);
        crumbs = new(this, Sprays.Stars with { Width = (30, 12), Life = (0.3f, 0.6f) }, order: 9);
        bowls = [.. wares.Select((ware, i) => new Vessel(this, ware, 300 * (i - 1), i == 1 ? 370 : 270, 250, order: 3))];
        foreach (var (i, bowl) in bowls.Index()) bowl.Heap(slices[i].Heaped(), 0.8f).Stand();
        Thing[] floating = [sauce, spoon, spreader, moon, grater, .. bowls];
        _ = new Weightless(this, floating);
        ComeLater(floating);
    }

    Item Float(Picture picture, float x, float y, float width) => new(this, picture, x, y, width, order: 8) { HasShadow = false };

    /// <summary>There is room for a tray as wide as the crew is apart.</summary>
    protected internal override View View { get; } = new(-20, new(1, 1.1f), 1);

    protected override async Task Steps()
    {
        Stand(pipkin: -720, guest: 760);
        Alongside(Fetch(0, -245, scale: 1.45f));
        await Enter(sauce, spoon);
        await spoon.EmptiedOn([Dish], _ => Burst(), Voices.Sauce);
        spoon.Leave();
        await spreader.Enter();
        await Spread();
        spreader.Leave();
        await Enter(moon, grater);
        await grater.Grates(moon, Dish, part => PizzaPie.Strew(Game.Pie.Cheese, part));
        Alongside(Orbit());
        Cheer(Dish);
        Alongside(Enter(bowls));
        Allow(OneOf(lying).LetGoOn(Dish).TakesBack(), Game.Pie.Lay);
        using (Allow(OneOf(falling).Played().TakesBack(), meteor => meteor.Crackle()))
            await Each(bowls, left => OneOf(left).Pressed().Saying(Voices.DecorateIt).Quietly(left.Count < bowls.Length), Shower);
        await Next(Dish);
    }

    async Task Burst()
    {
        await sauce.MoveToPlace(Game.Pie.Place, 0.3f, ease: Ease.In);
        (sauce.IsVisible, Game.Pie.Sauce.Opacity, Game.Pie.Sauce.Scale) = (false, 1, new(Blob));
        Play(Effects.Splash);
        splashes.Burst(30);
        Game.Pipkin.Duck();
        Game.Guest.Duck();
        await Game.Pie.Sauce.Squash(0.4f);
    }

    /// <summary>Rubbed over the dough, with the spoon or a bare finger, it takes off and whirls, and the sauce runs outwards until it is everywhere.</summary>
    async Task Spread()
    {
        const int Drops = 5;
        var (noise, drops) = (new Noise(spreader, Loops.Stir), 0);
        await OneOf<Thing>([spreader, Dish]).RubbedOn(Dish, 1500, part =>
        {
            if (Game.Loop.Pointer.Held == Dish) spreader.MoveToPlace(Game.Loop.Pointer.Place, 0.1f);
            Game.Pie.Whirl(part);
            Game.Pie.Sauce.Scale = new(float.Lerp(Blob, 1, part));
            if (part * Drops > drops) splashes.Burst(3 * ++drops);
        }, isRubbed => noise.IsOn = isRubbed).Saying(Voices.SpreadIt);
    }

    /// <summary>What is left of the moon goes round the pizza, and then it is the monkey's.</summary>
    async Task Orbit()
    {
        const int corners = 16;
        var rest = new Image(Game, moon.Picture, moon.Position.X, moon.Position.Y, 0.6f * moon.Width, order: 8) { LetsPressesThrough = true };
        moon.IsVisible = false;
        Play(Effects.Whee);
        for (var i = 0; i <= corners; i++)
        {
            var (side, back) = MathF.SinCos(2 * MathF.PI * i / corners);
            Game.Watch(rest.Place);
            await rest.MoveTo(new Vector2(230 * side, 20 + 90 * back), i == 0 ? 0.25f : 0.07f, ease: Ease.Linear);
        }
        await Game.Guest.Taste(rest);
    }

    /// <summary>Up it goes, and what was in it comes down burning.</summary>
    async Task Shower(Vessel bowl)
    {
        var (slice, isLast) = (slices[Array.IndexOf(bowls, bowl)], ++launched == bowls.Length);
        Vector2[] places = [.. Enumerable.Range(0, Meteors).Select(_ => Game.Pie.Places.Next())];
        await bowl.Landed();
        await ShootOff(bowl);
        Play(Effects.Whistle);
        List<Task> flights = isLast ? [PutOnHelmet(bowl)] : [];
        for (var i = 0; i < Meteors; i++)
        {
            flights.Add(Fall(new(this, PizzaPie.Piece(slice), new(bowl.Position.X + 130 * (i - 1), 640)), places[i]));
            await After(0.12f);
        }
        await Task.WhenAll(flights);
    }

    async Task Fall(Meteor meteor, Vector2 place)
    {
        falling.Add(meteor);
        Game.Watch(meteor.Place);
        await meteor.Fall(Game.Pie, place);
        falling.Remove(meteor);
        lying.Add(meteor);
        Game.PlayNote(Effects.Pop, landed++);
        crumbs.Burst(8, crumbs.ToLocal(meteor.Place));
        Dish.Squash(0.05f, 0.2f);
    }

    async Task ShootOff(Vessel bowl)
    {
        var flame = new Image(bowl, Interface.Flame, 0, -130, 90, order: -4) { Turn = 180, LetsPressesThrough = true };
        bowl.IsOnTop = true;
        Play(Effects.WhooshOut);
        bowl.TurnTo(0, 0.15f);
        await bowl.MoveTo(bowl.Position + new Vector2(0, 900), 0.45f, ease: Ease.In);
        flame.Remove();
    }

    /// <summary>What the toppings were in is a helmet, too. You never know.</summary>
    async Task PutOnHelmet(Vessel bowl)
    {
        var place = new Vector2(0, 190);
        (bowl.Turn, bowl.Inside.IsVisible) = (180, false);
        await bowl.MoveToPlace(Game.Guest.ToScene(place), 0.6f, ease: Ease.In);
        bowl.IsVisible = false;
        spare = new(Game.Guest, bowl.Ware.Front, place.X, place.Y, 200, order: 2) { Turn = 180, LetsPressesThrough = true };
        Play(Effects.DropPlate);
        Game.Guest.Cheer();
        Game.Pipkin.Hop(30);
    }

    protected internal override void TidyUp()
    {
        spare?.Remove();
        foreach (var topping in lying) topping.LetsPressesThrough = true;          // from now on they go with the pizza
    }
}
