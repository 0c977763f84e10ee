namespace Pipkin.Games.Desserts.Donut;

/// <summary>What is in it is mixed by playing: the child sends it to the cat, and each time she has a wilder idea.</summary>
sealed class BeachBall(Thing parent, DonutGame game, float width) : Item(parent, Pictures.Ball, 0, 0, width, order: 5)
{
    const float Near = 0.9f, Far = 0.42f;
    static readonly Vector2 child = new(350, -230);
    bool isWaiting;

    /// <summary>It begins and ends at this place.</summary>
    public async Task Mix(Vector2 home)
    {
        (IsVisible, Position) = (true, home);
        await Fly(child, Near, 120);
        foreach (var (times, idea) in new[] { Return, BounceOffTheHat, Spin, () => Smash(home) }.Index())
        {
            isWaiting = true;
            Alongside(BounceOnTheSpot());
            await this.Pressed().Saying(Voices.MixIt).Quietly(times > 0);
            isWaiting = false;
            await Fly(Above(game.Forehead), Far, 170);
            game.Forehead.Bump();
            await idea();
        }
        IsVisible = false;
    }

    async Task BounceOnTheSpot()
    {
        while (isWaiting)
        {
            game.Play(Effects.DropSoft);
            Alongside(this.Squash(0.06f, 0.2f));
            Alongside(this.Hop(60, 0.45f));
            await After(0.45f);
        }
    }

    Task Return() => Fly(child, Near, 90);

    async Task BounceOffTheHat()
    {
        var hat = game.Pipkin.ToScene(0, game.Pipkin.Extent.Y);
        await Fly(hat + new Vector2(0, 0.8f * Far * Extent.Y), Far, 60);
        game.Play(Effects.Boing);
        Alongside(game.Pipkin.Squash(0.2f));
        game.Pipkin.Cheer();
        await Return();
    }

    /// <summary>On her head it goes round and round.</summary>
    async Task Spin()
    {
        game.Play(Effects.Whee);
        game.Guest.Cheer();
        Alongside(game.Guest.Wobble(5, 0.9f));
        await TurnTo(Turn - 1440, 0.9f, ease: Ease.InOut);
        await Return();
    }

    /// <summary>Up, out of sight... and down again.</summary>
    async Task Smash(Vector2 home)
    {
        game.Play(Effects.Whistle);
        foreach (var friend in new[] { game.Guest, game.Pipkin }) friend.Glance(new(home.X, 900));
        await MoveTo(home.X, 900, 0.5f);
        await After(0.4f);
        Alongside(ScaleTo(1, 0.3f));
        await MoveTo(home, 0.3f, ease: Ease.In);
    }

    Vector2 Above(Forehead head) => head.Under(Far * Extent.Y);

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
