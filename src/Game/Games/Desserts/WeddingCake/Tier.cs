namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>One storey of the cake: a sponge that is covered with cream.</summary>
public sealed class Tier : Item
{
    const float Radius = 0.46f, Flat = 0.4f, Floor = -0.145f, Ceiling = 0.155f;
    readonly Image cream;

    public Tier(Thing parent, float x, float y, float width, int order = 1) : base(parent, Sweets.CakeSpongePlain, x, y, width, order) =>
        cream = new(this, Pictures.Cream, width: 1.1f * width) { IsVisible = false, LetsPressesThrough = true };

    /// <summary>What it is covered with.</summary>
    public Palette Colour { get; private set; } = Palette.White;
    /// <summary>The middle of its top.</summary>
    public Vector2 Top => new(0, Ceiling * Width);
    /// <summary>Where the middle of a tier is that stands on this one.</summary>
    public Vector2 Under(Tier upper) => Top - new Vector2(0, Floor * upper.Width);

    /// <summary>A place round it: 0 degrees is in front, 90 at the right.</summary>
    /// <param name="height">From its foot, 0, to its top, 1.</param>
    public Vector2 Round(float degrees, float height, float radius = 1)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        return new Vector2(sin * radius * Radius, float.Lerp(Floor, Ceiling, height) - cos * radius * Radius * Flat) * Width;
    }

    /// <summary>Cream is rubbed on at this place of the scene.</summary>
    public void Spread(Palette colour, Vector2 place)
    {
        var fresh = Children.OfType<Smear>().FirstOrDefault();
        if (fresh?.Children.OfType<Image>().First().Picture != Of(colour))
        {
            fresh?.Remove();
            fresh = new(this, thickness: 0.3f * Width, order: 1);
            _ = new Image(fresh, Of(colour), width: cream.Width);
            Play(Effects.SqueezeBottle);
        }
        fresh.Touch(place);
    }

    /// <summary>That was enough: it is smooth all round.</summary>
    public async Task Smooth(Palette colour)
    {
        (Colour, cream.Picture, cream.IsVisible, cream.Opacity) = (colour, Of(colour), true, 0);
        Play(Effects.ButterPlop);
        Squash(0.06f);
        cream.FadeTo(1, 0.3f);
        await After(0.3f);
        foreach (var fresh in Children.OfType<Smear>().ToArray()) fresh.Remove();
    }

    /// <summary>A dollop lands on top, and runs down on all sides.</summary>
    public async Task RunOver(TrayChoice dollop, Palette colour)
    {
        Colour = colour;
        (await dollop.FlyTo(this, Top, 0.5f * Width, order: 4)).Remove();
        Play(Effects.ButterPlop);
        Squash(0.12f);
        var fresh = new Image(this, Of(colour), width: cream.Width, order: 1) { FillFrom = FillFrom.Top, Fill = 0.2f, LetsPressesThrough = true };
        await fresh.FillTo(1, 0.6f);
        (cream.Picture, cream.IsVisible) = (fresh.Picture, true);
        fresh.Remove();
    }

    static Drawing Of(Palette colour) => Pictures.Cream.Recoloured(Palette.White, colour);
}
