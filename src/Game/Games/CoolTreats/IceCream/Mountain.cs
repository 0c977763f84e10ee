namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>
/// What the child has made has grown into a mountain, out of the top of the picture. Friends sledge down it with their mouths open, over one hump after the other, and
/// come round again.
/// </summary>
sealed class Mountain : Tasting
{
    const float Apart = 235, Deep = 165, Wide = 425, Steep = 0.5f, High = -75, Edge = 1240;
    const int Humps = 9;
    static readonly (float X, float Size)[] seats = [(-300, 0.8f), (330, 1.08f)];
    readonly IceCreamGame game;
    readonly Dictionary<Character, (Thing Sledge, Image Back)> sledges = [];
    readonly List<Thing> humps = [];                 // that nobody has swallowed
    readonly int all;

    public Mountain(IceCreamGame game)
    {
        this.game = game;
        Whole = new(game) { IsFixed = true };
        var tower = game.Tower;
        Picture[] flavours = [.. tower.Balls];
        (Layer Look, float Y)[] tops =        // sauce runs down, and the rest stands on top
            [(tower.Sauces.Last(), 60), (tower.Cream, 190), (tower.Sauces.First(), 60), (tower.Fruit, 190), (tower.Wafer, 190)];
        for (var row = 0; row < 6; row++)
            for (var i = 0; i < Humps; i++)
            {
                var x = Apart * (i - Humps / 2 + row % 2 / 2f);
                var y = Slope(x) - Deep * row;
                if (y < -700 || y > 720) continue;
                var hump = new Image(Whole, flavours[(i + 2 * row) % flavours.Length], x, y - 110, Wide, order: 2 * row);
                if (row > 0) continue;
                humps.Add(hump);
                if (tops[i % tops.Length] is ({ IsVisible: true, Picture: var look }, var high)) _ = new Image(hump, look, 0, high, look.WidthIn(300, 210), order: 1);
            }
        all = humps.Count;
        foreach (var (friend, (x, size)) in ((Character[])[game.Pipkin, game.Guest]).Zip(seats)) TakeOn(friend, x, size);
    }

    public Thing Whole { get; }
    public override bool IsOver => humps.Count == 0;
    public override Vector2 Nearest(Vector2 place) => humps.Count == 0 ? place : humps.MinBy(hump => Vector2.Distance(hump.Place, place))!.Place;

    /// <summary>Down it goes, and the next hump is gone.</summary>
    public override async Task Give(Character friend, Vector2? near)
    {
        if (IsOver) return;
        var sledge = sledges[friend].Sledge;
        var (home, size) = (sledge.Position, sledge.Scale.X);
        var hump = humps.MinBy(hump => Vector2.Distance(hump.Place, near ?? friend.Place))!;
        humps.Remove(hump);
        game.PlayNote(Effects.Whee, all - humps.Count);
        friend.OpenMouth(1);
        hump.PutOn(game);
        Alongside(friend.Swallow(hump, height: 120, seconds: 0.35f));
        sledge.ScaleTo(1.25f * size, 0.5f);
        await sledge.MoveAlong([home, Seat(home.X + 200), Seat(home.X + 420), Seat(Edge)], 0.55f, ease: Ease.In);
        game.Dust(new(800, -330));
        sledge.Scale = new(0.6f * size);
        sledge.ScaleTo(size, 0.5f);
        await sledge.MoveAlong([Seat(-Edge), Seat((home.X - Edge) / 2), home], 0.5f, ease: Ease.Out);
        sledge.Squash(0.08f);
        friend.Thank();
    }

    /// <summary>Somebody gets off.</summary>
    public void Free(Character friend, Thing onto)
    {
        friend.GetOff();
        friend.PutOn(onto);
        sledges[friend].Back.Remove();
        sledges[friend].Sledge.IsVisible = false;
    }

    static float Slope(float x) => High - Steep * x;
    static Vector2 Seat(float x) => new(x, Slope(x) + 50);

    void TakeOn(Character friend, float x, float size)
    {
        const float low = -250, wide = 440;
        var sledge = new Thing(Whole, order: 3) { Position = Seat(x), Scale = new(size), Turn = -14 };
        friend.PutOn(sledge, 0, -low);
        (friend.Scale, friend.Turn) = (Vector2.One, 0);
        sledges[friend] = (sledge, new(friend, Ware.Bowl(Palette.Red).Back, 0, low, wide, order: -3) { LetsPressesThrough = true });
        _ = new Raft(friend, Pictures.SledgeFront, low, wide);
    }
}
