using SkiaSharp;
namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>The sky above the sea: colours rise in it as in a glass, and a slice of fruit is its sun.</summary>
sealed class EveningSky : Thing
{
    const float Horizon = 144, Sun = 165;
    static readonly SKColor dusk = new(0xFFFFE6DC);  // paler than in the sky, so that a palm stays green
    readonly Thing air;
    readonly Image day, sun, beach;
    readonly List<Image> bands = [];

    public EveningSky(Thing wall) : base(wall)
    {
        air = new(this);
        day = new(air, Pictures.Sky, width: 1920, order: -10) { IsFixed = true };      // before the backdrop, which can't grow dark
        sun = new(this, Interface.Glow, -25, 320, order: 1) { IsVisible = false, LetsPressesThrough = true };
        _ = new Image(sun, Pictures.SunRays, width: 1.45f * Sun, order: -1) { LetsPressesThrough = true };
        beach = new(this, Pictures.Beach, width: 1920, order: 2) { IsFixed = true };
        _ = new Image(this, Pictures.BeachEdge, 0, -508, 1920, order: 3) { IsFixed = true };       // it keeps its colour in the evening
    }

    /// <summary>Another stripe rises out of the sea behind those that are there. After the third they make room.</summary>
    public void Take(Palette colour)
    {
        var band = new Image(air, Pictures.SkyBand.Recoloured(Palette.Sky, colour), width: 1920, order: -bands.Count) { IsFixed = true };
        band.Position = new(0, Horizon - band.Height / 2);
        bands.Add(band);
        var step = bands.Count > 3 ? 62 : 98;
        for (var i = 0; i < bands.Count; i++) bands[i].MoveTo(0, Horizon - band.Height / 2 + (i + 1) * step, 1.2f);
    }

    /// <summary>The slice on the glass is the sun out there, too. Tells where.</summary>
    public Vector2 Shine(Picture slice)
    {
        (sun.Picture, sun.Width, sun.IsVisible, sun.Scale) = (slice, slice.WidthIn(Sun), true, Vector2.Zero);
        sun.ScaleTo(1, 0.6f, ease: Ease.Back);
        return sun.Place;
    }

    public async Task GoDown(float seconds)
    {
        Light(Palette.Pink.Light, dusk, seconds);
        sun.TurnTo(sun.Turn - 90 * seconds, seconds);
        await sun.MoveTo(sun.Position.X, Horizon - 140, seconds, ease: Ease.In);
        Play(Effects.Splash);
    }

    public async Task Bow()
    {
        Light(SKColors.White, SKColors.White, seconds: 0.3f);
        await sun.MoveTo(sun.Position.X, Horizon + 60, 0.3f, ease: Ease.Back);
        sun.Squash(0.3f, 0.3f);
    }

    /// <summary>Somebody drinks the evening: only so many of its colours are left, and the others sink into the sea.</summary>
    public void Keep(int colours)
    {
        foreach (var band in bands.Skip(colours)) band.MoveTo(0, Horizon - band.Height / 2, 1);
    }

    /// <summary>Up comes the sun out of the sea, and how large it is!</summary>
    public async Task Dawn()
    {
        Light(SKColors.White, SKColors.White, seconds: 1);
        Play(Effects.Whee);
        (sun.Position, sun.Scale) = (new(0, Horizon - 330), new(3.3f));
        sun.TurnTo(sun.Turn + 180, 1);
        await sun.MoveTo(0, Horizon + 115, 1, ease: Ease.Back);
    }

    void Light(SKColor sky, SKColor ground, float seconds)
    {
        foreach (var thing in (Image[])[day, .. bands]) thing.TintTo(sky, seconds);
        beach.TintTo(ground, seconds);
    }
}
