namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>
/// A boat of wafer, which hangs from what the child has made, and flies over a land of ice cream. Friends eat what carries them. So the land comes nearer and nearer.
/// </summary>
sealed class Voyage : Tasting
{
    const float Mouthful = 112, Rising = 14, Ground = -260, Seat = 225, Aboard = -178;
    readonly Game game;
    readonly Cone cone;
    readonly Character[] crew;
    readonly Thing land;
    readonly Nibbling ice;
    int bites;

    public Voyage(Game game, Cone cone, params Character[] crew)
    {
        (this.game, this.cone, this.crew) = (game, cone, crew);
        land = new Drifting(game, Ground);
        Boat = new Rocking(game) { IsFixed = true };
        foreach (var side in new[] { -1, 1 }) _ = new Image(Boat, Sweets.WaferRoll, 440 * side, -190, Sweets.WaferRoll.WidthIn(560), order: -2) { Turn = -4 * side };
        _ = new Image(Boat, cone.Wafer.Picture, -650, -330, 230, order: 1) { Turn = -112 };       // every unicorn has one
        _ = new Image(Boat, Pictures.WaffleBasket, 0, -412, 1120, order: 2);
        cone.PutOn(Boat, 0, 150);
        foreach (var part in cone.Children) part.IsVisible &= part == cone.Ball || part == cone.Sprinkles || part == cone.Waffle;
        (cone.Order, cone.Scale, cone.Turn) = (-1, new(1.75f, 1.05f), 0);
        foreach (var friend in crew) Embark(friend, Boat, new(friend == crew[0] ? -Seat : Seat, Aboard), 1.05f);
        ice = new(cone, [cone.Waffle, cone.Ball, cone.Sprinkles], crumb: null, Mouthful);
    }

    public Thing Boat { get; }
    public override bool IsOver => ice.IsOver;
    public override Vector2 Nearest(Vector2 place) => ice.Nearest(place);
    public override Thing? Take(Vector2 touched)
    {
        Sink();
        return ice.Take(touched);
    }

    public override Task Give(Character friend, Vector2? near)
    {
        Sink();
        return ice.Give(friend, near ?? cone.Place);
    }

    /// <summary>Tiny under a wide sky, once round, and here they are.</summary>
    public async Task Arrive()
    {
        const float seconds = 0.7f, far = 0.1f;
        Boat.Scale = new(far);
        Boat.ScaleTo(1, seconds, ease: Ease.In);
        game.Play(Effects.Whee);
        await Boat.MoveAlong([new(-760, 330), new(-200, 420), new(520, 300), new(330, 120), Vector2.Zero], seconds, ease: Ease.InOut);
    }

    /// <summary>Nothing carries them any more. Down they go into the ice cream, and up comes who lives there: with the child's cone he is a narwhal.</summary>
    public async Task Plunge()
    {
        const float deep = -1100;
        game.Play(Effects.Whistle);
        foreach (var friend in crew) friend.OpenMouth(0.8f);
        var sea = new Image(game, Pictures.CreamSea, 0, deep, 2160, order: 3) { IsFixed = true };
        sea.MoveTo(0, -635, 0.6f, ease: Ease.Out);
        Boat.TurnTo(0, 0.2f);
        await Boat.MoveTo(0, deep, 0.5f, ease: Ease.In);
        game.Play(Effects.ButterPlop, speed: 0.7f);
        game.Play(Effects.Splash);
        var whale = new Thing(game, 40, deep, order: 2);
        _ = new Image(whale, Pictures.Narwhal, width: 1380);
        _ = new Image(whale, cone.Wafer.Picture, -640, 215, 270, order: -1) { Turn = -142 };
        foreach (var friend in crew) Embark(friend, whale, new(friend == crew[0] ? -190 : 190, 452), 1.05f);
        await whale.MoveTo(40, -222, 0.6f, ease: Ease.Back);
        game.Play(Effects.Whee);
        var sweets = Sprays.Stars with { Pictures = [Sweets.CandyStarYellow, Sweets.CandyHeartRed, Sweets.SugarFlowerBlue], Width = (50, 80) };
        var fountain = new Particles(whale, sweets, 0, 330, order: -2);
        whale.WhenTouched = Spout;
        Spout();
        await whale.Wobble(4, 1);

        void Spout()
        {
            game.Play(Effects.Splash, speed: 1.3f);
            fountain.Burst(16);
        }
    }

    /// <summary>With every bite they are lower.</summary>
    void Sink()
    {
        bites++;
        land.MoveTo(land.Position.X, Ground + Rising * MathF.Min(9, bites), 0.5f);
        Boat.Hop(-26, 0.5f);
    }

    static void Embark(Character friend, Thing craft, Vector2 place, float size)
    {
        friend.GetOff();
        friend.PutOn(craft, place.X, place.Y);
        (friend.Order, friend.Scale, friend.Turn) = (-1, new(size), 0);
    }

    /// <summary>It goes by below, on and on.</summary>
    sealed class Drifting : Thing
    {
        const float Wide = 1920, Speed = 70;
        readonly Image[] tiles;

        public Drifting(Game game, float y) : base(game, 0, y, Layers.Backdrop + 1) =>
            tiles = [.. Enumerable.Range(0, 2).Select(_ => new Image(this, Pictures.IceLand, width: Wide + 2) { IsFixed = true })];

        protected override void Advance(float seconds)
        {
            var way = Speed * Scene.Clock.Now % Wide;
            foreach (var (i, tile) in tiles.Index()) tile.Position = new(Wide * i - way, 0);
        }
    }

    sealed class Rocking(Game game) : Thing(game)
    {
        protected override void Advance(float seconds) => Turn = 1.6f * MathF.Sin(1.7f * Scene.Clock.Now);
    }
}
