namespace Pipkin.Games.Puzzles.FruitCreatures;

/// <summary>Knock, and somebody knocks back, more impatient each time, until the fruit opens.</summary>
sealed class Knocking : Panel<FruitCreaturesGame>
{
    readonly Fruit fruit;
    readonly Character rabbit;

    public Knocking(FruitCreaturesGame game) : base(game)
    {
        fruit = new(this, Shell.All[game.Freed % Shell.All.Length], 0, -170);
        rabbit = game.Guest;
        rabbit.Position = new(430, 150);
        game.Treat = fruit;
        game.Invite(fruit.Shell);
        ComeLater(fruit);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -430);
        Alongside(rabbit.Enter());
        await fruit.DropIn();
        await fruit.Shake();
        for (var knocks = 1; knocks <= 3; knocks++)
        {
            await Knock();
            if (knocks > 1) fruit.Crack();
            using (Allow(fruit.Pressed().TakesBack(), Tap)) await Listen(knocks);
        }
        await Knock();
        await fruit.Open();
        Game.Celebration.Cheer();
        foreach (var friend in (Character[])[Game.Pipkin, rabbit]) friend.Cheer(3);
        Alongside(fruit.Laugh());
        await After(0.6f);
        Game.Freed++;
    }

    async Task Knock()
    {
        await fruit.Pressed().Saying(Voices.KnockKnock);
        Tap();
        await After(0.2f);
    }

    void Tap()
    {
        Play(Effects.KnockOnce);
        fruit.Wobble(7, 0.45f);
    }

    /// <summary>The rabbit lays her long ear on the peel, and jumps at every answer.</summary>
    async Task Listen(int knocks)
    {
        rabbit.TurnTo(12, 0.2f);
        await rabbit.MoveTo(290, 150, 0.2f);
        await After(0.3f);
        Alongside(fruit.KnockBack(knocks));
        rabbit.TurnTo(0, 0.15f);
        await rabbit.MoveTo(430, 150, 0.15f);
        await rabbit.Jump();
    }
}
