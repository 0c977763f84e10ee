namespace Pipkin.Games.Puzzles.FruitCreatures;

/// <summary>
/// Seen from inside, where somebody is at home: with each knock one more looks in at him, through a hole of his own. The last one is but a tail, and then the roof is off.
/// </summary>
sealed class Knocking : Panel<FruitCreaturesGame>
{
    const float Beside = 600;                        // of the fruit, and all faces are seen
    static readonly Vector2[] holes = [new(-600, 130), new(600, 150), new(0, 370)];
    readonly Fruit fruit;
    readonly Nursery nursery;
    readonly Character[] friends;
    int touches;
    bool isOpen;
    Task answering = Task.CompletedTask;

    public Knocking(FruitCreaturesGame game) : base(game)
    {
        var shell = Shell.All[game.Freed % Shell.All.Length];
        (fruit, nursery, friends) = (new(this, shell, 0, -170), new(this, shell, holes), [game.Pipkin, game.Guest]);
        game.Treat = fruit;
        ComeLater(fruit);
    }

    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        var (wall, baby) = (nursery.Wall, nursery.Baby);
        foreach (var friend in friends) friend.IsVisible = false;
        await baby.Yawn();
        await wall.Pressed().Saying(Voices.KnockKnock);
        Play(Effects.KnockOnce);
        LookIn(friends[0]);
        await wall.RubbedOn(wall, 1200, baby.Tickle).Saying(Voices.ShakeIt).ShownAtOnce();
        LookIn(friends[1]);
        await wall.HeldFor(1, doing: baby.Warm).Saying(Voices.PressIt);
        var tail = Passing(new Image(Game, Pictures.Tail, width: 330, order: Layers.Friends - 1));
        LookIn(tail);
        await tail.Flung(new(0, -190)).Saying(Voices.PullIt);         // he doesn't let go of his banana, and so the roof comes off
        Alongside(tail.HopOff());
        isOpen = true;                               // his last answer goes on while he looks out
        Game.Invite(fruit.Shell);
        foreach (var (i, friend) in friends.Index())
        {
            (friend.IsVisible, friend.Position) = (false, new((2 * i - 1) * Beside, friend.HeightAt(View, View.Friend)));
        }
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

    /// <summary>Crunch! And there is an eye, as large as he is.</summary>
    void LookIn(Thing somebody)
    {
        var hole = holes[touches++];
        (somebody.IsVisible, somebody.Position) = (true, hole + new Vector2(0, somebody is Character ? -160 : 400));
        somebody.MoveTo(hole + new Vector2(0, somebody is Character ? -55 : 5), 0.3f, ease: Ease.Back);
        nursery.Open(hole);
        (somebody as Character)?.Glance(nursery.Baby.Place, 4);
        if (answering.IsCompleted) Alongside(answering = Answer());
    }

    /// <summary>One answer for all that came meanwhile.</summary>
    async Task Answer()
    {
        for (var heard = 0; heard < touches && !isOpen;)
        {
            heard = touches;
            Alongside(nursery.Baby.Laugh());
            await fruit.Shell.Answer(nursery.Baby, heard);
            foreach (var friend in friends.Where(static friend => friend.IsVisible)) friend.Smile();
        }
    }
}
