namespace Pipkin.Games.Meals.PokeBowl;

/// <summary>Seen from near a hippo is mostly mouth. The child is in it, and looks out between his teeth: all that is good lies on his tongue.</summary>
sealed class Jaws : Thing
{
    const float Wide = 2000, Away = 900;
    static readonly Vector2 open = new(0, 290);
    static readonly TrayLook tongue = new(Pictures.LowerJaw, Wide, new(0, -380), new(0, -380 - Away), 165, [.. TrayLook.Row(4, 215, -60, 62), .. TrayLook.Row(4, 235, -60, -92)])
        { Noise = Effects.Splash };
    readonly Image palate;
    int mouthfuls;

    public Jaws(Panel panel) : base(panel, order: Layers.Controls - 2)
    {
        palate = new(this, Pictures.UpperJaw, open.X, open.Y + Away, Wide) { IsFixed = true, LetsPressesThrough = true };
        Tongue = new(panel, PokeBowlGame.Toppings, tongue);
    }

    public Tray Tongue { get; }

    /// <summary>He comes up just where the child is.</summary>
    public void Open() => palate.MoveTo(open, 0.4f, ease: Ease.Back);

    public void Close()
    {
        Tongue.Close();
        palate.MoveTo(open + new Vector2(0, Away), 0.3f, ease: Ease.In);
    }

    /// <summary>It tickles, more each time, and he can hardly keep his mouth open.</summary>
    public void Giggle()
    {
        var by = 18 * MathF.Min(++mouthfuls, 6);
        palate.Hop(-by, 0.4f);
        Tongue.SquashDown(0.03f, 0.4f);
        if (mouthfuls % 3 == 0) Play(Effects.Giggle, speed: 0.6f);
    }
}
