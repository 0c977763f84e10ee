namespace Pipkin.Games.Meals.PokeBowl;

/// <summary>One great wave carries them all: the bowl on its crest, Pipkin behind it, and the hippo far ahead. But is it a wave?</summary>
sealed class Breaker : Thing
{
    const float Wide = 2300, Deep = 1100, Rider = 1;
    /// <summary>Where the whale's head is highest.</summary>
    public const float Peak = -110;
    static readonly Vector2 middle = new(0, -395), crest = new(0, 155), back = new(-655, -75), front = new(655, -85);
    static readonly Spray fountain = new(Interface.WaterDrop)
        { Width = (70, 40), Life = (0.8f, 1.2f), Speed = (700, 1150), Direction = 90, Spread = 34, Gravity = 1700, Area = new(160, 10), Rate = 60 };
    readonly PokeBowlGame game;
    readonly Image wave;
    readonly (Thing Seat, Vector2 Place, float Slope)[] riders;
    float calm;                                      // from a steep wave to a flat sea
    float calmer;
    Image? whale;
    Particles? spout;

    public Breaker(PokeBowlGame game) : base(game)
    {
        (this.game, IsFixed) = (game, true);
        wave = new(this, Pictures.GreatWave, middle.X, middle.Y, Wide) { LetsPressesThrough = true };
        game.Bowl.PutOn(this, crest.X, crest.Y);
        (game.Bowl.Order, game.Bowl.Scale, game.Bowl.Turn) = (3, new(1.25f), 0);
        game.Dish.IsVisible = false;                 // the tray stays on the beach
        riders = [Take(game.Pipkin, back, 24), Take(game.Guest, front, -12)];
    }

    (Thing, Vector2, float) Take(Character friend, Vector2 place, float slope)
    {
        var seat = new Thing(this, place.X, place.Y, order: 4);
        friend.PutOn(seat, 0, 0);
        (friend.Turn, friend.Scale) = (0, new(Rider));
        _ = new Raft(friend, Pictures.Surfboard, -205, 560);
        return (seat, place, slope);
    }

    /// <summary>It comes up under the bowl, large and glad, and what it blows out is dinner.</summary>
    public async Task Surface()
    {
        whale = new Image(this, Pictures.Whale, 0, -Deep, 1060, order: 2);
        var rest = Peak - 0.43f * whale.Height;
        Play(Effects.NoseTrumpet, speed: 0.5f);
        calmer = 1;
        wave.MoveTo(middle - new Vector2(0, Deep), 1.1f, ease: Ease.In);
        await whale.MoveTo(0, rest, 1.1f, ease: Ease.Back);
        Play(Effects.Splash, speed: 0.7f);
        spout = new(this, fountain, 0, Peak, order: 1);
        whale.WhenTouched = Blow;
        Blow();
    }

    public void Blow()
    {
        Play(Effects.NoseTrumpet, speed: 0.7f);
        Play(Effects.Splash);
        spout!.Burst(60);
        whale!.SquashDown(0.06f, 0.5f);
        foreach (var friend in (Character[])[game.Pipkin, game.Guest]) friend.Cheer();
    }

    protected override void Advance(float seconds)
    {
        var now = Scene.Clock.Now;
        calm = float.Lerp(calm, calmer, Ease.Follow(3 * seconds));
        foreach (var (seat, place, slope) in riders)
        {
            // Up and down along the slope.
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(seat.Turn));
            seat.Turn = slope * (1 - calm) + 3 * MathF.Sin(2.1f * now + place.X);
            seat.Position = new Vector2(place.X * (1 + 0.1f * calm), float.Lerp(place.Y, -95, calm)) + 34 * (1 - calm) * MathF.Sin(1.3f * now + place.X) * new Vector2(cos, sin);
        }
        wave.Turn = 1.2f * MathF.Sin(1.1f * now);
        if (whale is null) game.Bowl.Turn = 4 * MathF.Sin(1.5f * now);
    }
}
