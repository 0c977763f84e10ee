namespace Pipkin.Kit;

/// <summary>A slot where the same thing always lies ready: when one is used, the next pops up.</summary>
public sealed class Supply : Thing
{
    readonly Picture picture;
    readonly float size;

    /// <param name="slot">In what it lies.</param>
    public Supply(Thing parent, Picture picture, float x, float y, float size, Picture? slot = null) : base(parent, x, y)
    {
        (this.picture, this.size) = (picture, picture.WidthIn(0.76f * size));
        _ = new Image(this, slot ?? Interface.SlotRound, width: size) { IsFixed = true };
        Ready = Another();
    }

    /// <summary>What lies there now.</summary>
    public Image Ready { get; private set; }

    public void Refill()
    {
        Ready = Another();
        Ready.Scale = Vector2.Zero;
        Ready.ScaleTo(1, 0.4f, delay: 0.2f, ease: Ease.Back);
    }

    Image Another() => new(this, picture, width: size, order: 1);
}
