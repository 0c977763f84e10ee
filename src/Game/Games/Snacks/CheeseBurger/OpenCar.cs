namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>
/// Over the road the burger hangs from its own cheese, and both sit below it in an open car. The finger drives that to and fro, and into whatever mouth comes past there
/// the lowest layer falls. When all is eaten the cheese has nothing to hold but the car, and that becomes what is between the halves of a bun.
/// </summary>
sealed class OpenCar : Thing
{
    const float Aside = 236, Sitting = 267, Size = 0.83f, Wide = 1130, Road = -530, Farthest = 400;
    const float Low = 150, Under = 95;               // where the burger hangs, and how near to its middle a mouth has to be
    const float Filling = 0.85f, Sunk = -385;        // how large the car is in a bun, and where it hangs then
    static readonly Vector2 large = new(1.25f, 0.88f);
    static readonly float[] strings = [-120, 10, 130];
    Vector2[] hooks = [new(-500, 330), new(0, 430), new(500, 330)];          // where cheese sticks to the car
    readonly CheeseBurgerGame game;
    readonly Thing springs;
    readonly Image wheel, shadow, moon;
    readonly Band[] cheese;
    readonly Stack burger;
    readonly List<Image> layers;
    readonly Dictionary<Character, float> seats = [];
    Character? last;
    float? finger, lure;                             // where the car should be
    float eaten;                                     // so much of the burger's height
    int drops;
    bool isSnatched;
    float grip;                                      // how far the cheese has come for the car, from 0 to 1
    Spring x = new(-1600) { Aim = 0 }, y = new(Road) { Aim = -250 };        // where the car is, and from where it dangles

    public OpenCar(CheeseBurgerGame game) : base(game)
    {
        (this.game, burger, IsFixed, WhenTouched) = (game, game.Burger, true, Honk);
        springs = new(this, x.Value, y.Value);
        shadow = new(this, Interface.Shadow, 0, Road + 40, 900, order: -3) { IsVisible = false, LetsPressesThrough = true };
        _ = new Image(springs, Pictures.CarSeats, 0, 346, 922, order: -2);
        wheel = new(springs, Pictures.SteeringWheel, -Aside, 302, 270, order: 1) { Scale = new(1, 0.6f), LetsPressesThrough = true };
        _ = new Image(springs, Pictures.OpenCar, 0, 0.189f * Wide, Wide, order: 2);
        foreach (var below in burger.Parent!.Children.OfType<Shadow>()) below.Casts = false;      // it hangs in the air
        burger.ServeOn(this, Low + 900);
        (burger.Scale, burger.Order) = (large, 5);
        layers = [.. burger.Layers.Where(static layer => layer.IsVisible)];
        cheese = [.. strings.Select(_ => new Band(this, game.Cheese, 58, order: 4) { LetsPressesThrough = true, Taper = (2, 1) })];
        moon = new(this, Pictures.CheeseMoon.Recoloured(Palette.Honey, game.Cheese), 0, 1000, 620, order: -1) { LetsPressesThrough = true };
    }

    public async Task TakeOn(Character friend, int side)
    {
        burger.MoveTo(0, Low, 0.6f, ease: Ease.Bounce);
        seats[friend] = side * Aside;
        await friend.GetOn(springs, new(side * Aside, Sitting + 198), Size, order: 0);
        Play(Effects.Boing);
        springs.Squash(0.05f);
    }

    void Honk()
    {
        Play(Effects.NoseTrumpet, speed: 0.9f + 0.4f * Scene.Loop.Random.NextSingle());
        springs.Squash(0.05f);
        if (grip == 1) y.Speed += 1000;
    }

    /// <summary>All that lies above it comes down, and the cheese gets longer.</summary>
    Image TakeLowest()
    {
        var lowest = layers[0];
        layers.RemoveAt(0);
        if (layers.Count > 0) eaten += large.Y * (layers[0].Position.Y - lowest.Position.Y);
        burger.MoveTo(0, Low - eaten, 0.4f, ease: Ease.Bounce);
        return lowest;
    }

    /// <summary>It drips, and every third time that hits the other one's face.</summary>
    async Task Drip(Character friend)
    {
        if (drops++ % 3 != 0) return;
        Play(Effects.ButterPlop);
        var splat = new Image(friend, Pictures.CheeseSplat, 0, 30, 330, order: 4) { Scale = new(0.3f), LetsPressesThrough = true };
        await splat.ScaleTo(1, 0.15f, ease: Ease.Back);
        await After(0.3f);
        Play(Effects.Slurp);
        splat.ScaleTo(0.2f, 0.3f, ease: Ease.In);
        await splat.MoveTo(0, -90, 0.3f).AndGone();
    }

    /// <summary>
    /// What is left? A steering wheel. The penguin has never chewed that, either, and it honks in there. But who steers now? The cheese that held the burger snatches the car,
    /// and there it hangs like a yo-yo.
    /// </summary>
    public async Task LoseWheel(Character penguin)
    {
        (lure, burger.IsVisible) = (0, false);
        penguin.OpenMouth(0.6f);
        wheel.Order = 4;
        Play(Effects.Whee);
        await wheel.JumpTo(springs.ToLocal(penguin.Mouth), 260, 0.4f, turn: 360);
        wheel.IsVisible = false;
        Play(Effects.Gulp, speed: 0.7f);
        penguin.Resize(Size * new Vector2(1.4f, 0.8f));      // as wide as that
        Honk();
        await After(0.4f);
        Honk();
        await After(0.3f);
        penguin.Resize(new(Size));
        isSnatched = true;
        await Until(() => grip == 1);
        Play(Effects.ButterPlop);
        shadow.IsVisible = true;
        y.Speed = 1300;
        Play(Effects.Boing, speed: 0.8f);
        Play(Effects.Whee);
        foreach (var friend in seats.Keys) friend.OpenMouth(0.9f);
        await After(1);
    }

    /// <summary>Clap! One half of the bun below the car, the other over all heads.</summary>
    public Thing PutInto(Thing burger)
    {
        foreach (var one in cheese) one.Order = -2;  // behind everybody
        moon.MoveTo(0, 470, 1.2f, ease: Ease.Back);  // who has held them all the time
        hooks = [new(-190, 330), new(0, 330), new(190, 330)];
        (y.Aim, y.Speed) = (Sunk, -500);
        springs.ScaleTo(Filling);
        burger.PutOn(springs, 0, -Sunk / Filling);
        (burger.Scale, burger.Order) = (new(1 / Filling), 3);
        Play(Effects.ButterPlop, speed: 0.7f);
        Honk();
        return burger;
    }

    /// <summary>So much lighter.</summary>
    public void Bounce()
    {
        if (grip == 1) y.Speed += 220;
    }

    protected override void Advance(float seconds)
    {
        if (isSnatched) grip = MathF.Min(1, grip + 4 * seconds);
        if (grip == 1) Dangle(seconds);
        else Roll(seconds);
        springs.Position = new(x.Value, y.Value);
        burger.Turn = 2.5f * MathF.Sin(1.7f * Scene.Clock.Now);
        foreach (var (i, one) in cheese.Index())
        {
            var hung = layers.Count > 0 ? ToLocal(burger.ToScene(layers[^1].Position + new Vector2(strings[i], 25))) : new(strings[i], 640);
            var end = Vector2.Lerp(hung, ToLocal(springs.ToScene(hooks[i])), grip);
            var sag = 45 * MathF.Sin(1.3f * Scene.Clock.Now + 2 * i);
            one.Lie(new(1.3f * strings[i], 700), new(1.1f * strings[i] + sag, (700 + end.Y) / 2), end);
        }
    }

    void Roll(float seconds)
    {
        var now = Scene.Clock.Now;
        var goal = finger ?? lure ?? 150 * MathF.Sin(0.9f * now);
        (x.Value, y.Value) = (float.Lerp(x.Value, goal, Ease.Follow(7 * seconds)), Road + 3 * MathF.Sin(30 * now));
        var late = x.Value - goal;
        if (burger.IsVisible) wheel.Turn = float.Lerp(wheel.Turn, 0.4f * late, Ease.Follow(8 * seconds));       // until it flies off
        springs.Turn = float.Lerp(springs.Turn, Math.Clamp(0.012f * late, -5, 5), Ease.Follow(8 * seconds));
    }

    /// <summary>Like a yo-yo.</summary>
    void Dangle(float seconds)
    {
        const float stretch = 55, calm = 2.5f;
        x.Pull(stretch, calm, seconds);
        y.Pull(stretch, calm, seconds);
        springs.Turn = float.Lerp(springs.Turn, Math.Clamp(0.03f * x.Value + 0.01f * x.Speed, -14, 14), Ease.Follow(8 * seconds));
        shadow.Position = shadow.Position with { X = x.Value };
        shadow.Scale = new Vector2(1, 0.3f) * (1 - 0.0008f * (y.Value - Road));
    }

    /// <summary>To whom a finger points, under the burger with him.</summary>
    public sealed class Driving(OpenCar car) : Leading
    {
        Character next = car.game.Pipkin;

        public override bool IsOver => car.layers.Count == 0;
        public override bool ComesInPieces => true;
        public override Vector2 Nearest(Vector2 place) => car.springs.Place + new Vector2(0, 120);
        protected override Vector2[] Way { get; } = [new(-330, -330), new(330, -330), new(-330, -330)];
        protected override Character Next(Game game) => next;
        protected override void Rest() => car.finger = null;

        protected override bool Lead(Vector2 finger)
        {
            car.finger = Math.Clamp(finger.X, -Farthest, Farthest);
            var (friend, seat) = car.seats.MinBy(one => MathF.Abs(car.springs.Position.X + one.Value));
            if (friend == car.last || MathF.Abs(car.springs.Position.X + seat) > Under) return false;
            (next, car.last) = (friend, friend);
            return true;
        }

        public override async Task Give(Character friend, Vector2? near)
        {
            if (IsOver) return;
            car.lure = -car.seats[friend];
            friend.OpenMouth(0.8f);
            await Until(() => MathF.Abs(car.springs.Position.X + car.seats[friend]) < 2 * Under || car.finger is not null);
            if (IsOver) return;
            var layer = car.TakeLowest();
            Alongside(car.Drip(friend == car.game.Guest ? car.game.Pipkin : car.game.Guest));
            await friend.Taste(layer);
            car.lure = null;
        }
    }
}
