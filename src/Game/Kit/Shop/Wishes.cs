namespace Pipkin.Kit;

/// <summary>A bubble with what a customer wants, until she has it.</summary>
public sealed class Wishes : Thing
{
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
        if (Scale == Vector2.Zero) await ScaleTo(1, 0.4f, ease: Ease.Back);
        var (top, fits) = goods.Count > 2 ? (0.2f, 0.24f) : (0.08f, 0.34f);
        foreach (var (i, wish) in goods.Index())
        {
            var x = i % 2 == 1 ? 0.18f : i == goods.Count - 1 ? 0 : -0.18f;
            var picture = pictures[wish] = new(this, wish.Picture, x * width, (top - 0.24f * (i / 2)) * width,
                fits * width * MathF.Min(1, wish.Picture.Size.X / wish.Picture.Size.Y), order: 1) { LetsPressesThrough = true, Scale = Vector2.Zero };
            Alongside(picture.ScaleTo(1, 0.3f, ease: Ease.Back));
            Scene.Speaker.Play(Effects.Pop, speed: 1 + 0.1f * i);
            await After(0.12f);
        }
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
    }

    public Motion Close() => ScaleTo(0, 0.25f, ease: Ease.In);
}
