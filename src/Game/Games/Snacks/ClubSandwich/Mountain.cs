namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>A sandwich as high as the sky. Friends hang at its flanks in woollen hats, and eat their way up to the flag: each bite is one step.</summary>
sealed class Mountain : Tasting
{
    const int Steps = 6;                             // for each of them
    const float Foot = -520, Tall = 800, Mouthful = 108, Step = 82;
    /// <summary>Where friends begin to climb, from the middle to either side.</summary>
    public const float Beside = 525, Start = -215;
    readonly Game game;
    readonly Bites bites;
    readonly Dictionary<Character, int> climbed = [];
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
    public override bool IsOver => eaten >= 2 * Steps;

    /// <summary>A hat is warm, and has room for one.</summary>
    public void HangUp(Character friend, Palette colour)
    {
        climbed[friend] = 0;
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
        friend.MoveTo(MathF.Sign(friend.Position.X) * Beside, Start + Step * climbed[friend], 0.45f, ease: Ease.Back);
        friend.Wobble(8, 0.6f);
        await tasting;
    }

    /// <summary>What is left has no foot any more: it leans over, and is gone in the snow.</summary>
    public async Task Topple()
    {
        const float seconds = 0.7f;
        bites.Play(Effects.Whee, speed: 0.7f);
        bites.TurnTo(38, seconds, ease: Ease.In);
        await bites.MoveTo(250, Foot - 1150, seconds, ease: Ease.In);
        bites.IsVisible = false;
        bites.Play(Effects.FlourPuff);
        game.Celebration.Burst(new(200, -350), 60);
    }
}
