namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>Both sit in the car, and the burger is on its bonnet, as large as they are. It drips, and each time somebody needs the wipers.</summary>
sealed class DriveIn : Thing
{
    const float Aside = 520, Seat = 160, Edge = 5, Lying = 84, Bonnet = -262;
    readonly Game game;
    readonly Thing springs;
    readonly Image wheel;
    readonly Image[] lamps;
    readonly Dictionary<Character, Thing> wipers = [];
    int drops;

    public DriveIn(Game game) : base(game)
    {
        (this.game, IsVisible, IsFixed, WhenTouched) = (game, false, true, Honk);
        springs = new(this);
        _ = new Image(springs, Pictures.CabinBack, 0, 220, 1920, order: -2);
        wheel = new(springs, Pictures.SteeringWheel, -Aside, Edge - 10, 300) { Scale = new(1, 0.7f), LetsPressesThrough = true };
        _ = new Image(springs, Pictures.CabinFront, width: 1940, order: 1) { LetsPressesThrough = true };
        lamps = [.. new[] { -731, 731 }.Select(x => new Image(springs, Pictures.CheeseWheel, x, -230, 280, order: 2) { IsVisible = false })];
    }

    /// <summary>It stands on what is as warm as a plate.</summary>
    public void Load(Stack burger)
    {
        burger.ServeOn(springs, Bonnet);
        (burger.Scale, burger.Order) = (new(1.5f), 6);
    }

    public async Task TakeOn(Character friend, int side)
    {
        await friend.GetOn(springs, new(side * Aside, Seat), 1.05f, order: -1);
        Play(Effects.Boing);
        springs.Squash(0.03f);
        var wiper = wipers[friend] = new(springs, side * Aside, Edge + 12, order: 3) { Turn = -side * Lying };      // outwards, so that it is before nobody
        _ = new Image(wiper, Pictures.Wiper, 0, 190, 70) { LetsPressesThrough = true };
    }

    /// <summary>Splat! Every third time somebody sees nothing but cheese, and then it is wiped off.</summary>
    public async Task Splash(Character friend)
    {
        if (!wipers.TryGetValue(friend, out var wiper) || drops++ % 3 != 0) return;
        Play(Effects.ButterPlop);
        var cheese = new Image(springs, Pictures.CheeseSplat, friend.Position.X, Seat + 20, 330, order: 2) { Scale = new(0.3f), LetsPressesThrough = true };
        await cheese.ScaleTo(1, 0.15f, ease: Ease.Back);
        await After(0.25f);
        Play(Effects.Squeak, speed: 0.8f);
        Alongside(cheese.MoveTo(cheese.Position + new Vector2(300, -120), 0.3f, ease: Ease.In).AndGone());
        cheese.FadeTo(0, 0.3f);
        var parked = wiper.Turn;
        await wiper.TurnTo(-parked, 0.3f);
        await wiper.TurnTo(parked, 0.3f);
    }

    void Honk()
    {
        Play(Effects.NoseTrumpet, speed: 0.9f + 0.4f * Scene.Loop.Random.NextSingle());
        springs.Squash(0.03f);
    }

    /// <summary>
    /// What is left? A steering wheel. The penguin has never chewed that, either. It honks in there... hiccup, and the car has wheels of cheese for lamps, and a new load.
    /// </summary>
    public async Task LoseWheel(Character penguin)
    {
        penguin.OpenMouth(1);
        wheel.Order = 4;
        Play(Effects.Whee);
        await wheel.JumpTo(springs.ToLocal(penguin.Mouth), 260, 0.5f, turn: 360);
        wheel.IsVisible = false;
        Play(Effects.Gulp, speed: 0.7f);
        penguin.Resize(new(1.5f, 0.8f));             // as wide as that
        for (var honk = 0; honk < 2; honk++)
        {
            Honk();
            penguin.Squash(0.1f, 0.4f);
            await After(0.4f);
        }
        Play(Effects.Hiccup);
        penguin.OpenMouth(0.6f);
        penguin.Resize(new(1.05f));
        foreach (var lamp in lamps) Alongside(lamp.PopUp());
        var burger = new Image(springs, Mains.Burger, penguin.Position.X, Seat, 740, order: 6) { Scale = new(0.2f) };
        burger.ScaleTo(1, 0.5f);
        await burger.JumpTo(new(0, Bonnet + 255), 230, 0.5f);
        game.Celebration.Burst(burger.Place, 40);
        await springs.Squash(0.06f);
    }

    // Its engine is on.
    protected override void Advance(float seconds) => springs.Position = new(0, 3 * MathF.Sin(30 * Scene.Clock.Now));
}
