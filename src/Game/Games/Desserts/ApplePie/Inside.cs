namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>
/// Inside the pie, and all are as small as worms: in apples like his they eat tunnels through it, wherever the child touches. Behind it is somebody's home.
/// </summary>
sealed class Inside : Tasting
{
    const int Meals = 10;
    const float Small = 0.78f, Wide = 270, Rind = 10, Screen = 1920;
    static readonly Vector2[] doors = [new(-560, -60), new(560, -60)];
    readonly ApplePieGame game;
    readonly Image home;
    readonly Dictionary<Character, Smear[]> tunnels = [];
    int meals;

    public Inside(ApplePieGame game)
    {
        this.game = game;
        Pie = new(game, order: 1) { IsVisible = false, IsFixed = true };
        _ = new Image(Pie, Pictures.Inside, width: Screen);
        home = new(Pie, Pictures.WormsHome, width: Screen, order: 3) { Opacity = 0, LetsPressesThrough = true };
    }

    public Thing Pie { get; }
    public override bool IsOver => meals >= Meals;

    /// <summary>Plop, in through the lattice.</summary>
    public async Task Enter(Character friend, int number)
    {
        tunnels[friend] = [Dig(Wide + 2 * Rind, Palette.Crust.Shade, order: 1), Dig(Wide, null, order: 2)];
        friend.PutOn(Pie, doors[number].X, 800);
        (friend.IsVisible, friend.Order, friend.Scale, friend.IsOnItsFeet) = (true, 5, new(Small), false);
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
        friend.OpenMouth(seconds);
        var way = friend.MoveTo(place, seconds, ease: Ease.Linear);
        while (friend.Position != place)
        {
            foreach (var tunnel in tunnels[friend]) tunnel.Touch(friend.Place);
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
        var other = game.Pipkin == friend ? game.Guest : game.Pipkin;
        // Where all is eaten already, he goes on.
        var place = near is { } touched && Vector2.Distance(touched, friend.Position) > Wide ? touched : new(Anywhere(740), Anywhere(250));
        if (Vector2.Distance(place, other.Rest) < aside) place.X = other.Rest.X + MathF.CopySign(aside, friend.Position.X - other.Rest.X);
        place = Vector2.Clamp(place, new(-780, -300), new(780, 230));
        var piece = new Image(Pie, Sweets.AppleChopped, place.X, place.Y, 190, order: 4) { LetsPressesThrough = true };
        Alongside(piece.PopUp());
        friend.Play(Effects.BiteCrunchy, speed: 0.9f + 0.04f * meals);
        await Tunnel(friend, place, Math.Clamp(Vector2.Distance(friend.Position, place) / fast, 0.15f, 0.5f));
        await friend.Taste(piece);

        float Anywhere(float far) => far * (2 * game.Loop.Random.NextSingle() - 1);
    }

    /// <summary>Who is knocking there? The landlord. And he has just baked.</summary>
    public async Task MeetLandlord()
    {
        foreach (var (number, friend) in new[] { game.Pipkin, game.Guest }.Index()) friend.JumpTo(new(1120 * number - 560, -200), 160, 0.5f);
        home.FadeTo(1, 0.4f);
        foreach (var x in new[] { -600, -200, 200, 600 }) game.Celebration.Burst(new(x, 100), 14);
        await After(0.3f);
        var table = new Image(Pie, Pictures.Served, 0, -310, 700, order: 6) { Scale = new(1, ApplePie.Pie.Flat) };
        Alongside(table.PopUp());
        var landlord = new Worm(new Thing(Pie, 0, -180, order: 5) { Scale = new(2.6f) }, 0, 0);
        await landlord.LookOut();
        await landlord.Unpack(ApplePieGame.Belongings[1]);
        var unpacked = 0;
        table.WhenTouched = () => Alongside(landlord.Unpack(ApplePieGame.Belongings[unpacked++ % ApplePieGame.Belongings.Length]));
    }
}
