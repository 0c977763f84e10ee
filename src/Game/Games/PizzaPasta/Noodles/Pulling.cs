namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>
/// Noodles as they are pulled by hand: the child takes the dough from one friend to the other, and each time there are twice as many. Then they swing them
/// like a skipping rope, the plate skips, and a stopwatch counts.
/// </summary>
sealed class Pulling : Panel
{
    const float Seconds = 2.4f;                      // until they are thin enough
    const float Held = 85;                           // so far before a paw: it hides nothing of the dough
    static readonly Vector2 hand = new(330, -130);   // the dragon's. Pipkin's is on the other side
    readonly Item dough;
    readonly Skein skein;
    readonly Image noodles;
    readonly Stopwatch stopwatch;

    public Pulling(NoodlesGame game) : base(game)
    {
        IsFollowedByBreak = false;
        dough = new(this, Mains.DoughBall, Held - hand.X, hand.Y, 400, order: 4);
        skein = new(this);
        noodles = new(Dish, Mains.NoodlesCooked, 0, 96, 420, order: 3) { IsVisible = false };
        stopwatch = new(this, 0, 270);
        ComeLater(dough, stopwatch);
    }

    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        var (pipkin, dragon) = (Game.Pipkin, Game.Guest);
        Stand(pipkin: -640, guest: 640);
        Serve(0, -370, scale: 0.85f);
        await dough.Enter();
        await Grasp(pipkin.Right, -1);
        await Pull(pipkin.Right, dragon, dragon.Left, 1);
        await Pull(dragon.Left, pipkin, pipkin.Right, 2);
        await Pull(pipkin.Right, dragon, dragon.Left, 3);
        dough.IsVisible = false;
        await Swing();
        await OneOf<Thing>([Dish, stopwatch, pipkin, dragon], goodMove: Dish).Pressed().Saying(Voices.OnThePlate).ShownAtOnce();
        await LetGo();
        Cheer(Dish);
        Dish.MoveTo(0, -290, scale: 1.6f);
        await After(0.3f);                           // they are admired, and on it goes by itself
    }

    /// <summary>Whoever had it keeps an end, so that it grows longer and longer under the child's finger.</summary>
    async Task Pull(Arm from, Character to, Arm arm, int time)
    {
        skein.Add(time < 3 ? 1 : 2, from.Paw, dough);
        await Any(dough.DroppedOn(to), dough.PulledOut()).Saying(time == 1 ? Voices.Dough : Voices.PullIt).Quietly(time == 3);
        Play(Effects.Twang, speed: 0.7f + 0.15f * time);
        dough.ScaleTo(1 - 0.25f * time, 0.3f);
        to.Squash(-0.1f);
        await Grasp(arm, to == Game.Guest ? 1 : -1);
        skein.Join(dough, arm.Paw);
    }

    async Task Grasp(Arm arm, int side)
    {
        var place = new Vector2(side * hand.X, hand.Y);
        Alongside(arm.Poke(ToScene(place), 0.25f));
        await dough.JumpTo(place - new Vector2(side * Held, 0), 50, 0.25f);
        Play(Effects.ButterPlop);
    }

    /// <summary>Round and round, and always more of them.</summary>
    async Task Swing()
    {
        var line = new Rope(this, Palette.Cream, 4) { Top = 560 };
        line.Hold(stopwatch);
        Alongside(stopwatch.DropIn());
        skein.IsSwinging = true;
        Alongside(Skip());
        await stopwatch.Run(Seconds, third =>
        {
            Play(Effects.Twang, speed: 1 + 0.2f * third);
            skein.Add(2, Game.Pipkin.Right.Paw, Game.Guest.Left.Paw);
        });
    }

    /// <summary>No plate wants to be hit by noodles.</summary>
    async Task Skip()
    {
        while (skein.IsSwinging)
        {
            await Until(() => skein.ComesDown || !skein.IsSwinging);
            Play(Effects.Boing, speed: 1.3f);
            await Dish.Hop(210, 0.5f);
        }
    }

    /// <summary>Nobody holds them any more, and both had leaned back.</summary>
    async Task LetGo()
    {
        Play(Effects.Twang);
        skein.IsSwinging = skein.IsVisible = false;
        foreach (var (friend, arm) in ((Character, Arm)[])[(Game.Pipkin, Game.Pipkin.Right), (Game.Guest, Game.Guest.Left)])
        {
            Alongside(arm.DrawBack());
            Alongside(friend.Jump());
        }
        await Dish.Done();
        noodles.IsVisible = true;
        await noodles.JumpTo(noodles.Position, 330, 0.5f);
        Play(Effects.ButterPlop);
        Alongside(LongNoodle.Slurp(Game.Guest, noodles));
        await noodles.Squash(0.3f);
    }
}
