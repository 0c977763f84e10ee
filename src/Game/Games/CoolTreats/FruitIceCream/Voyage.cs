namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>
/// A boat of wafer, with what the child has made as its sail, flies over a land of ice cream. The finger swings it to and fro, higher and higher, and at each turn they snap at
/// what carries them. So the land comes nearer and nearer.
/// </summary>
sealed class Voyage : Leading
{
    const float Mouthful = 112, Rising = 14, Ground = -260, Seat = 290, Aboard = -178, Size = 0.9f, Widest = 800, Aside = 690;
    const float Turned = 0.55f;                      // from one bite to the next
    /// <summary>With fruit frozen in it, and cream at both ends.</summary>
    static readonly Picture rainbow = new Collage("rainbow of ice", new(1120, 740),
        (Pictures.IceRainbow, 0, 46, 1000), (Sweets.KiwiSlice, -352, 130, 120), (Sweets.Strawberry, -205, 262, 110), (Sweets.OrangeSlice, 0, 285, 130),
        (Sweets.Raspberry, 205, 262, 100), (Sweets.LemonSlice, 352, 130, 120), (Sweets.IceCreamScoopMint, -440, -235, 250), (Sweets.IceCreamScoopVanilla, -275, -245, 250),
        (Sweets.IceCreamScoopStrawberry, 440, -235, 250), (Sweets.IceCreamScoopBlueberry, 275, -245, 250), (Sweets.Cherry, -440, -115, 95), (Sweets.Cherry, 440, -115, 95));
    /// <summary>Somebody knows him.</summary>
    static readonly Picture piglet = new Collage("unicorn of ice", new(900, 1000), (Pictures.IcePiglet, 0, -50, 900), (Pictures.Horn, 0, 378, 126));
    readonly FruitIceCreamGame game;
    readonly Cone cone;
    readonly Character[] crew;
    readonly Thing land;
    readonly Nibbling ice;
    readonly Swinging boat;
    Thing? whale;
    Image? load;                                     // on its back
    int bites;                                       // of what carries them
    float last;

    public Voyage(FruitIceCreamGame game, Cone cone, params Character[] crew)
    {
        (this.game, this.cone, this.crew) = (game, cone, crew);
        land = new Drifting(game, Ground);
        boat = new(game) { IsFixed = true };
        foreach (var mast in new[] { -1, 1 }) _ = new Image(Boat, Sweets.WaferRoll, 62 * mast, -110, Sweets.WaferRoll.WidthIn(580), order: -2) { Turn = -5 * mast };
        _ = new Image(Boat, cone.Wafer.Picture, -650, -330, 230, order: 1) { Turn = -112 };       // every unicorn has one
        _ = new Image(Boat, Pictures.WaffleBasket, 0, -412, 1120, order: 2);
        cone.PutOn(Boat, 0, 40);
        foreach (var part in cone.Children) part.IsVisible &= part == cone.Ball || part == cone.Sprinkles || part == cone.Waffle;
        (cone.Order, cone.Scale, cone.Turn) = (-1, new(1.6f, 1), 0);
        foreach (var friend in crew) Embark(friend, Boat, new(friend == crew[0] ? -Seat : Seat, Aboard), 1.05f);
        ice = new(cone, [cone.Waffle, cone.Ball, cone.Sprinkles], crumb: null, Mouthful);
    }

    public Thing Boat => boat;
    public override bool IsOver => ice.IsOver;
    public override Vector2 Nearest(Vector2 place) => ice.Nearest(place);
    protected override Vector2[] Way => [new(0, -250), new(560, -200), new(-560, -200)];

    protected override bool Lead(Vector2 finger)
    {
        boat.Aim = Math.Clamp(finger.X / Widest, -1, 1);
        if (MathF.Abs(boat.Angle - last) < Turned) return false;
        last = boat.Angle;
        game.Play(Effects.Whee, speed: 0.9f + 0.3f * MathF.Abs(last));
        foreach (var friend in crew) friend.OpenMouth(0.5f);
        return true;
    }

    protected override void Rest() => boat.Aim = null;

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
        Boat.ScaleTo(Size, seconds, ease: Ease.In);
        game.Play(Effects.Whee);
        await Boat.MoveAlong([new(-760, 330), new(-200, 420), new(520, 300), new(330, 120), Vector2.Zero], seconds, ease: Ease.InOut);
        boat.IsHanging = true;
    }

    /// <summary>Nothing carries them any more. Down they go into the ice cream, and up comes who lives there: with the child's cone he is a narwhal.</summary>
    public async Task Plunge()
    {
        const float deep = -1100;
        boat.IsHanging = false;
        game.Play(Effects.Whistle);
        foreach (var friend in crew) friend.OpenMouth(0.8f);
        var sea = new Image(game, Pictures.CreamSea, 0, deep, 2160, order: 3) { IsFixed = true };
        sea.MoveTo(0, -635, 0.6f, ease: Ease.Out);
        Boat.TurnTo(0, 0.2f);
        await Boat.MoveTo(0, deep, 0.5f, ease: Ease.In);
        game.Play(Effects.ButterPlop, speed: 0.7f);
        game.Play(Effects.Splash);
        whale = new(game, 40, deep, order: 2);
        _ = new Image(whale, Pictures.Narwhal, width: 1380);
        load = new(whale, Pictures.NarwhalLoad, width: 1380);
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

    /// <summary>They spread their wings, and the narwhal brings a tower of ice cream that reaches up to them.</summary>
    public Thing Serve(int time, Picture ice)
    {
        if (time == 0)
        {
            load!.FadeTo(0, 0.3f);
            whale!.MoveTo(20, -330, 0.4f);
            foreach (var friend in crew)
            {
                var from = friend.Place;
                friend.ComeBack(game, friend == crew[0] ? -Aside : Aside);
                var to = friend.Position;
                friend.Position = from;
                friend.MoveTo(to, 0.5f, ease: Ease.Out);
            }
            game.Float(20, 40);
        }
        whale!.WhenTouched!();
        return (time % 3) switch { 0 => new Tower(game, ice, time), 1 => Feast(rainbow, 960, 300), _ => Feast(piglet, 700, 250) };
    }

    /// <summary>Whoever has sat in the tower is there again.</summary>
    Thing Feast(Picture look, float width, float yeti)
    {
        const float foot = -165, high = 330;
        var feast = new Thing(game, 20, foot, order: 2);
        _ = new Image(new Crop(feast, 0, high / 2, 440, high + 60, order: -1), Pictures.Yeti, 0, 0, yeti);
        _ = new Image(feast, look, 0, width * look.Size.Y / look.Size.X / 2, width);
        return feast;
    }

    /// <summary>The whale blows it out, with all that was in there.</summary>
    public async Task Blow(Thing dish)
    {
        const float seconds = 0.5f;
        var home = dish.Position;
        (dish.Position, dish.Scale) = (whale!.ToScene(0, 250), new(0.15f));
        game.Play(Effects.Whee, speed: 0.8f);
        dish.ScaleTo(1, seconds);
        await dish.JumpTo(home, 260, seconds);
        game.Play(Effects.ButterPlop, speed: 0.7f);
        dish.SquashDown(0.08f, 0.4f);
        whale.Hop(-30, 0.4f);
    }

    /// <summary>A mouthful of it is gone. After every second one the yeti takes one from inside.</summary>
    public void Share(Bites rest, int mouthful)
    {
        whale!.WhenTouched!();
        if (mouthful % 2 == 0) rest.Nibble(rest.Place);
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

    /// <summary>As if it hung from far above.</summary>
    sealed class Swinging(Game game) : Thing(game)
    {
        const float High = 640, Steepest = 0.6f, Gravity = 8, Drag = 0.5f;
        float speed;

        /// <summary>So far the finger has pushed it, -1 to the left and 1 to the right.</summary>
        public float? Aim { private get; set; }
        /// <summary>In radians.</summary>
        public float Angle { get; private set; }
        public bool IsHanging { private get; set; }

        protected override void Advance(float seconds)
        {
            if (!IsHanging) return;
            var before = Angle;
            speed -= (Gravity * MathF.Sin(Angle) + Drag * speed) * seconds;
            Angle = Aim is { } aim ? float.Lerp(Angle, aim * Steepest, Ease.Follow(7 * seconds)) : Angle + speed * seconds;
            if (Aim is not null) speed = (Angle - before) / seconds;
            var (sin, cos) = MathF.SinCos(Angle);
            Position = High * new Vector2(sin, 1 - cos);
            Turn = float.RadiansToDegrees(Angle) + 1.6f * MathF.Sin(1.7f * Scene.Clock.Now);
        }
    }
}
