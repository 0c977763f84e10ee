namespace Pipkin.Games.Snacks.Samosa;

/// <summary>They make a plane of whatever has them, with coloured smoke for the loops.</summary>
sealed class Wings : Image
{
    readonly Trail trail;

    public Wings(Item plane, Palette colour) : this(plane, colour, plane.Width + 130) { }

    /// <param name="width">From tip to tip.</param>
    public Wings(Thing plane, Palette colour, float width) : base(plane, Pictures.Wings.Recoloured(Palette.Red, colour), 0, 0, width, order: -1) => trail = new(plane, colour);

    public bool Smoke { set => trail.IsOn = value; }

    /// <summary>Who has landed needs neither.</summary>
    public void ComeOff()
    {
        trail.Remove();
        Remove();
    }
}
