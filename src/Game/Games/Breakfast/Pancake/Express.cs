namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>
/// The whole train is seen from outside at last. It runs on pancakes, and whoever bites into a wheel has a bumpy ride. The finger lifts it off its rails and lets it
/// fall: that shakes something out of them, too.
/// </summary>
sealed class Express : Thing
{
    const float Pace = 300, Furthest = 400, Radius = 262, Axle = -192, Apart = 395, Flat = 205;       // without a wheel it lies on its belly
    static readonly Vector2 cab = new(-443, 88), chimney = new(330, 158);               // their upper edges
    readonly Image[] tracks;
    readonly Thing body;
    readonly Thing[] wheels;
    readonly Onlooker sheep;
    readonly Particles steam;
    readonly Spring[] depths = new Spring[2];        // how deep it has sunk over each of them
    readonly Handle handle;
    Nibbling[] eaten = [];
    float lifted, falling, way;                      // how high it is, how fast it comes down, and how far it has come
    Spring driven = new(0), whirled = new(0);        // by the finger, to and fro; and how far friends have gone round as wheels
    bool hasRiders;                                  // for wheels

    public Express(PancakeGame game) : base(game)
    {
        (handle, IsVisible, IsFixed) = (new(game), false, true);
        tracks = [.. Enumerable.Range(0, 2).Select(_ => new Image(this, Pictures.Track, width: 1920, order: -2) { IsFixed = true })];
        body = new(this);
        steam = new(body, Sprays.Steam, chimney.X, chimney.Y + 60, order: -1) { Flows = true };
        _ = new Image(body, Pictures.PancakeEngine, 0, -30, 1600, order: 2) { IsFixed = true };
        sheep = new(body, Pictures.Racer, -22, 158, 185, Effects.Whee) { Order = 1 };
        wheels = [.. new[] { -Apart, Apart }.Select(x => new Thing(body, x, Axle, order: 3))];
        foreach (var wheel in wheels) Dress(wheel, game.Pancakes.Toppings);
    }

    /// <summary>What was put on the pancakes, as it is seen from the front.</summary>
    static void Dress(Thing wheel, List<Topping> toppings)
    {
        _ = new Image(wheel, Pictures.PancakeWheel, width: 2 * Radius);
        foreach (var topping in toppings)
        {
            if (topping.Category == Category.Syrup) _ = new Image(wheel, topping.OnWheel, width: 1.55f * Radius, order: 1);
            if (topping.Category == Category.Sprinkles) _ = new Image(wheel, topping.OnWheel, width: 1.6f * Radius, order: 2) { Scale = new(1, 1.6f) };
        }
        Garnish(wheel, [.. toppings.Where(static topping => !topping.Category.IsSpread).Select(static topping => topping.OnWheel).DefaultIfEmpty(Pantry.ButterPat)]);
    }

    /// <summary>One in the middle, and the others round it.</summary>
    static void Garnish(Thing wheel, Picture[] pieces)
    {
        const int round = 6;
        const float far = 158;
        _ = new Image(wheel, pieces[0], width: pieces[0].WidthIn(150), order: 4);
        for (var i = 0; i < round; i++)
        {
            var (x, y) = MathF.SinCos(i * MathF.Tau / round);
            var piece = pieces[^(1 + i % Math.Max(1, pieces.Length - 1))];
            _ = new Image(wheel, piece, far * x, far * y, piece.WidthIn(118), order: 3) { Turn = -360f * i / round };
        }
    }

    /// <summary>One drives, and the other one has always wanted to be a cloud of steam.</summary>
    public async Task TakeOn(Character friend, int number)
    {
        const float size = 0.8f;
        await friend.GetOn(body, (number == 0 ? cab : chimney) + new Vector2(0, 195 * size), size, order: 1);
        friend.Cheer();
        Play(Effects.Kettle, speed: 1 + 0.3f * number);
    }

    /// <summary>Who sits in the chimney is blown up with the steam.</summary>
    void Whistle(Character eater)
    {
        Play(Effects.Kettle, volume: 0.5f);
        steam.Burst(10);
        if (eater.Position.X > 0) eater.Hop(110, 0.7f);
    }

    /// <summary>Whoever has eaten a wheel is one himself: only its crust is left, and he just fits into that. He goes round with every touch.</summary>
    public async Task RunOn(Character[] friends)
    {
        await InARow(wheels.Zip(friends), 0.3f, async pair =>
        {
            var (wheel, friend) = pair;
            foreach (var rest in wheel.Children.ToArray()) rest.Remove();
            Play(Effects.Whee);
            friend.TurnTo(0, 0.4f);
            await friend.GetOn(wheel, new(0, 26), size: 0.96f, order: 1);
            _ = new Image(wheel, Pictures.Crust, width: 2 * Radius, order: 2) { LetsPressesThrough = true };
            Play(Effects.Boing);
        });
        (whirled.Value, hasRiders) = (wheels[0].Turn % 360, true);
        WhenTouched = () => Whirl(friends);
        Whirl(friends);
    }

    /// <summary>Its boiler is something to eat, as long as the engine. The sheep has to keep a lookout for it.</summary>
    public Thing Load(Picture freight)
    {
        const float middle = -95, foot = 15, longest = 1280, highest = 490;
        var wide = freight.WidthIn(longest, highest);
        var load = new Thing(body, middle, foot + wide * freight.Size.Y / freight.Size.X / 2, order: 2);
        _ = new Image(load, freight, width: wide);
        steam.Flows = false;                         // nobody would see what it is
        Play(Effects.Whistle, speed: 1.1f);
        sheep.Order = 4;
        sheep.JumpTo(new(690, 55), 200, 0.5f, turn: 360);
        return load;
    }

    /// <summary>The sheep takes some of that, too.</summary>
    public void Graze(Bites rest)
    {
        rest.Nibble(sheep.Place);
        sheep.Squash(0.2f);
    }

    /// <summary>Twice head over heels, and he is on his feet again.</summary>
    void Whirl(Character[] friends)
    {
        whirled.Aim -= 720;
        Play(Effects.Whee, speed: 1.2f);
        steam.Burst(10);
        foreach (var friend in friends) friend.OpenMouth(1);
    }

    protected override void Advance(float seconds)
    {
        if (hasRiders) driven.Aim = Math.Clamp(handle.Pull()?.X ?? 0, -Furthest, Furthest);
        driven.Pull(120, 14, seconds);
        whirled.Pull(14, 5, seconds);
        way = (way + seconds * (hasRiders ? -Radius * float.DegreesToRadians(whirled.Speed) : Pace)) % 1920;
        for (var i = 0; i < tracks.Length; i++) tracks[i].Position = new(1920 * (i + (way < 0 ? -1 : 0)) - way, 0);
        for (var i = 0; i < wheels.Length; i++)
        {
            wheels[i].Turn = hasRiders ? whirled.Value - float.RadiansToDegrees(driven.Value / Radius) : wheels[i].Turn - float.RadiansToDegrees(Pace * seconds / Radius);
            if (eaten.Length > 0) depths[i].Aim = hasRiders ? 0 : Sunk(wheels[i]);
            depths[i].Pull(260, 14, seconds);
        }
        Lift(seconds);
        body.Position = new(driven.Value, lifted - (depths[0].Value + depths[1].Value) / 2 + 3 * MathF.Sin(14 * Scene.Clock.Now));
        body.Turn = float.RadiansToDegrees((depths[0].Value - depths[1].Value) / (2 * Apart));
    }

    /// <summary>It hangs on the finger, and whoever sits on it. Bump!</summary>
    void Lift(float seconds)
    {
        const float highest = 140, weight = 4200, hard = 400;
        if (handle.Pull() is { Y: var up })
        {
            if (lifted == 0 && up > 0) Play(Effects.Whistle, speed: 0.8f);
            lifted = float.Lerp(lifted, Math.Clamp(up, 0, highest), Ease.Follow(14 * seconds));
            falling = 0;
            return;
        }
        if (lifted == 0) return;
        falling += weight * seconds;
        lifted = MathF.Max(0, lifted - falling * seconds);
        if (lifted > 0 || falling < hard) return;
        Play(Effects.DropPlate);
        Play(Effects.Boing, speed: 0.8f);
        for (var i = 0; i < depths.Length; i++) depths[i].Speed += (1 - 0.5f * i) * falling;      // it lands on its tender first
    }

    /// <summary>How much is missing where it touches the rail. Without its middle it carries nobody.</summary>
    static float Sunk(Thing wheel)
    {
        const float step = 40;
        if (!wheel.Covers(wheel.Place)) return Flat;
        for (var depth = 0f; depth < Flat; depth += step)
            if (wheel.Covers(wheel.Place - new Vector2(0, Radius - 25 - depth))) return depth;
        return Flat;
    }

    /// <summary>Whichever wheel is nearer.</summary>
    public sealed class Ride : Tasting
    {
        const float Scrap = 0.5f;                    // so much of a wheel carries nobody, and nobody eats it up
        readonly Express train;

        public Ride(Express train)
        {
            this.train = train;
            train.eaten = [.. train.wheels.Select(static wheel => new Nibbling(wheel, wheel.Children, Palette.Cream, mouthful: 112))];
        }

        public override bool IsOver => train.wheels.Index().All(wheel => IsEaten(wheel.Index));
        public override bool ComesInPieces => true;
        public override Vector2 Nearest(Vector2 place) => train.eaten.Select(wheel => wheel.Nearest(place)).MinBy(found => Vector2.Distance(found, place));

        public override async Task Shown(Thing hand)
        {
            await train.handle.Show(hand, new(0, 260));
            await Give(train.body.Children.OfType<Character>().First(), near: null);
        }

        public override async Task Give(Character friend, Vector2? near)
        {
            if (Near(near ?? friend.Place) is not { } wheel) return;
            train.Whistle(friend);
            await wheel.Give(friend, near);
        }

        bool IsEaten(int i) => train.eaten[i].IsOver || train.wheels[i].Children.OfType<Bites>().All(static rest => rest.Left < Scrap);

        Nibbling? Near(Vector2 place) => train.eaten.Index().Where(wheel => !IsEaten(wheel.Index))
            .OrderBy(wheel => Vector2.Distance(train.wheels[wheel.Index].Place, place)).FirstOrDefault().Item;
    }
}
