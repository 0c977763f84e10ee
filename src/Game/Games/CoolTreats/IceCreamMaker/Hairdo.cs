namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>Soft ice comes from above, winds itself onto a head, and ends in a curl.</summary>
sealed class Hairdo : Thing
{
    const float Tap = 500;
    readonly Character friend;
    readonly SoftIce ice;

    public Hairdo(Character friend) : base(friend, 0, 0.5f * friend.Extent.Y, order: 6)
    {
        (this.friend, Scale, LetsPressesThrough) = (friend, new(0.66f, 0.43f), true);
        ice = new(this, 0, 0, order: 0);
    }

    /// <summary>One colour after the other.</summary>
    public async Task Grow(params Palette[] colours)
    {
        friend.Glance(ToScene(0, Tap), 1);
        foreach (var (i, colour) in colours.Index())
        {
            var stream = new Trickle(this, Liquid.Thick(colour), () => ToScene(ice.Landing.X, Tap), () => ice.Landing.Y) { Width = 30, Thins = 0.5f };
            Play(Effects.ButterPlop);
            await Until(() => stream.HasLanded);
            friend.Wobble(10, 0.45f);
            await ice.Wind(i / (float)colours.Length, (i + 1f) / colours.Length, colour);
            Alongside(stream.RunDry());
        }
        await ice.Curl();
        friend.Cheer();
    }

    /// <summary>And a cherry.</summary>
    public async Task Crown()
    {
        await new Image(this, Sweets.Cherry, 0, 340, 90, order: 1).DropIn();
        friend.Squash();
    }
}
