namespace Pipkin.Games.Snacks.Samosa;

/// <summary>Two samosas flew so well that the whole stall takes off. The village grows small outside, and clouds go by.</summary>
sealed class Flight : Crop
{
    const float Wide = 1806, High = 472, Near = 2.2f;
    static readonly Vector2 ground = new(0, -170), sunk = new(0, -275);
    readonly Image village;
    readonly Image[] clouds;

    public Flight(SamosaGame game) : base(game, 0, Tabletop.Back + 4 + High / 2, Wide, High, Layers.Backdrop)
    {
        IsVisible = false;
        _ = new Image(this, Pictures.Sky, width: Wide) { LetsPressesThrough = true };
        village = new(this, Pictures.Village, ground.X, ground.Y, Wide) { Scale = new(Near), LetsPressesThrough = true };
        clouds = [.. new (float X, float Y, float Width)[] { (-700, 90, 260), (-150, -60, 190), (350, 130, 330), (800, 0, 220) }
            .Select(cloud => new Image(this, Garden.Cloud, cloud.X, cloud.Y, cloud.Width) { LetsPressesThrough = true })];
        _ = new Image(this, Pictures.Bunting, 255, 140, 1300) { LetsPressesThrough = true };
    }

    /// <param name="height">From 0 on the ground to 1 among the clouds.</param>
    public Motion Climb(float height, float seconds = 0.1f)
    {
        IsVisible = true;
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
        await Climb(0, 0.9f);
        _ = new Image(this, Backgrounds.SwimmingPool, 0, -Position.Y, 1920) { LetsPressesThrough = true };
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
