namespace Pipkin.Games.Puzzles.FruitCreatures;

/// <summary>Somebody is at home: knocked at, he answers, tickled, he giggles, and once he is warm, he only has to be let out.</summary>
sealed class Knocking : Panel<FruitCreaturesGame>
{
    const float Seat = 630;                          // of the rabbit: her face is beside the fruit
    static readonly (float X, float Y, Palette Colour)[] blooms = [(20, 250, Palette.Coral), (180, 165, Palette.Plum), (-135, 150, Palette.Butter)];
    readonly Fruit fruit;
    readonly Character rabbit;
    int touches;
    bool isOpen;
    Task listening = Task.CompletedTask;

    public Knocking(FruitCreaturesGame game) : base(game)
    {
        fruit = new(this, Shell.All[game.Freed % Shell.All.Length], 0, -170);
        rabbit = game.Guest;
        rabbit.Position = rabbit.Position with { X = Seat };
        game.Treat = fruit;
        game.Invite(fruit.Shell);
        ComeLater(fruit);
    }

    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        Stand(pipkin: -560);
        Alongside(rabbit.Enter());
        await fruit.DropIn();
        await fruit.Shake();
        await fruit.Pressed().Saying(Voices.KnockKnock);
        Play(Effects.KnockOnce);
        fruit.Wobble(7, 0.45f);
        Wake();
        await fruit.RubbedOn(fruit, 500, fruit.Tickle).Saying(Voices.ShakeIt).ShownAtOnce();
        Wake();
        await fruit.HeldFor(0.6f, doing: fruit.Warm).Saying(Voices.PressIt);
        Wake();
        await fruit.Lid.Flung(new(0, 190)).Saying(Voices.OpenIt);
        isOpen = true;                               // his last answer goes on while he looks out
        await fruit.LookOut();
        Game.Celebration.Cheer();
        foreach (var friend in (Character[])[Game.Pipkin, rabbit]) friend.Cheer(3);
        Alongside(fruit.Laugh());
        await listening;
        Game.Freed++;
    }

    /// <summary>Whatever grows behind it would like to see who lives there, too.</summary>
    void Wake()
    {
        Alongside(Bloom(blooms[touches++]));
        fruit.Crack();
        if (listening.IsCompleted) Alongside(listening = Listen());
    }

    Task Bloom((float X, float Y, Palette Colour) one)
    {
        const float deep = 480;
        var flower = Passing(new Image(Game, Pictures.Bloom.Recoloured(Palette.Pink, one.Colour), one.X, one.Y - deep, 250, order: Layers.Friends - 1));
        Play(Effects.Boing, speed: 1.4f);
        return flower.MoveTo(one.X, one.Y, 0.6f, ease: Ease.Back).Yields();
    }

    /// <summary>The rabbit lays her long ear on the peel, and jumps at the answer: one for all that came meanwhile.</summary>
    async Task Listen()
    {
        for (var heard = 0; heard < touches && !isOpen;)
        {
            rabbit.TurnTo(12, 0.15f);
            await rabbit.SlideTo(Seat - 160, 0.15f);
            heard = touches;
            rabbit.TurnTo(0, 0.15f);
            rabbit.SlideTo(Seat, 0.15f);
            Alongside(rabbit.Jump());
            await fruit.Shell.Answer(fruit, heard);
        }
    }
}
