namespace Pipkin.Games.Meals.Salmon;

/// <summary>The smell of the rice goes out of the window, and the town wakes up. Nobody has a colander? The waiter's hat has holes for his summer holidays.</summary>
sealed class Cooking : RiceTable
{
    const float Small = 0.55f;                       // as it is on his head
    readonly SalmonGame game;
    readonly Spoon spoon;
    Task bow = Task.CompletedTask;

    public Cooking(SalmonGame game) : base(game)
    {
        (this.game, spoon) = (game, Spoonfuls.SpoonOn(this, 25, -260));
        Colander.Ware = Colander.Ware with { Back = Pictures.HatBack, Front = Pictures.HatFront };
        Colander.IsVisible = false;
        ComeLater(spoon);
        foreach (var portion in Portions)
        {
            (portion.Scale, portion.Position) = (new(1.4f), new(480, -230));
            Cover(portion);
        }
    }

    /// <summary>What a waiter brings is under a silver dome. The child lifts it: ta-da!</summary>
    void Cover(Portion portion)
    {
        var dome = new Image(portion, Vessels.Cloche, 0, 20, 1.5f * MathF.Max(portion.Width, portion.Height), order: 5);
        portion.WhenTouched = () => dome.Hop(50, 0.3f);
        portion.Needs = choice => choice.RubbedOn(portion, 80, filling: part => dome.Position = new(0, 20 + 110 * part));
        portion.Gives = served =>
        {
            dome.PutOn(this);
            Play(Effects.GlassRing);
            Alongside(dome.JumpTo(dome.Position + new Vector2(-150, 900), 0, 0.6f, turn: 200).AndGone());
            return served.Give();
        };
    }

    protected override bool IsLitFirst => true;
    protected override float Served => -480;

    protected override Task Simmer(Vessel pot)
    {
        Alongside(spoon.Enter());
        Alongside(LendHat());
        return game.Town.Wake(pot);
    }

    /// <summary>With an elegant throw.</summary>
    async Task LendHat()
    {
        const float seconds = 0.6f;
        await After(1);
        var place = Colander.Position;
        (Colander.Position, Colander.Scale, Colander.Turn) = (Colander.Parent!.ToLocal(OnHisHead), new(Small), 180);
        (Colander.IsVisible, Colander.IsOnTop, game.Hat.IsVisible) = (true, true, false);
        Play(Effects.WhooshIn);
        Colander.ScaleTo(1, seconds);
        await Colander.JumpTo(place, 150, seconds, turn: 360);
        (Colander.IsOnTop, Colander.Turn) = (false, 0);
        Play(Effects.GlassRing);
    }

    /// <summary>It is still warm.</summary>
    async Task PutOnHat()
    {
        const float seconds = 0.4f;
        Colander.ScaleTo(Small, seconds);
        await Colander.JumpTo(ToLocal(OnHisHead), 120, seconds, turn: 180);
        (Colander.IsVisible, game.Hat.IsVisible) = (false, true);
        Play(Effects.KnockOnce);
        game.Guest.Squash();
    }

    Vector2 OnHisHead => game.Guest.ToScene(0, 210);

    protected override Task Take(int helping, Vessel pot, Content cooked)
    {
        Alongside(spoon.Scoop(helping, pot, cooked));
        return spoon.EmptiedOn([Colander], _ => Drain(helping), Voices.PutItIn);
    }

    protected override async Task Steps()
    {
        await base.Steps();
        await bow;
    }

    protected override async Task Finish()
    {
        spoon.Leave();
        // So much rice: his hat is as high as the table.
        Alongside(Colander.MoveTo(-360, -160, scale: 1.85f).Yields());
        await Fetch(490, -304);
        var drops = new Particles(Colander, Sprays.Dripping(Interface.WaterDrop), y: -120);
        await Colander.RubbedOn(Colander, 700, filling: Shake).Saying(Voices.ShakeIt).ShownAtOnce();
        Colander.TurnTo(0, 0.2f);
        Colander.SinkTo(0, 0.2f);
        await Passing(new Image(this, Pantry.RiceHeapCooked, width: 420, order: 8) { Position = ToLocal(Colander.ToScene(Colander.Middle)) })
            .JumpTo(ToLocal(Dish.Place), 330, 0.5f, turn: 360).AndGone();
        Play(Effects.ButterPlop);
        await InARow(game.Rice, 0.1f, static heap => heap.PopUp());
        game.Steam.Flows = true;
        await PutOnHat();
        await Dish.SlideTo(x: 0);
        bow = game.Bow();

        // Up and down it tosses, and out of all its holes it drips.
        void Shake(float part)
        {
            var toss = MathF.Sin(8 * MathF.PI * part);
            Colander.Turn = 12 * toss;
            if (MathF.Abs(toss) > 0.9f) drops.Burst(2);
        }
    }
}
