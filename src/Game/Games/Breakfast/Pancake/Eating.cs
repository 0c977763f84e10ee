namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>Pipkin is hungry. The pancakes are eaten as they were decorated, slice by slice.</summary>
sealed class Eating(PancakeGame game) : Panel(game)
{
    const int Slices = 4;
    readonly List<Thing> Left = [];

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.ScaleTo(1.25f));
        Serve();
        await Game.Pipkin.MoveTo(490, 215);
        Game.Pipkin.Likes = Left.Contains;
        await Eat(await OneOf(Left).DroppedOn(Game.Pipkin).Saying(Voices.IAmHungry));
        await using (Allow(OneOf(Left).DroppedOn(Game.Pipkin).Saying(Voices.MorePlease), slice => Alongside(Eat(slice))))
            await Next();
    }

    void Serve()
    {
        Dish.IsVisible = false;
        _ = new Item(this, Vessels.PlateLongTeal, -330, -290, 1160) { IsLoose = false };
        for (var i = 0; i < Slices; i++) Left.Add(new PancakeSlice(this, -652 + 215 * i, -202, game.Pancakes, i));
    }

    async Task Eat(Thing slice)
    {
        Left.Remove(slice);
        await Game.Pipkin.Eat(slice);
    }
}
