namespace Pipkin.Games.Snacks.Tacos;

/// <summary>
/// Who has eaten has his teeth brushed, however large he is. The brush follows the finger, but a lettuce leaf is quicker, and hides behind the next tooth. It tickles, and
/// friends in that mouth get beards and wigs of foam.
/// </summary>
sealed class Brushing : Thing
{
    const float Stroke = 75, Near = 200, Tall = 290, Tooth = 112, Lowest = 90;
    const int Most = 26;                             // flakes of foam
    static readonly (Vector2 Place, float Width)[] wigs = [(new(0, -165), 235), (new(0, 262), 250), (new(-150, 170), 130), (new(150, 170), 130)];
    const int Teeth = 3;                             // on each side of the middle
    readonly TacosGame game;
    readonly Thing palate, lip;
    readonly Image leaf;                             // between two teeth
    readonly Dictionary<Character, int> worn;
    readonly Queue<Image> foam = [];
    readonly Particles suds;
    Vector2 last;
    float way;
    int laughs, fled;

    public Brushing(TacosGame game, Thing palate, Thing lip, Character[] friends) : base(game, 200, -1400, Layers.Controls - 2)
    {
        (this.game, this.palate, this.lip, last, LetsPressesThrough) = (game, palate, lip, Position, true);
        worn = friends.ToDictionary(static friend => friend, static _ => 0);
        for (var i = -Teeth; i <= Teeth; i++)
        {
            Grow(palate, Tooth * i, High(Tooth * i), 0);
            Grow(lip, Tooth * i, -60 - High(Tooth * i), 180);
        }
        leaf = new(palate, Vegetables.LettuceLeaf, 0.5f * Tooth, High(0) - 45, 130, order: 1) { LetsPressesThrough = true };
        suds = new(game, Sprays.Suds with { Width = (40, 110) }, order: Layers.Controls - 2);
        _ = new Image(this, Pictures.Toothbrush, 55, -Tall, 250) { LetsPressesThrough = true };
    }

    /// <summary>Where gums are, so far aside.</summary>
    static float High(float x) => -150 - 0.0003f * x * x;

    static void Grow(Thing jaw, float x, float y, float turn) =>
        new Image(jaw, Pictures.Tooth, x, y, Tooth + 6, order: -1) { Turn = turn, Scale = Vector2.Zero, LetsPressesThrough = true }.ScaleTo(1, 0.4f, ease: Ease.Back);

    protected override void Advance(float seconds)
    {
        var finger = Vector2.Max(Scene.Loop.Pointer.Place, new(-900, Lowest));       // nobody brushes tacos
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
        if (Vector2.Distance(leaf.Place, Position) < Near) Flee();
        if (worn.Keys.FirstOrDefault(friend => Vector2.Distance(friend.Place, Position) < 1.3f * Near) is { } friend) Lather(friend);
        else Drop();
        if (++laughs % 5 != 0) return;
        Play(Effects.Giggle, speed: 0.5f);
        palate.Hop(60, 0.3f);
        lip.Hop(-40, 0.3f);
    }

    /// <summary>Three teeth further, and round again.</summary>
    void Flee()
    {
        var x = Tooth * (3 * ++fled % (2 * Teeth) - Teeth + 0.5f);
        Scene.PlayNote(Effects.GlassRing, fled % 8);
        leaf.JumpTo(new(x, High(x) - 45), 90, 0.35f, turn: 360);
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
