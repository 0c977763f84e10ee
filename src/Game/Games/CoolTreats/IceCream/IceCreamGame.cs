namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>Three scoops, two below and one on top. The tower leans, and everybody leans with it.</summary>
public sealed class IceCreamGame : Game
{
    static readonly Vector2 peak = new(-30, 330);
    readonly Ears ears;
    readonly Particles snow;
    Mountain? mountain;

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
    internal void Dust(Vector2 place) => snow.Burst(6, place);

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

    /// <summary>An avalanche of all flavours at once, and whoever is in its way looks out of the top of it.</summary>
    protected internal override async Task LastBite()
    {
        const float reach = 530;
        var ball = new Avalanche(this);
        mountain!.Whole.LetsPressesThrough = true;   // a finger on it rolls the ball, and tears nothing off
        Play(Effects.Whee, speed: 0.7f);
        ball.ScaleTo(1, 0.8f, ease: Ease.In);
        ball.TurnTo(-360, 0.9f, ease: Ease.Linear);
        var rolling = ball.MoveAlong([ball.Position, new(-345, 260), new(0, -205)], 0.9f, ease: Ease.Linear);
        await After(0.4f);
        StickOut(Pipkin, 128);
        await After(0.25f);
        StickOut(Guest, 52);
        await rolling;
        ball.Turn = 0;
        Play(Effects.ButterPlop);
        snow.Burst(16, ball.Place);
        var cherry = new Image(ball, Sweets.Cherry, 0, 400, 150, order: 1) { IsVisible = false, LetsPressesThrough = true };
        await cherry.PopUp();
        Pipkin.Cheer(3);
        Guest.Cheer(3);
        ball.Stay();
        await ball.Wobble(9, 0.8f);

        void StickOut(Character friend, float angle)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
            Play(Effects.Pop);
            mountain.Free(friend, ball);
            friend.IsOnItsFeet = false;
            (friend.Order, friend.Scale, friend.Turn, friend.Position) = (-1, Vector2.One, angle - 90, reach * new Vector2(cos, sin));
        }
    }
}
