namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>
/// The frog has one end of the dough and won't let go. Out of the machine come more and more noodles, and Pipkin takes the time until the child stops it.
/// </summary>
sealed class Cutting : Panel
{
    const float Seconds = 1.5f;                      // until the plate is full
    readonly NoodleMachine Machine;
    readonly Item Dough;
    readonly Skein Skein;
    readonly Image Noodles;
    readonly Stopwatch Stopwatch;

    public Cutting(NoodlesGame game) : base(game)
    {
        IsFollowedByBreak = false;
        Machine = new(this, -480, -190);
        Dough = new(this, Mains.DoughBall, 500, -330, 250, order: 4);
        Skein = new(this, game.Guest.Left.Paw, Dough) { IsVisible = false };
        Noodles = new(Dish, Mains.NoodlesCooked, 0, 96, 420, order: 3) { IsVisible = false };
        Stopwatch = Passing(new Stopwatch(game.Pipkin.Right.Paw) { IsVisible = false });
        ComeLater(Machine, Dough);
    }

    protected override async Task Steps()
    {
        var (pipkin, frog) = (Game.Pipkin, Game.Guest);
        Stand(pipkin: 20, guest: 690);
        Serve(60, -325, scale: 0.8f);
        await Enter(Machine, Dough);
        Alongside(Grasp());
        await Dough.DroppedOn(Machine).Saying(Voices.Dough);
        var swallowing = Machine.Swallow(Dough);
        Alongside(pipkin.Right.Raise(230, -20));
        Alongside(Stopwatch.PopUp());
        await Machine.TurnedOn();
        await swallowing;
        await Run();
        await Machine.TurnedOff();
        await LetGo();
        Cheer(Dish);
        await After(0.8f);                           // nobody stops the clock: on it goes by itself
        Alongside(pipkin.Right.DrawBack());
    }

    async Task Grasp()
    {
        await Game.Guest.Left.Poke(new(470, -230));
        Game.Play(Effects.ButterPlop);
        Skein.IsVisible = true;
    }

    /// <summary>Two, four, eight, sixteen, and the heap grows.</summary>
    async Task Run()
    {
        Skein.ComesFrom(Machine.Rollers);
        Dough.MoveTo(Dough.Position - new Vector2(0, 130), Seconds);
        (Noodles.IsVisible, Noodles.Scale) = (true, new(0.2f));
        await Stopwatch.Run(Seconds, third =>
        {
            Game.Play(Effects.Twang);
            Skein.Fold();
            Game.Guest.Squash(-0.06f * third);
            Noodles.ScaleTo(0.2f + 0.8f * third / Stopwatch.Parts, 0.4f);
        });
        Alongside(LongNoodle.Slurp(Game.Guest, Noodles));
    }

    /// <summary>Nothing holds the other end any more, and he had leaned back.</summary>
    async Task LetGo()
    {
        Game.Play(Effects.Twang);
        Skein.IsVisible = false;
        Alongside(Game.Guest.Left.DrawBack());
        Alongside(Game.Guest.Jump());
        Alongside(LongNoodle.Slurp(Game.Guest, Machine.Rollers));
        await Noodles.Squash(0.3f);
    }
}
