namespace Pipkin.Kit;

/// <summary>A bubble with what a customer wants, until she has it.</summary>
public sealed class Wishes : Thing
{
    const float Wide = 470;
    readonly Dictionary<Goods, Image> pictures = [];

    public Wishes(Thing parent) : base(parent, order: 2)
    {
        _ = new Image(this, Interface.SpeechBubbleRight, width: Wide) { LetsPressesThrough = true };
        Scale = Vector2.Zero;
    }

    /// <summary>She has all that she has shown.</summary>
    public bool AreGranted => pictures.Count == 0;

    /// <summary>Up to four, two by two.</summary>
    public async Task Show(IReadOnlyList<Goods> goods)
    {
        if (Scale == Vector2.Zero) await ScaleTo(1, 0.4f, ease: Ease.Back);
        var rows = goods.Chunk(2).ToArray();
        var (middle, wide, high) = (0.067f * Wide, 0.68f * Wide / rows[0].Length, 0.58f * Wide / rows.Length);
        foreach (var (row, wishes) in rows.Index())
        {
            foreach (var (column, wish) in wishes.Index())
            {
                var size = 0.98f * MathF.Min(wide, high);
                var picture = pictures[wish] = new(this, wish.Picture, (column - (wishes.Length - 1) / 2f) * wide, middle + ((rows.Length - 1) / 2f - row) * high,
                    wish.Picture.WidthIn(size), order: 1) { LetsPressesThrough = true, Scale = Vector2.Zero };
                Alongside(picture.ScaleTo(1, 0.3f, ease: Ease.Back));
                Scene.Speaker.Play(Effects.Pop, speed: 1 + 0.1f * column + 0.05f * row);
                await After(0.12f);
            }
        }
    }

    /// <summary>Not that, but these.</summary>
    public void Remind()
    {
        this.Punch(0.1f);
        foreach (var picture in pictures.Values) picture.Punch(0.35f, 0.7f);
    }

    /// <summary>She has it: a tick, and it's gone.</summary>
    public async Task Grant(Goods wish)
    {
        if (!pictures.Remove(wish, out var picture)) return;
        var tick = new Image(picture, Interface.Tick, width: 0.7f * picture.Height, order: 1) { Scale = Vector2.Zero };
        await tick.ScaleTo(1, 0.3f, ease: Ease.Back);
        await picture.ScaleTo(0, 0.25f, delay: 0.3f, ease: Ease.In);
        picture.Remove();
    }

    public Motion Close() => ScaleTo(0, 0.25f, ease: Ease.In);
}
