namespace Pipkin.Games.Desserts.Donut;

/// <summary>Four bites, one for the cat, one for Pipkin, or only one. After them she fetches the three balls.</summary>
sealed class Eating(DonutGame game) : Panel(game)
{
    // One corner after the other: a square has four, and whoever bites between them leaves horns.
    static readonly Vector2[] mouthfuls = [new(0.32f, 0.32f), new(-0.32f, 0.32f), new(0.32f, -0.32f), new(-0.32f, -0.32f)];

    readonly Manners manners = new(game);

    protected override async Task Steps()
    {
        Character[] friends = [Game.Guest, Game.Pipkin];
        Alongside(Game.Pipkin.SlideTo(x: -500));
        Alongside(Game.Guest.SlideTo(x: 380));
        Serve(-60, -325);
        var donut = new Bites(Dish, game.Donut.Position.X, game.Donut.Position.Y, 0.36f * Ring.Wide, order: 3);
        game.Donut.PutOn(donut);
        foreach (var friend in friends) friend.Likes = thing => thing == donut;
        var bitten = 0;
        await Bite(await Offered().Saying(Voices.IAmHungry));
        await using (Allow(Offered().Quietly(), Bite)) await Next();
        await game.Ball.Fetch();
        Dish.IsVisible = false;
        donut.IsVisible = true;
        donut.Heal();                                // for the photo

        // Whose turn it is, is hinted at. The other one may have it as well.
        Invitation<Character> Offered() => Any(donut.DroppedOn(OneOf(Turn(0))), donut.DroppedOn(OneOf(Turn(1))).TakesBack());

        IEnumerable<Character> Turn(int later) => friends.Where(friend => bitten < mouthfuls.Length && friend == friends[(bitten + later) % 2]);

        async Task Bite(Character friend)
        {
            if (friend == Game.Guest) await manners.Begin(donut);
            await friend.BiteInto(donut, mouthfuls[bitten++] * Ring.Wide);
            donut.IsVisible = bitten < mouthfuls.Length;
            if (friend == Game.Guest) await manners.End();
        }
    }
}
