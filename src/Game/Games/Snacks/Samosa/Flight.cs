namespace Pipkin.Games.Snacks.Samosa;

/// <summary>From the back of a large plane one sees the airfield sink, then fields as small as handkerchiefs, and clouds that go by.</summary>
sealed class Flight : Crop
{
    const float Wide = 1920, Horizon = 240, Near = 2.2f;
    static readonly Vector2 ground = new(0, 60), sunk = new(0, -20);
    readonly Image airfield, village, high, deck;
    readonly Image[] clouds;

    public Flight(SamosaGame game) : base(game, 0, 0, Wide, 1080, Layers.Backdrop)
    {
        IsVisible = false;
        _ = new Image(this, Pictures.Sky, 0, Horizon, Wide) { LetsPressesThrough = true };
        village = new(this, Pictures.Village, ground.X, ground.Y, Wide) { Scale = new(Near), LetsPressesThrough = true };
        high = new(this, Pictures.HighSky, width: Wide) { Opacity = 0, LetsPressesThrough = true };
        clouds = [.. new (float X, float Y, float Width)[] { (-700, 400, 260), (-150, 250, 190), (350, 440, 330), (800, 310, 220) }
            .Select(cloud => new Image(this, Garden.Cloud, cloud.X, cloud.Y, cloud.Width) { LetsPressesThrough = true })];
        airfield = new(this, Backgrounds.Airfield, width: Wide) { LetsPressesThrough = true };
        _ = new Onlooker(this, Pictures.Goose, 20, 350, 220, Effects.NoseTrumpet);       // it can do that, too
        deck = new(this, Pictures.Deck, 0, -290, Wide) { LetsPressesThrough = true };
    }

    /// <param name="height">From 0 on the ground to 1 among the clouds.</param>
    public Motion Climb(float height, float seconds = 0.1f)
    {
        airfield.FadeTo(1 - 2 * height, seconds);
        airfield.MoveTo(0, -300 * height, seconds, ease: Ease.InOut);
        village.ScaleTo(float.Lerp(Near, 1, height), seconds, ease: Ease.InOut);
        return village.MoveTo(Vector2.Lerp(ground, sunk, height), seconds, ease: Ease.InOut);
    }

    /// <summary>Oh! It falls a little way, and catches itself.</summary>
    public async Task Sag()
    {
        Play(Effects.Whee);
        await Climb(0.3f, 0.4f);
        await Climb(1, 1.2f);
    }

    /// <summary>High above the clouds the large plane has done its work: who has wings needs no deck.</summary>
    public void Soar()
    {
        high.FadeTo(1, 0.8f);
        deck.MoveTo(0, -900, 0.8f, ease: Ease.In);
    }

    protected override void Advance(float seconds)
    {
        foreach (var cloud in clouds)                // the larger, the nearer, and the faster
        {
            var x = cloud.Position.X - 0.5f * cloud.Width * seconds;
            cloud.Position = cloud.Position with { X = x < -Wide / 2 - cloud.Width ? Wide / 2 + cloud.Width : x };
        }
    }
}
