namespace Pipkin.Kit;

/// <summary>A bubble with what a customer wants, until she has it.</summary>
public sealed class Wishes : Thing
{
    const float Fits = 0.27f;
    readonly float width;
    readonly Dictionary<Goods, Image> pictures = [];

    public Wishes(Thing parent, float x, float y, float width) : base(parent, x, y, order: 2)
    {
        this.width = width;
        _ = new Image(this, Interface.SpeechBubbleRight, width: width) { LetsPressesThrough = true };
        Scale = Vector2.Zero;
    }

    public async Task Show(IReadOnlyList<Goods> goods)
    {
        foreach (var (i, wish) in goods.Index())
        {
            var (row, column) = (i / 2, i % 2);
            var isAlone = i == goods.Count - 1 && column == 0;
            pictures[wish] = new(this, wish.Picture, isAlone ? 0 : (column - 0.5f) * 0.36f * width, (0.24f - 0.25f * row) * width,
                Fits * width * MathF.Min(1, wish.Picture.Size.X / wish.Picture.Size.Y), order: 1) { LetsPressesThrough = true };
        }
        Scene.Speaker.Play(Effects.Pop);
        await ScaleTo(1, 0.5f, ease: Ease.Back);
    }

    /// <summary>She has it: a tick, and it's gone.</summary>
    public async Task Grant(Goods wish)
    {
        var picture = pictures[wish];
        pictures.Remove(wish);
        var tick = new Image(picture, Interface.Tick, width: 0.16f * width, order: 1) { Scale = Vector2.Zero };
        await tick.ScaleTo(1, 0.3f, ease: Ease.Back);
        await picture.ScaleTo(0, 0.25f, delay: 0.3f, ease: Ease.In);
        picture.Remove();
        if (pictures.Count == 0) await ScaleTo(0, 0.25f, ease: Ease.In);
    }
}
