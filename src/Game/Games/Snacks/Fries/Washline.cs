namespace Pipkin.Games.Snacks.Fries;

/// <summary>Three potatoes hang on it to dry, as other people's socks do.</summary>
sealed class Washline : Item
{
    static readonly (float X, float Y)[] places = [(-205, 98), (0, 82), (205, 98)];
    readonly Places free;

    public Washline(Panel panel) : base(panel, Pictures.Washline, 10, 226, 700)
    {
        (HasShadow, free) = (false, new(this, places));
        _ = new Around(this, 90, new(320, 130), order: -1);
        foreach (var (x, y) in places) _ = new Image(this, Pictures.Peg, x, y + 76, 34, order: 9) { LetsPressesThrough = true };
    }

    /// <summary>They have hung there since the last table.</summary>
    /// <param name="looks">What becomes of them.</param>
    public Food[] Holds(Picture potato, params Picture[] looks) =>
        [.. places.Select(place => new Food(this, potato, place.X, place.Y, 195) { Looks = looks, IsLoose = true, HasShadow = false })];

    public async Task Hang(Food potato)
    {
        potato.HasShadow = false;
        await free.Lay(potato, scale: 0.9f);
        Play(Effects.Pop);
        new Particles(potato, Sprays.Dripping(Interface.WaterDrop), y: -60).Burst(6);
        potato.Wobble(12, 1);
    }
}
