using SkiaSharp;
namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>The sky above the sea: colours rise in it as in a glass, and a slice of fruit is its sun.</summary>
sealed class EveningSky : Thing
{
    const float Horizon = 144;
    static readonly SKColor dusk = new(0xFFFFE6DC);  // paler than in the sky, so that a palm stays green
    readonly Thing air;
    readonly Image day, sun, periscope, parasol, beach;
    readonly List<Image> bands = [];

    public EveningSky(Game game) : base(game, order: Layers.Backdrop)
    {
        air = new(this);
        day = new(air, Pictures.Sky, width: 1920, order: -10) { IsFixed = true };      // before the backdrop, which can't grow dark
        (sun, periscope, parasol) = (Far(280, 220), Far(290, Horizon - 10), Far(0, 300));
        beach = new(this, Pictures.Beach, width: 1920, order: 2) { IsFixed = true };
        _ = new Image(this, Pictures.BeachEdge, 0, -508, 1920, order: 3) { IsFixed = true };       // it keeps its colour in the evening

        Image Far(float x, float y) => new(this, Interface.Glow, x, y, order: 1) { IsVisible = false, LetsPressesThrough = true };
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

    /// <summary>What the glass gets is seen out there, too: a slice is the sun, a straw looks out of the sea, and an umbrella sails on the wind. Tells where.</summary>
    public Vector2 Show(Picture garnish, Trimming kind)
    {
        var (thing, room) = kind switch { Trimming.Slice => (sun, 210), Trimming.Straw => (periscope, 250), _ => (parasol, 130) };
        (thing.Picture, thing.Width, thing.IsVisible, thing.Scale) = (garnish, garnish.WidthIn(room), true, Vector2.Zero);
        thing.ScaleTo(1, 0.6f, ease: Ease.Back);
        return thing.Place;
    }

    protected override void Advance(float seconds)
    {
        var (sin, cos) = MathF.SinCos(0.6f * Scene.Clock.Now);
        periscope.Position = new(290 + 130 * sin, periscope.Position.Y);
        (parasol.Position, parasol.Turn) = (new(40 - 150 * cos, 290 + 25 * sin), 14 * cos);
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
        Light(SKColors.White, SKColors.White, seconds: 0.4f);
        await sun.MoveTo(sun.Position.X, Horizon + 60, 0.4f, ease: Ease.Back);
        await sun.Squash(0.3f, 0.5f);
    }

    /// <summary>Somebody drinks the evening: only so many of its colours are left, and the others sink into the sea.</summary>
    public void Keep(int colours)
    {
        foreach (var band in bands.Skip(colours)) band.MoveTo(0, Horizon - band.Height / 2, 1);
    }

    /// <summary>Up comes the sun, out of the empty glass, and how large it is!</summary>
    public async Task Dawn()
    {
        Light(SKColors.White, SKColors.White, seconds: 1);
        Play(Effects.Whee);
        sun.PutOn(Parent!, 0, -100);
        (sun.Order, sun.Scale) = (Layers.Friends - 1, Vector2.Zero);
        sun.TurnTo(sun.Turn + 180, 1);
        sun.ScaleTo(3, 1);
        _ = new Image(sun, Interface.Glow, width: 2.2f * sun.Width, order: -1);
        await sun.MoveTo(0, 200, 1, ease: Ease.Back);
    }

    void Light(SKColor sky, SKColor ground, float seconds)
    {
        foreach (var thing in (Image[])[day, .. bands]) thing.TintTo(sky, seconds);
        beach.TintTo(ground, seconds);
    }
}
