namespace Pipkin.Games.Snacks.HotDog;

/// <summary>Each has an end of it in his mouth. With every bite they come nearer to each other, and to whoever looks on. Neither of them dares to take the last.</summary>
sealed class BothEnds : Tasting
{
    const float Mouthful = 150, Beside = 130, Nose = 300, Far = 765;
    readonly HotDogGame game;
    readonly Bites whole;

    public BothEnds(HotDogGame game)
    {
        this.game = game;
        Thing[] parts = [.. game.Dish.Children.Where(static part => part is { Order: > 0, IsVisible: true })];
        whole = new(game.Dish, 0, 120, Mouthful);
        foreach (var part in parts) part.PutOn(whole);
    }

    public override bool IsOver => EndAt(1) is not { } right || EndAt(-1) is not { } left || right.X - left.X < 2.8f * Mouthful;
    public override Vector2 Nearest(Vector2 place) => whole.Nearest(place) ?? place;

    /// <summary>Where somebody is whose mouth is so far from the middle.</summary>
    public static Spot At(float x)
    {
        var far = Math.Clamp(MathF.Abs(x) + Beside, Nose, Far);
        return new(MathF.Sign(x) * far, Size: float.Lerp(1.5f, 1.15f, (far - Nose) / (Far - Nose)));
    }

    public override async Task Give(Character friend, Vector2? near)
    {
        var side = friend == game.Pipkin ? -1 : 1;
        if (IsOver || EndAt(side) is not { } end) return;
        friend.OpenMouth(0.4f);
        await game.Approach(friend, At(side * MathF.Max(1, side * end.X)));
        if (!IsOver) await friend.Taste(whole.BiteOff(end, isHeld: true));
    }

    Vector2? EndAt(int side) => whole.Nearest(whole.Place + new Vector2(2000 * side, 0));
}
