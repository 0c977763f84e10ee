namespace Pipkin;

/// <summary>The first that is seen of the game. Friends look over the bar, one after the other, until all is ready.</summary>
public sealed class Splash : Screen
{
    const float Seat = 145, BarY = -440, Parade = 1.4f;
    static readonly Picture[] friends =
    [
        Faces.Hedgehog.Portrait(), Faces.Elephant.Portrait(), Faces.Rabbit.Portrait(), Faces.Pipkin.Portrait(),
        Faces.Crocodile.Portrait(), Faces.Panda.Portrait(), Faces.Lion.Portrait(),
    ];
    readonly App app;
    readonly FrontGarden garden;
    readonly Logo logo;
    readonly FillingBar bar;
    readonly Image cookie;

    public Splash(App app) : base(Art.Garden.Sky)
    {
        this.app = app;
        garden = new(this, hasMill: true);
        logo = new(this);
        bar = new(this, 0, BarY, Interface.ProgressFillGreen, Palette.Leaf.Line);
        cookie = new(bar, Sweets.CookieRound, width: 120, order: Layers.Controls);
    }

    protected override IEnumerable<Func<Task>> Stages => [Filling];

    protected override void Opened()
    {
        app.SelectionVisits = 0;
        app.PlayMusic(Sounds.Music.Menu);
    }

    async Task Filling()
    {
        await After(0.1f);                           // the first frame comes first
        var menu = app.Make(MainMenu.SceneName);
        garden.Open();
        Alongside(logo.Dance(pause: 1.7f));
        for (var i = 0; i < friends.Length; i++) Alongside(LookOver(i));
        app.Backstage.Ads.ShowAppOpen();
        await Until(() => bar.Part >= 1 || !app.IsDrawing());
        bar.Finish(Parade);
        await Until(() => bar.Part >= 1);
        app.Open(MainMenu.SceneName, menu);
    }

    async Task LookOver(int seat)
    {
        var friend = new Image(this, friends[seat], Seat * (seat - 3), BarY - 250, 180);
        await Until(() => bar.Part >= (seat - 0.5f) / friends.Length);
        Play(Effects.Pop);
        await friend.MoveTo(friend.Position.X, BarY + 160, 0.35f, ease: Ease.Out);
    }

    protected override void Advance(float seconds)
    {
        cookie.Position = new(1012 * (bar.Part - 0.5f), 0);
        cookie.Turn = -900 * bar.Part;
    }
}
