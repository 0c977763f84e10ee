namespace Pipkin.Kit;

/// <summary>A kind of bowl, pan or glass: how it is drawn, and what it looks like when a liquid fills it.</summary>
public sealed record Ware(Picture Back, Picture Front, Drawing? Fill = null)
{
    public static readonly Ware BowlTeal = new(Vessels.BowlTealBack, Vessels.BowlTealFront, Vessels.BowlFill);
    public static readonly Ware BowlRed = new(Vessels.BowlRedBack, Vessels.BowlRedFront, Vessels.BowlFill);
    public static readonly Ware BowlYellow = new(Vessels.BowlYellowBack, Vessels.BowlYellowFront, Vessels.BowlFill);
    public static readonly Ware BowlGlass = new(Vessels.BowlGlassBack, Vessels.BowlGlassFront, Vessels.BowlFill) { Floor = 0.24f };     // one sees what lies on it
    public static readonly Ware SmallBowlCoral = Small(Vessels.SmallBowlCoralBack, Vessels.SmallBowlCoralFront);
    public static readonly Ware SmallBowlTeal = Small(Vessels.SmallBowlTealBack, Vessels.SmallBowlTealFront);
    public static readonly Ware SmallBowlYellow = Small(Vessels.SmallBowlYellowBack, Vessels.SmallBowlYellowFront);
    public static readonly Ware SmallBowlWhite = Small(Vessels.SmallBowlWhiteBack, Vessels.SmallBowlWhiteFront);
    public static readonly Ware SoupBowl = new(Vessels.SoupBowlBack, Vessels.SoupBowlFront, Vessels.SoupBowlFill) { Surface = (0, 0.054f, 0.67f), Bottom = 0.13f, Rest = 0 };
    public static readonly Ware SaladBowl = new(Vessels.SaladBowlBack, Vessels.SaladBowlFront) { Surface = (0, 0.07f, 0.8f) };
    public static readonly Ware Colander = new(Vessels.ColanderBack, Vessels.ColanderFront) { Surface = (0, 0.114f, 0.7f) };
    public static readonly Ware Basket = new(Vessels.BasketBack, Vessels.BasketFront);
    public static readonly Ware Pot = new(Vessels.PotBack, Vessels.PotFront, Vessels.PotFill) { Surface = (0, 0.09f, 0.64f) };
    public static readonly Ware Saucepan = new(Vessels.SaucepanBack, Vessels.SaucepanFront, Vessels.SaucepanFill) { Surface = (-0.158f, 0.084f, 0.52f) };
    public static readonly Ware FryingPan = new(Vessels.FryingPanBack, Vessels.FryingPanFront, Vessels.FryingPanFill) { Surface = (-0.15f, 0.03f, 0.5f) };
    public static readonly Ware Wok = new(Vessels.WokBack, Vessels.WokFront, Vessels.WokFill) { Surface = (-0.11f, 0.01f, 0.5f) };
    public static readonly Ware PaellaPan = new(Mains.PaellaPan, Mains.PaellaPanFront) { Surface = (0, 0.017f, 0.68f) };
    public static readonly Ware Glass = new(Vessels.GlassBack, Vessels.GlassFront, Vessels.GlassFill) { Surface = (0, 0.258f, 0.75f), Bottom = 0.52f, Narrow = 0.82f, Rest = 0 };
    public static readonly Ware ShakeGlass = new(Vessels.ShakeGlassBack, Vessels.ShakeGlassFront, Vessels.ShakeGlassFill)
        { Surface = (0, 0.46f, 0.81f), Bottom = 0.37f, Narrow = 0.36f, Rest = 0 };

    /// <summary>What it looks like when it is empty.</summary>
    public Picture Whole => new Collage(Back.Name, Back, Front);

    /// <summary>The middle of the surface when it is full, from the picture's middle, and how wide it is: parts of the picture's width.</summary>
    public (float X, float Y, float Width) Surface { get; init; } = (0, 0.14f, 0.765f);

    /// <summary>How far below its middle its floor lies, a part of its width: in a deep one things lie there until something poured in lifts them.</summary>
    public float? Floor { get; init; }
    /// <summary>How far below its middle the first drop lies, a part of its width.</summary>
    public float Bottom { get; init; } = 0.32f;
    /// <summary>How wide what fills it is at its bottom, a part of its surface.</summary>
    public float Narrow { get; init; } = 0.75f;
    /// <summary>How full it stays however much is drunk: over the rim of a bowl one sees only what stands high.</summary>
    public float Rest { get; init; } = 0.65f;
    /// <summary>The point of its rim that it pours from, as parts of its half-size.</summary>
    public (float X, float Y) Spout { get; init; } = (0.85f, 0.6f);

    /// <summary>On which side its handle is: -1 for the left, 1 for the right, 0 if it has none or two.</summary>
    public int Handle { get => field == 0 ? -MathF.Sign(Surface.X) : field; init; }

    /// <summary>A mixing bowl of another colour.</summary>
    public static Ware Bowl(Palette colour) => BowlTeal.Recoloured(Palette.Teal, colour);

    /// <summary>A pot or pan in another enamel.</summary>
    public Ware In(Palette enamel) => Recoloured(Palette.Coral, enamel);

    /// <summary>As it belongs to the room where this is.</summary>
    internal Ware In(Thing place) => ((Game)place.Scene).Kitchen.Enamel is { } enamel ? In(enamel) : this;

    Ware Recoloured(Palette from, Palette to) => this with { Back = ((Drawing)Back).Recoloured(from, to), Front = ((Drawing)Front).Recoloured(from, to) };

    /// <summary>What a game mixes in, if not in a bowl like all others: only its front is drawn, with the rim where theirs is.</summary>
    public static Ware Bowl(Palette inside, Picture front) => Bowl(inside) with { Front = front };

    /// <summary>What a game fries in, if not in a pan like all others: its middle is that of its pictures, as it has no long handle.</summary>
    public static Ware Pan(Picture back, Picture front) => FryingPan with { Back = back, Front = front, Surface = FryingPan.Surface with { X = 0 } };

    /// <summary>A small bowl of a game's own: only its front is drawn, with the rim where all small bowls have it.</summary>
    public static Ware Small(Palette inside, Picture front) => Small(Vessels.SmallBowlTealBack.Recoloured(Palette.Teal, inside), front);

    static Ware Small(Picture back, Picture front) => new(back, front, Vessels.SmallBowlFill) { Surface = (0, 0.1f, 0.75f) };
}
