namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>Soft ice comes from above, winds itself onto a head, and ends in a curl.</summary>
sealed class Hairdo : Thing
{
    const float Tap = 500, Seconds = 0.45f;
    readonly Palette[] colours;
    readonly SoftIce ice;
    int grown;

    public Hairdo(Character friend, params Palette[] colours) : base(friend, 0, 0.5f * friend.Extent.Y, order: 6)
    {
        (Friend, this.colours, Scale, LetsPressesThrough) = (friend, colours, new(0.66f, 0.54f), true);
        ice = new(this, 0, 0, order: 0);
    }

    public Character Friend { get; }
    public bool IsDone => grown == colours.Length;

    /// <summary>A little more of it, in the next colour.</summary>
    public async Task Grow()
    {
        var colour = colours[grown];
        var (from, to) = (grown / (float)colours.Length, ++grown / (float)colours.Length);
        var stream = new Trickle(this, Liquid.Thick(colour), () => ToScene(ice.Landing.X, Tap), () => ice.Landing.Y) { Width = 30, Thins = 0.5f };
        Friend.Glance(ToScene(0, Tap), 1);
        Play(Effects.ButterPlop);
        await Until(() => stream.HasLanded);
        Friend.Wobble(10, Seconds);
        for (var began = Scene.Clock.Now; Scene.Clock.Now < began + Seconds; await After(0.02f))
            ice.Wind(float.Lerp(from, to, (Scene.Clock.Now - began) / Seconds), colour);
        ice.Wind(to, colour);
        ((Game)Scene).PlayNote(Effects.Chime, grown);
        Alongside(stream.RunDry());
        if (IsDone) await ice.Curl();
        Friend.Cheer();
    }

    /// <summary>And a cherry.</summary>
    public async Task Crown()
    {
        await new Image(this, Sweets.Cherry, 0, 340, 90, order: 1).DropIn();
        Friend.Squash();
    }
}
