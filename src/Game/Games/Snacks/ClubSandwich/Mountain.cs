namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>
/// A sandwich as high as the sky. Friends hang at its flanks in woollen hats. The finger carries them along it, and they eat wherever
/// they touch it. Who is only tapped eats his way up to the flag.
/// </summary>
sealed class Mountain : Leading
{
    const int Steps = 5;                             // for each of them
    const float Foot = -520, Tall = 800, Mouthful = 108, Step = 95;
    /// <summary>Where friends begin to climb, from the middle to either side.</summary>
    public const float Beside = 525, Start = -215;
    readonly Game game;
    readonly Bites bites;
    readonly Dictionary<Character, int> climbed = [];
    readonly Dictionary<Character, Vector2> last = [];           // where he has bitten
    Character? next;                                 // whom the finger carries
    int eaten;

    public Mountain(Game game, Stack sandwich)
    {
        this.game = game;
        var size = Tall / sandwich.High;
        Rock = new(game) { IsFixed = true };
        bites = new(Rock, 0, Foot, Mouthful / size) { Scale = new(size) };
        sandwich.PutOn(bites, 0, 0);
        (sandwich.IsVisible, sandwich.Scale, sandwich.Turn) = (true, Vector2.One, 0);
        _ = new Image(Rock, Pictures.Drift, 0, -475, 1920, order: 9) { LetsPressesThrough = true };
    }

    public Thing Rock { get; }
    protected override Vector2[] Way { get; } = [new(-520, -150), new(-260, -60), new(-250, 160)];
    protected override Character Next(Game game) => next!;

    /// <summary>Mouth first he comes along, on his side of the mountain.</summary>
    protected override bool Lead(Vector2 finger)
    {
        const float near = 60, apart = 95, between = 155;
        var friend = next = finger.X < 0 ? game.Pipkin : game.Guest;
        var (side, goal) = (friend == game.Pipkin ? -1 : 1, finger + friend.Place - friend.Mouth);
        friend.Position = Vector2.Lerp(friend.Position, goal with { X = side * MathF.Max(between, side * goal.X) }, 0.3f);
        var mouth = friend.Mouth;
        if (bites.Nearest(mouth) is not { } food || Vector2.Distance(food, mouth) > near || Vector2.Distance(last.GetValueOrDefault(friend), mouth) < apart) return false;
        last[friend] = mouth;
        return true;
    }

    public override bool IsOver => eaten >= 2 * Steps;

    /// <summary>A hat is warm, and has room for one.</summary>
    public void HangUp(Character friend, Palette colour)
    {
        (climbed[friend], friend.Order) = (0, 1);
        foreach (var (part, order) in new[] { (Pictures.HatBasketBack, -5), (Pictures.HatBasketFront, 3) })
            _ = new Image(friend, part.Recoloured(Palette.Red, colour), 0, -196, 400, order) { LetsPressesThrough = true };
        new Rope(game, colour, 13).Hold(friend);
    }

    /// <summary>Just where he hangs, and up he goes.</summary>
    public override async Task Give(Character friend, Vector2? near)
    {
        if (IsOver || bites.Nearest(friend.Mouth) is not { } place) return;
        eaten++;
        var piece = bites.BiteOff(place, isHeld: true);
        var tasting = friend.Taste(piece);
        if (climbed[friend] < Steps) climbed[friend]++;
        friend.Play(Effects.Squeak, speed: 0.9f + 0.08f * climbed[friend]);
        if (!IsLed) friend.MoveTo(MathF.Sign(friend.Position.X) * Beside, Start + Step * climbed[friend], 0.45f, ease: Ease.Back);
        friend.Wobble(8, 0.6f);
        await tasting;
    }

    /// <summary>What is left has no foot any more: it leans over, and is gone in the snow.</summary>
    public async Task Topple()
    {
        const float seconds = 0.7f, high = 200;
        foreach (var friend in climbed.Keys) friend.MoveTo(MathF.Sign(friend.Position.X) * Beside, high, seconds);
        bites.Play(Effects.Whee, speed: 0.7f);
        bites.TurnTo(38, seconds, ease: Ease.In);
        await bites.MoveTo(250, Foot - 1150, seconds, ease: Ease.In);
        bites.IsVisible = false;
        bites.Play(Effects.FlourPuff);
        game.Celebration.Burst(new(200, -350), 60);
    }
}
