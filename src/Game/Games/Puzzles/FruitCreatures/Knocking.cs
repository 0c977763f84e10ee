namespace Pipkin.Games.Puzzles.FruitCreatures;

/// <summary>
/// Seen from inside, where somebody is at home: they peel his house, in one long strip, and whoever has done so swings in on it. The last one is but a tail, and then
/// the roof is off.
/// </summary>
sealed class Knocking : Panel<FruitCreaturesGame>
{
    const float Beside = 600;                        // of the fruit, and all faces are seen
    const float Swings = 565;                        // and all of them hang beside the baby
    const float Outside = 300;                       // so high they stand that their eyes look in
    const float Begun = 0.12f;                       // of the next strip: the roll hangs where it is seen
    const float Stroke = 950;                        // of a finger, for a whole one
    /// <summary>How high both swings hang after each strip: there is more and more of it.</summary>
    static readonly float[][] depths = [[150], [-10, 190], [-70, -50]];
    readonly Fruit fruit;
    readonly Nursery nursery;
    readonly Character[] friends;
    readonly List<PeelSwing> swings = [];
    int strips;
    bool isOpen;
    Task answering = Task.CompletedTask;

    public Knocking(FruitCreaturesGame game) : base(game)
    {
        var shell = Shell.All[game.Freed % Shell.All.Length];
        (fruit, nursery, friends) = (new(this, shell, 0, -170), new(this, shell), [game.Pipkin, game.Guest]);
        game.Treat = fruit;
        ComeLater(fruit);
    }

    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        var (wall, baby) = (nursery.Wall, nursery.Baby);
        foreach (var (i, friend) in friends.Index()) (friend.IsVisible, friend.Position) = (true, new((2 * i - 1) * Swings, Outside));
        wall.Peel(0.4f);                             // somebody has begun already
        await baby.Yawn();
        await wall.Pressed().Saying(Voices.KnockKnock);
        Play(Effects.KnockOnce);
        ComeIn();
        await Peeled().Saying(Voices.PeelIt).ShownAtOnce();
        ComeIn();
        await Peeled().Saying(Voices.PeelIt).Quietly();
        ComeIn();
        var tail = Passing(new Image(Game, Pictures.Tail, 0, 700, 330, order: Layers.Friends - 1));
        tail.MoveTo(0, 375, 0.3f, ease: Ease.Back);
        await tail.Flung(new(0, -190)).Saying(Voices.PullIt);         // he doesn't let go of his banana, and so the roof comes off
        Alongside(tail.HopOff());
        isOpen = true;                               // his last answer goes on while he looks out
        Game.Invite(fruit.Shell);
        foreach (var (i, friend) in friends.Index())
        {
            friend.ComeBack(Game, (2 * i - 1) * Beside);
            friend.IsVisible = false;
        }
        foreach (var swing in swings) swing.Remove();
        fruit.IsVisible = true;
        Alongside(nursery.Uncover());
        await After(0.1f);
        Alongside(InARow(friends, 0.1f, static friend => friend.PopUp()));
        await fruit.LookOut();
        Game.Celebration.Cheer();
        foreach (var friend in friends) friend.Cheer(3);
        Alongside(fruit.Laugh());
        await answering;
        Game.Freed++;
    }

    /// <summary>Where a finger tears it off. The hand begins between the baby and who swings beside him, but any stroke will do, to whichever side.</summary>
    Invitation<Thing> Peeled()
    {
        var wall = nursery.Wall;
        Vector2[] line = [.. Enumerable.Range(0, 5).Select(i => Rind.PlaceAt(strips + 0.4f + 0.1f * i))];
        return Any(wall.Traced(wall, line, Tear), wall.RubbedOn(wall, Stroke, Tear).TakesBack());
    }

    void Tear(float part)
    {
        nursery.Wall.Peel(strips + float.Lerp(Begun, 1, part));
        nursery.Baby.Tickle(part);
    }

    /// <summary>One more strip is off. Whee, here comes somebody, and whoever hangs there already gets further down.</summary>
    void ComeIn()
    {
        strips++;
        nursery.Wall.Peel(strips + (strips < depths.Length ? Begun : 0));
        Play(Effects.Peel);
        if (strips <= friends.Length)
        {
            swings.Add(new(this, fruit.Shell.Skin, friends[strips - 1]));
            Play(Effects.Whee, speed: 1.2f);
        }
        foreach (var (swing, depth) in swings.Zip(depths[strips - 1])) swing.Lower(depth);
        foreach (var friend in friends.Take(strips)) friend.Glance(nursery.Baby.Place, 4);
        Alongside(nursery.Baby.Wear(strips, friends.InTurn(strips - 1).Place));
        if (answering.IsCompleted) Alongside(answering = Answer());
    }

    /// <summary>One answer for all that came meanwhile.</summary>
    async Task Answer()
    {
        for (var heard = 0; heard < strips && !isOpen;)
        {
            heard = strips;
            Alongside(nursery.Baby.Laugh());
            await fruit.Shell.Answer(nursery.Baby, heard);
            foreach (var friend in friends.Take(heard)) friend.Smile();
        }
    }
}
