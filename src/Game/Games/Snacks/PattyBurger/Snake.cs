namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>
/// Charmed like a snake, the burger rises out of a hat. All its layers follow the finger, one after the other. Whoever it comes near to snaps one, and is gone: where is
/// he now? It is magic: the less is left of it, the larger that is.
/// </summary>
sealed class Snake : Thing
{
    const float Wide = 470, Long = 80, Near = 330;   // each layer; from one to the next at most; from a mouth
    const float Least = 290;                         // so high it always stands
    internal const float Brim = -330;
    static readonly Vector2 calm = new(0, 235);
    readonly Character[] friends;
    readonly Thing hat;
    readonly List<Image> layers;
    readonly HashSet<Character> busy = [];
    readonly Picture[] looks;
    Vector2 head = new(0, Brim);
    Vector2? finger, lure;                           // a mouth that is open

    public Snake(Game game, Stack burger, params Character[] friends) : base(game, order: Layers.Friends - 1)
    {
        (this.friends, IsFixed) = (friends, true);
        hat = new(this, 0, Brim, order: 1);
        _ = new Image(this, Pictures.TopHatBack, 0, Brim - 180, 560, order: -1) { LetsPressesThrough = true };
        _ = new Image(hat, Pictures.TopHatFront, 0, -180, 560) { LetsPressesThrough = true };
        layers = [.. burger.Layers.Where(static layer => layer.IsVisible)];
        looks = [.. layers.Select(static layer => layer.Picture)];
        foreach (var layer in layers)
        {
            layer.PutOn(this, 0, Brim - 100);
            (layer.Scale, layer.Turn) = (new(Wide / layer.Width), 0);
        }
    }

    float Swollen => 1 + 0.07f * (looks.Length - layers.Count);

    /// <summary>Its head is the last.</summary>
    Image Break()
    {
        var layer = layers[Math.Max(0, layers.Count - 2)];
        layers.Remove(layer);
        foreach (var other in layers) other.ScaleTo(Swollen * Wide / other.Width, 0.4f, ease: Ease.Back);
        return layer;
    }

    /// <summary>Who has eaten it takes its place.</summary>
    public void Become(Character friend) => _ = new Neck(this, friend, friend == friends[0] ? -1 : 1, looks[..^1]);

    /// <summary>Where a part of what rises there lies, and how it is turned.</summary>
    /// <param name="upright">So much of its length it goes straight up before it bends.</param>
    /// <param name="part">From 0 at its foot to 1 at its head.</param>
    internal static (Vector2 Place, float Turn) Bend(Vector2 way, float upright, float part)
    {
        var bend = new Vector2(0, upright * way.Length());
        var along = (1 - part) * bend + part * (way - bend);
        return (2 * part * (1 - part) * bend + part * part * way, float.RadiansToDegrees(MathF.Atan2(along.Y, along.X)) - 90);
    }

    protected override void Advance(float seconds)
    {
        var now = Scene.Clock.Now;
        var goal = finger ?? lure ?? calm + new Vector2(230 * MathF.Sin(1.5f * now), 35 * MathF.Sin(3 * now));
        head = Vector2.Lerp(head, goal with { Y = MathF.Max(goal.Y, Brim + Least) }, Ease.Follow(6 * seconds));
        var foot = new Vector2(0, Brim + 30);
        var way = head - foot;
        way *= MathF.Min(1, Swollen * Long * layers.Count / MathF.Max(1, way.Length()));
        foreach (var (i, layer) in layers.Index())
        {
            var part = (i + 0.5f) / layers.Count;
            (var place, layer.Turn) = Bend(way, 0.75f, part);
            var wave = 26 * part * MathF.Sin(4 * now - 0.7f * i);
            layer.Position = Vector2.Lerp(layer.Position, foot + place + new Vector2(wave, 0), Ease.Follow((16 - 0.6f * i) * seconds));
        }
    }

    /// <summary>The finger leads it to whoever looks out somewhere. Who is touched, to him it comes.</summary>
    public sealed class Charming(Snake snake) : Leading
    {
        Character next = snake.friends[0];

        public override bool IsOver => snake.layers.Count == 0;
        public override Vector2 Nearest(Vector2 place) => snake.head;
        protected override Vector2[] Way => [snake.head, snake.head + new Vector2(0, 60), snake.friends[^1].Mouth];
        protected override Character Next(Game game) => next;
        protected override void Rest() => snake.finger = null;

        protected override bool Lead(Vector2 finger)
        {
            snake.finger = finger;
            if (snake.friends.Where(friend => !snake.busy.Contains(friend)).MinBy(friend => Vector2.Distance(friend.Mouth, finger)) is not { } near) return false;
            next = near;
            return Vector2.Distance(near.Mouth, finger) < Near && Vector2.Distance(near.Mouth, snake.head) < Near;
        }

        public override async Task Give(Character friend, Vector2? near)
        {
            if (IsOver) return;
            snake.busy.Add(friend);
            snake.lure = friend.Mouth;
            friend.OpenMouth(0.5f);
            snake.Play(Effects.Whistle, 0.6f, speed: 1.3f);
            await After(0.15f);
            if (!IsOver) await friend.Taste(snake.Break());
            snake.lure = null;
            snake.busy.Remove(friend);
        }
    }
}
