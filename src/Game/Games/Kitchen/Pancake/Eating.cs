namespace Pipkin.Games.Kitchen.Pancake;

/// <summary>Pipkin is hungry. The pancakes are eaten as they were served, slice by slice.</summary>
sealed class Eating(PancakeGame game) : Panel(game)
{
    const int Slices = 4;
    const float Wide = 540;
    readonly List<Thing> Left = [];

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.ScaleTo(1.25f));
        Alongside(Game.Pipkin.MoveTo(430, 215));
        Serve();
        Game.Pipkin.Likes = Left.Contains;
        await Eat(await OneOf(Left).DroppedOn(Game.Pipkin).Saying(Voices.IAmHungry));
        await using (Allow(OneOf(Left).DroppedOn(Game.Pipkin).Saying(Voices.MorePlease), Eat))
            await Next();
    }

    void Serve()
    {
        _ = new Item(this, Vessels.PlateWhite, -380, -290, 760);
        for (var i = 0; i < Slices; i++)
        {
            var x = (i - (Slices - 1) / 2f) * Wide / Slices;
            var slice = new Crop(this, -380 + x * 1.06f, -60, Wide / Slices, 800, order: 2);
            game.Pancakes.Copy(slice, -x, -170);
            Left.Add(slice);
        }
        game.Pancakes.IsVisible = false;
    }

    async Task Eat(Thing slice)
    {
        Left.Remove(slice);
        await Game.Pipkin.Eat(slice);
    }
}
