namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>Soft ice comes from above, winds itself onto a head, colour upon colour, and ends in a curl with a cherry on it.</summary>
sealed class Hairdo : Thing
{
    const float Tap = 500;
    readonly Character friend;
    readonly SoftIce ice;
    int grown, cherries;
    Task latest = Task.CompletedTask;

    public Hairdo(Character friend) : base(friend, 0, 0.5f * friend.Extent.Y, order: 6)
    {
        (this.friend, Scale, LetsPressesThrough) = (friend, new(0.7f, 0.6f), true);
        ice = new(this, 0, 0, order: 0);
    }

    /// <summary>So many colours it has at last.</summary>
    public const int Colours = 3;
    public bool IsDone => cherries > 0;

    /// <summary>One more colour. Where there is no room for that, one more cherry.</summary>
    public Task Grow(Palette colour) => latest = Grow(latest, colour);
    async Task Grow(Task before, Palette colour)
    {
        await before;
        if (IsDone) { await Crown(); return; }
        friend.Glance(ToScene(0, Tap), 1);
        var stream = new Trickle(this, Liquid.Thick(colour), () => ToScene(ice.Landing.X, Tap), () => ice.Landing.Y) { Width = 30, Thins = 0.5f };
        Play(Effects.ButterPlop);
        await Until(() => stream.HasLanded);
        friend.Wobble(10, 0.45f);
        await ice.Wind(grown / (float)Colours, (grown + 1f) / Colours, colour);
        Alongside(stream.RunDry());
        friend.Cheer();
        if (++grown < Colours) return;
        await ice.Curl();
        await Crown();
    }

    async Task Crown()
    {
        float[] places = [0, -64, 64, -110, 110];
        var x = places[cherries++ % places.Length];
        await new Image(this, Sweets.Cherry, x, 340 - 1.6f * MathF.Abs(x), 90, order: 1).DropIn();
        friend.Squash();
    }
}
