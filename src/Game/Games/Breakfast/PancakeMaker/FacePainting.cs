namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>Who has eaten already paints: round the pancakes there is a dab of each colour, and each makes something else of a face.</summary>
sealed class FacePainting : Tasting
{
    static readonly Drawing[] looks =
        [Pictures.PaintMoustache, Pictures.PaintWhiskers, Pictures.PaintSpectacles, Pictures.PaintFlowers, Pictures.PaintNose, Pictures.PaintStripes];
    static readonly Palette[] colours = [Palette.Chocolate, Palette.White, Palette.Berry, Palette.Butter, Palette.Pink, Palette.Leaf, Palette.Orange, Palette.Plum];
    readonly Dictionary<Image, Palette> dabs = [];
    readonly Dictionary<Character, int> next = [];   // of these looks: everybody begins with another one
    readonly Dictionary<Character, Image> worn = [];

    public FacePainting(Thing plate)
    {
        foreach (var (i, colour) in colours.Index())
        {
            var (x, y) = MathF.SinCos((i - 3.5f) * 0.5f);              // along the front of the rim
            var dab = new Image(plate, Pictures.Dab.Recoloured(Palette.Plum, colour), 300 * x, -50 - 112 * y, 92, order: 1) { Scale = Vector2.Zero };
            dab.ScaleTo(1, 0.4f, delay: 0.08f * i, ease: Ease.Back);
            dabs.Add(dab, colour);
        }
    }

    public override bool IsOver => dabs.Count == 0;

    public override Vector2 Nearest(Vector2 place) => dabs.Keys.Select(static dab => dab.Place).OrderBy(dab => Vector2.Distance(dab, place)).Append(place).First();

    /// <summary>It tickles.</summary>
    public override async Task Give(Character friend, Vector2? near)
    {
        if (IsOver) return;
        var dab = dabs.Keys.MinBy(dab => Vector2.Distance(dab.Place, near ?? friend.Place))!;
        next.TryAdd(friend, 3 * next.Count);
        var look = looks[next[friend]++ % looks.Length].Recoloured(Palette.Plum, dabs[dab]);
        dabs.Remove(dab);
        dab.PutOn(friend);
        await dab.JumpTo(Vector2.Zero, 130, 0.35f, turn: 360).AndGone();
        friend.Play(Effects.ButterPlop);
        if (worn.Remove(friend, out var old)) old.Remove();
        (worn[friend] = new(friend, look, width: 2 * friend.Extent.X, order: 4) { LetsPressesThrough = true }).Squash(0.3f);
        friend.Cheer();
        await friend.Wobble(8, 0.5f);
    }
}
