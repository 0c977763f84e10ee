namespace Pipkin.Games.Snacks.HotDog;

/// <summary>
/// It is as long as the stage, and a fiddle: the bow goes to and fro with the finger, and with each stroke that end is bitten off. So they come nearer to each other,
/// and to whoever looks on. Neither of them dares to take the last.
/// </summary>
sealed class BothEnds : Leading
{
    const float Mouthful = 168, Beside = 130, Nose = 300, Far = 765, Stroke = 190, Leaning = 62;
    static readonly Vector2 aside = new(0, 400);     // the bow, when nobody plays
    readonly HotDogGame game;
    readonly IReadOnlyDictionary<Character, Suitor> suitors;
    readonly Bites whole;
    readonly Image bow;
    float? begun;                                    // where the finger was at the last bite
    int strokes;

    public BothEnds(HotDogGame game, IReadOnlyDictionary<Character, Suitor> suitors)
    {
        (this.game, this.suitors) = (game, suitors);
        Thing[] parts = [.. game.Dish.Children.Where(static part => part is { Order: > 0, IsVisible: true })];
        whole = new(game.Dish, 0, 120, Mouthful);
        foreach (var part in parts) part.PutOn(whole);
        bow = new(game, Pictures.ViolinBow, aside.X, aside.Y, 130, Layers.Controls - 2) { Turn = 90, LetsPressesThrough = true, IsVisible = false };
        _ = new Image(bow, Pictures.Cricket, 40, 0, 170, order: -1) { Turn = -90, LetsPressesThrough = true };       // who else can hold it?
        Alongside(bow.PopUp());
    }

    float Over => whole.Place.Y + 30;
    public override bool IsOver => EndAt(1) is not { } right || EndAt(-1) is not { } left || right.X - left.X < 2.8f * Mouthful;
    public override Vector2 Nearest(Vector2 place) => whole.Nearest(place) ?? place;
    protected override Vector2[] Way => [new(-260, Over), new(260, Over), new(-100, Over)];

    /// <summary>Where somebody is whose mouth is so far from the middle.</summary>
    public static Spot At(float x)
    {
        var far = Math.Clamp(MathF.Abs(x) + Beside, Nose, Far);
        return new(MathF.Sign(x) * far, Size: float.Lerp(1.5f, 1.15f, (far - Nose) / (Far - Nose)));
    }

    protected override bool Lead(Vector2 finger)
    {
        begun ??= finger.X;
        bow.Turn = Leaning;
        bow.Position = new(finger.X, float.Lerp(Over, finger.Y, 0.4f));
        return MathF.Abs(finger.X - begun.Value) > Stroke;
    }

    protected override void Rest()
    {
        begun = null;
        if (!IsLed) return;
        bow.TurnTo(90, 0.3f);
        bow.MoveTo(aside, 0.3f);
    }

    /// <summary>Whoever it is drawn to.</summary>
    protected override Character Next(Game game)
    {
        var isRight = bow.Position.X > begun;
        begun = bow.Position.X;
        return isRight ? game.Guest : game.Pipkin;
    }

    public override async Task Give(Character friend, Vector2? near)
    {
        var side = friend == game.Pipkin ? -1 : 1;
        if (IsOver || EndAt(side) is not { } end) return;
        game.Play(Effects.Squeak, speed: 0.6f + 0.09f * ++strokes);
        if (!game.Loop.Pointer.IsDown) bow.MoveAlong([new(-110 * side, Over), new(110 * side, Over), aside], 0.7f);
        friend.OpenMouth(0.4f);
        await suitors[friend].Approach(At(side * MathF.Max(1, side * end.X)));
        if (IsOver) return;
        var piece = whole.BiteOff(end, isHeld: true);
        if (IsOver) Alongside(bow.HopOff());
        await friend.Taste(piece);
    }

    Vector2? EndAt(int side) => whole.Nearest(whole.Place + new Vector2(2000 * side, 0));
}
