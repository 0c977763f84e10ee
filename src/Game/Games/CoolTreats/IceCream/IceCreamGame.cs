namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>Three scoops, two below and one on top. The tower leans, and everybody leans with it.</summary>
public sealed class IceCreamGame : Game
{
    internal static readonly Picture Snowball = new Collage("snowball", IceCream.Pictures.SnowballFront, IceCream.Pictures.SnowballLid);
    static readonly Vector2 peak = new(-30, 330);
    /// <summary>Of the second helping.</summary>
    static readonly (float X, float Y, Palette Flavour)[] scoops =
        [(144, 78, Palette.Lettuce), (-144, 78, Palette.Sky), (0, 96, Palette.Pink), (78, 228, Palette.Orange), (-78, 228, Palette.Plum)];
    readonly Paws paws;
    readonly Particles snow;

    public IceCreamGame(App app) : base(app, Backgrounds.IceCreamMountains, Faces.Rabbit)
    {
        _ = new Marmot(Wall!);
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
    /// The mountain sends one more: a snowball, right into the empty bowl. It leans, everybody leans with it, and it is full of ice cream.
    /// </summary>
    protected internal override async Task LastBite()
    {
        const float wide = 540;
        var snowball = new Image(Tower, IceCream.Pictures.SnowballBack, 0, -10, wide, order: 2) { IsVisible = false };
        foreach (var (x, y, flavour) in scoops)
            _ = new Image(snowball, Sweets.IceCreamScoopVanilla.Recoloured(Palette.Cream, flavour), x, y, 252);
        _ = new Image(snowball, Sweets.Cherry, 0, 357, 112);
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
        await lid.JumpOnto(Guest, 0, 150, scale: 0.4f);
    }
}
