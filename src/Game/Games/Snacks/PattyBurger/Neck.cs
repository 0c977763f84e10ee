namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>Whoever has eaten a snake is one: his head sits on a neck of burger, dances out of the hat, and snaps at the finger wherever that is.</summary>
sealed class Neck : Thing
{
    const int Parts = 13;
    const float Wide = 250, Long = 62, Size = 0.8f, Chin = 150 * Size;           // from one part to the next at most
    readonly Character head;
    readonly int side;
    readonly Image[] parts;
    Vector2 chin;
    float grown;                                     // from 0 to 1

    /// <param name="side">-1 is left in the hat.</param>
    /// <param name="layers">What he has eaten, from below.</param>
    public Neck(Thing hat, Character head, int side, IReadOnlyList<Picture> layers) : base(hat, 165 * side, Snake.Brim - 25)
    {
        (this.head, this.side) = (head, side);
        parts = [.. Enumerable.Range(0, Parts).Select(i => new Image(this, layers[i % layers.Count], width: Wide, order: i))];
        head.PutOn(this, 0, 0);
        (head.IsOnItsFeet, head.IsVisible, head.Scale, head.Order) = (false, true, new(Size), Parts);
        Advance(0);
    }

    protected override void Advance(float seconds)
    {
        const float least = 230, near = 190;         // over the brim; how far either of them keeps from the finger
        const float beside = 440;                    // what is served there
        var (now, pointer) = (Scene.Clock.Now + side, Scene.Loop.Pointer);
        var goal = pointer.IsDown ? ToLocal(pointer.Place) + new Vector2(near * side, -Chin) : new(470 * side + 35 * MathF.Sin(1.7f * now), 400 + 70 * MathF.Sin(3.4f * now));
        grown = MathF.Min(1, grown + 2 * seconds);
        chin = Vector2.Lerp(chin, new(side * MathF.Max(beside, side * goal.X), MathF.Max(goal.Y, least)), Ease.Follow(7 * seconds));
        var way = chin * MathF.Min(grown, Parts * Long / MathF.Max(1, chin.Length()));
        foreach (var (i, layer) in parts.Index())
        {
            var part = (i + 0.5f) / Parts;
            var (place, turn) = Snake.Bend(way, 0.12f, part);
            (layer.Position, layer.Turn) = (place + new Vector2(20 * part * (1 - part) * MathF.Sin(5 * now - 9 * part), 0), turn);
        }
        (head.Position, head.Turn) = (way + new Vector2(0, Chin), Math.Clamp(0.03f * way.X, -15, 15));
    }
}
