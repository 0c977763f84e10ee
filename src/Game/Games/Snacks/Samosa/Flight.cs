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

    /// <summary>From 0 on the ground to 1 among the clouds.</summary>
    public float Height
    {
        get;
        set
        {
            (field, IsVisible) = (value, true);
            (village.Scale, village.Position) = (new(float.Lerp(Near, 1, value)), Vector2.Lerp(ground, sunk, value));
        }
    }

    /// <summary>Oh! It falls a little way, and catches itself.</summary>
    public async Task Sag()
    {
        Play(Effects.Whee);
        village.ScaleTo(1.5f, 0.35f, ease: Ease.In);
        await village.MoveTo(ground, 0.35f, ease: Ease.In);
        village.ScaleTo(1, 1.2f);
        await village.MoveTo(sunk, 1.2f);
    }

    /// <summary>Down again, but not where it stood.</summary>
    public async Task Land()
    {
        Play(Effects.Whee);
        village.ScaleTo(Near, 0.9f, ease: Ease.In);
        await village.MoveTo(ground, 0.9f, ease: Ease.In);
        village.IsVisible = false;
        _ = new Image(this, Backgrounds.SwimmingPool, 0, -Position.Y, 1920) { LetsPressesThrough = true };
    }

    /// <summary>Into a curve: the world outside tilts.</summary>
    public void Bank() => village.Wobble(3, 1.6f);

    protected override void Advance(float seconds)
    {
        foreach (var cloud in clouds)                // the larger, the nearer, and the faster
        {
            var x = cloud.Position.X - 0.5f * cloud.Width * seconds;
            cloud.Position = cloud.Position with { X = x < -Wide / 2 - cloud.Width ? Wide / 2 + cloud.Width : x };
        }
    }
}
