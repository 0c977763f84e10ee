namespace Pipkin.Kit;

/// <summary>A clear wrapping with a bow, through which all colours are seen. It comes off at a touch.</summary>
public sealed class Present : Image
{
    /// <summary>How far below the middle of what is in it it stands, for each unit of its size.</summary>
    public const float Foot = 0.58f;
    readonly Particles stars;

    /// <param name="size">Of what is in it.</param>
    public Present(Thing parent, float x, float y, float size) : base(parent, Interface.Present, x, y + 0.18f * size, 1.3f * size, order: 2)
    {
        LetsPressesThrough = true;
        stars = new(parent, Sprays.Stars, x, y, order: 3);
    }

    public async Task Open()
    {
        Play(Effects.Present);
        stars.Burst(16);
        FadeTo(0, 0.3f);
        await ScaleTo(1.5f * Scale, 0.3f).AndGone();
    }
}
