namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>
/// The frog has one end of the dough and won't let go. Out of the machine come more and more noodles, and Pipkin takes the time.
/// </summary>
sealed class Cutting : Panel
{
    const float Seconds = 1.5f;                      // until the plate is full
    readonly NoodleMachine machine;
    readonly Item dough;
    readonly Skein skein;
    readonly Image noodles;
    readonly Stopwatch stopwatch;

    public Cutting(NoodlesGame game) : base(game)
    {
        IsFollowedByBreak = false;
        machine = new(this, -480, -190);
        dough = new(this, Mains.DoughBall, 500, -330, 250, order: 4);
        skein = new(this, game.Guest.Left.Paw, dough) { IsVisible = false };
        noodles = new(Dish, Mains.NoodlesCooked, 0, 96, 420, order: 3) { IsVisible = false };
        stopwatch = Passing(new Stopwatch(game.Pipkin.Right.Paw) { IsVisible = false });
        ComeLater(machine, dough);
    }

    protected override async Task Steps()
    {
        var (pipkin, frog) = (Game.Pipkin, Game.Guest);
        Stand(pipkin: 20, guest: 690);
        Serve(60, -325, scale: 0.8f);
        await Enter(machine, dough);
        Alongside(Grasp());
        await dough.DroppedOn(machine).Saying(Voices.Dough);
        var swallowing = machine.Swallow(dough);
        Alongside(pipkin.Right.Raise(230, -20));
        Alongside(stopwatch.PopUp());
        await machine.TurnedOn();
        await swallowing;
        await Run();
        await machine.TurnedOff();
        await LetGo();
        Cheer(Dish);
        Dish.MoveTo(0, -240, scale: 1.15f);
        Dish.Squash(0.1f, 1.4f);
        await After(1.5f);                           // they are admired, and on it goes by itself
        Alongside(pipkin.Right.DrawBack());
    }

    async Task Grasp()
    {
        await Game.Guest.Left.Poke(new(470, -230));
        Play(Effects.ButterPlop);
        skein.IsVisible = true;
    }

    /// <summary>Two, four, eight, sixteen, and the heap grows.</summary>
    async Task Run()
    {
        skein.ComesFrom(machine.Rollers);
        dough.MoveTo(dough.Position - new Vector2(0, 130), Seconds);
        (noodles.IsVisible, noodles.Scale) = (true, new(0.2f));
        await stopwatch.Run(Seconds, third =>
        {
            Play(Effects.Twang);
            skein.Fold();
            Game.Guest.Squash(-0.06f * third);
            noodles.ScaleTo(0.2f + 0.8f * third / Stopwatch.Parts, 0.4f);
        });
        Alongside(LongNoodle.Slurp(Game.Guest, noodles));
    }

    /// <summary>Nothing holds the other end any more, and he had leaned back.</summary>
    async Task LetGo()
    {
        Play(Effects.Twang);
        skein.IsVisible = false;
        Alongside(Game.Guest.Left.DrawBack());
        Alongside(Game.Guest.Jump());
        Alongside(LongNoodle.Slurp(Game.Guest, machine.Rollers));
        await noodles.Squash(0.3f);
    }
}
