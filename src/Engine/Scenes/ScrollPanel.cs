namespace Pipkin.Engine;

/// <summary>A window onto things that are wider than it. The finger or the wheel pulls them along, and they glide on.</summary>
public sealed class ScrollPanel : Crop, IGrip
{
    const float Friction = 3.5f, Give = 0.35f, Slow = 300;
    float held, speed, lastX;
    bool isHeld;

    public ScrollPanel(Thing parent, float x, float y, float width, float height, int order = 0) : base(parent, x, y, width, height, order)
    {
        IsFixed = true;
        Content = new(this) { IsFixed = true };
        Offset = 0;
    }

    /// <summary>What is scrolled; its x 0 to Length fill the panel from the left.</summary>
    public Thing Content { get; }
    public float Length { get; set; }
    /// <summary>How far it is scrolled, from 0 to its end.</summary>
    public float Offset
    {
        get;
        set
        {
            field = value;
            Content.Position = new(-Size.X / 2 - value, 0);
        }
    }
    public float End => MathF.Max(0, Length - Size.X);
    /// <summary>So fast that a finger only means to stop it.</summary>
    internal bool Rushes => !isHeld && MathF.Abs(speed) > Slow;

    public void Grab(Vector2 place) => (isHeld, speed, lastX, held) = (true, 0, place.X, place.X);

    public void Drag(Vector2 place)
    {
        var by = held - place.X;
        held = place.X;
        Offset += Offset < 0 || Offset > End ? by * Give : by;
    }

    public void LetGo() => isHeld = false;

    /// <summary>Lets it glide on by this much, as the wheel does.</summary>
    public void Push(float by) => speed += by * Friction;

    protected override void Advance(float seconds)
    {
        if (isHeld)
        {
            if (seconds > 0) speed = float.Lerp(speed, (lastX - held) / seconds, 0.4f);
            lastX = held;
        }
        else
        {
            Offset += speed * seconds;
            speed *= MathF.Exp(-Friction * seconds);
            var inside = Math.Clamp(Offset, 0, End);
            if (inside != Offset) Offset = float.Lerp(Offset, inside, 1 - MathF.Exp(-12 * seconds));
        }
    }

    protected override bool Shows(Vector2 local, float margin) => LetsThrough(local);
}
