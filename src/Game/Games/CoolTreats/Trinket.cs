namespace Pipkin.Games.CoolTreats;

/// <summary>Something for a treat to wear. As soon as it is there, another one comes where it was.</summary>
sealed class Trinket : Item
{
    readonly Thing holder;
    readonly Vector2 place;
    readonly Func<Task> worn;

    /// <param name="holder">What it grows on, or what carries it.</param>
    /// <param name="worn">What happens as soon as it is there.</param>
    public Trinket(Thing holder, Picture look, float x, float y, float room, Layer layer, Func<Task> worn)
        : base(holder, look, x, y, look.WidthIn(room), order: 1) =>
        (this.holder, place, Layer, this.worn, HasShadow) = (holder, new(x, y), layer, worn, false);

    public Layer Layer { get; }
    /// <summary>It has come, and nobody has taken it.</summary>
    public bool IsThere => Parent == holder && IsShown;

    /// <param name="carry">How it gets to its place there.</param>
    public async Task Adorn(Func<Trinket, Vector2, Task> carry)
    {
        this.PutOn(Layer.Parent!);
        const float seconds = 0.25f;                 // no way there is shorter, and the next one is as large as ever
        TurnTo(Layer.Turn, seconds);
        ScaleTo(Picture.WidthIn(Layer.Room) / Width, seconds);
        await carry(this, Layer.Position);
        Play(Effects.DropSoft);
        Layer.Wear(Picture);
        this.PutOn(holder, place.X, place.Y);
        (Scale, Turn) = (Vector2.One, 0);
        Alongside(this.PopUp());
        Alongside(worn());
    }
}
