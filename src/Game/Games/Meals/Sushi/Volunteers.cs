namespace Pipkin.Games.Meals.Sushi;

/// <summary>Empty plates? Two friends become sushi and lie down on them, and what the child put on the others suits them, too.</summary>
sealed class Volunteers(SushiGame game)
{
    // Half the way round: while one is out of sight, the other is seen.
    const float Apart = 600;
    static readonly Vector2[] tops = [new(-95, 235), new(95, 235), new(0, 300)];

    public Task LieDown() => Task.WhenAll(LieDown(game.Pipkin, new(game.Pipkin), -Apart), LieDown(game.Guest, game.PandaRoll, Apart));

    async Task LieDown(Character friend, PandaRoll roll, float x)
    {
        await roll.RollUp(to: x);
        await roll.LieOn(game.Belt.Clear(x));
        game.Play(Effects.DropPlate);
        foreach (var (i, place) in tops.Index())
        {
            var picture = game.Pieces[i].Topping.Picture;
            var topping = new Image(friend, picture, place.X, 900, picture.WidthIn(170), order: 5 + i) { LetsPressesThrough = true };
            await topping.MoveTo(place, 0.3f, ease: Ease.In);
            game.Play(Effects.ButterPlop);
            friend.Cheer();
            friend.Squash(0.1f);
        }
    }
}
