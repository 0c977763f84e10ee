namespace Pipkin.Games.Desserts.Donut;

/// <summary>Four bites for the cat. After them she still knows where three balls are.</summary>
sealed class Eating(DonutGame game) : Panel(game)
{
    // Over its top, and then one side after the other.
    static readonly Vector2[] mouthfuls = [new(0, 0.36f), new(0.38f, 0.05f), new(-0.38f, 0.05f), new(0, -0.34f)];

    protected override async Task Steps()
    {
        var cat = Game.Guest;
        Alongside(Game.Pipkin.SlideTo(x: -560));
        Alongside(cat.SlideTo(x: 380));
        Serve(-60, -325);
        var donut = new Bites(Dish, game.Donut.Position.X, game.Donut.Position.Y, 0.34f * Ring.Wide, order: 3);
        game.Donut.PutOn(donut);
        cat.Likes = thing => thing == donut;
        foreach (var (i, mouthful) in mouthfuls.Index())
        {
            await donut.DroppedOn(cat).Saying(i == 0 ? Voices.IAmHungry : Voices.MorePlease);
            await cat.BiteInto(donut, mouthful * Ring.Wide);
        }
        Dish.IsVisible = false;
        _ = new Item(this, Dish.Picture, Dish.Position.X, Dish.Position.Y, Dish.Width) { IsLoose = false };
        await game.Ball.Fetch();
        await Next();
        donut.Heal();                                // for the photo
    }
}
