namespace Pipkin.Games.Desserts.Donut;

/// <summary>Bite by bite the child gives it to the dog and to Pipkin, as long as it likes. After that she fetches the three balls.</summary>
sealed class Eating(DonutGame game) : Panel(game, Pictures.Sea)
{
    static readonly Spray drops = Sprays.Spatter(Interface.WaterDrop) with { Width = (70, 30), Speed = (400, 1000), Spread = 150 };
    // One corner after the other: a square has four, and whoever bites between them leaves horns.
    static readonly Vector2[] mouthfuls = [new(0.29f, 0.29f), new(-0.29f, 0.29f), new(0.29f, -0.29f), new(-0.29f, -0.29f)];

    readonly Manners manners = new(game);
    int splashes;

    protected internal override void TidyUp() => manners.WipeMouth();

    /// <summary>Only water is left. Then that is for them, and each time there is more of it.</summary>
    void Splash(Particles water)
    {
        var finger = Game.Loop.Pointer.Place;
        splashes = Math.Min(6, splashes + 1);
        Play(Effects.Splash);
        water.Burst(8 * splashes, finger);
        foreach (var friend in (Character[])[Game.Guest, Game.Pipkin])
        {
            friend.Hop(25 * splashes);
            friend.Smile();
        }
    }

    protected internal override View View => DonutGame.AtSea;

    protected override async Task Steps()
    {
        Character[] friends = [Game.Guest, Game.Pipkin];
        Stand(pipkin: -600, guest: 600);
        Serve(0, -66, scale: 1.42f);
        var place = game.Donut.Position;
        var donut = new Bites(Dish, place.X, place.Y, 0.36f * Ring.Wide, order: 3) { Crumb = Palette.Cream };
        game.Donut.PutOn(donut);
        foreach (var friend in friends) friend.Likes = thing => thing == donut;
        var water = new Particles(this, drops, order: 9);
        var bitten = 0;
        await Bite(await Offered().Saying(Voices.IAmHungry));
        await using (Allow(Offered().Quietly(), Bite)) await Next();
        Alongside(Game.Guest.Says(Game.App.Playing!.Tile, Voices.MorePlease));
        donut.IsVisible = false;
        donut.Heal();                                // it is another of the three, and hangs in a goal
        donut.Scale = new(0.78f);
        Alongside(new Image(Dish, Pictures.Goal, place.X, place.Y + 8, 545, order: 1).PopUp());
        await Task.WhenAll(game.Ball.Fetch(), donut.RollIn());

        Character Hungry() => friends[bitten % friends.Length];

        // A tap gives it to whose turn it is, and no face is hidden to show that: on the donut, through its hole, or where it is gone. Carried,
        // it is for either.
        Invitation<Character> Offered() =>
            Any(donut.PressedFor(Hungry), Dish.PressedFor(Hungry).TakesBack(), donut.DroppedOn(OneOf(friends)).TakesBack());

        async Task Bite(Character friend)
        {
            if (bitten == mouthfuls.Length)
            {
                Splash(water);
                return;
            }
            if (friend == Game.Guest) await manners.Begin(donut);
            donut.Home = (Dish, place);
            await friend.BiteInto(donut, mouthfuls[bitten++] * Ring.Wide);
            donut.IsVisible = bitten < mouthfuls.Length;
            if (friend == Game.Guest) await manners.End();
            if (bitten == mouthfuls.Length) foreach (var eater in friends) Alongside(eater.Clap());
        }
    }
}
