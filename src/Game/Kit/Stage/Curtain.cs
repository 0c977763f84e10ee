namespace Pipkin.Kit;

/// <summary>Hides a table while it is changed into the next one: each room has a way of its own.</summary>
public abstract class Curtain : Thing
{
    const float Seconds = 0.5f;
    readonly Sound closing;
    float shut = 1, goal = 1;

    protected Curtain(Thing screen, Sound closing) : base(screen, order: Layers.Curtain) => (this.closing, IsOnTop) = (closing, true);      // also of what still pours

    public async Task Close()
    {
        await Until(() => !IsVisible || !LetsPressesThrough);      // who is quick may be done before it is up
        (IsVisible, LetsPressesThrough, goal) = (true, false, 1);
        Play(closing, 0.5f);
        await Until(() => shut == 1);
    }

    public async Task Open()
    {
        if (!IsVisible) return;
        (LetsPressesThrough, goal) = (true, 0);      // who is quick begins while it still opens
        await Until(() => shut == 0);
        IsVisible = false;
    }

    /// <summary>So much of the screen is covered, from 0 to 1.</summary>
    protected abstract void Cover(float part, bool isOpening);

    protected override void Advance(float seconds)
    {
        if (!IsVisible) return;
        shut = shut < goal ? MathF.Min(goal, shut + seconds / Seconds) : MathF.Max(goal, shut - seconds / Seconds);
        Cover(Ease.InOut(shut), isOpening: goal == 0);
    }
}

/// <summary>Two wings, which meet in the middle.</summary>
/// <param name="top">What hangs above them.</param>
sealed class Wings : Curtain
{
    const float Half = 480, Away = 1500;
    readonly Image left, right;
    readonly Image? top;

    public Wings(Thing screen, Picture leftWing, Picture rightWing, Picture? top = null) : base(screen, Effects.WhooshIn)
    {
        (left, right) = (new(this, leftWing, -Half, width: 1000), new(this, rightWing, Half, width: 1000));
        if (top is not null) this.top = new(this, top, 0, 420, 1920);
    }

    protected override void Cover(float part, bool isOpening)
    {
        var x = float.Lerp(Away, Half, part);
        (left.Position, right.Position) = (new(-x, 0), new(x, 0));
        top?.Position = new(0, float.Lerp(700, 420, part));
    }
}

/// <summary>One great thing that comes from one side, and goes to that or another one.</summary>
sealed class Sheet(Thing screen, Sound closing, Picture picture, float width, Vector2 from, Vector2 to) : Curtain(screen, closing)
{
    Image? sheet;

    /// <summary>How high it is when it covers all.</summary>
    public float Rests { get; init; }
    /// <summary>How far it goes to and fro on its way.</summary>
    public float Sway { get; init; }

    protected override void Cover(float part, bool isOpening)
    {
        sheet ??= new(this, picture, width: width);
        sheet.Position = (1 - part) * (isOpening ? to : from) + new Vector2(Sway * MathF.Sin(3 * MathF.PI * part), Rests);
    }
}

/// <summary>Clouds, balloons or whatever else is round and soft: they swell, one after the other, until nothing else is seen.</summary>
sealed class Swelling : Curtain
{
    const int Columns = 6, Rows = 4;
    readonly Image[] puffs;

    public Swelling(Thing screen, params Picture[] pictures) : base(screen, Effects.Squeak) => puffs = [.. Enumerable.Range(0, Columns * Rows).Select(i =>
        new Image(this, pictures[i % pictures.Length], 400 * (i % Columns - 2.5f) + 90 * (i / Columns % 2), 330 * (i / Columns - 1.5f), 700))];

    protected override void Cover(float part, bool isOpening)
    {
        const float late = 0.5f;
        for (var i = 0; i < puffs.Length; i++) puffs[i].Scale = new(Math.Clamp((part - late * (i * 7 % puffs.Length) / puffs.Length) / (1 - late), 0, 1));
    }
}
