namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>The frog holds one end of the dough, the child pulls the other. Each time it is folded there are twice as many noodles, and Pipkin counts.</summary>
sealed class Pulling : Panel
{
    const int Pulls = 3;
    static readonly Vector2 held = new(350, -190), home = new(60, -260), far = new(-620, -230), plate = new(-60, -322);
    readonly Item Dough;
    readonly Skein Skein;
    readonly Reach Reach;
    readonly Image Noodles;
    readonly Stopwatch Stopwatch;

    public Pulling(NoodlesGame game) : base(game)
    {
        Dough = new(this, Mains.DoughBall, home.X, home.Y, 290, order: 4);
        Skein = new(this, game.Guest.Left.Paw, Dough) { IsVisible = false };
        _ = new Grip(Dough);
        Reach = new(this, far, home);
        Noodles = new(Dish, Mains.NoodlesCooked, 0, 96, 420, order: 3) { IsVisible = false };
        Stopwatch = new(game.Pipkin.Right.Paw) { IsVisible = false };
        ComeLater(Dough);
    }

    protected override async Task Steps()
    {
        var (pipkin, frog) = (Game.Pipkin, Game.Guest);
        Alongside(pipkin.SlideTo(x: -640));
        Alongside(frog.SlideTo(x: 640));
        await Dough.Enter();
        await frog.Left.Poke(held);
        Game.Play(Effects.ButterPlop);
        Skein.IsVisible = true;
        for (var pull = 1; pull <= Pulls; pull++)
        {
            var pulled = Dough.DroppedOn(Reach).Saying(Voices.PullIt);
            await (pull == 1 ? pulled.ShownAtOnce() : pulled.Quietly());
            if (pull == 1) Alongside(Count());
            Stopwatch.Count(pull);
            if (pull == Pulls) Alongside(Fetch(plate.X, plate.Y, scale: 0.8f));
            await Fold(pull);
        }
        await Serve();
        Cheer(Dish);
        await After(0.8f);
        await Stopwatch.ScaleTo(0, 0.2f);
        Alongside(pipkin.Right.DrawBack());
        await Next();
    }

    /// <summary>Not before it begins: the child shall see the dough, and not the watch.</summary>
    async Task Count()
    {
        Alongside(Stopwatch.PopUp());
        await Game.Pipkin.Right.Raise(230, -20);
    }

    protected internal override void TidyUp() => Stopwatch.Remove();

    /// <summary>As long as it gets, and back to the frog, who tries whether they are done.</summary>
    async Task Fold(int pull)
    {
        Game.Play(Effects.Twang);
        Alongside(Game.Guest.Squash(-0.1f));
        await Dough.MoveTo(far, 0.2f);
        Skein.Fold();
        Game.Celebration.Burst(Dough.Place, 4 * pull);
        Game.Play(Effects.WhooshIn);
        Alongside(Dough.ScaleTo(1 - 0.22f * pull, 0.3f));
        await Dough.MoveTo(home, 0.35f, ease: Ease.Back);
        if (pull % 2 == 0) Alongside(LongNoodle.Slurp(Game.Guest, Dough));
    }

    /// <summary>Both ends are laid down.</summary>
    async Task Serve()
    {
        var heap = ToScene(plate + new Vector2(0, 80));
        Alongside(Dough.MoveToPlace(heap, 0.35f));
        await Game.Guest.Left.Poke(heap);
        (Skein.IsVisible, Dough.IsVisible) = (false, false);
        Alongside(Game.Guest.Left.DrawBack());
        await Noodles.PopUp();
    }
}

/// <summary>The whole table, but for where the dough lies: whichever way the child pulls, it gets as long as it can.</summary>
sealed class Reach(Thing panel, Vector2 middle, Vector2 dough) : Thing(panel, middle.X, middle.Y, order: -1)
{
    const float Near = 150, TableTop = 40;
    public override Vector2 Extent => new(330, 190);
    protected override bool Shows(Vector2 local, float margin) => local.Y + middle.Y < TableTop && Vector2.Distance(local + middle, dough) > Near - margin;
}

/// <summary>Round the dough: whoever grasps a noodle means it, too.</summary>
sealed class Grip(Thing dough) : Thing(dough, 150, -10, order: -1)
{
    public override Vector2 Extent => new(210, 130);
    protected override bool Shows(Vector2 local, float margin) => true;
}
