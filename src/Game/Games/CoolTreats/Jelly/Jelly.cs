using System.Collections.Concurrent;
namespace Pipkin.Games.CoolTreats.Jelly;

/// <summary>Stands on its foot and trembles. A poke runs once round it, and out it wobbles as somebody else.</summary>
sealed partial class Jelly : Thing
{
    const float High = 660, Low = 0.65f, Trip = 0.5f;
    static readonly ConcurrentDictionary<Twin, Vector2[]> outlines = [];

    readonly Vector2[] points = new Vector2[Outline.Count];
    readonly Thing face;
    readonly Image features;
    readonly Image[] fruit;
    readonly Twin born;
    readonly List<float> bites = [];                 // how far aside of its middle they are
    Vector2[] before, after;
    Spring shape = new(1), lean = new(0), height = new(1);
    float dent, dentLeft, tall = 1;                  // as high as it wants to be
    Vector2? grip;                                   // where a finger holds it

    public Jelly(Thing parent, float x, float y, Twin born) : base(parent, x, y)
    {
        this.born = born;
        before = after = OutlineOf(born);
        face = new(this, order: 1);
        features = new(face, born.Features, width: 500) { Scale = new(born.Face), LetsPressesThrough = true };
        fruit = [.. new (Picture Look, float X, float Y)[] { (Sweets.Strawberry, -112, 98), (Sweets.KiwiSlice, 0, 68), (Sweets.Raspberry, 112, 100) }
            .Select(one => new Image(face, one.Look, one.X, one.Y, 124) { Opacity = 0.9f, IsVisible = false, LetsPressesThrough = true })];
        IsVisible = false;
    }

    static Vector2[] OutlineOf(Twin twin) => outlines.GetOrAdd(twin, Outline.Of);

    public override (Vector2 Low, Vector2 High)? Hull =>
        (new(points.Min(static point => point.X), 0), new(points.Max(static point => point.X), points.Max(static point => point.Y)));

    public Palette Colour { get; private set; } = Palette.Berry;

    /// <summary>It is there, of this colour.</summary>
    public void Set(Palette colour)
    {
        (Colour, IsVisible) = (colour, true);
        features.Picture = born.Features.Recoloured(Palette.Berry, colour);
        Advance(0);                                  // it may be drawn at once
    }

    /// <summary>Whether some swims in it that it was made with.</summary>
    internal bool HasFruit
    {
        init
        {
            foreach (var piece in fruit) piece.IsVisible = value;
        }
    }

    /// <summary>Springs up from the table.</summary>
    public void Rise()
    {
        height.Value = 0.3f;
        Play(Effects.Boing);
    }

    /// <summary>The finger sinks in, the dent runs round, and out comes this one.</summary>
    public async Task Become(Twin twin, Vector2 finger)
    {
        var at = ToLocal(finger);
        Play(Effects.Bubble, speed: 0.6f);
        lean.Speed += at.X > 0 ? -900 : 900;
        tall = Low;                                  // it ducks, and is itself until the dent has been all round
        (dent, dentLeft) = (Enumerable.Range(0, points.Length).MinBy(i => Vector2.DistanceSquared(points[i], at)), Trip);
        await After(Trip);
        before = [.. before.Zip(after, (from, to) => Vector2.Lerp(from, to, shape.Value))];
        (after, shape.Value, shape.Speed) = (OutlineOf(twin), 0, 0);
        tall = 1;
        bites.Clear();
        Play(Effects.Boing, speed: 1.2f);
        features.Scale = new(0.7f);
        features.Picture = twin.Features.Recoloured(Palette.Berry, Colour);
        features.ScaleTo(twin.Face, 0.35f, ease: Ease.Back);
        Play(twin.Noise, delay: 0.2f);
    }

    public void Shudder()
    {
        (lean.Speed, height.Speed) = (2600, -4);
        Play(Effects.Shudder);
    }

    /// <summary>That tickles, and this much of its size is left. Its top is bitten there.</summary>
    public Image GiveSpoonful(float left, float bite = 0)
    {
        const float top = 380;
        bites.Add(bite);
        height.Speed -= 5;
        lean.Speed += 700;
        ScaleTo(left, 0.4f, ease: Ease.Back);
        Play(Effects.Giggle, speed: 1.8f - 0.8f * left);
        return new(Parent!, Sweets.JellyDomeRed.Recoloured(Palette.Berry, Colour), Position.X + left * bite, Position.Y + left * top, 170, order: 2);
    }

    /// <summary>It sticks to a finger that stays, sways and stretches after it, and springs back.</summary>
    Vector2 Pulled()
    {
        var pointer = Scene.Loop.Pointer;
        grip = pointer.IsDown && (grip is not null || Covers(pointer.Place)) ? grip ?? pointer.Place : null;
        return grip is { } held ? Vector2.Clamp(pointer.Place - held, new(-220, -200), new(220, 200)) : default;
    }

    protected override void Advance(float seconds)
    {
        var way = Pulled();
        (lean.Aim, height.Aim) = (way.X, tall + way.Y / High);
        shape.Pull(260, 9, seconds);
        lean.Pull(190, 4, seconds);
        height.Pull(210, 6, seconds);
        dentLeft = MathF.Max(0, dentLeft - seconds);
        dent += seconds / Trip * Outline.Count;
        var breath = MathF.Sin(Scene.Clock.Now * 2.6f);
        for (var i = 0; i < points.Length; i++)
        {
            var point = Vector2.Lerp(before[i], after[i], shape.Value);
            var off = MathF.Abs(i - dent % Outline.Count);
            off = MathF.Min(off, Outline.Count - off) / 11;
            if (dentLeft > 0 && off < 3) point = Vector2.Lerp(point, new(0, -240), 0.2f * MathF.Exp(-off * off));
            point.Y += Missing(point.X);
            points[i] = Bend(point, breath);
        }
        face.Scale = new(Width, height.Value);
        features.Position = new Vector2(Bend(new(0, -High / 2), breath).X / Width, High / 2);
        features.Turn = -float.RadiansToDegrees(MathF.Atan(1.2f * lean.Value / High));
    }

    // So much has been bitten off its top there, with the marks of teeth.
    float Missing(float x)
    {
        const float size = 125;
        const int teeth = 4;
        var deepest = 0f;
        foreach (var bite in bites)
        {
            var turn = MathF.Acos(Math.Clamp((x - bite) / size, -1, 1));
            deepest = MathF.Max(deepest, size * MathF.Sin(turn) * (0.82f + 0.18f * MathF.Abs(MathF.Sin(teeth * turn))));
        }
        return deepest;
    }

    // What is pressed down gets wider.
    float Width => 1.25f - 0.25f * height.Value;

    // The higher, the further it sways.
    Vector2 Bend(Vector2 point, float breath)
    {
        var up = -point.Y / High;
        return new(point.X * Width + (lean.Value + 5 * breath) * up * up, -point.Y * (height.Value + 0.008f * breath));
    }

    protected override bool Shows(Vector2 local, float margin)
    {
        using var path = Path();
        return path.Contains(local.X, -local.Y);
    }
}
