namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>Three scoops, two below and one on top. The tower leans, and everybody leans with it.</summary>
public sealed class IceCreamGame : Game
{
    internal static readonly Picture Snowball = new Collage("snowball", IceCream.Pictures.SnowballFront, IceCream.Pictures.SnowballLid);
    static readonly Vector2 peak = new(-30, 330);
    readonly Paws paws;
    readonly Particles snow;

    public IceCreamGame(App app) : base(app, Backgrounds.MountainNight, Faces.Rabbit)
    {
        Treat = Tower = new(this, Pipkin, Guest);
        paws = new(Guest, Tower);
        snow = new(this, Sprays.Cloud(Interface.SteamPuff) with { Life = (0.3f, 0.5f), Width = (50, 90) }, order: Layers.Friends);
    }

    internal Tower Tower { get; }
    public override string EventName => "Icecream";
    protected override View PartyView => View.Closer;
    protected override Tasting Taste(Thing treat) => new Snowballs(Tower, Friends);
    protected override Panel[] LayTables()
    {
        var stirring = new Stirring(this);
        return [stirring, new Freezing(this, stirring), new Topping(this)];
    }

    /// <summary>The mountain sends it: tiny at first, down the snow and over the last bump. It stands, leaning, and thinks better of it.</summary>
    protected override async Task Bring(Thing thing)
    {
        Play(Effects.Whee);
        await thing.JumpOut(peak, height: 60);
        Play(Effects.DropSoft);
        thing.Wobble(9, 0.6f);
    }

    protected override void Taken(Thing thing) => snow.Burst(5, thing.ToScene(0, -0.8f * thing.Extent.Y));
    internal void Dust(Vector2 place) => snow.Burst(6, place);

    /// <summary>At last the rabbit dares to look. Now Pipkin can't.</summary>
    protected override async Task Finale()
    {
        paws.LetGo();
        var his = new Paws(Pipkin, Tower);
        Guest.Cheer(2.5f);
        Tower.Push(1);
        await After(1.4f);
        his.LetGo();
    }

    /// <summary>
    /// The mountain sends one more: a snowball, right into the empty bowl. It leans, everybody leans with it, and it is full of ice cream. And so are the
    /// mountains.
    /// </summary>
    protected internal override async Task LastBite()
    {
        const float wide = 480;
        var snowball = new Image(Tower, IceCream.Pictures.SnowballBack, 0, -10, wide, order: 2) { IsVisible = false };
        foreach (var (x, y, flavour) in (ReadOnlySpan<(float, float, Palette)>)[(91, 84, Palette.Lettuce), (-91, 84, Palette.Sky), (0, 214, Palette.Orange)])
            _ = new Image(snowball, Sweets.IceCreamScoopVanilla.Recoloured(Palette.Cream, flavour), x, y, 258);
        _ = new Image(snowball, Sweets.Cherry, 0, 360, 114);
        _ = new Image(snowball, IceCream.Pictures.SnowballFront, width: wide, order: 1);
        var lid = new Image(snowball, IceCream.Pictures.SnowballLid, width: wide, order: 2);
        Play(Effects.Whee);
        await snowball.JumpOut(peak, height: 300);
        Play(Effects.ButterPlop);
        snow.Burst(12, snowball.Place);
        foreach (var lean in (float[])[12, -9, 0])
        {
            Play(Effects.Squeak, speed: lean > 0 ? 0.6f : 0.8f);
            foreach (var thing in (Thing[])[Tower, Pipkin, Guest]) thing.TurnTo(lean, 0.4f, ease: Ease.InOut);
            await After(0.4f);
        }
        Play(Effects.Pop);
        Alongside(lid.JumpOnto(Guest, 0, 150, scale: 0.5f));
        await RaiseMountains();
    }

    /// <summary>All that the child has piled up, as high as the sky.</summary>
    async Task RaiseMountains()
    {
        var top = 540 - View.Back;
        var horizon = new Crop(this, 0, View.Back + top / 2, 1920, top, Layers.Friends - 1) { LetsPressesThrough = true };
        (float X, float High)[] peaks = [(-430, 0.82f), (430, 0.77f), (0, 0.62f)];
        await InARow(Tower.Balls.Zip(peaks), 0.25f, async one =>
        {
            var mountain = new Image(horizon, one.First, one.Second.X, -top, 1050, order: one.Second.X == 0 ? 1 : 0) { LetsPressesThrough = true };
            _ = new Image(mountain, Appliances.SnowCap, 0, 0.4f * mountain.Height, 500);
            Play(Effects.FlourPuff);
            await mountain.MoveTo(one.Second.X, one.Second.High * top - top / 2 - mountain.Height / 2, 0.6f, ease: Ease.Back);
        });
    }
}
