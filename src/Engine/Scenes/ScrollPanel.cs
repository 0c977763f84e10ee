namespace Pipkin.Engine;

/// <summary>A window onto things that are wider than it. The finger or the wheel pulls them along, and they glide on.</summary>
public sealed class ScrollPanel : Crop, IGrip
{
    const float Friction = 3.5f, Give = 0.35f, Slow = 300, Spring = 9, Nudge = 0.08f;
    float held, speed, lastX, start, aim;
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
    /// <summary>If it has any, it comes to rest only at whole pages, so wide.</summary>
    public float Page { get; init; }
    /// <summary>Where it comes to rest, as far as is known.</summary>
    public float Goal => Page > 0 ? aim : Offset;
    /// <summary>So fast that a finger only means to stop it.</summary>
    internal bool Rushes => !isHeld && MathF.Abs(speed) > Slow;

    public void Grab(Vector2 place) => (isHeld, speed, lastX, held, start) = (true, 0, place.X, place.X, Offset);

    public void Drag(Vector2 place)
    {
        var by = held - place.X;
        held = place.X;
        Offset += Offset < 0 || Offset > End ? by * Give : by;
    }

    public void LetGo()
    {
        if (isHeld && Page > 0 && MathF.Abs(Offset - start) > Nudge * Page) Aim(Offset > start ? MathF.Ceiling(Offset / Page) : MathF.Floor(Offset / Page));
        isHeld = false;
    }

    /// <summary>Lets it glide on by this much, as the wheel does.</summary>
    public void Push(float by)
    {
        if (Page == 0) speed += by * Friction;
        else if (MathF.Abs(Offset - aim) < Nudge * Page) Aim(aim / Page + MathF.Sign(by));     // a wheel pushes several times
    }

    /// <summary>Opens it here at once, or at the page that is nearest.</summary>
    public void Show(float offset)
    {
        offset = Math.Clamp(offset, 0, End);
        Offset = aim = Page == 0 ? offset : Page * MathF.Round(offset / Page);
    }

    void Aim(float page) => aim = Math.Clamp(page * Page, 0, End);

    protected override void Advance(float seconds)
    {
        if (isHeld)
        {
            speed = float.Lerp(speed, (lastX - held) / seconds, 0.4f);
            lastX = held;
        }
        else if (Page > 0)
        {
            // A spring that doesn't swing: quick at first, and at rest after half a second.
            var (way, slack) = (Offset - aim, MathF.Exp(-Spring * seconds));
            var push = (speed + Spring * way) * seconds;
            speed = (speed - Spring * push) * slack;
            Offset = aim + (way + push) * slack;
        }
        else
        {
            Offset += speed * seconds;
            speed *= MathF.Exp(-Friction * seconds);
            var inside = Math.Clamp(Offset, 0, End);
            if (inside != Offset) Offset = float.Lerp(Offset, inside, Ease.Follow(12 * seconds));
        }
    }

    protected override bool Shows(Vector2 local, float margin) => LetsThrough(local);
}
