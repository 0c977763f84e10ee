namespace Pipkin.Games.Snacks.HotDog;

/// <summary>Each has an end of it in his mouth, and with every bite they come nearer to each other. Neither of them dares to take the last.</summary>
sealed class BothEnds : Tasting
{
    const float Mouthful = 125, Beside = 40, Nose = 410;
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

    public override async Task Give(Character friend, Vector2? near)
    {
        var side = friend == game.Pipkin ? -1 : 1;
        if (IsOver || EndAt(side) is not { } end) return;
        friend.OpenMouth(0.4f);
        await friend.SlideTo(side * MathF.Max(Nose, side * end.X + Beside), 0.25f);
        if (!IsOver) await friend.Taste(whole.BiteOff(end, isHeld: true));
    }

    Vector2? EndAt(int side) => whole.Nearest(whole.Place + new Vector2(2000 * side, 0));
}
