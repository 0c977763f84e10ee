namespace Pipkin.Kit;

/// <summary>A bubble or a list with what a customer wants. What she has is ticked off.</summary>
public sealed class Wishes : Thing
{
    const float Wide = 470, Large = 200, Middle = 0.067f;          // above a bubble's tail
    readonly (float X, float Y, int Columns) room;
    readonly Dictionary<Image, bool> pictures = [];  // does she have it?

    public Wishes(Thing parent, Picture? look = null) : base(parent, order: 2)
    {
        _ = new Image(this, look ?? Interface.SpeechBubbleRight, 0, look is null ? 0 : Middle * Wide, look is null ? Wide : 1.12f * Wide) { LetsPressesThrough = true };
        room = look == Interface.PanelPaperWide ? (1.02f, 0.56f, 3) : (0.64f, 0.54f, 2);
        Scale = Vector2.Zero;
    }

    /// <summary>How large it is while she wants something.</summary>
    public float Size { private get; set; } = 1;

    /// <summary>Up to four, as large as there is room. Those before them go.</summary>
    public async Task Show(IEnumerable<Goods> goods)
    {
        var wait = pictures.Count > 0 ? 0.2f : 0;    // for the last tick
        foreach (var had in pictures.Keys) Alongside(had.ScaleTo(0, 0.15f, delay: wait / 2, ease: Ease.In).AndGone());
        pictures.Clear();
        ScaleTo(Size, 0.4f, ease: Ease.Back);
        var wishes = goods.Select(static goods => goods.Wish).Distinct().ToArray();
        var rows = wishes.Chunk(wishes.Length > room.Columns ? 2 : room.Columns).ToArray();
        var high = room.Y * Wide / rows.Length;
        var wide = MathF.Min(1.3f * high, room.X * Wide / rows[0].Length);
        foreach (var (y, row) in rows.Index())
            foreach (var (x, wish) in row.Index())
            {
                var picture = new Image(this, wish, (x - (row.Length - 1) / 2f) * wide, Middle * Wide + ((rows.Length - 1) / 2f - y) * high, wish.WidthIn(Large), order: 1)
                    { LetsPressesThrough = true, Scale = Vector2.Zero };
                pictures.Add(picture, false);
                picture.ScaleTo(0.94f * MathF.Min(wide, high) / Large, 0.3f, delay: wait, ease: Ease.Back);
                Play(Effects.Pop, speed: 1 + 0.1f * x + 0.05f * y, delay: wait);
                await After(0.12f);
            }
    }

    /// <summary>Not that, but these.</summary>
    public void Remind()
    {
        Punch(0.1f);
        foreach (var (picture, isGranted) in pictures) if (!isGranted) picture.Punch(0.35f, 0.7f);
    }

    /// <summary>She has it: a tick beside it, and of several that would do the one she has got. With the last one, all is gone.</summary>
    public void Grant(Goods goods)
    {
        if (pictures.FirstOrDefault(picture => !picture.Value && picture.Key.Picture == goods.Wish).Key is not { } picture) return;
        pictures[picture] = true;
        (picture.Picture, picture.Width) = (goods.Picture, goods.Picture.WidthIn(Large));
        new Image(picture, Interface.Tick, 0.5f * picture.Width, -0.25f * picture.Height, 0.65f * picture.Height, order: 1)
            { Scale = Vector2.Zero }.ScaleTo(1, 0.3f, ease: Ease.Back);
        Alongside(Finish());
    }

    async Task Finish()
    {
        await After(0.7f);                           // the next list may be there by then
        if (pictures.Values.All(static isGranted => isGranted)) ScaleTo(0, 0.25f, ease: Ease.In);
    }
}
