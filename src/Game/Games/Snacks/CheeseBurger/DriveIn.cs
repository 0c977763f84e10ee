namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>Both sit in the car, and the burger is on its bonnet, as large as they are. It drips, and each time somebody needs the wipers.</summary>
sealed class DriveIn : Thing
{
    const float Aside = 520, Seat = 160, Edge = 5, Lying = 84, Bonnet = -262;
    readonly Thing springs;
    readonly Dictionary<Character, Thing> wipers = [];
    int drops;

    public DriveIn(Game game) : base(game)
    {
        (IsVisible, IsFixed, WhenTouched) = (false, true, Honk);
        springs = new(this);
        _ = new Image(springs, Pictures.CabinBack, 0, 220, 1920, order: -2);
        _ = new Image(springs, Pictures.SteeringWheel, -Aside, Edge - 10, 300) { Scale = new(1, 0.7f), LetsPressesThrough = true };
        _ = new Image(springs, Pictures.CabinFront, width: 1940, order: 1) { LetsPressesThrough = true };
    }

    /// <summary>It stands on what is as warm as a plate.</summary>
    public void Load(Stack burger)
    {
        burger.ServeOn(springs, Bonnet);
        (burger.Scale, burger.Order) = (new(1.1f), 6);
    }

    /// <summary>Both look out through the windscreen.</summary>
    public void Park(Stack burger, params Character[] friends)
    {
        IsVisible = true;
        Load(burger);
        foreach (var (i, friend) in friends.Index())
        {
            var side = 2 * i - 1;
            friend.Sit(springs, new(side * Aside, Seat), 1.05f, order: -1);
            var wiper = wipers[friend] = new(springs, side * Aside, Edge + 12, order: 3) { Turn = -side * Lying };  // outwards, so that it is before nobody
            _ = new Image(wiper, Pictures.Wiper, 0, 190, 70) { LetsPressesThrough = true };
        }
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

    // Its engine is on.
    protected override void Advance(float seconds) => springs.Position = new(0, 3 * MathF.Sin(30 * Scene.Clock.Now));
}
