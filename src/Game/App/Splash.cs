/*
 * Fills a progress bar by the clock and then goes on to the main menu. Advance moves the bar, and
 * with it the percentage and the cookie, in each frame. Filling and the friends only watch the
 * bar's Part, so that one value sets the pace of the whole screen.
 */
using SkiaSharp;
namespace Pipkin;

/// <summary>The first that is seen of the game. Its friends look over the bar one after the other, until all is ready.</summary>
public sealed class Splash : Screen
{
    const float Seconds = 5, Long = 1100, BarY = -440;
    readonly App app;
    readonly ProgressBar bar;
    readonly Label percent;
    readonly Image cookie;

    public Splash(App app) : base(Art.Garden.Sky)
    {
        this.app = app;
        _ = new FrontGarden(this);
        _ = new Logo(this);
        bar = new(this, 0, BarY, Long) { Scale = Vector2.One, Part = 0 };
        percent = new(this, "0%", 0, BarY, 50, SKColors.White, Palette.Leaf.Line, Layers.Controls + 2);
        cookie = new(this, Sweets.CookieRound, -Long / 2, BarY, 120, Layers.Controls + 1);
    }

    protected override IEnumerable<Func<Task>> Stages => [Filling];

    protected override void Opened() => app.PlayMusic(Sounds.Music.Menu);

    async Task Filling()
    {
        Picture[] friends = [Characters.FrogHappy, Characters.RabbitHappy, Characters.PigletHappy, Characters.ChefHappy, Characters.PandaHappy, Characters.CatHappy, Characters.FoxHappy];
        // Each friend waits for the middle of its own seventh of the bar: the first for about
        // 0.07, the last for about 0.93.
        for (var i = 0; i < friends.Length; i++) Alongside(LookOver(friends[i], (i + 0.5f) / friends.Length));
        await After(4);
        // After 4 of the 5 seconds the bar stands near 0.8, so this comes before the change to the
        // menu.
        app.Backstage.Ads.ShowAppOpen();
        await Until(() => bar.Part >= 1);
        Loop.GoTo(() => new MainMenu(app, isLaunch: true));
    }

    async Task LookOver(Picture picture, float part)
    {
        // Placed at once below the bar, at the x that matches its part: 0.07 gives about -453. It
        // rises only when the bar gets there.
        var friend = new Image(this, picture, Long * 0.96f * (part - 0.5f), BarY - 250, 180);
        await Until(() => bar.Part >= part);
        Play(Effects.Pop);
        await friend.MoveTo(friend.Position.X, BarY + 190, 0.5f, ease: Ease.Back);
    }

    protected override void Advance(float seconds)
    {
        percent.Text = $"{MathF.Round(100 * bar.Part)}%";
        // Capped at 1, the value Filling waits for, however long a frame took.
        bar.Part = MathF.Min(1, bar.Part + seconds / Seconds);
        cookie.Position = new(Long * 0.92f * (bar.Part - 0.5f), BarY);
        cookie.Turn = -900 * bar.Part;
    }
}
