namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>A snow globe, and everybody is in it. What is put in there, too, freezes as soon as that is shaken.</summary>
sealed class SnowGlobe : Thing
{
    const float Wide = 1130, Lifted = 385, Seconds = 1.5f;
    static readonly Vector2 closed = new(0, 250);
    static readonly Spray whirl = new(Appliances.IceFlower, Interface.SteamPuff)
    {
        Width = (26, 52), Life = (0.7f, 1.1f), Speed = (260, 620), Gravity = 120, Spin = 160, Area = new(330, 60), Rate = 70,
    };
    static readonly Spray calm = new(Appliances.IceFlower)
    {
        Width = (30, 30), Life = (2, 2.6f), Speed = (20, 70), Direction = -90, Spread = 60, Gravity = 70, Area = new(380, 30), Rate = 11,
    };
    readonly Image dome;
    readonly Particles snow, flakes, powder;

    public SnowGlobe(Panel panel, float x, float y) : base(panel, x, y)
    {
        _ = new Image(this, Interface.Shadow, 0, -140, Wide, order: -2) { LetsPressesThrough = true };
        _ = new Image(this, Pictures.GlobeStand, 0, -46, Wide, order: -1);
        snow = new(this, whirl, 0, 190, order: 2);
        flakes = new(this, calm, 0, 430, order: 2) { Flows = true };
        dome = new(this, Pictures.GlobeDome, closed.X, closed.Y, Wide, order: 3);
        powder = new(panel.Scene, Sprays.Cloud(Interface.SteamPuff), order: Layers.Friends - 1);
    }

    public override Vector2 Extent => new(0.45f * Wide, 150);

    /// <summary>The child lifts the glass, or comes with the bowl at once.</summary>
    public async Task Takes(Vessel bowl)
    {
        var touched = await Any(Pressed(), bowl.DroppedOn(this).TakesBack()).Saying(Voices.OpenIt);
        Play(Effects.Pop);
        dome.MoveTo(closed.X, closed.Y + Lifted, 0.4f, ease: Ease.Back);
        if (touched == this) await bowl.DroppedOn(this).Saying(Voices.PutItIn);
        bowl.PutOn(this);
        bowl.Order = 1;
        bowl.ScaleTo(0.72f, 0.3f);
        await bowl.MoveTo(0, 64, 0.3f);
        Play(Effects.DropSoft);
    }

    /// <summary>It is pulled down over them all, and shaken. They tumble about in there, and change places.</summary>
    public async Task Shaken(params Character[] friends)
    {
        await dome.Flung(new(0, -210)).OrPressed(this).Saying(Voices.CloseIt);
        dome.StayHere();
        await dome.MoveTo(closed, 0.15f, ease: Ease.In);
        Play(Effects.GlassRing);
        Play(Effects.Whee, speed: 0.8f);
        var places = friends.Select(static friend => friend.Rest).Reverse().ToArray();
        foreach (var (friend, place) in friends.Zip(places))
        {
            friend.IsOnItsFeet = false;
            friend.OpenMouth(Seconds);
            Alongside(Tumble(friend, place));
        }
        Alongside(snow.Flow(Seconds));
        Wobble(5, Seconds);
        Shake(16, Seconds);
        await After(Seconds);
    }

    static async Task Tumble(Character friend, Vector2 place)
    {
        var home = friend.Rest;
        await friend.JumpTo(place, 130, Seconds / 2, turn: 360 * MathF.Sign(home.X));
        await friend.JumpTo(home, 100, Seconds / 2, turn: -360 * MathF.Sign(home.X));
        (friend.Turn, friend.IsOnItsFeet) = (0, true);
        friend.Wobble(12, 0.8f);
    }

    /// <summary>Who rubs it makes it snow once more.</summary>
    async Task ShakeAgain(Character[] friends)
    {
        const float seconds = 0.7f;
        Play(Effects.Whee);
        Alongside(snow.Flow(seconds));
        foreach (var friend in friends) friend.Wobble(20, seconds);
        Wobble(5, seconds);
        await Shake(22, seconds);
    }

    /// <summary>A touch, and the glass is off. All that has snowed in there is on somebody's head.</summary>
    public async Task Opens(Character cook, Character dog)
    {
        using (Allow(dome.RubbedOn(dome, 450).TakesBack(), () => ShakeAgain([cook, dog]))) await OneOf<Thing>([dome, this]).Pressed().Saying(Voices.OpenIt);
        flakes.Flows = false;
        Play(Effects.FlourPuff);
        powder.Burst(30, Place + new Vector2(0, 120));
        dome.MoveTo(closed.X, 1100, 0.4f, ease: Ease.In);
        Alongside(SnowUnder(cook));
        Alongside(Spatter());
        await MoveTo(0, -900, 0.45f, ease: Ease.In);
        IsVisible = false;

        // A dog shakes himself, and whoever stands beside him has it all.
        async Task Spatter()
        {
            await SnowUnder(dog);
            Play(Effects.Shudder);
            for (var i = 0; i < 4; i++)
            {
                dog.Wobble(i % 2 == 0 ? 16 : -16, 0.15f);
                Dust(dog);
                await After(0.12f);
            }
            Dust(cook);
            await SnowUnder(cook);
        }
    }

    /// <summary>Somebody wears a hill of snow until he shakes it off, and it is powder.</summary>
    static async Task SnowUnder(Character friend)
    {
        var hill = new Image(friend, Appliances.SnowCap, 0, 235, 290, order: 5) { LetsPressesThrough = true };
        await hill.PopUp();
        await After(0.5f);
        friend.ShakeHead();
        Dust(friend);
        await hill.ScaleTo(new Vector2(1.3f, 0), 0.15f).AndGone();
    }

    static void Dust(Character friend) => ((IceCreamGame)friend.Scene).Dust(friend.ToScene(0, 0.6f * friend.Extent.Y));
}
