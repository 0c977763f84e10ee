namespace Pipkin.Games.Desserts.Donut;

/// <summary>Full of dough it is heavier than she thinks.</summary>
sealed class BeachBall : Item
{
    const float Far = 0.42f, Sky = 900;
    readonly DonutGame game;
    readonly Thing goal;
    readonly Particles drops;

    public BeachBall(Thing parent, DonutGame game, Thing goal, float width) : base(parent, Pictures.Ball, 0, 0, width, order: 5)
    {
        (this.game, this.goal, LetsPressesThrough) = (game, goal, true);
        var dough = Sprays.Spatter(Interface.WaterDrop.Recoloured(Palette.Sky, Palette.Cream));
        drops = new(parent, dough with { Width = (60, 30), Spread = 360, Rate = 40 }, order: 6);
    }

    /// <summary>From its place to her head, to Pipkin's hat, and back to her. There it spins until dough runs out, and she shoots.</summary>
    public async Task Play(Vector2 home)
    {
        var (dog, pipkin) = (game.Guest, game.Pipkin);
        (IsVisible, Position) = (true, home);
        await Fly(OnHerHead, 170);
        game.Forehead.Bump();
        await Fly(pipkin.ToScene(0, pipkin.Extent.Y) + new Vector2(0, 0.8f * Far * Extent.Y), 60);
        game.Play(Effects.Boing);
        pipkin.Squash(0.2f);
        pipkin.Cheer();
        await Fly(OnHerHead, 60);
        game.Forehead.Bump();
        await Spin();
        await Score(home);
        IsVisible = false;
    }

    async Task Spin()
    {
        game.Play(Effects.Whee);
        game.Guest.Cheer();
        game.Guest.Wobble(5, 0.9f);
        Picture = Pictures.BallBrimming;
        (drops.Position, drops.Flows) = (Position, true);
        await TurnTo(Turn - 1440, 0.9f, ease: Ease.InOut);
        drops.Flows = false;
    }

    /// <summary>Up, out of sight... and down into the goal. She dives for it, too late.</summary>
    async Task Score(Vector2 home)
    {
        var dog = game.Guest;
        game.Play(Effects.Whistle);
        foreach (var friend in new[] { dog, game.Pipkin }) friend.Glance(new(home.X, Sky));
        await MoveTo(home.X, Sky, 0.35f);
        dog.OpenMouth(0.9f);
        dog.Wobble(28, 0.6f);
        dog.MoveAlong([dog.Rest + new Vector2(150, 0), dog.Rest], 0.6f);
        ScaleTo(1, 0.3f);
        await MoveTo(home, 0.3f, ease: Ease.In);
        goal.Squash(0.2f);
        drops.Burst(16, drops.ToLocal(Place));
    }

    Vector2 OnHerHead => game.Forehead.Under(Far * Extent.Y);

    Motion Fly(Vector2 to, float height)
    {
        const float seconds = 0.42f;
        game.Play(Effects.WhooshIn);
        ScaleTo(Far, seconds);
        return JumpTo(to, height, seconds, turn: Turn - 360);
    }
}
