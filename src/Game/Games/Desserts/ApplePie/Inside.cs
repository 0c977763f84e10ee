namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>
/// Inside the pie, and all are as small as worms: in apples like his they eat tunnels through it, after the finger, or to wherever that touches. Behind it is somebody's
/// home.
/// </summary>
sealed class Inside : Leading
{
    const int Meals = 9;
    const float Small = 0.78f, Wide = 270, Rind = 10, Screen = 1920;
    static readonly Vector2 low = new(-590, -250), high = new(590, 190);
    static readonly Vector2[] doors = [new(-540, -60), new(540, -60)];
    readonly ApplePieGame game;
    readonly Image home;
    readonly Dictionary<Character, Smear[]> tunnels = [];
    readonly HashSet<Character> digging = [];
    Character? led;                                  // by the finger
    Vector2 before;
    float eaten;                                     // so far since his last bite
    int meals, unpacked;
    Worm? landlord;

    public Inside(ApplePieGame game)
    {
        this.game = game;
        Pie = new(game, order: 1) { IsVisible = false, IsFixed = true };
        _ = new Image(Pie, Pictures.Inside, width: Screen);
        home = new(Pie, Pictures.WormsHome, width: Screen, order: 3) { Opacity = 0, LetsPressesThrough = true };
    }

    public Thing Pie { get; }
    public override bool IsOver => meals >= Meals;
    protected override Vector2[] Way => [game.Guest.Place, new(250, 160), new(120, -220), new(-180, -260)];
    protected override Character Next(Game party) => led!;
    protected override void Rest() => led = null;

    /// <summary>Whoever is nearest eats his way after it, and never over the other one.</summary>
    protected override bool Lead(Vector2 finger)
    {
        const float lag = 0.14f, apart = 330, meal = 380;
        if (led is null)
        {
            if (tunnels.Keys.Where(friend => !digging.Contains(friend)).MinBy(friend => Vector2.Distance(friend.Place, finger)) is not { } nearest) return false;
            (led, before) = (nearest, nearest.Position);
        }
        if (digging.Contains(led)) return false;
        var away = finger - Other(led).Position;
        if (away.Length() < apart) finger = Other(led).Position + apart * Vector2.Normalize(away + new Vector2(0.1f, 0));
        led.MoveTo(Vector2.Clamp(finger, low, high), lag, ease: Ease.Linear);
        foreach (var tunnel in tunnels[led]) tunnel.Touch(led.Place);
        eaten += Vector2.Distance(led.Position, before);
        before = led.Position;
        if (eaten < meal) return false;
        eaten = 0;
        return true;
    }

    Character Other(Character friend) => game.Pipkin == friend ? game.Guest : game.Pipkin;

    /// <summary>Plop, in through the lattice.</summary>
    public async Task Enter(Character friend, int number)
    {
        tunnels[friend] = [Dig(Wide + 2 * Rind, Palette.Crust.Shade, order: 1), Dig(Wide, null, order: 2)];
        friend.Sit(Pie, new(doors[number].X, 800), Small, order: 5);
        _ = new Image(friend, Pictures.AppleCoat, 0, -165, 390, order: 3) { LetsPressesThrough = true };
        await Tunnel(friend, doors[number], 0.6f);
        friend.Cheer();
    }

    Smear Dig(float wide, SkiaSharp.SKColor? colour, int order)
    {
        var tunnel = new Smear(Pie, thickness: wide, order: order);
        var wall = new Image(tunnel, Pictures.WormsHome, width: Screen);
        if (colour is { } dark) wall.Tint = dark;
        return tunnel;
    }

    async Task Tunnel(Character friend, Vector2 place, float seconds)
    {
        const float crust = 290;                     // above that is the sky
        friend.OpenMouth(seconds);
        var way = friend.MoveTo(place, seconds, ease: Ease.Linear);
        while (friend.Position != place)
        {
            if (friend.Place.Y < crust) foreach (var tunnel in tunnels[friend]) tunnel.Touch(friend.Place);
            await After(0.03f);
        }
        await way;
        foreach (var tunnel in tunnels[friend]) tunnel.Touch(friend.Place);
    }

    public override async Task Give(Character friend, Vector2? near)
    {
        const float fast = 1700, aside = 330;
        if (IsOver) return;
        meals++;
        if (friend == led)
        {
            friend.Play(Effects.BiteCrunchy, speed: 0.9f + 0.04f * meals);
            await friend.Taste(new Image(Pie, Sweets.AppleChopped, friend.Position.X, friend.Position.Y + 150, 190, order: 6) { LetsPressesThrough = true });
            return;
        }
        await Until(() => digging.Add(friend));
        var other = Other(friend);
        // Where all is eaten already, he goes on.
        var place = near is { } touched && Vector2.Distance(touched, friend.Position) > Wide ? touched : new(Anywhere(590), Anywhere(230));
        if (Vector2.Distance(place, other.Rest) < aside) place.X = other.Rest.X + MathF.CopySign(aside, friend.Position.X - other.Rest.X);
        place = Vector2.Clamp(place, low, high);
        var piece = new Image(Pie, Sweets.AppleChopped, place.X, place.Y, 190, order: 4) { LetsPressesThrough = true };
        Alongside(piece.PopUp());
        friend.Play(Effects.BiteCrunchy, speed: 0.9f + 0.04f * meals);
        await Tunnel(friend, place, Math.Clamp(Vector2.Distance(friend.Position, place) / fast, 0.15f, 0.5f));
        digging.Remove(friend);
        await friend.Taste(piece);

        float Anywhere(float far) => far * (2 * game.Loop.Random.NextSingle() - 1);
    }

    /// <summary>Whose home is that?</summary>
    public async Task GetThrough()
    {
        foreach (var (number, friend) in new[] { game.Pipkin, game.Guest }.Index())
        {
            friend.JumpTo(new(1440 * number - 720, -100), 160, 0.5f);
            _ = new Shadow(friend) { Foot = (0, -275, 430) };          // from now on there is a floor
        }
        home.FadeTo(1, 0.4f);
        foreach (var x in new[] { -600, -200, 200, 600 }) game.Celebration.Burst(new(x, 100), 14);
        await After(0.7f);
    }

    /// <summary>He looks over his pie, and somebody sits in it.</summary>
    public void MeetLandlord()
    {
        _ = new Image(Pie, Pictures.Suitcase, 0, -225, 430, order: 4) { LetsPressesThrough = true };       // he stands on it
        landlord = new(new Thing(Pie, 0, -75, order: 5) { Scale = new(2.4f) }, 0, 0);
        _ = new Bath(new Thing(game, 0, -272, order: 1)) { Scale = new(1.15f) };
        Unpack();
    }

    /// <summary>There is always something else in his luggage.</summary>
    public void Unpack() => Alongside(landlord!.Unpack(ApplePieGame.Belongings.InTurn(++unpacked)));
}
