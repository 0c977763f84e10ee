namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>
/// The whole screen is the mirror, and two large faces look into it. The finger is a lipstick, and paints on the glass, whatever is behind that. Friends kiss what it
/// paints, and wherever it only taps.
/// </summary>
sealed class Mirror : Leading
{
    const int Room = 9;                              // for so many kisses at once
    const float Shelf = -480, Apart = 330;           // from one kiss to the next
    static readonly Vector2[] heart = [new(0, -190), new(-150, 0), new(-130, 130), new(-60, 150), new(0, 70), new(60, 150), new(130, 130), new(150, 0), new(0, -190)];
    // For a lipstick that was touched itself: round both faces.
    static readonly Vector2[] free = [new(0, 330), new(-720, 330), new(720, 330), new(-30, 60), new(-725, -90), new(725, -90), new(-190, 420), new(190, 420), new(0, 200)];
    readonly LipstickShopGame game;
    readonly Dictionary<Image, Palette> lipsticks = [];
    readonly List<Image> prints = [];
    readonly Paint paint;
    Character painted;
    Vector2 last;
    int given;

    /// <param name="look">Of a lipstick.</param>
    /// <param name="colours">All that were bought.</param>
    public Mirror(LipstickShopGame game, Drawing look, Palette[] colours)
    {
        const float apart = 165, wide = 235, widest = 380;            // the one between them is what all this was for
        this.game = game;
        painted = game.Guest;
        Glass = new Pane(game) { IsFixed = true };
        paint = new(game) { LetsPressesThrough = true };
        _ = new Image(Glass, Pictures.GreatMirror, width: 1920, order: 1) { IsFixed = true };
        foreach (var (i, colour) in colours.Index())
        {
            var (place, size) = (i - colours.Length / 2, i == colours.Length / 2 ? widest : wide);
            lipsticks[new(Glass, look.Recoloured(Palette.Berry, colour), apart * place, Shelf + 0.7f * size, size, order: 20 + Math.Abs(place)) { Turn = -5 * place }] = colour;
        }
    }

    public Thing Glass { get; }
    public override bool IsOver => prints.Count >= Room;
    protected override Vector2[] Way => heart;
    protected override Character Next(Game game) => painted;

    protected override bool Lead(Vector2 finger)
    {
        paint.Guide = finger;
        if (Vector2.Distance(finger, last) < Apart) return false;
        last = finger;
        painted = finger.X < 0 ? game.Guest : game.Pipkin;
        return true;
    }

    /// <summary>In the colour of the lipstick that was touched, or of the next one.</summary>
    public override async Task Give(Character friend, Vector2? near)
    {
        if (IsOver) return;
        var touched = lipsticks.Keys.FirstOrDefault(lipstick => near is { } place && lipstick.Covers(place, margin: 20)) ?? lipsticks.Keys.ElementAt(given % lipsticks.Count);
        touched.Hop(60);
        var colour = lipsticks[touched];
        var mouth = game.Kisses.PutOn(friend, colour);
        mouth.Scale = new(friend == game.Guest ? 1.42f : 1.2f);       // over a laugh, and his is wide
        paint.Colour = lipsticks.Values.ElementAt((given + 1) % lipsticks.Count);
        var place = near is { Y: > Shelf + 250 } there && !game.Guest.Covers(there) && !game.Pipkin.Covers(there) ? there : free[given % free.Length];
        var print = new Image(Glass, mouth.Picture, place.X, place.Y, 330, order: 2 + given) { Turn = 16 * (given % 3 - 1), Scale = new(0.4f), Opacity = 0.9f };
        prints.Add(print);
        game.PlayNote(Effects.Kiss, given++);
        friend.Punch(0.16f, 0.5f);                   // nose against the glass
        mouth.Squash(0.4f);
        await print.ScaleTo(1, 0.3f, ease: Ease.Back);
    }

    /// <summary>Nobody sees anything any more: off with all of it.</summary>
    public async Task Wipe()
    {
        var puff = new Image(game, Pictures.PowderPuff, -1200, 300, 520, Layers.Controls - 4);
        foreach (var (i, row) in new[] { 260f, -40, -300 }.Index())
        {
            game.Play(Effects.Squeak, speed: 0.8f + 0.2f * i);
            var side = i % 2 == 0 ? 1 : -1;
            puff.Position = new(-1200 * side, row);
            foreach (var print in prints.Where(print => MathF.Abs(print.Position.Y - row) < 170)) print.FadeTo(0, 0.25f, delay: 0.15f);
            await puff.MoveTo(1200 * side, row, 0.4f, ease: Ease.InOut);
        }
        puff.Remove();
        foreach (var print in prints) print.Remove();
        paint.Wipe();
    }

    /// <summary>Where the lipsticks were something else will stand.</summary>
    public void Clear()
    {
        foreach (var lipstick in lipsticks.Keys) lipstick.IsVisible = false;
    }

    sealed class Pane(Game game) : Thing(game, order: 1)
    {
        public override Vector2 Extent => new(960, 540);
        protected override bool Shows(Vector2 local, float margin) => true;
    }
}
