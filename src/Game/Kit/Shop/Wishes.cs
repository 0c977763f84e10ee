namespace Pipkin.Kit;

/// <summary>A bubble with what a customer wants, until she has it.</summary>
public sealed class Wishes : Thing
{
    const float Wide = 470, Large = 200, Middle = 0.067f;          // above a bubble's tail
    readonly List<Image> pictures = [];

    public Wishes(Thing parent, Picture? look = null) : base(parent, order: 2)
    {
        _ = new Image(this, look ?? Interface.SpeechBubbleRight, 0, look is null ? 0 : Middle * Wide, look is null ? Wide : 1.12f * Wide) { LetsPressesThrough = true };
        Scale = Vector2.Zero;
    }

    /// <summary>Up to four.</summary>
    public async Task Show(IEnumerable<Goods> goods)
    {
        ScaleTo(1, 0.4f, ease: Ease.Back);
        foreach (var wish in goods.Select(static goods => goods.Wish).Distinct())
            pictures.Add(new(this, wish, width: wish.WidthIn(Large), order: 1) { LetsPressesThrough = true, Scale = Vector2.Zero });
        foreach (var (i, (picture, place, size)) in Arrange().Index())
        {
            picture.Position = place;
            picture.ScaleTo(size, 0.3f, ease: Ease.Back);
            Play(Effects.Pop, speed: 1 + 0.1f * (i % 2) + 0.05f * (i / 2));
            await After(0.12f);
        }
    }

    /// <summary>Two by two, as large as there is room, and always in the middle.</summary>
    (Image Picture, Vector2 Place, float Size)[] Arrange()
    {
        var rows = pictures.Chunk(2).ToArray();
        return [.. rows.SelectMany((row, y) => row.Select((picture, x) =>
        {
            var (wide, high) = (0.64f * Wide / rows[0].Length, 0.54f * Wide / rows.Length);
            return (picture, new Vector2((x - (row.Length - 1) / 2f) * wide, Middle * Wide + ((rows.Length - 1) / 2f - y) * high), 0.98f * MathF.Min(wide, high) / Large);
        }))];
    }

    /// <summary>Not that, but these.</summary>
    public void Remind()
    {
        Punch(0.1f);
        foreach (var picture in pictures) picture.Punch(0.35f, 0.7f);
    }

    /// <summary>She has it: a tick, and it's gone. What is left moves up.</summary>
    public async Task Grant(Goods goods)
    {
        if (pictures.Find(picture => picture.Picture == goods.Wish) is not { } picture) return;
        pictures.Remove(picture);
        var tick = new Image(picture, Interface.Tick, width: 0.7f * picture.Height, order: 1) { Scale = Vector2.Zero };
        await tick.ScaleTo(1, 0.3f, ease: Ease.Back);
        await picture.ScaleTo(0, 0.25f, delay: 0.3f, ease: Ease.In).AndGone();
        if (Children.Count == 1) ScaleTo(0, 0.25f, ease: Ease.In);         // all granted
        foreach (var (other, place, size) in Arrange())
        {
            other.MoveTo(place, 0.3f);
            other.ScaleTo(size, 0.3f);
        }
    }
}
