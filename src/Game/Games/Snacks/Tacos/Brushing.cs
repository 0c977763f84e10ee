namespace Pipkin.Games.Snacks.Tacos;

/// <summary>Who has eaten has his teeth brushed, however large he is. The brush follows the finger, it tickles, and friends in that mouth get beards and wigs of foam.</summary>
sealed class Brushing : Thing
{
    const float Stroke = 75, Near = 150, Tall = 380;
    const int Most = 26;                             // flakes of foam
    static readonly (Vector2 Place, float Width)[] wigs = [(new(0, -165), 235), (new(0, 262), 250), (new(-150, 170), 130), (new(150, 170), 130)];
    static readonly float[] teeth = [-285, -120, 45, 210];
    readonly TacosGame game;
    readonly Thing palate, lip;
    readonly Dictionary<Character, int> worn;
    readonly Image[] dirt;
    readonly Queue<Image> foam = [];
    readonly Particles suds;
    Vector2 last;
    float way;
    int laughs;

    public Brushing(TacosGame game, Thing palate, Thing lip, Character[] friends) : base(game, 200, -1400, Layers.Controls - 2)
    {
        (this.game, this.palate, this.lip, last, LetsPressesThrough) = (game, palate, lip, Position, true);
        worn = friends.ToDictionary(static friend => friend, static _ => 0);
        dirt = [.. teeth.SelectMany(x => new[] { Grow(palate, x, -150 - 0.0003f * x * x, 0), Grow(lip, x, 105 + 0.0003f * x * x, 180) })];
        suds = new(game, Sprays.Suds with { Width = (40, 110) }, order: Layers.Controls - 2);
        _ = new Image(this, Pictures.Toothbrush, 75, -Tall, 330) { LetsPressesThrough = true };
    }

    /// <summary>And what sticks on it.</summary>
    static Image Grow(Thing jaw, float x, float y, float turn)
    {
        var tooth = new Image(jaw, Pictures.Tooth, x, y, 158, order: -1) { Turn = turn, Scale = Vector2.Zero, LetsPressesThrough = true };
        tooth.ScaleTo(1, 0.4f, ease: Ease.Back);
        return new(tooth, Pictures.Leftovers, width: 158) { LetsPressesThrough = true };
    }

    protected override void Advance(float seconds)
    {
        var finger = Scene.Loop.Pointer.Place;
        Position = Vector2.Lerp(Position, finger, Ease.Follow(14 * seconds));
        Turn = float.Lerp(Turn, -0.02f * Position.X, Ease.Follow(8 * seconds));
        way += Vector2.Distance(Position, last);
        last = Position;
        if (way < Stroke) return;
        way = 0;
        Scrub();
    }

    void Scrub()
    {
        Play(Effects.Shuffle, 0.6f, speed: 1.5f);
        suds.Burst(3, suds.ToLocal(Position));
        foreach (var spot in dirt.Where(spot => spot.Opacity > 0 && Vector2.Distance(spot.Place, Position) < Near)) Clean(spot);
        if (worn.Keys.FirstOrDefault(friend => Vector2.Distance(friend.Place, Position) < 1.3f * Near) is { } friend) Lather(friend);
        else Drop();
        if (++laughs % 5 != 0) return;
        Play(Effects.Giggle, speed: 0.5f);
        palate.Hop(60, 0.3f);
        lip.Hop(-40, 0.3f);
    }

    void Clean(Image spot)
    {
        spot.Opacity -= 0.5f;
        if (spot.Opacity > 0) return;
        Scene.PlayNote(Effects.GlassRing, dirt.Count(static spot => spot.Opacity <= 0));
        game.Celebration.Burst(spot.Place, 10);
        if (dirt.Any(static spot => spot.Opacity > 0)) return;
        Play(Effects.Win);                           // what a smile
        foreach (var tooth in dirt.Select(static spot => spot.Parent!)) tooth.Hop(40, 0.5f);
    }

    /// <summary>A beard first, then a wig, and never a face full.</summary>
    void Lather(Character friend)
    {
        if (worn[friend] == wigs.Length) return;
        var (place, width) = wigs[worn[friend]++];
        new Image(friend, Pictures.Foam, place.X, place.Y, width, order: 7) { Scale = Vector2.Zero, LetsPressesThrough = true }.ScaleTo(1, 0.3f, ease: Ease.Back);
        friend.Cheer();
    }

    /// <summary>It sticks wherever the brush has been last.</summary>
    void Drop()
    {
        var flake = foam.Count < Most ? new Image(game, Pictures.Foam, width: 130 + 50 * (laughs % 3), order: Layers.Friends + 1) { LetsPressesThrough = true } : foam.Dequeue();
        (flake.Position, flake.Scale) = (Position, new(0.2f));
        flake.ScaleTo(1, 0.3f, ease: Ease.Back);
        foam.Enqueue(flake);
    }
}
