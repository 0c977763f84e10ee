namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>The sky above the sea: colours rise in it as in a glass, and a slice of fruit is its sun.</summary>
sealed class EveningSky : Thing
{
    const float Horizon = 144, Step = 70;
    readonly Thing air;
    readonly Image sun, beach;
    int colours;

    public EveningSky(Game game) : base(game, order: Layers.Backdrop)
    {
        air = new(this);
        sun = new(this, Interface.Glow, 170, 250, 190, order: 1) { IsVisible = false, LetsPressesThrough = true };
        beach = new(this, Pictures.Beach, width: 1920, order: 2) { IsFixed = true };
    }

    /// <summary>Another stripe rises out of the sea, behind those that are there.</summary>
    public async Task Colour(Palette colour)
    {
        var band = new Image(air, Pictures.SkyBand.Recoloured(Palette.Sky, colour), width: 1920, order: -++colours) { IsFixed = true };
        band.Position = new(0, Horizon - band.Height / 2);
        await band.MoveTo(0, band.Position.Y + colours * Step, 1.2f, ease: Ease.Back);
    }

    /// <summary>What hangs on the glass hangs in the sky too.</summary>
    public void Hang(Picture slice)
    {
        (sun.Picture, sun.IsVisible, sun.Scale) = (slice, true, Vector2.Zero);
        sun.ScaleTo(1, 0.6f, ease: Ease.Back);
    }

    /// <summary>Plop, into the sea.</summary>
    public async Task GoDown()
    {
        Alongside(beach.TintTo(Palette.Shell.Light, 2.5f));
        Alongside(sun.TurnTo(-200, 2.5f));
        await sun.MoveTo(sun.Position.X, Horizon - 20, 2.5f, ease: Ease.In);
        Scene.Speaker.Play(Effects.Splash);
    }
}
