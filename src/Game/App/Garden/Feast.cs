using Pipkin.Games;
namespace Pipkin;

/// <summary>Friends at a long table in the garden. There is something else on it each time.</summary>
sealed class Feast : Thing
{
    const float Seat = 186, Plate = 168;
    static readonly Faces[] guests = [Faces.Rabbit, Faces.Elephant, Faces.Monkey, Faces.Penguin, Faces.Cow];
    readonly Character[] friends;

    public Feast(Thing garden, IEnumerable<Recipe> games, float x, float y) : base(garden, x, y)
    {
        friends = [.. guests.Select((guest, i) => new Character(this, guest, Seat * Place(i, guests.Length), 255, 190))];
        _ = new Image(this, Art.Garden.Table, width: 1040) { IsFixed = true };
        Recipe[] dishes = [.. games.Where(static game => game.Kind != Kind.Puzzles && game.Kind != Kind.Shops)];
        Random.Shared.Shuffle(dishes);
        const int plates = 6;
        for (var i = 0; i < plates; i++)
        {
            var dish = new Thing(this, Plate * Place(i, plates), 112);
            _ = new Image(dish, Interface.Shadow, 0, 4, 118) { LetsPressesThrough = true };
            _ = new Image(dish, dishes[i].Tile, 0, 54, 116);
        }

        static float Place(int i, int count) => i - (count - 1) / 2f;
    }

    /// <summary>Now one of them has its mouth full, now another is glad.</summary>
    public async Task Enjoy()
    {
        for (var i = 0; ; i++)
        {
            await After(2.2f);
            var friend = friends[Scene.Loop.Random.Next(friends.Length)];
            if (i % 3 == 0) await friend.Jump();
            else await friend.Munch(volume: 0.33f);      // far away
        }
    }

    public void Cheer()
    {
        foreach (var friend in friends) friend.Cheer();
    }
}
