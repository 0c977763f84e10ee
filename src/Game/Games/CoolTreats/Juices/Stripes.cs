/*
 * Draws the juices in a glass as bands on top of each other, and tells how many are full or left.
 * Add appends a stripe and waits while its own Advance raises Part; the outer Advance sums up
 * these parts to place floors, bodies and surface. The vertical scale of the parent stands for
 * what is still undrunk, and decides which stripes show.
 */
namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>What has been poured into a glass: each juice stays a stripe of its own. After the third they move together.</summary>
public sealed class Stripes : Thing
{
    const float High = 252, Bottom = -169, Flare = 22, Narrow = 100;      // of the liquid in the glass, as it is drawn
    readonly float unit;
    readonly Drawing floor, top;
    readonly Image surface;
    readonly List<Stripe> stripes = [];
    float share = 1 / 3f;

    public Stripes(Vessel glass, bool isThick) : base(glass.Inside)
    {
        unit = glass.Width / 320;
        (floor, top) = isThick ? (Pictures.Swirl, Pictures.Froth) : (Pictures.StripeFloor, Pictures.StripeSurface);
        surface = new(this, top, order: 200) { IsVisible = false };
    }

    public const int Most = 5;
    public int Count => stripes.Count(static stripe => stripe.IsFull);
    /// <summary>From the lowest.</summary>
    public IEnumerable<Palette> Colours => stripes.Select(static stripe => stripe.Colour);
    /// <summary>How many of them haven't been drunk.</summary>
    public int Left => (int)MathF.Ceiling(Parent!.Scale.Y * stripes.Count);
    /// <summary>Of what lies on top.</summary>
    public Palette Colour => stripes[Math.Max(0, Left - 1)].Colour;
    /// <summary>How high the glass is filled.</summary>
    public float Surface => surface.IsVisible ? surface.Position.Y : Bottom * unit;

    public async Task Add(Palette colour)
    {
        var stripe = new Stripe(this, colour, 320 * unit, stripes.Count);
        stripes.Add(stripe);
        surface.IsVisible = true;
        await Until(() => stripe.IsFull);
    }

    protected override void Advance(float seconds)
    {
        // Up to three stripes take a third each. With four the target is 0.25, with five 0.2, and
        // share glides there, so the older ones shrink while the new one rises.
        share = float.Lerp(share, 1f / Math.Max(3, stripes.Count), Ease.Follow(6 * seconds));
        var level = 0f;
        foreach (var stripe in stripes)
        {
            Lay(stripe.Floor, level);
            stripe.Floor.IsVisible = level > 0 && level < Parent!.Scale.Y;
            level += share * stripe.Part;
            // By now level includes this stripe, so the body is filled up to its own top: 57.5 /
            // 453 = 0.13 at level 0, and 309.5 / 453 = 0.68 at level 1.
            stripe.RiseTo((Bottom + 226.5f + High * level) / 453);
        }
        Lay(surface, level);
        // With three stripes and a parent scaled to 0.5, Left is 1.5 rounded up, 2: the third is
        // hidden, and the second gives the surface its picture.
        for (var i = 0; i < stripes.Count; i++) stripes[i].IsVisible = i < Left;
        if (Left > 0) surface.Picture = stripes[Left - 1].Surface;
    }

    void Lay(Image disc, float level)
    {
        disc.Width = 2 * (Narrow + Flare * level) * unit;
        disc.Position = new(0, (Bottom + High * level) * unit);
    }

    /// <summary>One colour between its floor and that of the next.</summary>
    sealed class Stripe : Thing
    {
        const float Seconds = 0.38f;
        readonly Image body;

        /// <summary>
        /// Bodies are filled from the bottom, behind the stripes below them too. The negative order
        /// keeps lower ones in front, so that only the part above them is seen.
        /// </summary>
        public Stripe(Stripes glass, Palette colour, float width, int number) : base(glass, order: -number)
        {
            Colour = colour;
            body = new(this, Pictures.Stripe.Recoloured(Palette.Sky, colour), width: width) { Fill = 0, FillFrom = FillFrom.Bottom };
            Surface = glass.top.Recoloured(Palette.Sky, colour);
            Floor = new(glass, glass.floor.Recoloured(Palette.Sky, colour), order: number);
        }

        public Palette Colour { get; }
        public Image Floor { get; }
        public Picture Surface { get; }
        public float Part { get; private set; }
        /// <summary>
        /// Comparing exactly works because Advance caps Part at 1.
        /// </summary>
        public bool IsFull => Part == 1;

        public void RiseTo(float fill) => body.Fill = fill;
        protected override void Advance(float seconds) => Part = MathF.Min(1, Part + seconds / Seconds);
    }
}
