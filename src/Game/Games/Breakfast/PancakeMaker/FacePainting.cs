namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>Who eats so greedily gets it all over his face: each mouthful paints something else on it.</summary>
sealed class FacePainting(Tasting eating) : Tasting
{
    static readonly Drawing[] looks =
        [Pictures.PaintMoustache, Pictures.PaintWhiskers, Pictures.PaintSpectacles, Pictures.PaintFlowers, Pictures.PaintNose, Pictures.PaintStripes];
    static readonly Palette[] colours = [Palette.Chocolate, Palette.White, Palette.Berry, Palette.Butter, Palette.Pink, Palette.Leaf, Palette.Orange, Palette.Plum];
    readonly Dictionary<Character, int> next = [];   // of these looks: everybody begins with another one
    readonly Dictionary<Character, Image> worn = [];

    public override bool IsOver => eating.IsOver;
    public override bool ComesInPieces => eating.ComesInPieces;
    public override Vector2 Nearest(Vector2 place) => eating.Nearest(place);

    public override async Task Give(Character friend, Vector2? near)
    {
        if (IsOver) return;
        await eating.Give(friend, near);
        next.TryAdd(friend, 3 * next.Count);
        var number = next[friend]++;
        if (worn.Remove(friend, out var old)) old.Remove();
        var look = looks[number % looks.Length].Recoloured(Palette.Plum, colours[number % colours.Length]);
        (worn[friend] = new(friend, look, width: 2 * friend.Extent.X, order: 4) { LetsPressesThrough = true }).Squash(0.3f);
        friend.Play(Effects.ButterPlop);
    }
}
