namespace Pipkin.Games.Desserts.EasterEgg;

/// <summary>An egg that is ticklish, and a rabbit who practises hiding.</summary>
public sealed class EasterEggGame : Game
{
    const float Hidden = 285, Standing = 110;
    static readonly (float X, float Y)[] places = [(158, 90), (216, 46), (140, 0)];       // at each side of the cup, where the plate is flat
    readonly Hideout meadow;
    readonly List<Thing> nest = [];

    public EasterEggGame(App app) : base(app, Backgrounds.PicnicMeadow, Faces.Rabbit, Vessels.PlateGreen, 900)
    {
        meadow = new(this);
        Egg = new(Dish, 0, 300);
    }

    internal Egg Egg { get; }
    public override string EventName => "Easter Egg";
    protected override Panel[] LayTables() => [new Boiling(this), new Painting(this)];

    /// <summary>All that she has hidden.</summary>
    protected override IEnumerable<Thing> Food => nest;

    protected override async Task Finale()
    {
        foreach (var (i, colour) in new[] { Palette.Butter, Palette.Pink, Palette.Sky, Palette.Orange, Palette.Plum, Palette.Berry }.Index())
        {
            var (x, y) = places[i % 3];
            var egg = new Image(Dish, Pantry.Egg.Recoloured(Palette.Shell, colour), i < 3 ? -x : x, y, 80, order: 2 + 2 * (i % 3)) { Turn = 12 * (i % 3 - 1), IsVisible = false };
            _ = new Shadow(egg, egg);
            nest.Add(egg);
            Alongside(egg.PopUp());
            await After(0.09f);
        }
    }

    /// <summary>Eggs hop as rabbits do.</summary>
    protected internal override Task HandOver(Thing mouthful, Character friend) => mouthful.BounceTo(friend, times: 2, low: 40);

    /// <summary>All eggs are found. Now the friends hide, but ears always stick out, and the egg has seen them.</summary>
    protected internal override async Task LastBite()
    {
        foreach (var friend in Friends)
        {
            meadow.Take(friend, friend.Position.X, 0);
            friend.MoveTo(friend.Position.X, meadow.Height(Hidden), 0.4f, ease: Ease.In);
        }
        await After(1);
        Alongside(Egg.Laugh());
        await After(0.5f);
        await InARow(Friends, 0.2f, async friend =>
        {
            Play(Effects.Squeak);
            await friend.MoveTo(friend.Position.X, meadow.Height(0), 0.4f, ease: Ease.Back);
        });
    }

    /// <summary>She ducks behind the blanket, but her ears always stick out.</summary>
    internal async Task Hide(float x)
    {
        meadow.Take(Guest, x, Hidden);
        while (true)
        {
            await After(3 + 2 * Loop.Random.NextSingle());
            if (Guest.Parent != meadow) return;      // the party has found her
            await Guest.MoveTo(Guest.Position.X, meadow.Height(Standing), 0.5f, ease: Ease.Back);
            await After(1.2f);
            if (Guest.Parent != meadow) return;
            Play(Effects.Squeak);
            await Guest.MoveTo(Guest.Position.X, meadow.Height(Hidden), 0.2f, ease: Ease.In);
        }
    }
}
