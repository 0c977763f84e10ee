namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>Hangs over the cupcake and winds cream onto it, coil by coil: each is smaller than the one below.</summary>
sealed class PipingBag : Image
{
    public const int Most = 3;                       // coils
    public const float Round = 0.5f;                 // seconds for one
    const int Corners = 12;
    const float Wide = 190, Away = 900;

    public PipingBag(Panel panel) : base(panel, Look(Palette.Pink), width: Wide, order: Layers.Controls) => IsVisible = false;

    /// <summary>How many it has wound.</summary>
    public int Coils { get; private set; }
    /// <summary>Of its cream.</summary>
    public Palette Colour { get; private set; } = Palette.Pink;

    /// <summary>What it looks like with this in it: on a tray, say.</summary>
    public static Picture Look(Palette colour) => Vessels.PipingBagPink.Recoloured(Palette.Pink, colour);

    /// <summary>Full of this, it comes down to where a swirl begins.</summary>
    /// <param name="foot">A place of the scene.</param>
    public async Task Come(Palette colour, Vector2 foot)
    {
        var place = Above(foot);
        (Colour, Picture, Coils) = (colour, Look(colour), 0);
        if (!IsVisible) (IsVisible, Position) = (true, place + new Vector2(0, Away));
        Scene.Speaker.Play(Effects.WhooshIn);
        await MoveTo(place, 0.35f, ease: Ease.Back);
    }

    public async Task Go()
    {
        if (!IsVisible) return;
        Scene.Speaker.Play(Effects.WhooshOut);
        await MoveTo(Position + new Vector2(0, Away), 0.3f, ease: Ease.In);
        IsVisible = false;
    }

    /// <summary>Once round. True if that was the tip.</summary>
    /// <param name="swirl">Grows from its foot.</param>
    public async Task<bool> Wind(Image swirl)
    {
        var from = Coils++;
        Scene.Speaker.Play(Effects.SqueezeBottle, speed: 1 + 0.15f * from);
        Alongside(this.Squash(-0.12f, Round));
        Alongside(swirl.FillTo((float)Coils / Most, Round, ease: Ease.Linear));
        await MoveAlong([.. Enumerable.Range(1, Corners).Select(i => Above(swirl.ToScene(OnSwirl((from + (float)i / Corners) / Most))))], Round, ease: Ease.Linear);
        return Coils == Most;

        Vector2 OnSwirl(float up)
        {
            var (y, x) = MathF.SinCos(up * Most * MathF.Tau);
            return new(0.36f * swirl.Width * (1 - up) * x, swirl.Height * (up - 0.5f) + 0.1f * swirl.Height * (1 - up) * y);
        }
    }

    Vector2 Above(Vector2 place) => Parent!.ToLocal(place) + new Vector2(0, 0.48f * Height);
}
