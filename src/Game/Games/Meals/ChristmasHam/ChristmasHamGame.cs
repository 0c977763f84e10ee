namespace Pipkin.Games.Meals.ChristmasHam;

/// <summary>A ham is glazed, baked while a snowman thaws beside the oven, and carved.</summary>
public sealed class ChristmasHamGame : Game
{
    Descent? descent;
    int bumps;

    public ChristmasHamGame(App app) : base(app, Backgrounds.ChristmasMountain, Faces.Sheep, Vessels.PlateLongCoral.Recoloured(Palette.Coral, Palette.Leaf), 800)
    {
        Ham = new(Dish, Mains.HamJoint, 10, 130, 580, order: 5);
        _ = new Onlooker(Wall!, Pictures.Hare, -40, 5, 125, Effects.Squeak);
    }

    internal Food Ham { get; }
    /// <summary>It is Pipkin's turn: snow falls off the firs, and always onto him.</summary>
    internal Snowman? Drift { get; set; }
    /// <summary>The glaze that the child chose has coloured it.</summary>
    internal Palette Crust { get; set; } = Palette.Crust;

    public override string EventName => "Christmas Hum";
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Red);
    protected internal override Picture? Herald => Pictures.Fir;
    protected internal override Picture[] Ornaments => [Pictures.Holly];
    /// <summary>Who has a face rides along.</summary>
    protected internal override Picture[] Wrapping => [Sweets.GingerbreadDecorated];
    protected override Picture PartyPlace => Pictures.Slope;
    protected override Tasting Taste(Thing treat) => new Seesaw(this, descent!, base.Taste(Dish)!);
    protected override Panel[] LayTables() =>
        [new Baking(this) { IsFollowedByBreak = false }, new Carving(this)];

    /// <summary>Who has a hill and a ham needs but a sledge for them all.</summary>
    protected override Task Finale()
    {
        Treat = descent = new(this);
        descent.Jump(120);
        Alongside(Drift!.ShakeOff(onto: Guest));
        return Task.CompletedTask;
    }

    /// <summary>Up it flies, and the wind does the rest.</summary>
    protected internal override Task HandOver(Thing mouthful, Character friend)
    {
        descent!.Jump(50 + 10 * (++bumps % 6));
        return mouthful.JumpTo(friend.ToLocal(friend.Mouth), 230, 0.5f, turn: mouthful.Turn + 360);
    }

    /// <summary>Nobody eats holly. On a hat it looks as good as on a ham.</summary>
    protected internal override Task FirstBite() => InARow(Dish.AllVisible().OfType<Bit>().Where(static bit => bit.Picture == Pictures.Holly).ToArray(), 0.1f, holly =>
    {
        holly.PutOn(Pipkin);
        holly.Order = 5;
        holly.JumpTo(new(60, 190), 150, 0.5f);
    });

    /// <summary>One fir hasn't ducked in time. Its load falls onto the empty plate: a snowman, and he has brought another ham, with sweets round it.</summary>
    protected internal override async Task LastBite()
    {
        foreach (var friend in Friends) friend.Duck();
        Play(Effects.Gong);
        descent!.Jump(200);
        Celebration.Burst(Dish.Place + new Vector2(0, 200));
        var snowman = new Image(Dish, Pictures.Snowman, -225, 125, 260, order: 6) { IsVisible = false };
        _ = new Image(snowman, Snowman.Hat, 4, 105, 150, order: 1) { Turn = -6 };
        _ = new Image(snowman, Pictures.Holly, -28, 68, 80, order: 2);
        foreach (var x in (float[])[-85, 85, 0]) _ = new Image(snowman, Pictures.SnowPuff, x, -125, 130, order: 3);      // it stands in what has fallen
        Play(Effects.FlourPuff);
        var flakes = new Particles(Dish, Snowman.Flakes, y: 500, order: 7);
        flakes.Burst(16);
        snowman.WhenTouched = () => flakes.Burst(8);
        await After(0.5f);
        await snowman.PopUp();
        Play(Effects.Carol);
        (Picture Picture, float X, float Y, float Width)[] sweets =
            [(Mains.HamJointBaked.Recoloured(Palette.Crust, Crust), 90, 135, 580), (Sweets.GingerbreadDecorated, -310, 35, 150), (Sweets.CandyCane, 320, 45, 125),
             (Sweets.CookieStarIcingWhite, -190, -10, 120), (Sweets.OrangeSlice, 210, -15, 120)];
        await InARow(sweets, 0.2f, one =>
        {
            Play(Effects.Pop);
            Alongside(new Image(Dish, one.Picture, one.X, one.Y, one.Width, order: 8).PopUp());
        });
    }
}
