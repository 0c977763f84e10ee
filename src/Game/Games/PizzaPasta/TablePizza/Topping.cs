namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>
/// The fifth one has a circus on its back: its bowls are ponies, too. The child leads one over the pizza, and wherever it steps it loses a slice. Then it trots
/// round behind it, and home.
/// </summary>
sealed class Topping(TablePizzaGame game) : PonyTable(game, Palette.Plum)
{
    const int Hops = 10, Fewest = 3, Most = 6;       // Hops: to the other side. Fewest, Most: slices
    const float Stride = 110;
    ToppingBowl? led;
    int lost, riding;

    protected internal override View View => High;

    protected override async Task Steps()
    {
        ToppingBowl[] bowls =
        [
            new(this, Vegetables.CapsicumGreenSlice, Voices.Pepper, -640, -45), new(this, Pizza.Pictures.ChickenStrip, Voices.Chicken, -700, -335),
            new(this, Vegetables.MushroomSlice, Voices.Mushroom, 640, -45), new(this, Vegetables.OliveBlackRing, Voices.Olives, 700, -335),
        ];
        var cheese = new Vessel(this, Ware.SmallBowlWhite, 790, 260, 290, order: 3);
        cheese.Heap(Pantry.CheeseGrated, 0.9f).Stand();
        foreach (var (bowl, mane) in bowls.Append(cheese).Zip([Palette.Sky, Palette.Leaf, Palette.Coral, Palette.Butter, Palette.Plum]))
        {
            _ = new Foal(bowl, mane, new(95, 110), 130) { Position = new(0, 40) };
            (bowl.HasShadow, bowl.Scale) = (false, new Vector2(bowl.Position.X < 0 ? 1 : -1, 1));
        }
        Serve(0, -190, scale: 1.12f);
        Stand(pipkin: -310, guest: 300);
        Game.Graze();                                // there are ponies enough on the table
        await TrotIn();
        Pony.Nod();
        Alongside(Ride(cheese, hop => PizzaPie.Strew(Game.Pie.Cheese, hop / (float)Hops)));          // it shows what the others can do
        Alongside(Lead());
        await Each(bowls, left => OneOf(left).LetGoOn(Dish).Saying(left[0].Words), bowl =>
        {
            riding++;
            var missing = Fewest - (bowl == led ? lost : 0);
            return Ride(bowl, hop => { if (hop % 3 == 0 && missing-- > 0) Alongside(Game.Pie.Catch(bowl.Slice, bowl.Place)); });
        });
        Cheer(Dish);
        await TrotOff();
    }

    /// <summary>Whichever the child leads trots, and loses a slice at every stride over the pizza.</summary>
    async Task Lead()
    {
        for (var last = Vector2.Zero; ; last = Hoof)
        {
            await Until(() => Game.Loop.Pointer.Held is ToppingBowl && Vector2.Distance(Hoof, last) > Stride);
            var bowl = (ToppingBowl)Game.Loop.Pointer.Held!;
            if (bowl != led) (led, lost) = (bowl, 0);
            Alongside(Trot(bowl, 1));
            if (Game.Pie.Base.Covers(Hoof) && lost++ < Most) Alongside(Game.Pie.Lay(bowl.Slice, bowl.Place, Game.Pie.ToLocal(Game.Pie.Base.NearestPlace(Hoof, inside: 120))));
        }
    }

    Vector2 Hoof => Game.Loop.Pointer.Held is { } pony ? pony.ToScene(0, -pony.Extent.Y) : default;

    static Task Trot(Vessel bowl, int hops) => bowl.Children.OfType<Foal>().Single().Trot(hops, 0.1f);

    /// <summary>Behind the pizza from one side to the other: nothing hides that.</summary>
    /// <param name="strew">What each hop throws out.</param>
    async Task Ride(Vessel bowl, Action<int> strew)
    {
        var side = bowl.Position.X < 0 ? -1 : 1;
        bowl.IsOnTop = true;
        Play(Effects.NoseTrumpet, speed: 1.8f + 0.2f * riding);
        await bowl.JumpTo(PlaceAfter(0), 120, 0.25f);
        Alongside(Trot(bowl, Hops));
        for (var hop = 1; hop <= Hops; hop++)
        {
            strew(hop);
            var place = PlaceAfter(hop);
            bowl.Scale = 0.68f * new Vector2(place.X < bowl.Position.X ? -1 : 1, 1);
            await bowl.MoveTo(place, 0.1f, ease: Ease.Linear);
        }
        bowl.Leave();

        Vector2 PlaceAfter(int hops)
        {
            var (sin, cos) = MathF.SinCos(hops * MathF.PI / Hops);
            return new(640 * side * cos, -130 + 235 * sin);
        }
    }
}
