namespace Pipkin.Games.Meals.Paella;

/// <summary>With everything that goes in it grows a size, until it fills the table.</summary>
sealed class PaellaPan : Cookware
{
    const float Wide = 1140, Smallest = 0.68f, Largest = 0.98f, Broad = 1.28f, Sizes = 8, Handles = 0.46f, Ground = -488, Tall = 0.478f;
    /// <summary>How high the ring stands: nothing of it is seen but its flames.</summary>
    public const float Fire = -430;
    static readonly Spray fat = FryingPan.Fat with { Width = (10, 40), Area = new(380, 110), Rate = 34 };
    // What is in it shines all the more.
    static readonly Picture dark = new Collage("dark paella pan", PaellaGame.Enamelled(Mains.PaellaPan), Pictures.PanEmpty);
    static readonly Ware red = Ware.PaellaPan with { Back = dark, Front = PaellaGame.Enamelled(Mains.PaellaPanFront) };
    // What is in it before anything is: it dances as soon as that is hot.
    static readonly (Picture Picture, float X, float Y, float Width)[] first =
    [
        (Vegetables.CapsicumRedSlice, -250, 5, 200), (Vegetables.GarlicClovePeeled, -115, 50, 95), (Vegetables.TomatoHalf, 5, -30, 200),
        (Vegetables.GarlicClovePeeled, 125, 45, 95), (Vegetables.CapsicumGreenSlice, 250, -5, 200),
    ];
    readonly Stove stove;
    readonly Image[] dancing;
    readonly Crowd crowd;
    int size;

    public PaellaPan(Stove stove, Crowd crowd) : base(stove, red, Loops.Sizzle, fat, 0, 0, Wide)
    {
        (this.stove, this.crowd) = (stove, crowd);
        (Scale, Position) = (Seen, Stand);
        dancing = [.. first.Select(one => new Image(Inside, one.Picture, Middle.X + one.X, Middle.Y + one.Y, one.Width, order: -1) { LetsPressesThrough = true })];
    }

    float Size => float.Lerp(Smallest, Largest, size / Sizes);
    Vector2 Seen => Size * new Vector2(Broad, PaellaGame.Floor.Steep);
    // Its foot stays on the ring.
    Vector2 Stand => new(0, Ground + 0.5f * Tall * Wide * Seen.Y - Fire - stove.Top.Position.Y);

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        if (!stove.IsOn) return;
        foreach (var (i, one) in dancing.Index())
        {
            var step = MathF.Sin(7 * Scene.Clock.Now + 1.3f * i);
            (one.Position, one.Turn) = (Middle + new Vector2(first[i].X, first[i].Y + 45 * MathF.Abs(step)), 12 * step);
        }
    }

    /// <summary>Boing! And everybody moves up.</summary>
    public void Grow()
    {
        if (++size == 3) foreach (var one in dancing) one.FadeTo(0, delay: 0.8f);         // under so much rice nobody dances
        IsHot = true;
        Play(Effects.Boing, speed: 1.5f - 0.08f * size);
        MoveTo(Stand, 0.5f, ease: Ease.Back);
        ScaleTo(Seen, 0.5f, ease: Ease.Back);
        MakeRoom();
    }

    public void MakeRoom() => crowd.MakeRoom(Handles * Wide * Broad * Size);

    /// <summary>Now there is no table left, only paella. Whoever was pushed aside looks over its rim.</summary>
    public Motion FillTable()
    {
        const float seconds = 0.6f;
        var full = PaellaGame.Full / Wide * new Vector2(1, PaellaGame.Table.Steep);
        Play(Effects.Gong);
        stove.Top.Order = 2;                         // no flame is seen any more
        stove.Switch.Order = 3;                      // and it is put out in front of the pan
        stove.Switch.MoveTo(stove.ToLocal(new(0, -470)), seconds, ease: Ease.Back);
        crowd.LookOver(seconds);
        MoveTo(Parent!.ToLocal(new(0, PaellaGame.Middle)), seconds, ease: Ease.Back);
        return ScaleTo(full, seconds, ease: Ease.Back);
    }
}
