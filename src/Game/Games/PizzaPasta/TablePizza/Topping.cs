namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The fifth one has a circus on its back: its bowls are ponies, too. They trot round the pizza, lose what is in them, and wait for the others.</summary>
sealed class Topping(TablePizzaGame game) : PonyTable(game, Palette.Plum)
{
    const int Kinds = 4, Hops = 10;                  // Hops: once round
    static readonly Palette[] manes = [Palette.Sky, Palette.Leaf, Palette.Coral, Palette.Butter, Palette.Plum];
    int riding;

    protected override async Task Steps()
    {
        ToppingBowl[] bowls =
        [
            new(this, Vegetables.CapsicumGreenSlice, Voices.Pepper, -560, -150), new(this, Pizza.Pictures.ChickenStrip, Voices.Chicken, -720, -350),
            new(this, Vegetables.MushroomSlice, Voices.Mushroom, 560, -150), new(this, Vegetables.OliveBlackRing, Voices.Olives, 720, -350),
        ];
        var cheese = new Vessel(this, Ware.SmallBowlWhite, 790, 260, 290, order: 3);
        cheese.Heap(Pantry.CheeseGrated, 0.9f).Stand();
        Serve(0, -285);
        Stand(pipkin: -400, guest: 300);
        await TrotIn();
        Pony.Nod();
        Alongside(Ride(cheese, hop => PizzaPie.Strew(Game.Pie.Cheese, hop / (float)Hops)));          // it shows what the others can do
        await Each(bowls, left => OneOf(left).Played().Saying(left[0].Words), bowl =>
        {
            riding++;
            return Ride(bowl, hop =>
            {
                if (hop % 3 == 0) Alongside(Game.Pie.Catch(bowl.Slice, bowl.Place));
            });
        });
        Cheer(Dish);
        await TrotOff();
    }

    /// <summary>Once round, and on until all are in the ring.</summary>
    /// <param name="strew">What each hop of the first round throws out.</param>
    async Task Ride(Vessel bowl, Action<int> strew)
    {
        const float beat = 0.1f;
        var (foal, isFirst) = (new Foal(bowl, manes[riding], new(110, 75), 130), riding == 0);
        var begin = bowl.Position.X < 0 ? MathF.PI : 0;
        bowl.IsOnTop = true;
        Play(Effects.NoseTrumpet, speed: 1.8f + 0.2f * riding);
        await bowl.JumpTo(PlaceAfter(0), 120, 0.25f);
        for (var hop = 1; hop <= Hops || riding < Kinds && !isFirst; hop++)
        {
            if (hop % Hops == 1) Alongside(foal.Trot(Hops, beat));
            if (hop <= Hops) strew(hop);
            var place = PlaceAfter(hop);
            bowl.Scale = 0.7f * new Vector2(place.X < bowl.Position.X ? -1 : 1, 1);
            await bowl.MoveTo(place, beat, ease: Ease.Linear);
        }
        bowl.Leave();

        Vector2 PlaceAfter(int hops)
        {
            var (sin, cos) = MathF.SinCos(begin + hops * MathF.Tau / Hops);
            return new(370 * cos, -190 + 130 * sin);
        }
    }
}
