namespace Pipkin.Games.Puzzles.FruitCreatures;

/// <summary>Knock, and somebody knocks back, more impatient each time, until the fruit opens.</summary>
sealed class Knocking : Panel<FruitCreaturesGame>
{
    const int Enough = 4;
    readonly Fruit fruit;
    readonly Character rabbit;
    int knocks;
    Task listening = Task.CompletedTask;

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
        while (knocks < Enough)
        {
            await fruit.Pressed().Saying(Voices.KnockKnock);
            knocks++;
            Play(Effects.KnockOnce);
            fruit.Wobble(7, 0.45f);
            if (knocks is > 1 and < Enough) fruit.Crack();
            if (listening.IsCompleted) Alongside(listening = Listen());
        }
        await listening;
        await fruit.Open();
        Game.Celebration.Cheer();
        foreach (var friend in (Character[])[Game.Pipkin, rabbit]) friend.Cheer(3);
        Alongside(fruit.Laugh());
        await After(0.6f);
        Game.Freed++;
    }

    /// <summary>The rabbit lays her long ear on the peel, and jumps at the answer: one for all knocks that came meanwhile.</summary>
    async Task Listen()
    {
        for (var heard = 0; heard < knocks && knocks < Enough;)
        {
            rabbit.TurnTo(12, 0.15f);
            await rabbit.MoveTo(290, 150, 0.15f);
            heard = knocks;
            rabbit.TurnTo(0, 0.15f);
            rabbit.MoveTo(430, 150, 0.15f);
            Alongside(rabbit.Jump());
            await fruit.Shell.Answer(fruit, heard);
        }
    }
}
