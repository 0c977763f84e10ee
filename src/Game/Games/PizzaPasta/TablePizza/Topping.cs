namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>
/// The fifth one has a circus on its back: its bowls are ponies, too, and Pipkin sits in the first. One after the other leaps over the pizza and bucks: out fly slices and
/// rider, higher each time, and he comes down in the next bowl. Each goes further than the one before, over heads, too. The last one slides on its belly, and rides the dog.
/// </summary>
sealed class Topping(TablePizzaGame game) : PonyTable(game, Palette.Plum, Pictures.BigTop)
{
    const int Leaps = 3;
    const float Large = 1.6f, Leaping = 1.05f, Waiting = 0.52f, Heavy = 150;      // Heavy: so deep the dog sinks under one
    static readonly Vector2 ring = new(-640, -165), away = new(1500, 60), seat = new(-32, 190);
    static readonly Vector2[] queue = [new(770, 40), new(860, -110), new(770, -255), new(860, -385)];
    static readonly Vector2[][] ways =               // over the pizza: across, along its far edge, along its near one, and round it
    [
        [new(-20, -50), new(230, -150), new(480, -40)], [new(-60, 0), new(210, 40), new(480, 10)],
        [new(-40, -140), new(210, -200), new(460, -140)], [new(-60, -90), new(210, -200), new(480, -60)],
    ];
    static readonly Vector2[] slide = [new(-80, -60), new(130, -90), new(350, -80)];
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
        Stand(guest: 70);
        Game.Graze();                                // there are ponies enough on the table
        Alongside(Mount(cheese));                    // he comes with it
        await TrotIn();
        Pony.Nod();
        List<Task> rides = [Ride(cheese, leap => PizzaPie.Strew(Game.Pie.Cheese, (leap + 1f) / Leaps))];          // it shows what the others can do
        for (var left = bowls.ToList(); left.Count > 0;)
        {
            await Until(() => mount == line[0]);     // one at a time, and never without its rider
            var bowl = await Any(OneOf(left, goodMove: left[0]).Played(), OneOf(left).MeantBy(Dish, Game.Pipkin)).Saying(left[0].Words);
            if (bowl != line[0]) await Front(bowl);
            left.Remove(bowl);
            rides.Add(left.Count > 0 ? Ride(bowl, _ => Alongside(Game.Pie.Catch(bowl.Slice, bowl.Place))) : Slide(bowl));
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
        var way = ways[rides];
        var wildness = ++rides;
        line.Remove(bowl);
        bowl.IsOnTop = true;
        Play(Effects.NoseTrumpet, speed: 1.5f + 0.15f * wildness);
        bowl.ScaleTo(Leaping, seconds);
        foreach (var (leap, landing) in way.Index())
        {
            Alongside(Trot(bowl));
            if (wildness > 2) bowl.TurnTo(wildness == 3 ? -360 : 360, seconds, ease: Ease.Linear);      // head over heels, and then backwards
            await bowl.JumpTo(landing, 110 + 15 * wildness, seconds);
            if (leap == 0) Alongside(ChangeHorses(wildness));
            Play(Effects.Boing, speed: 0.8f + 0.1f * wildness);
            bowl.Wobble(6 + 3 * wildness, seconds);
            strew(leap);
        }
        Alongside(Trot(bowl));
        if (wildness > 2) await JumpOnto(Game.Guest);
        if (wildness > 1) await JumpOnto(Pony.Face);
        await bowl.JumpTo(away, 200, 0.4f);
        bowl.IsVisible = false;

        async Task JumpOnto(Thing head)
        {
            await bowl.JumpTo(Above(head), 90, 1.2f * seconds);
            Play(Effects.Boing, speed: 1.2f);
            head.Squash(0.15f);
        }
    }

    /// <summary>Where somebody stands who has jumped on this head.</summary>
    Vector2 Above(Thing head) => ToLocal(head.ToScene(0, 0.7f * head.Extent.Y)) + new Vector2(0, 80);

    /// <summary>It slips, and crosses all the cheese on its belly. That was so nice that it wants to ride, too.</summary>
    async Task Slide(ToppingBowl bowl)
    {
        const float seconds = 0.17f;
        var foal = bowl.Children.OfType<Foal>().Single();
        line.Remove(bowl);
        bowl.IsOnTop = true;
        Play(Effects.NoseTrumpet, speed: 0.7f);
        bowl.ScaleTo(Leaping, seconds);
        await bowl.JumpTo(slide[0], 110, seconds);
        Alongside(ChangeHorses(++rides));
        Play(Effects.WhooshOut);
        foal.Sprawl();
        bowl.TurnTo(14, seconds);
        foreach (var place in slide)
        {
            await bowl.MoveTo(place, seconds, ease: Ease.Linear);
            Alongside(Game.Pie.Catch(bowl.Slice, bowl.Place));
        }
        Pony.Nod();
        bowl.ScaleTo(0.65f, 0.4f);
        await bowl.JumpTo(Above(Game.Guest), 120, 0.4f, turn: 360);
        Passing(bowl).PutOn(Game.Guest, 0, 0.8f * Game.Guest.Extent.Y);
        Play(Effects.Boing, speed: 0.7f);
        Game.Guest.Aloft = -Heavy;
        Game.Guest.Squash(0.2f);
        Game.Guest.Cheer();
    }

    protected internal override void TidyUp()
    {
        Game.Guest.Aloft = 0;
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
