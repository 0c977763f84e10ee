namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>
/// With a stove on its back the third one falls asleep, and dreams that it leaps over the moon, friends and all. It is a rocking horse up there: what stands nearest to the
/// finger flies in, or what that touches, and all of it becomes the sauce.
/// </summary>
sealed class Simmering(TablePizzaGame game) : PonyTable(game, Palette.Butter, Pictures.Brook)
{
    /// <summary>Some of everything is in it.</summary>
    public static Picture Sauce { get; } = new Collage("sauce", Mains.ThickSauce.Size, (Mains.ThickSauce, 0, 0, Mains.ThickSauce.Size.X),
        (Vegetables.MushroomSlice, -115, 12, 90), (Vegetables.TomatoChopped, -35, 32, 90), (Pizza.Pictures.ChickenStrip, 60, 22, 90),
        (Vegetables.OnionChopped, 125, 2, 90), (Pizza.Pictures.ChickenStrip, -50, -30, 90), (Vegetables.MushroomSlice, 45, -32, 90));

    protected override async Task Steps()
    {
        var stove = new Stove(this, 70, -220) { Scale = new(1.18f) };
        var pan = new FryingPan(stove);
        Portion[] portions =
        [
            Bowlful(Vegetables.MushroomChopped, Voices.Mushroom, -750, -165), Bowlful(Vegetables.OnionChopped, Voices.Onion, -500, -165),
            Bowlful(Pizza.Pictures.ChickenStrip.Heaped(), Voices.Chicken, -790, -375), Bowlful(Vegetables.TomatoChopped, Voices.Tomato, -515, -375),
            new(this, Ingredient.Pepper, pan, 700, -190, 150), new(this, Ingredient.Salt, pan, 790, -370, 150),
        ];
        var stirring = new Mixing(this, MixingTool.Spoon, pan, 420, -200, pan.Heap(Sauce, 0.95f));
        Stand(pipkin: -680, guest: -310);
        Game.Graze();
        await TrotIn();
        await stove.TurnedOn();
        stove.Measure(80, 100, pace: 5);
        pan.IsHot = true;
        Pony.Doze();
        Alongside(Dream());
        await Until(() => !Game.Loop.Pointer.IsDown);            // who still pumps doesn't rock the horse yet
        List<Task> flights = [];
        for (var left = portions.ToList(); left.Count > 0;)
        {
            var touched = await Any(Pony.Rocked(), OneOf<Thing>(left).DroppedOn(pan).TakesBack()).Saying(Voices.ShakeIt).Quietly(left.Count < portions.Length);
            var next = touched as Portion ?? left.MinBy(portion => Vector2.Distance(portion.Place, Game.Loop.Pointer.Place))!;
            left.Remove(next);
            Alongside(Pony.Start());
            flights.Add(next.Somersault(height: 130, seconds: 0.5f));
        }
        await Task.WhenAll(flights);
        stirring.Filling = Pony.Snore;
        await stirring.Run(4, Voices.StirIt);
        await WakeUp();
        await stove.TurnedOff();
        Cheer(pan);
        await TrotOff();
        Stand(pipkin: -400, guest: 300);

        Portion Bowlful(Picture heap, Sound name, float x, float y) => new(this, Ingredient.InBowl(heap, name, 0.45f), pan, x, y, 265);
    }

    /// <summary>Up it goes, and gallops on nothing.</summary>
    async Task Dream()
    {
        Game.Dream(true);
        Play(Effects.WhooshIn);
        foreach (var friend in (ReadOnlySpan<Character>)[Game.Pipkin, Game.Guest])
        {
            friend.PutOn(this);
            friend.Order = Pony.Order - 1;
        }
        ScaleTo(0.93f, 0.7f);
        await MoveTo(0, 110, 0.7f);
        await Pony.Gallop();
    }

    /// <summary>The bubble at its nose has burst, and there is the meadow.</summary>
    async Task WakeUp()
    {
        Pony.Stop();
        Game.Dream(false);
        ScaleTo(1, 0.4f);
        await MoveTo(0, 0, 0.4f, ease: Ease.Bounce);
        foreach (var friend in (ReadOnlySpan<Character>)[Game.Pipkin, Game.Guest])
        {
            friend.PutOn(Game);
            friend.Order = Layers.Friends;
        }
    }
}
