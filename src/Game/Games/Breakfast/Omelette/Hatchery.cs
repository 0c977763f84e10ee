namespace Pipkin.Games.Breakfast.Omelette;

/// <summary>
/// Nobody is hidden in the omelette any more, and still something hatches wherever a finger knocks at it. Where there is no room for more, whoever is nearest
/// has the first of them.
/// </summary>
sealed class Hatchery(OmeletteGame game, Garnish garnish)
{
    const int Most = 5;
    static readonly Picture[] kinds =
        [Vegetables.MushroomSlice, Vegetables.CapsicumRedSlice, Vegetables.OliveBlackRing, Vegetables.CucumberSlice, Vegetables.RadishSlice, Vegetables.BasilLeaf];
    readonly Queue<Bit> hatched = [];
    int count;

    public async Task<Bit> Hatch(Vector2 place)
    {
        var bit = new Bit(game.Dish, kinds.InTurn(count), 0, 0, 115, order: 6) { Position = game.Dish.ToLocal(place) };
        game.Crack(place, Layers.Falling);
        game.Play(Effects.Squeak, 0.6f, speed: 1.2f + 0.1f * (count++ % 6));
        hatched.Enqueue(bit);
        if (hatched.Count > Most) Alongside(Offer(hatched.Dequeue()));
        await bit.JumpTo(bit.Position, 110, 0.4f, turn: 360);
        bit.Turn = 0;
        await garnish.Add(bit);
        return bit;
    }

    Task Offer(Bit first)
    {
        garnish.Forget(first);
        var friend = first.Place.X < 0 ? game.Pipkin : game.Guest;
        first.PutOn(game);
        return friend.Taste(first);
    }
}
