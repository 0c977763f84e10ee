namespace Pipkin.Games.Desserts.Donut;

/// <summary>Bite by bite the child gives it to the dog and to Pipkin, as long as it likes. After that she fetches the three balls.</summary>
sealed class Eating(DonutGame game) : Panel(game, Pictures.Sea)
{
    // One corner after the other: a square has four, and whoever bites between them leaves horns.
    static readonly Vector2[] mouthfuls = [new(0.29f, 0.29f), new(-0.29f, 0.29f), new(0.29f, -0.29f), new(-0.29f, -0.29f)];

    readonly Manners manners = new(game);

    protected internal override void TidyUp() => manners.WipeMouth();

    protected internal override View View => DonutGame.AtSea;

    protected override async Task Steps()
    {
        Character[] friends = [Game.Guest, Game.Pipkin];
        Stand(pipkin: -600, guest: 600);
        Serve(0, -66, scale: 1.42f);
        var place = game.Donut.Position;
        var donut = new Bites(Dish, place.X, place.Y, 0.36f * Ring.Wide, order: 3);
        game.Donut.PutOn(donut);
        foreach (var friend in friends) friend.Likes = thing => thing == donut;
        var bitten = 0;
        await Bite(await Offered().Saying(Voices.IAmHungry));
        await using (Allow(Offered().Quietly(), Bite)) await Next();
        Alongside(Game.Guest.Says(Game.App.Playing!.Tile, Voices.MorePlease));
        donut.IsVisible = false;
        donut.Heal();                                // it is another of the three
        await Task.WhenAll(game.Ball.Fetch(), donut.RollIn());

        Character Hungry() => friends[bitten % friends.Length];

        // A tap gives it to whose turn it is, and no face is hidden to show that: on the donut, through its hole, or where it is gone. Carried,
        // it is for either.
        Invitation<Character> Offered() =>
            Any(donut.PressedFor(Hungry), Dish.PressedFor(Hungry).TakesBack(), donut.DroppedOn(OneOf(friends)).TakesBack());

        async Task Bite(Character friend)
        {
            if (bitten == mouthfuls.Length) return;      // only the dish is left
            if (friend == Game.Guest) await manners.Begin(donut);
            donut.Home = (Dish, place);
            await friend.BiteInto(donut, mouthfuls[bitten++] * Ring.Wide);
            donut.IsVisible = bitten < mouthfuls.Length;
            if (friend == Game.Guest) await manners.End();
            if (bitten == mouthfuls.Length) foreach (var eater in friends) Alongside(eater.Clap());
        }
    }
}
