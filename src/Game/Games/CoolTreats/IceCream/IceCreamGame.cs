using SkiaSharp;
namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>Three scoops, two below and one on top. The tower leans, and everybody leans with it.</summary>
public sealed class IceCreamGame : Game
{
    static readonly Vector2 peak = new(-30, 330);
    readonly Ears ears;
    readonly Particles snow;
    Mountain? mountain;
    GreatBall? avalanche;

    public IceCreamGame(App app) : base(app, Backgrounds.IceCreamMountains, Faces.Dog)
    {
        _ = new Marmot(Wall!);
        Treat = Tower = new(this, Pipkin, Guest);
        ears = new(Guest, Tower);
        snow = new(this, Sprays.Cloud(Interface.SteamPuff) with { Life = (0.3f, 0.5f), Width = (50, 90) }, order: Layers.Friends);
    }

    internal Tower Tower { get; }
    protected override Outfit Outfit { get; } = new(IceCream.Pictures.PipkinClothes, IceCream.Pictures.PipkinHat, Palette.Teal);
    protected internal override Picture Herald => IceCream.Pictures.Marmot;
    public override string EventName => "Icecream";
    protected override Tasting Taste(Thing treat) => mountain!;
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
    /// <summary>What time of day it is on the mountain.</summary>
    internal void Light(SKColor light)
    {
        foreach (var part in Wall!.AllVisible().OfType<Image>()) part.TintTo(light);
    }

    internal void Dust(Vector2 place, int puffs = 6) => snow.Burst(puffs, place);

    /// <summary>At last the dog dares to look. It doesn't lean any more: a mountain grows under it, higher than all others, and takes everybody along.</summary>
    protected override async Task Finale()
    {
        const float deep = 1300;
        ears.LetGo();
        Guest.Cheer(2);
        Play(Effects.Whee, speed: 0.7f);
        await Tower.MoveTo(Tower.Position - new Vector2(0, deep), 0.25f, ease: Ease.In);
        mountain = new(this);
        Treat = mountain.Whole;
        Treat.Position = new(0, -deep);
        await Treat.MoveTo(0, 0, 0.45f, ease: Ease.Back);
        Play(Effects.DropSoft);
    }

    /// <summary>An avalanche of all flavours at once, and whoever was in its way looks out of the snow.</summary>
    protected internal override async Task LastBite()
    {
        avalanche = new(this, 0) { Position = new(-1250, 800), Scale = new(0.5f) };
        Play(Effects.Whee, speed: 0.7f);
        avalanche.ScaleTo(1, 0.8f, ease: Ease.In);
        avalanche.TurnTo(-360, 0.9f, ease: Ease.Linear);
        var rolling = avalanche.MoveAlong([avalanche.Position, new(-345, 260), GreatBall.Valley], 0.9f, ease: Ease.Linear);
        await After(0.4f);
        mountain!.Bury(Pipkin, -610);
        await After(0.25f);
        mountain.Bury(Guest, 590);
        await rolling;
        mountain.Flatten();
        Play(Effects.ButterPlop);
        snow.Burst(16, avalanche.Place);
        Pipkin.Cheer(3);
        Guest.Cheer(3);
        await avalanche.Squash(0.1f, 0.5f);
    }

    /// <summary>Now that it is here it is eaten, layer by layer. After it come a snowman and a sledge, and there is a marmot in everything.</summary>
    protected internal override Thing ServeAfters(int time) => (time % 3) switch
    {
        1 => Lodge(Serve(IceCream.Pictures.GreatSnowman, 20, -85, 810, order: 1), -190),
        2 => Lodge(Serve(IceCream.Pictures.GreatSplit, -25, -120, 900, order: 1), 40),
        _ => time == 0 ? avalanche! : new GreatBall(this, time / 3),
    };

    static Thing Lodge(Thing dish, float y)
    {
        _ = new Image(new Crop(dish, 0, y, 260, 260, order: -1), IceCream.Pictures.Marmot, width: 170);
        return dish;
    }

    protected internal override Task ShowAfters(Thing dish) => dish == avalanche ? Task.CompletedTask : base.ShowAfters(dish);
}
