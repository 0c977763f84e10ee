using SkiaSharp;
namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>Over all that was laid before it, but for the round light of a shining snout. Each lamp that goes on makes it paler.</summary>
sealed class Night : Thing
{
    const float Near = 360, Far = 900;               // all is seen, and nothing any more
    static readonly SKColor dark = new(36, 24, 92, 100), warm = new(255, 232, 150, 85);
    static readonly SKPaint paint = new()
    {
        Shader = SKShader.CreateRadialGradient(default, Far, [warm, warm.WithAlpha(0), dark.WithAlpha(0), dark], [0, Near / Far, Near / Far, 1], SKShaderTileMode.Clamp),
    };
    readonly Thing light;
    readonly Image[] lamps;
    int lit;

    public Night(Thing parent, Thing light) : base(parent, order: 1)
    {
        (this.light, Opacity, LetsPressesThrough) = (light, 0, true);
        lamps = [.. Enumerable.Range(0, 4).Select(i => new Image(parent, Pictures.Lamp, -530 + 240 * i, 490, 120, order: 1) { LetsPressesThrough = true })];
    }

    /// <summary>Click!</summary>
    public void Fall()
    {
        Play(Effects.Switch);
        FadeTo(1, 0.25f);
    }

    public void LightLamp()
    {
        var lamp = lamps[lit++];
        Play(Effects.Switch);
        Scene.PlayNote(Effects.GlassRing, lit);
        lamp.Picture = Pictures.Lamp.Recoloured(Palette.Steel, Palette.Butter);
        lamp.Wobble();
        new Image(lamp, Interface.Glow, 0, -35, 420, order: -1) { LetsPressesThrough = true, Opacity = 0 }.FadeTo(0.45f, 0.3f);
        FadeTo(1 - (float)lit / lamps.Length, 0.4f);
    }

    /// <summary>How little is seen there.</summary>
    public float At(Vector2 place) => Opacity * Math.Clamp((Vector2.Distance(place, light.Place) - Near) / (Far - Near), 0, 1);

    protected override void Advance(float seconds) => Position = Parent!.ToLocal(light.Place);

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        painter.Enter(world);
        paint.Color = SKColors.White.WithAlpha((byte)(255 * opacity));
        painter.Canvas.DrawRect(-2000, -1200, 4000, 2400, paint);
    }
}

/// <summary>Somebody looks out of the dark, and blinks. In the light it was only a jar.</summary>
sealed class Eyes(Night night, Article jar) : Image(night.Parent!, Pictures.Eyes, width: 76, order: 1)
{
    const float Awake = 3, Asleep = 2;

    protected override void Advance(float seconds)
    {
        var time = (Scene.Clock.Now + 960 + jar.Position.X) % (Awake + Asleep);
        (Position, Scale) = (jar.Position, new(1, Math.Clamp(10 * MathF.Min(MathF.Min(time, Awake - time), MathF.Abs(time - Awake / 2)), 0, 1)));
        Opacity = jar.Parent == Parent ? 8 * night.At(Place) - 5 : 0;
    }
}
