namespace Pipkin.Games.Snacks.Samosa;

/// <summary>From the back of a large plane one sees the airfield sink, then fields as small as handkerchiefs, and clouds that go by.</summary>
sealed class Flight : Crop
{
    const float Wide = 1920, Horizon = 240, Near = 2.2f;
    static readonly Vector2 ground = new(0, 60), sunk = new(0, -20);
    readonly Image airfield, village, palms;
    readonly Image[] clouds;

    public Flight(SamosaGame game) : base(game, 0, 0, Wide, 1080, Layers.Backdrop)
    {
        IsVisible = false;
        _ = new Image(this, Pictures.Sky, 0, Horizon, Wide) { LetsPressesThrough = true };
        village = new(this, Pictures.Village, ground.X, ground.Y, Wide) { Scale = new(Near), LetsPressesThrough = true };
        clouds = [.. new (float X, float Y, float Width)[] { (-700, 400, 260), (-150, 250, 190), (350, 440, 330), (800, 310, 220) }
            .Select(cloud => new Image(this, Garden.Cloud, cloud.X, cloud.Y, cloud.Width) { LetsPressesThrough = true })];
        airfield = new(this, Backgrounds.Airfield, width: Wide) { LetsPressesThrough = true };
        palms = new(this, Pictures.Palms, 0, -700, Wide) { LetsPressesThrough = true };
        _ = new Onlooker(this, Pictures.Goose, 20, 350, 220, Effects.NoseTrumpet);       // it can do that, too
        _ = new Image(this, Pictures.Deck, 0, -290, Wide) { LetsPressesThrough = true };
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

    /// <summary>Down again, but not where it stood.</summary>
    public async Task Land()
    {
        Play(Effects.Whee);
        await palms.MoveTo(0, Horizon, 0.7f, ease: Ease.InOut);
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
