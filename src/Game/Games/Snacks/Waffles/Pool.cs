namespace Pipkin.Games.Snacks.Waffles;

/// <summary>
/// Seen from straight above, a waffle is a swimming pool that fills the picture. Friends swim after the finger, and eat whatever it runs over: fruit, syrup, and the ground.
/// There the lake comes in, until the whole pool goes down.
/// </summary>
sealed class Pool : Leading
{
    const int Columns = 5, Rows = 3, Enough = 10, Middle = 7;
    const float Size = 0.62f, Highest = 330;         // or his hat would be out of sight
    static readonly Vector2 square = new(334, 313);
    readonly Image water;
    readonly Thing bath;
    readonly List<(Vector2 Place, Image Syrup, Image? Floating)> left = [];
    readonly Dictionary<Character, (Vector2 Place, Image[] Ring)> swimmers = [];
    readonly Particles splashes;
    readonly HashSet<Character> busy = [];
    Character? next;
    int eaten;

    /// <param name="syrups">Their colours, by what they look like from the side.</param>
    public Pool(Game game, Food waffle, Dictionary<string, Palette> syrups, Spray splash)
    {
        Lake = new(game, order: 1) { IsFixed = true };
        water = new(Lake, Pictures.PoolLake, width: 1930);
        bath = new(Lake);
        _ = new Image(bath, Pictures.Pool, width: 1930);
        splashes = new(Lake, splash, order: 30);
        var layers = waffle.Children.OfType<Layer>().Where(static layer => layer.IsVisible).ToLookup(static layer => IndexOf(layer.Position));
        Bit[] bits = [.. waffle.Children.OfType<Bit>().Where(static bit => bit.IsVisible)];
        var floating = bits.ToLookup(static bit => IndexOf(bit.Position), static bit => bit.Picture);
        for (var i = 0; i < Columns * Rows; i++)
        {
            // Where the child has poured nothing, the lake came in.
            var colour = layers[i].LastOrDefault() is { } layer && syrups.TryGetValue(layer.Picture.Name, out var syrup) ? syrup : Palette.Pink;
            var place = square * new Vector2(i % Columns - Columns / 2, Rows / 2 - i / Columns);
            // What the child has put there, and more of it drifts by.
            var look = floating[i].LastOrDefault() ?? (i == Middle ? Pictures.PoolButter : i % 2 == 0 && bits.Length > 0 ? bits[i / 2 % bits.Length].Picture : null);
            left.Add((place, new(bath, (i % 2 == 0 ? Pictures.PoolSyrup : Pictures.PoolSyrup2).Recoloured(Palette.Honey, colour), place.X, place.Y, 374, order: 1),
                look is null ? null : new(bath, look, place.X + 18 * (i % 3 - 1), place.Y + 12, look == Pictures.PoolButter ? 330 : look.WidthIn(235), order: 3)));
        }
    }

    /// <summary>In which all of it floats.</summary>
    public Thing Lake { get; }
    public override bool IsOver => eaten >= Enough || left.Count == 0;

    static int IndexOf(Vector2 onWaffle) => Math.Clamp((int)MathF.Round(onWaffle.X / 151) + 2, 0, Columns - 1) + Columns * (onWaffle.Y > 75 ? 0 : onWaffle.Y > -15 ? 1 : 2);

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

    /// <summary>He swims there, with nobody in his way, and nothing is left but a hole.</summary>
    public override async Task Give(Character friend, Vector2? near)
    {
        const float seconds = 0.35f;
        await Until(() => !busy.Contains(friend));
        if (IsOver) return;
        busy.Add(friend);
        var others = swimmers.Where(one => one.Key != friend).Select(static one => one.Value.Place).ToArray();
        var meant = near ?? friend.Place;
        var next = left.OrderBy(one => others.Contains(one.Place)).ThenBy(one => Vector2.Distance(one.Place, meant)).First();
        left.Remove(next);
        eaten++;
        swimmers[friend] = (next.Place, swimmers[friend].Ring);
        friend.Wobble(10, seconds);
        friend.OpenMouth(seconds);
        await friend.MoveTo(next.Place.X, MathF.Min(next.Place.Y + 40, Highest), seconds, ease: Ease.InOut);
        Splash(friend);
        busy.Remove(friend);
        Alongside(Open(next.Place));
        next.Syrup.ScaleTo(0, 0.3f, ease: Ease.In);
        if (next.Floating is { } food)
        {
            await friend.Taste(food);
            return;
        }
        friend.Play(Effects.Slurp);
        await friend.Gulp(1);
        friend.Thank();
    }

    /// <summary>Through the ground: up comes the lake.</summary>
    async Task Open(Vector2 place)
    {
        bath.Play(Effects.BiteCrunchy);
        bath.Squash(0.015f);
        splashes.Burst(10, place);
        await new Image(bath, Pictures.PoolHole, place.X, place.Y, 330, order: 2).PopUp();
    }

    /// <summary>So many holes are too many. Whoever swims there is seen from the side again.</summary>
    public async Task Sink()
    {
        bath.Play(Effects.Bubble, speed: 0.5f);
        bath.TurnTo(-7, 0.7f, ease: Ease.In);
        bath.ScaleTo(0.7f, 0.7f, ease: Ease.In);
        await bath.FadeTo(0, 0.7f, ease: Ease.In).AndGone();
        Alongside(water.FadeTo(0, 0.3f).AndGone());
        foreach (var (_, ring) in swimmers.Values) foreach (var part in ring) part.IsVisible = false;
    }
}
