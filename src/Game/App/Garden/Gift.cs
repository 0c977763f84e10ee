using Pipkin.Services;
namespace Pipkin;

/// <summary>The present of the day. It hops until it is opened, and its coins fly into the purse.</summary>
sealed class Gift : Thing
{
    const float Wide = 200, Between = 0.09f;
    readonly DailyReward reward;
    readonly Purse purse;
    readonly Thing box, lid;
    readonly Particles sparks;

    public Gift(Thing parent, DailyReward reward, Purse purse, float x, float y) : base(parent, x, y)
    {
        (this.reward, this.purse, IsVisible) = (reward, purse, reward.IsReady);
        _ = new Image(this, Interface.Shadow, 0, -105, 220) { LetsPressesThrough = true };
        box = new(this);
        _ = new Image(box, Interface.PresentBack, width: Wide);
        _ = new Image(box, Interface.PresentFront, width: Wide, order: 2);
        lid = new Image(box, Interface.PresentLid, width: Wide, order: 3);
        sparks = new(this, Sprays.Stars, order: 4);
    }

    public async Task Hop()
    {
        while (reward.IsReady)
        {
            await After(2.2f);
            await box.JumpTo(Vector2.Zero, 70, 0.45f);
            await box.Squash();
        }
    }

    public async Task Open()
    {
        var day = reward.Day;
        var coins = reward.Take();
        Play(Effects.Present);
        sparks.Burst(30);
        lid.JumpTo(new(420, -300), 420, 0.8f, turn: -200);
        lid.FadeTo(0, 0.2f, delay: 0.6f);
        var count = 5 + 2 * day;
        for (var i = 1; i <= count; i++)
        {
            Alongside(purse.Receive(new Image(this, Interface.Coin, 0, 0, 70), coins * i / count - coins * (i - 1) / count));
            await After(Between);
        }
        await After(0.8f);
        await ScaleTo(0, 0.4f, ease: Ease.In);
        IsVisible = false;
    }
}
