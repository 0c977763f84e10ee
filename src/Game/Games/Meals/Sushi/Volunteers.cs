namespace Pipkin.Games.Meals.Sushi;

/// <summary>All has been eaten, and the plate is empty: whoever is touched becomes a sushi, lies down there, and has more and more on top.</summary>
sealed class Volunteers(SushiGame game)
{
    const float Apart = 215;
    static readonly Vector2[] tops = [new(0, 262), new(-150, 215), new(150, 215), new(-235, 95), new(235, 95)];
    readonly (Character Friend, PandaRoll Roll, float X)[] all = [(game.Pipkin, new(game.Pipkin), -Apart), (game.Guest, game.PandaRoll, Apart)];
    readonly Dictionary<Character, int> topped = [];

    public Task Call(Character friend) => topped.ContainsKey(friend) ? Top(friend) : LieDown(friend);

    async Task LieDown(Character friend)
    {
        topped[friend] = 0;
        var (_, roll, x) = all.First(one => one.Friend == friend);
        await roll.RollUp(to: x);
        friend.Order = Layers.Controls - 3;
        await friend.MoveTo(x, game.Dish.Position.Y + 150, 0.3f, ease: Ease.In);
        game.Play(Effects.DropPlate);
        game.Dish.Squash(0.06f);
    }

    /// <summary>What the child put on the others suits him, too.</summary>
    async Task Top(Character friend)
    {
        var number = topped[friend]++;
        var picture = game.Pieces[number % game.Pieces.Length].Topping.Picture;
        var topping = new Image(friend, picture, 0, 900, picture.WidthIn(170), order: 5) { LetsPressesThrough = true };
        await topping.MoveTo(tops[number % tops.Length], 0.4f, ease: Ease.In);
        game.Play(Effects.ButterPlop);
        friend.Cheer();
        await friend.Squash(0.1f + 0.05f * number);
    }

    /// <summary>Somebody small and golden is hungry: up and away!</summary>
    public async Task Flee(LuckyCat cat)
    {
        await Task.WhenAll(all.Where(one => !topped.ContainsKey(one.Friend)).Select(one => LieDown(one.Friend)));
        await cat.Pounce(game.Dish);
        await Task.WhenAll(all.Select(async one =>
        {
            one.Friend.OpenMouth(1);
            await one.Friend.MoveTo(one.X, 150, 0.25f);        // from there he is behind the counter again
            one.Friend.Order = Layers.Friends;
            await one.Roll.Unroll();
            await one.Friend.JumpTo(new(3 * one.X, 170), 60, 0.4f);
        }));
    }
}
