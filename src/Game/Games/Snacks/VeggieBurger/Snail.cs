namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>He creeps along the front edge of the table. At its other end lies a leaf.</summary>
sealed class Snail : Thing
{
    const float From = -890, To = 405, Wide = 125, Part = 0.028f, Ahead = 125, Close = 1.7f;
    readonly Image body, leaf;
    bool isOnHisWay;

    public Snail(Game game) : base(game, 0, -468, Layers.Controls - 3)
    {
        IsVisible = false;
        leaf = new(this, Vegetables.LettuceLeaf, To + Ahead, 2, 115) { Turn = -70 };
        body = new(this, Pictures.Snail, From, 0, Wide);
    }

    public void SetOut() => isOnHisWay = true;

    /// <summary>A little further, but never quite there.</summary>
    public void Creep()
    {
        if (!isOnHisWay) return;
        body.SlideTo(body.Rest.X + (To - body.Rest.X) * Part, 1.2f, ease: Ease.InOut);
        body.Squash(0.14f, 1.2f);
    }

    /// <summary>At last! And there is one leaf left for him.</summary>
    public async Task Arrive()
    {
        isOnHisWay = false;
        Scene.Speaker.Play(Effects.Whee);
        // Now that everybody looks at him, he is seen from close by.
        Alongside(leaf.ScaleTo(Close, 1.1f));
        Alongside(leaf.MoveTo(To + Close * Ahead, 40, 1.1f));
        Alongside(body.ScaleTo(Close, 1.1f));
        Alongside(body.Squash(0.2f, 1.1f));
        await body.MoveTo(To, 40, 1.1f, ease: Ease.InOut);
        for (var left = 3; left-- > 0;)
        {
            Scene.Speaker.Play(Effects.BiteCrunchy, speed: 1.3f);
            Alongside(body.Squash(0.15f, 0.24f));
            await leaf.ScaleTo(Close * left / 3, 0.24f);
        }
        Scene.Speaker.Play(Effects.Burp, speed: 1.6f);
        Alongside(body.Hop());
    }
}
