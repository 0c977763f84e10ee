namespace Pipkin.Games.Snacks.Waffles;

/// <summary>Seen from straight above, a waffle is a swimming pool that fills the picture. Friends swim after the finger, and eat or slurp up whatever it runs over.</summary>
sealed class Pool : Leading
{
    const int Columns = 5, Rows = 3, Enough = 14;
    const float Size = 0.62f, Highest = 330;         // or his hat would be out of sight
    static readonly Vector2 square = new(334, 313);
    readonly Thing bath;
    readonly List<(Vector2 Place, Image Food, bool IsSyrup)> left = [];
    readonly Dictionary<Character, (Vector2 Place, Image[] Ring)> swimmers = [];
    readonly Particles splashes;
    readonly HashSet<Character> busy = [];
    Character? next;
    int eaten;

    /// <param name="syrups">What they look like from here, by what they look like from the side.</param>
    public Pool(Game game, Food waffle, Dictionary<string, Picture> syrups, Spray splash)
    {
        Lake = new(game) { IsFixed = true };
        bath = new(Lake);
        _ = new Image(bath, Pictures.Pool, width: 1930);
        splashes = new(Lake, splash, order: 30);
        var layers = waffle.Children.OfType<Layer>().Where(static layer => layer.IsVisible).ToLookup(static layer => IndexOf(layer.Position));
        var strawberry = Pictures.PoolSyrup.Recoloured(Palette.Honey, Palette.Pink);
        for (var i = 0; i < Columns * Rows; i++)     // where the child has poured nothing, the lake came in
            Fill(i, layers[i].LastOrDefault() is { } layer && syrups.TryGetValue(layer.Picture.Name, out var syrup) ? syrup : strawberry, 275, isSyrup: true);
        Bit[] bits = [.. waffle.Children.OfType<Bit>().Where(static bit => bit.IsVisible)];
        foreach (var bit in bits) Float(IndexOf(bit.Position), bit.Picture);
        for (var i = 0; i < Columns * Rows; i += 2)  // and more of it drifts by
            if (bits.Length > 0 && !bits.Any(bit => IndexOf(bit.Position) == i)) Float(i, bits[i / 2 % bits.Length].Picture);

        void Float(int i, Picture look) => Fill(i, look, look.WidthIn(200), isSyrup: false);
    }

    /// <summary>In which all of it floats.</summary>
    public Thing Lake { get; }
    public override bool IsOver => eaten >= Enough || left.Count == 0;

    static int IndexOf(Vector2 onWaffle) => Math.Clamp((int)MathF.Round(onWaffle.X / 151) + 2, 0, Columns - 1) + Columns * (onWaffle.Y > 75 ? 0 : onWaffle.Y > -15 ? 1 : 2);

    void Fill(int i, Picture look, float width, bool isSyrup)
    {
        var place = square * new Vector2(i % Columns - Columns / 2, Rows / 2 - i / Columns);
        var lies = isSyrup ? place : place + 26 * new Vector2(left.Count % 3 - 1, left.Count % 2);
        left.Add((place, new(bath, look, lies.X, lies.Y, width, order: isSyrup ? 1 : 2), isSyrup));
    }

    /// <summary>Only his head and his ring are seen.</summary>
    public async Task JumpIn(Character friend, int column)
    {
        Image[] ring = [new(friend, Pictures.RingAbove, 0, -85, 490, order: -2), new(friend, Pictures.RingAboveFront, 0, -85, 490, order: 3)];
        swimmers[friend] = (new(column * square.X, 0), ring);
        friend.PutOn(Lake);
        (friend.Order, friend.IsOnItsFeet, friend.IsOnTop) = (10, false, true);
        friend.ScaleTo(Size, 0.45f);
        await friend.JumpTo(swimmers[friend].Place + new Vector2(0, 40), 200, 0.45f);
        friend.IsOnTop = false;
        Splash(friend);
        friend.Cheer();
    }

    void Splash(Character friend)
    {
        friend.Play(Effects.Splash);
        splashes.Burst(14, friend.Position - new Vector2(0, 60));
    }

    public override Vector2 Nearest(Vector2 place) => left.Count == 0 ? place : left.MinBy(one => Vector2.Distance(one.Place, place)).Place;

    protected override Vector2[] Way { get; } = [-2 * square + new Vector2(0, square.Y), new(0, 0), 2 * square - new Vector2(0, square.Y)];
    protected override Character Next(Game game) => next!;

    /// <summary>Whoever is nearer comes, if he isn't on his way already.</summary>
    protected override bool Lead(Vector2 finger)
    {
        next = swimmers.Keys.Where(friend => !busy.Contains(friend)).MinBy(friend => Vector2.Distance(friend.Place, finger));
        return next is not null && left.Exists(one => Vector2.Distance(one.Place, finger) < 0.45f * square.Y);
    }

    /// <summary>He swims there, with nobody in his way, and first takes what floats on the syrup.</summary>
    public override async Task Give(Character friend, Vector2? near)
    {
        const float seconds = 0.35f;
        await Until(() => !busy.Contains(friend));
        if (IsOver) return;
        busy.Add(friend);
        var others = swimmers.Where(one => one.Key != friend).Select(static one => one.Value.Place).ToArray();
        var meant = near ?? friend.Place;
        var next = left.OrderBy(one => others.Contains(one.Place)).ThenBy(one => Vector2.Distance(one.Place, meant)).ThenBy(static one => one.IsSyrup).First();
        left.Remove(next);
        eaten++;
        swimmers[friend] = (next.Place, swimmers[friend].Ring);
        friend.Wobble(10, seconds);
        friend.OpenMouth(seconds);
        await friend.MoveTo(next.Place.X, MathF.Min(next.Place.Y + 40, Highest), seconds, ease: Ease.InOut);
        Splash(friend);
        busy.Remove(friend);
        if (!next.IsSyrup)
        {
            await friend.Taste(next.Food);
            return;
        }
        friend.Play(Effects.Slurp);
        next.Food.ScaleTo(0, 0.4f, ease: Ease.In);
        await friend.Gulp(1);
        friend.Thank();
    }

    /// <summary>All of it is gone, and whoever swims there is seen from the side again.</summary>
    public async Task Sink()
    {
        bath.Play(Effects.Bubble, speed: 0.5f);
        foreach (var (_, ring) in swimmers.Values) foreach (var part in ring) part.IsVisible = false;
        await bath.FadeTo(0, 0.5f).AndGone();
    }
}
