namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>On the sails the wind blows whatever is left of the syrup into everybody's face: each ride paints something else on it.</summary>
sealed class FacePainting
{
    static readonly Drawing[] looks =
        [Pictures.PaintMoustache, Pictures.PaintWhiskers, Pictures.PaintSpectacles, Pictures.PaintFlowers, Pictures.PaintNose, Pictures.PaintStripes];
    static readonly Palette[] colours = [Palette.Chocolate, Palette.White, Palette.Berry, Palette.Butter, Palette.Pink, Palette.Leaf, Palette.Orange, Palette.Plum];
    readonly Dictionary<Character, int> next = [];   // of these looks: everybody begins with another one
    readonly Dictionary<Character, Image> worn = [];

    public void Paint(Character friend)
    {
        next.TryAdd(friend, 3 * next.Count);
        var number = next[friend]++;
        if (worn.Remove(friend, out var old)) old.Remove();
        var look = looks[number % looks.Length].Recoloured(Palette.Plum, colours[number % colours.Length]);
        (worn[friend] = new(friend, look, width: 2 * friend.Extent.X, order: 4) { LetsPressesThrough = true }).Squash(0.3f);
        friend.Play(Effects.ButterPlop);
    }
}
