namespace Pipkin.Games.Meals.Salad;

/// <summary>What grows in this bed is a dressing. As long as a finger stays on it it gets longer, until its blossom hangs over the tulip and runs out.</summary>
sealed class Sprout : Thing
{
    const float Bud = 1.25f, Room = 250, Pace = 4;                // the last: parts of its length a second
    readonly Band stalk;
    readonly Image leaves, blossom;
    readonly Vector2 bend, end;
    float part, goal;

    /// <param name="end">Where it hangs in the end.</param>
    public Sprout(Panel panel, Ingredient ingredient, Palette colour, float x, float y, Vector2 end) : base(panel, x, y, order: 3)
    {
        (Ingredient, Colour, this.end) = (ingredient, colour, end - Position);
        bend = new(0.65f * this.end.X, 0.6f * this.end.Y);           // below all faces
        stalk = new(this, Palette.Leaf, 34) { Taper = (1.2f, 0.7f), LetsPressesThrough = true };
        leaves = new(this, Vegetables.BasilLeaf, width: 95) { Turn = -70 * MathF.Sign(end.X), LetsPressesThrough = true };
        blossom = new(this, ingredient.Packet, width: ingredient.Packet.WidthIn(Room), order: 2);
        Stretch(0);
    }

    public Ingredient Ingredient { get; }
    public Palette Colour { get; }
    /// <summary>Out of which it rains.</summary>
    public Vector2 Mouth => blossom.Place;

    /// <summary>So far it is pulled up by the finger that stays on it.</summary>
    public void Grow(float part) => goal = MathF.Max(goal, part);

    /// <summary>As far as it goes, and over it tips.</summary>
    public async Task Blossom()
    {
        goal = 1;
        Play(Effects.Whee, volume: 0.6f, speed: 0.9f + end.Y / 2500);
        await Until(() => part == 1);
        blossom.TurnTo(130 * MathF.Sign(Position.X), 0.25f, ease: Ease.Back);
        await After(0.05f);
    }

    /// <summary>It has given all, and only nods.</summary>
    public void Nod()
    {
        if (Ingredient.Emptied is { } emptied) blossom.Picture = emptied;
        blossom.TurnTo(60 * MathF.Sign(Position.X), 0.5f, ease: Ease.Back);
    }

    /// <summary>Back into the earth.</summary>
    public void Wither() => goal = -0.3f;

    // Each piece of a curve is one, too.
    void Stretch(float part)
    {
        var over = Vector2.Lerp(bend, end, part);
        var tip = Vector2.Lerp(part * bend, over, part) + new Vector2(0, 60);
        stalk.Lie(default, part * bend + new Vector2(0, 30), tip);
        (blossom.Position, blossom.Scale) = (tip, new(float.Lerp(Bud, 1, MathF.Max(0, part))));
        leaves.Position = new(-45 * MathF.Sign(end.X), 20);
        IsVisible = part > -0.25f;
    }

    protected override void Advance(float seconds)
    {
        Turn = 2 * MathF.Sin(2 * Scene.Clock.Now + Position.X);
        if (part == goal) return;
        part += Math.Clamp(goal - part, -Pace * seconds, Pace * seconds);
        Stretch(part);
    }
}
