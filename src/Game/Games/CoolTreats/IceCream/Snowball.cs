namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>A hollow snowball. Whatever is in it rolls up the mountain, freezes on the peak, and comes down with an avalanche.</summary>
sealed class Snowball : Thing
{
    const float Wide = 600, Far = 0.22f;             // how small it is up there
    static readonly Vector2[] path = [new(80, 40), new(330, 130), new(170, 240), new(229, 343)];
    readonly Vector2 home;
    readonly Image lid;
    readonly Particles powder;

    public Snowball(Panel panel, float x, float y) : base(panel, x, y)
    {
        home = Position;
        _ = new Shadow(this) { Foot = (0, -0.45f * Wide, 0.7f * Wide) };
        _ = new Image(this, Pictures.SnowballBack, width: Wide, order: -1);
        _ = new Image(this, Pictures.SnowballFront, width: Wide, order: 2);
        lid = new(this, Pictures.SnowballLid, width: Wide, order: 3);
        powder = new(panel.Scene, Sprays.Cloud(Interface.SteamPuff), order: Layers.Friends - 1);
    }

    public override Vector2 Extent => new(0.47f * Wide, 0.47f * Wide);

    /// <summary>The child opens it, or comes with the bowl at once. Its upper half is somebody's hat as long as that lasts.</summary>
    public async Task Takes(Vessel bowl, Character wearer)
    {
        var touched = await Any(Pressed(), bowl.DroppedOn(this).TakesBack()).Saying(Voices.OpenIt);
        Play(Effects.Pop);
        var hat = lid.JumpOnto(wearer, 0, 225, scale: 0.5f);
        Alongside(hat);
        if (touched == this) await bowl.DroppedOn(this).Saying(Voices.PutItIn);
        bowl.PutOn(this);
        bowl.ScaleTo(0.85f, 0.3f);
        await bowl.MoveTo(0, -40, 0.3f);
        Play(Effects.DropSoft);
        ScaleTo(1.35f, 0.4f, ease: Ease.Back);       // it is all there is to look at
        MoveTo(40, -95, 0.4f, ease: Ease.Back);
        await hat;
    }

    /// <summary>The child takes the hat off again and shuts the snowball with it: that sends it up the mountain.</summary>
    public async Task RollsUp()
    {
        await Any(lid.DroppedOn(this), Pressed().TakesBack()).Saying(Voices.CloseIt);
        await lid.JumpOnto(this, 0, 0);
        Play(Effects.Whee);
        ScaleTo(Far, 0.55f, ease: Ease.Out);
        TurnTo(-720, 0.55f);
        await MoveAlong([home, .. path], 0.55f);
    }

    /// <summary>A touch, and down it comes, larger and larger, until it bursts over everybody.</summary>
    public async Task ComesDown(params Character[] friends)
    {
        await Pressed().Saying(Voices.RollIt);
        Play(Effects.Whee, speed: 0.8f);
        ScaleTo(3.3f, 0.5f, ease: Ease.In);          // there is nothing else any more
        TurnTo(0, 0.5f);
        await MoveAlong([.. path.Reverse(), home], 0.5f, ease: Ease.In);
        Play(Effects.FlourPuff);
        powder.Burst(40, Place);
        foreach (var friend in friends) Alongside(SnowUnder(friend));
    }

    /// <summary>Somebody wears a hill of snow until he shakes it off, and it is powder.</summary>
    static async Task SnowUnder(Character friend)
    {
        var hill = new Image(friend, Appliances.SnowCap, 0, 235, 290, order: 5) { LetsPressesThrough = true };
        await hill.PopUp();
        await After(0.5f);
        friend.ShakeHead();
        ((IceCreamGame)friend.Scene).Dust(hill.Place);
        await hill.ScaleTo(new Vector2(1.3f, 0), 0.15f).AndGone();
    }
}
