namespace Pipkin.Games.Desserts.Donut;

/// <summary>What is in it is mixed by playing: the child throws it to the cat, and it comes back larger and fuller, until it bursts into the goal.</summary>
sealed class BeachBall : Item
{
    const float Far = 0.42f, Sky = 900;
    readonly DonutGame game;
    readonly Thing goal;
    readonly Particles drops;

    public BeachBall(Thing parent, DonutGame game, Thing goal, float width) : base(parent, Pictures.Ball, 0, 0, width, order: 5)
    {
        (this.game, this.goal) = (game, goal);
        drops = new(parent, Sprays.Spatter(Interface.WaterDrop.Recoloured(Palette.Sky, Palette.Cream)) with { Width = (60, 30), Spread = 360, Rate = 40 }, order: 6);
    }

    /// <summary>It begins and ends at this place.</summary>
    public async Task Mix(Vector2 home)
    {
        (IsVisible, Position) = (true, home);
        await Return(0.7f);
        if (await Thrown() == goal) await FlyPastHer(home, Far, Pictures.BallSwirling);
        else await BounceOffTheHat();
        await Return(0.85f);
        if (await Thrown().Quietly() == goal) await FlyPastHer(home, 1, Pictures.BallBrimming);
        else await SpinAndScore(home);
        IsVisible = false;
    }

    /// <summary>Kicked to her, or thrown to her or past her: a goal is a goal.</summary>
    Invitation<Thing> Thrown()
    {
        Thing cat = game.Guest;
        return Any(this.PressedFor(() => cat), this.DroppedOn(OneOf([cat, game.Pipkin, goal])).TakesBack()).Saying(Voices.MixIt);
    }

    /// <summary>She dives for it, too late, and the net slings it back.</summary>
    async Task FlyPastHer(Vector2 home, float size, Picture look)
    {
        var dive = Dive(home);
        await Fly(home, size, 60);
        Swell(look);
        game.Play(Effects.Whistle);
        game.Celebration.Burst(home, 24);
        Alongside(goal.Squash(0.2f));
        game.Pipkin.Cheer();
        await dive;
    }

    async Task Dive(Vector2 after)
    {
        var (cat, place) = (game.Guest, game.Guest.Rest);
        cat.OpenMouth(0.9f);
        cat.Glance(after, 1.5f);
        Alongside(cat.TurnTo(-28, 0.25f));
        await cat.MoveTo(place + new Vector2(190, 0), 0.3f);
        await After(0.35f);
        Alongside(cat.TurnTo(0, 0.3f));
        await cat.MoveTo(place, 0.3f);
    }

    /// <summary>From her head onto the hat. It has got a window, and yolks swim in it.</summary>
    async Task BounceOffTheHat()
    {
        await Fly(OnHerHead, Far, 170);
        game.Forehead.Bump();
        Swell(Pictures.BallSwirling);
        await Fly(game.Pipkin.ToScene(0, game.Pipkin.Extent.Y) + new Vector2(0, 0.8f * Far * Extent.Y), Far, 60);
        game.Play(Effects.Boing);
        Alongside(game.Pipkin.Squash(0.2f));
        game.Pipkin.Cheer();
    }

    /// <summary>On her head it goes round and round, and what is in it wants to get out.</summary>
    async Task SpinAndScore(Vector2 home)
    {
        await Fly(OnHerHead, Far, 170);
        game.Forehead.Bump();
        game.Play(Effects.Whee);
        game.Guest.Cheer();
        Alongside(game.Guest.Wobble(5, 0.9f));
        (drops.Position, drops.Flows) = (Position, true);
        Alongside(TurnTo(Turn - 1440, 0.9f, ease: Ease.InOut));
        await After(0.45f);
        Swell(Pictures.BallBrimming);
        await After(0.45f);
        drops.Flows = false;
        await Score(home);
    }

    /// <summary>Up, out of sight... and down into the goal.</summary>
    async Task Score(Vector2 home)
    {
        await game.Guest.Squash(0.3f, 0.3f);         // it has become heavy
        game.Play(Effects.Whistle);
        foreach (var friend in new[] { game.Guest, game.Pipkin }) friend.Glance(new(home.X, Sky));
        await MoveTo(home.X, Sky, 0.4f);
        await After(0.3f);
        Alongside(ScaleTo(1, 0.3f));
        await MoveTo(home, 0.3f, ease: Ease.In);
        Alongside(goal.Squash(0.12f));
        drops.Burst(16, drops.ToLocal(Place));
    }

    /// <summary>To the child, onto the sand.</summary>
    async Task Return(float size)
    {
        await Fly(new(-330, size * Extent.Y - 450), size, 120);
        IsOnTop = false;
    }

    Vector2 OnHerHead => game.Forehead.Under(Far * Extent.Y);

    void Swell(Picture look)
    {
        Picture = look;
        game.Play(Effects.ButterPlop);
        drops.Burst(8, drops.ToLocal(Place));
    }

    async Task Fly(Vector2 to, float size, float height)
    {
        const float seconds = 0.42f;
        game.Play(Effects.WhooshIn);
        game.Play(Effects.Splash);
        Alongside(ScaleTo(size, seconds));
        Alongside(TurnTo(Turn - 360, seconds));
        await JumpTo(to, height, seconds);
    }
}
