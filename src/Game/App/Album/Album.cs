using Pipkin.Services;
namespace Pipkin;

/// <summary>The pictures that the child has taken, on the washing lines behind Pipkin's house.</summary>
public sealed class Album : Screen
{
    public const string SceneName = "Album";
    static readonly (Faces Friend, Picture Dish, Picture Room)[] portraits =
    [
        (Faces.Rabbit, Tiles.FruitCake, Backgrounds.FairByDay), (Faces.Elephant, Tiles.HotDog, Backgrounds.PicnicMeadow),
        (Faces.Dog, Tiles.IceCream, Backgrounds.Promenade), (Faces.Dragon, Tiles.Noodles, Backgrounds.SushiBar),
        (Faces.Fox, Tiles.Pizza, Backgrounds.Pizzeria),
    ];
    readonly App app;
    readonly PhotoRing photos;
    readonly Toy[] toys;
    readonly WashingLines lines;
    readonly Host host;
    readonly Thing homeButton, chooseButton, backArrow, onArrow;

    public Album(App app) : base(Art.Garden.Sky)
    {
        (this.app, photos) = (app, app.Backstage.Photos.Open());
        toys =
        [
            new Sun(this, 770, 330), new Cloud(this, -500, 430, 0.7f), new Cloud(this, 330, 470, 0.6f), new Cloud(this, 905, 110, 0.8f),
            new Balloon(this, 640),
        ];
        lines = new(this);
        host = new(this, 740, -215);
        homeButton = new Image(this, Interface.ButtonHome, -875, 455, 120, Layers.Controls);
        chooseButton = new Image(this, Interface.ButtonPicture, -735, 455, 120, Layers.Controls);
        backArrow = new Image(this, Interface.ScrollLeft, -860, -430, 110, Layers.Controls) { IsVisible = false };
        onArrow = new Image(this, Interface.ScrollRight, 290, -430, 110, Layers.Controls) { IsVisible = false };
    }

    protected override IEnumerable<Func<Task>> Stages => [Visiting];

    protected override void Opened() => app.PlayMusic(Sounds.Music.Menu);

    public override void Back() => app.Open(MainMenu.SceneName);

    async Task Visiting()
    {
        Allow(homeButton.Pressed().Leaves(), Back);
        foreach (var toy in toys) Allow(toy.Pressed().TakesBack(), toy.Answer);
        Alongside(host.Arrive());
        Allow(host.Pressed().TakesBack(), host.Greet);
        Allow(chooseButton.Pressed().TakesBack(), Choose);
        for (var first = 0; ; first = photos.Step(first, await Look(first))) await Hang(first);
    }

    /// <summary>A picture from elsewhere is seen as large as the others.</summary>
    async Task Choose()
    {
        var choosing = app.Backstage.Photos.Choose();
        await Until(() => choosing.IsCompleted);
        if (choosing.Result is { } chosen) await Loop.Open(new LargePrint(chosen, 0));
    }

    /// <summary>The pictures from this one on.</summary>
    async Task Hang(int first)
    {
        var reading = photos.Read(first, WashingLines.Places, Photo.Small);
        await lines.Clear();
        await Until(() => reading.IsCompleted);
        foreach (var image in reading.Result) _ = new Photo(lines.Hang(), image);
        if (photos.Count < WashingLines.Places) Invite();
        await lines.PullIn();
    }

    /// <summary>Friends show what belongs here, and a camera leads to where there is something to photograph.</summary>
    void Invite()
    {
        foreach (var (friend, dish, room) in portraits.Skip(photos.Count)) Portray(friend.Portrait(), dish, room);
        var print = lines.Hang();
        var camera = new Image(print, Interface.ButtonCamera, 0, print.Middle, 170);
        Allow(camera.Pressed().Saying(Voices.TakeAPicture), () => app.Load(Selection.SceneName));
    }

    /// <summary>The child looks at one or the other, until it wants to see more: so many further on.</summary>
    async Task<int> Look(int first)
    {
        backArrow.IsVisible = onArrow.IsVisible = photos.Count > WashingLines.Places;
        using (Allow(OneOf(lines.Prints.Take(photos.Count)).Pressed().TakesBack(), print => Loop.Open(new LargePrint(photos, photos.Step(first, print.Number)))))
            return await Any(backArrow.Pressed(), onArrow.Pressed()).TakesBack() == onArrow ? WashingLines.Places : -WashingLines.Places;
    }

    void Portray(Picture friend, Picture dish, Picture room)
    {
        var print = lines.Hang();
        var window = new Crop(print, 0, print.Middle, print.Inside, print.Inside * 9 / 16);
        _ = new Image(window, room, 0, -34, 800);
        _ = new Image(window, friend, -88, -6, 165);
        _ = new Image(window, dish, 88, -18, 165);
    }
}
