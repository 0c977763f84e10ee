namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>What has been poured into a glass: each juice stays a stripe of its own. After the third they move together.</summary>
public sealed class Stripes : Thing
{
    const float High = 258, Bottom = -169, Flare = 22, Narrow = 100;      // of the liquid in the glass, as it is drawn
    readonly float unit;
    readonly Image surface;
    readonly List<Stripe> stripes = [];
    float share = 1 / 3f;

    public Stripes(Vessel glass) : base(glass.Inside)
    {
        unit = glass.Width / 320;
        surface = new(this, Pictures.StripeSurface, order: 200) { IsVisible = false };
    }

    public const int Most = 5;
    public int Count => stripes.Count(static stripe => stripe.IsFull);
    /// <summary>How high the glass is filled.</summary>
    public float Surface => surface.IsVisible ? surface.Position.Y : Bottom * unit;

    public async Task Add(Palette colour)
    {
        var stripe = new Stripe(this, colour, 320 * unit, stripes.Count);
        stripes.Add(stripe);
        (surface.Picture, surface.IsVisible) = (Pictures.StripeSurface.Recoloured(Palette.Sky, colour), true);
        await Until(() => stripe.IsFull);
    }

    protected override void Advance(float seconds)
    {
        share = float.Lerp(share, stripes.Count > 3 ? 1f / Most : 1 / 3f, 1 - MathF.Exp(-6 * seconds));
        var level = 0f;
        foreach (var stripe in stripes)
        {
            Lay(stripe.Floor, level);
            level += share * stripe.Part;
            stripe.RiseTo((Bottom + 226.5f + High * level) / 453);
        }
        Lay(surface, level);
    }

    void Lay(Image disc, float level)
    {
        disc.Width = 2 * (Narrow + Flare * level) * unit;
        disc.Position = new(0, (Bottom + High * level) * unit);
    }

    /// <summary>One colour between its floor and that of the next.</summary>
    sealed class Stripe : Thing
    {
        const float Seconds = 0.7f;
        readonly Image body;

        public Stripe(Stripes glass, Palette colour, float width, int number) : base(glass, order: -number)
        {
            body = new(this, Pictures.Stripe.Recoloured(Palette.Sky, colour), width: width) { Fill = 0, FillFrom = FillFrom.Bottom };
            Floor = new(glass, Pictures.StripeFloor.Recoloured(Palette.Sky, colour), order: number) { IsVisible = number > 0 };
        }

        public Image Floor { get; }
        public float Part { get; private set; }
        public bool IsFull => Part == 1;

        public void RiseTo(float fill) => body.Fill = fill;
        protected override void Advance(float seconds) => Part = MathF.Min(1, Part + seconds / Seconds);
    }
}
