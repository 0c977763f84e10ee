namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>Runs towards the pane of glass, one place at a time.</summary>
sealed class Belt : Crop
{
    const float Apart = 240, Arrow = Apart / 2, Wide = 1010, High = 70;
    const int Arrows = 12;
    readonly Image arrows;

    public Belt(Thing parent) : base(parent, -455, -352, Wide, High) => arrows = new(this,
        new Collage("arrows", new(Arrows * Arrow, High), [.. TrayLook.Row(Arrows, Arrow).Select(static place => (Pictures.Chevron, place.X, 0f, 100f))]), width: Arrows * Arrow);

    /// <summary>How far from the first place this one is.</summary>
    public static float PlaceOf(int number) => -Apart * number;

    public void Run()
    {
        arrows.Position = new(arrows.Position.X % Apart - Apart / 2, 0);
        arrows.SlideTo(Apart / 2, 0.35f);
    }
}
