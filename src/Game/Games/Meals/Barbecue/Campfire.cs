namespace Pipkin.Games.Meals.Barbecue;

/// <summary>The grill still glows, and a stump full of marshmallows stands beside it.</summary>
sealed class Campfire : Thing
{
    readonly Grill grill;
    readonly Stack<Marshmallow> left;

    public Campfire(Game game) : base(game)
    {
        grill = new(this, -170, 0);
        var stump = new Vessel(this, Ware.Bowl(Palette.Cream, Pictures.StumpFront), 400, -150, 300);
        left = new(Enumerable.Range(0, 5).Select(i => new Marshmallow(stump.Inside, 18 * i - 36, 30 * (i % 2) - 10) { Turn = 40 - 20 * i, Order = i }));
    }

    /// <summary>How many there are.</summary>
    public int Marshmallows => left.Count;

    public void Light() => Alongside(grill.TurnOn());

    /// <summary>One has lain on the coals all the time. It is as large as a pillow now.</summary>
    public async Task GoOut()
    {
        await grill.TurnOff();
        Play(Effects.Boing);
        await new Image(grill.Grate, Pictures.ToastedMarshmallow, 0, 110, 340).PopUp();
    }

    /// <summary>One is held over the fire until it is golden. Whoever is as hot as that holds it to his ear.</summary>
    public async Task Toast(Character friend, bool needsNone)
    {
        const float seconds = 0.4f;
        var (marshmallow, arm) = (left.Pop(), friend.ArmTowards(Place));
        await arm.Poke(marshmallow.ToScene(0, 100), seconds);
        marshmallow.PutOn(arm.Paw);
        (marshmallow.Position, marshmallow.Turn, marshmallow.Order, arm.IsClosed) = (Vector2.Zero, 0, -1, true);
        var heat = needsNone ? new Heat(friend) : null;
        if (heat is not null) Alongside(heat.Climb());
        await (needsNone ? arm.Raise(215 * arm.Side, 40, seconds) : arm.Poke(grill.ToScene(-200, 180), seconds));
        for (var shade = 0; shade < 3; shade++)
        {
            await After(seconds);
            marshmallow.Roast();
        }
        await marshmallow.GoTo(friend);
        arm.IsClosed = false;
        Alongside(arm.DrawBack());
        heat?.Remove();
        await friend.Munch();
    }
}
