namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The fifth one has a circus on its back: its bowls are ponies, too. They trot round the pizza, lose what is in them, and wait for the others.</summary>
sealed class Topping(TablePizzaGame game) : PonyTable(game, Palette.Plum)
{
    const int Hops = 10;                             // once round
    const float Beat = 0.1f;
    int riding;

    protected override async Task Steps()
    {
        (ToppingBowl Bowl, Palette Mane)[] ponies =
        [
            (new(this, Vegetables.CapsicumGreenSlice, Voices.Pepper, -560, -150), Palette.Leaf),
            (new(this, Pizza.Pictures.ChickenStrip, Voices.Chicken, -720, -350), Palette.Coral),
            (new(this, Vegetables.MushroomSlice, Voices.Mushroom, 560, -150), Palette.Butter),
            (new(this, Vegetables.OliveBlackRing, Voices.Olives, 720, -350), Palette.Plum),
        ];
        var cheese = new Vessel(this, Ware.SmallBowlWhite, 790, 260, 290, order: 3);
        cheese.Heap(Pantry.CheeseGrated, 0.9f).Stand();
        Serve(0, -285);
        await TrotIn();
        Pony.Nod();
        Alongside(Ride(cheese, Palette.Sky, hop => PizzaPie.Strew(Game.Pie.Cheese, hop / (float)Hops)));
        await Each(ponies.Select(static pony => pony.Bowl), left => OneOf(left).Played().Saying(left[0].Words), async bowl =>
        {
            riding++;
            await Ride(bowl, ponies.First(pony => pony.Bowl == bowl).Mane, hop =>
            {
                if (hop % 3 == 0) Alongside(Game.Pie.Catch(bowl.Slice, bowl.Place));
            });
        });
        Cheer(Dish);
        await TrotOff();

        async Task Ride(Vessel bowl, Palette mane, Action<int> strew)
        {
            var foal = new Foal(bowl, mane, new(110, 75), 130);
            var begin = bowl.Position.X < 0 ? MathF.PI : 0;
            bowl.IsOnTop = true;
            Play(Effects.NoseTrumpet, speed: 1.8f + 0.2f * riding);
            await bowl.JumpTo(Place(0), 120, 0.25f);
            for (var hop = 1; hop <= Hops || riding < ponies.Length && bowl != cheese; hop++)
            {
                if (hop % Hops == 1) Alongside(foal.Trot(Hops, Beat));
                if (hop <= Hops) strew(hop);
                var place = Place(hop);
                bowl.Scale = new Vector2(place.X < bowl.Position.X ? -1 : 1, 1) * 0.7f;
                await bowl.MoveTo(place, Beat, ease: Ease.Linear);
            }
            bowl.Leave();

            Vector2 Place(int hop)
            {
                var (sin, cos) = MathF.SinCos(begin + hop * MathF.Tau / Hops);
                return new(370 * cos, -190 + 130 * sin);
            }
        }
    }
}
