namespace Pipkin.Games.Meals.Paella;

/// <summary>With everything that goes in it grows a size, until it fills the table.</summary>
sealed class PaellaPan : Cookware
{
    const float Wide = 1080, Smallest = 0.54f, Sizes = 10, Handles = 0.46f;
    static readonly Spray fat = FryingPan.Fat with { Width = (10, 40), Area = new(380, 110), Rate = 34 };
    readonly Crowd crowd;
    int size;

    public PaellaPan(Stove stove, Crowd crowd) : base(stove, Ware.PaellaPan, Loops.Sizzle, fat, 0, 0, Wide) =>
        (this.crowd, Scale, Position) = (crowd, new(Smallest), Stand);

    float Size => float.Lerp(Smallest, 1, size / Sizes);
    // Its foot stays on the ring.
    Vector2 Stand => new(0, 0.2f * Wide * Size - 45);

    /// <summary>Boing! And everybody moves up.</summary>
    public void Grow()
    {
        size++;
        IsHot = true;
        Play(Effects.Boing, speed: 1.5f - 0.08f * size);
        MoveTo(Stand, 0.5f, ease: Ease.Back);
        ScaleTo(Size, 0.5f, ease: Ease.Back);
        MakeRoom();
    }

    public void MakeRoom() => crowd.MakeRoom(Handles * Wide * Size);
}
