using Pipkin.Games;
using Pipkin.Services;
namespace Pipkin;

/// <summary>All games to choose from, each kind of dish by itself.</summary>
public sealed class Selection : Screen
{
    const float Wide = 1920, Margin = 70, Gap = 70, Page = 1100, ArrowX = 895, ArrowY = -474;
    readonly App app;
    readonly ScrollPanel panel;
    readonly Thing backArrow, onArrow;
    readonly Controls controls;
    readonly BannerCard[] cards;
    readonly Tile[] tiles;

    public Selection(App app) : base(Backgrounds.SelectionScreen)
    {
        this.app = app;
        panel = new(this, 0, 0, Wide, 1080);
        var row = new Thing(panel.Content);
        _ = new Greeter(row, Margin + Greeter.Width / 2);
        var end = Margin + Greeter.Width + Gap;
        List<Stall> stalls = [];
        foreach (var kind in Kind.All)
        {
            if (app.Games.Where(game => game.Kind == kind).ToArray() is not { Length: > 0 } games) continue;
            stalls.Add(new(row, kind, games, end, stalls.Count % 2 == 0 ? Faces.Cat : Faces.Rabbit));
            end += stalls[^1].Width + Stall.Post;
        }
        panel.Length = end + Margin;
        row.Position = new(MathF.Max(0, (Wide - panel.Length) / 2), 0);
        foreach (var tile in stalls.SelectMany(stall => stall.Tiles)) if (!app.Backstage.Locks.IsOpen(tile.Game)) tile.Lock();
        tiles = [.. stalls.SelectMany(stall => stall.Tiles).OrderBy(tile => tile.IsLocked)];    // the hint hand takes the first in sight
        controls = new(this, app);
        backArrow = new Image(this, Interface.ScrollLeft, width: 80, order: Layers.Controls);
        cards = [new(this, app, Banner.TopLeft, -580, 450, 120), new(this, app, Banner.TopRight, 870, 450, 120)];
        onArrow = new Image(this, Interface.ScrollRight, width: 80, order: Layers.Controls);
    }

    protected override IEnumerable<Func<Task>> Stages => [Choosing];

    protected override void Opened()
    {
        app.LogEvent("EnterMode_Selection");
        app.Backstage.Ads.Show(Banner.TopRight);
        app.Backstage.Ads.Show(Banner.TopLeft);
        app.PlayMusic(Music.Menu);
        if (app.SelectionVisits++ > 0) panel.Offset = Math.Clamp(-app.Backstage.Values.ContentValue.X, 0, panel.End);
        else foreach (var tile in tiles) tile.Arrive();
    }

    /// <summary>What was opened for this visit is closed at the next.</summary>
    protected override void Closed() => app.Backstage.Locks.CloseAgain();

    async Task Choosing()
    {
        controls.Open();
        Allow(backArrow.Pressed().TakesBack(), () => panel.Push(-Page));
        Allow(onArrow.Pressed().TakesBack(), () => panel.Push(Page));
        foreach (var card in cards) Allow(card.Pressed().TakesBack(), card.Close);
        Alongside(Beckon());
        await After(0.6f);                           // who has just stirred is still tapping
        var choice = OneOf(tiles).Pressed().Saying(Voices.ChooseOne);
        var tile = await choice;
        Play(Effects.Select);
        app.LogEvent($"N_{tile.Name}_Mode_Enter");
        app.Backstage.Values.ContentValue = new(-panel.Offset, 0, 0);
        if (tile.IsLocked)
        {
            app.Backstage.Locks.OpenPresent(tile.Game);
            await tile.Unlock();
        }
        await After(0.3f);
        app.Load(tile.Game.Scene, fromSelection: true);
    }

    protected override void Advance(float seconds)
    {
        backArrow.IsVisible = panel.Offset > 10;
        onArrow.IsVisible = panel.Offset < panel.End - 10;
        var nudge = 7 * MathF.Abs(MathF.Sin(2.4f * Clock.Now));
        (backArrow.Position, onArrow.Position) = (new(-ArrowX - nudge, ArrowY), new(ArrowX + nudge, ArrowY));
    }

    async Task Beckon()
    {
        while (true)
        {
            await After(1.5f);
            Tile[] seen = [.. tiles.Where(static tile => MathF.Abs(tile.Place.X) < Wide / 2)];
            if (seen.Length > 0) seen[Random.Shared.Next(seen.Length)].Beckon();
        }
    }
}
