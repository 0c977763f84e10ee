namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>
/// The fifth one has a circus on its back: its bowls are ponies, too, and Pipkin sits in the first. One after the other leaps over the pizza and bucks: out fly slices and
/// rider, higher each time, and he comes down in the next bowl.
/// </summary>
sealed class Topping(TablePizzaGame game) : PonyTable(game, Palette.Plum)
{
    const float Large = 1.6f, Leaping = 1.05f, Waiting = 0.52f;
    static readonly Vector2 ring = new(-640, -165), away = new(1500, 60), seat = new(-32, 190);
    static readonly Vector2[] queue = [new(770, 40), new(860, -110), new(770, -255), new(860, -385)];
    static readonly Vector2[] landings = [new(-20, -50), new(230, -150), new(480, -40)];       // on the pizza
    readonly List<Vessel> line = [];
    Vessel? mount;                                   // Pipkin's
    int rides;

    protected internal override View View => High;

    protected override async Task Steps()
    {
        var cheese = new Vessel(this, Ware.SmallBowlWhite, 0, 0, 290, order: 3);
        cheese.Heap(Pantry.CheeseGrated, 0.9f).Stand();
        ToppingBowl[] bowls =
        [
            new(this, Vegetables.CapsicumGreenSlice, Voices.Pepper), new(this, Pizza.Pictures.ChickenStrip, Voices.Chicken),
            new(this, Vegetables.MushroomSlice, Voices.Mushroom), new(this, Vegetables.OliveBlackRing, Voices.Olives),
        ];
        line.AddRange([cheese, .. bowls]);
        foreach (var (i, (bowl, mane)) in line.Zip([Palette.Coral, Palette.Sky, Palette.Leaf, Palette.Butter, Palette.Plum]).Index())
        {
            _ = new Foal(bowl, mane, new(95, 110), 150) { Position = new(0, 40) };
            (bowl.HasShadow, bowl.IsLoose, bowl.Position, bowl.Scale) = (false, false, PlaceOf(i), SizeOf(i));
        }
        Serve(200, -190, scale: 1.12f);
        Stand(guest: -250);
        Game.Graze();                                // there are ponies enough on the table
        Alongside(Mount(cheese));                    // he comes with it
        await TrotIn();
        Pony.Nod();
        List<Task> rides = [Ride(cheese, leap => PizzaPie.Strew(Game.Pie.Cheese, (leap + 1f) / landings.Length))];          // it shows what the others can do
        for (var left = bowls.ToList(); left.Count > 0;)
        {
            await Until(() => mount == line[0]);     // one at a time, and never without its rider
            var bowl = await Any(OneOf(left, goodMove: left[0]).Played(), OneOf(left).MeantBy(Dish, Game.Pipkin)).Saying(left[0].Words);
            if (bowl != line[0]) await Front(bowl);
            left.Remove(bowl);
            rides.Add(Ride(bowl, _ => Alongside(Game.Pie.Catch(bowl.Slice, bowl.Place))));
        }
        await Task.WhenAll(rides);
        Cheer(Dish);
        await TrotOff();
    }

    // The first one is in the ring, and the others look on.
    static Vector2 PlaceOf(int number) => number == 0 ? ring : queue[number - 1];
    static Vector2 SizeOf(int number) => number == 0 ? new(Large) : new(-Waiting, Waiting);

    void MoveUp()
    {
        foreach (var (i, bowl) in line.Index())
        {
            bowl.ScaleTo(SizeOf(i), 0.3f);
            bowl.JumpTo(PlaceOf(i), 120, 0.3f);
        }
    }

    /// <summary>This one may come first, if the child likes.</summary>
    async Task Front(Vessel bowl)
    {
        line.Remove(bowl);
        line.Insert(0, bowl);
        MoveUp();
        await Mount(bowl);
    }

    /// <summary>He sits in what is on the pizza soon.</summary>
    async Task Mount(Vessel bowl)
    {
        await Game.Pipkin.GetOn(bowl.Inside, seat, 0.5f, order: -1);
        Play(Effects.ButterPlop);
        mount = bowl;
    }

    /// <summary>Over the pizza in three leaps, and out of the ring.</summary>
    /// <param name="strew">What each of them throws out.</param>
    async Task Ride(Vessel bowl, Action<int> strew)
    {
        const float seconds = 0.22f;
        var wildness = ++rides;
        line.Remove(bowl);
        bowl.IsOnTop = true;
        Play(Effects.NoseTrumpet, speed: 1.5f + 0.15f * wildness);
        bowl.ScaleTo(Leaping, seconds);
        foreach (var (leap, landing) in landings.Index())
        {
            Alongside(Trot(bowl));
            await bowl.JumpTo(landing, 110 + 15 * wildness, seconds);
            if (leap == 0) Alongside(ChangeHorses(wildness));
            Play(Effects.Boing, speed: 0.8f + 0.1f * wildness);
            bowl.Wobble(6 + 3 * wildness, seconds);
            strew(leap);
        }
        Alongside(Trot(bowl));
        await bowl.JumpTo(away, 200, 0.4f);
        bowl.IsVisible = false;
    }

    protected internal override void TidyUp()
    {
        if (Game.Pipkin.Parent != Game) ComeHome();
    }

    static Task Trot(Vessel bowl) => bowl.Children.OfType<Foal>().Single().Trot(2, 0.14f);

    /// <summary>Off he flies, head over heels, into the next. After the last there is none.</summary>
    async Task ChangeHorses(int wildness)
    {
        var pipkin = Game.Pipkin;
        mount = null;
        MoveUp();
        Play(Effects.Whee, speed: 0.8f + 0.1f * wildness);
        pipkin.OpenMouth(0.7f);
        if (line.Count > 0)
        {
            pipkin.TurnTo(-360 * wildness, 0.4f, ease: Ease.Linear);
            await Mount(line[0]);
            pipkin.Turn = 0;
            return;
        }
        pipkin.PutOn(this);
        (pipkin.IsOnTop, pipkin.IsOnItsFeet) = (true, false);
        pipkin.ScaleTo(Game.View.Friend, 0.5f);
        pipkin.TurnTo(360 * wildness, 0.6f, ease: Ease.Linear);
        await pipkin.JumpTo(new(-590, 300), 300, 0.6f);
        ComeHome();
    }

    void ComeHome()
    {
        Game.Pipkin.ComeBack(Game, x: -590);
        Game.Pipkin.Cheer(2);
    }
}
