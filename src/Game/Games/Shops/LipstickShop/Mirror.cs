namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>The whole screen is the mirror, and two large faces look into it. Wherever the child touches the glass, it is kissed.</summary>
sealed class Mirror : Tasting
{
    const int Room = 9;                              // for so many kisses at once
    const float Shelf = -480;
    readonly LipstickShopGame game;
    readonly Dictionary<Image, Palette> lipsticks = [];
    readonly List<Image> prints = [];
    int given;

    /// <param name="look">Of a lipstick.</param>
    /// <param name="colours">All that were bought.</param>
    public Mirror(LipstickShopGame game, Drawing look, Palette[] colours)
    {
        const float apart = 140, wide = 170, widest = 275;            // the one between them is what all this was for
        this.game = game;
        Glass = new Pane(game) { IsFixed = true };
        _ = new Image(Glass, Pictures.GreatMirror, width: 1920, order: 1) { IsFixed = true };
        foreach (var (i, colour) in colours.Index())
        {
            var (place, size) = (i - colours.Length / 2, i == colours.Length / 2 ? widest : wide);
            lipsticks[new(Glass, look.Recoloured(Palette.Berry, colour), apart * place, Shelf + 0.7f * size, size, order: 20 + Math.Abs(place)) { Turn = -5 * place }] = colour;
        }
    }

    public Thing Glass { get; }
    public override bool IsOver => prints.Count >= Room;

    /// <summary>In the colour of the lipstick that was touched, or of the next one.</summary>
    public override async Task Give(Character friend, Vector2? near)
    {
        if (IsOver) return;
        var touched = lipsticks.Keys.FirstOrDefault(lipstick => near is { } place && lipstick.Covers(place, margin: 20)) ?? lipsticks.Keys.ElementAt(given % lipsticks.Count);
        touched.Hop(60);
        var colour = lipsticks[touched];
        var mouth = game.Kisses.PutOn(friend, colour);
        mouth.Scale = new(friend == game.Guest ? 1.42f : 1.2f);       // over a laugh, and his is wide
        var place = near is { Y: > Shelf + 250 } free ? free : friend.Mouth + new Vector2(0, 60);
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
        var puff = new Image(Glass, Pictures.PowderPuff, -1200, 300, 520, order: 30);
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
    }

    sealed class Pane(Game game) : Thing(game, order: 1)
    {
        public override Vector2 Extent => new(960, 540);
        protected override bool Shows(Vector2 local, float margin) => true;
    }
}
