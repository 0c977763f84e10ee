namespace Pipkin.Games.Desserts.Donut;

/// <summary>Four bites for the cat, or only one. After them she still knows where three balls are.</summary>
sealed class Eating(DonutGame game) : Panel(game)
{
    // One corner after the other: a square has four, and whoever bites between them leaves horns.
    static readonly Vector2[] mouthfuls = [new(0.32f, 0.32f), new(-0.32f, 0.32f), new(0.32f, -0.32f), new(-0.32f, -0.32f)];

    protected override async Task Steps()
    {
        var cat = Game.Guest;
        Alongside(Game.Pipkin.SlideTo(x: -560));
        Alongside(cat.SlideTo(x: 380));
        Serve(-60, -325);
        var donut = new Bites(Dish, game.Donut.Position.X, game.Donut.Position.Y, 0.36f * Ring.Wide, order: 3);
        game.Donut.PutOn(donut);
        cat.Likes = thing => thing == donut;
        var bitten = 0;
        await donut.DroppedOn(cat).Saying(Voices.IAmHungry);
        await Bite();
        await using (Allow(OneOf(Left()).DroppedOn(cat).Quietly(), Bite)) await Next();
        await game.Ball.Fetch();
        Dish.IsVisible = false;
        donut.IsVisible = true;
        donut.Heal();                                // for the photo

        IEnumerable<Thing> Left() => new Thing[] { donut }.Where(_ => bitten < mouthfuls.Length);

        async Task Bite()
        {
            await cat.BiteInto(donut, mouthfuls[bitten++] * Ring.Wide);
            donut.IsVisible = bitten < mouthfuls.Length;
        }
    }
}
