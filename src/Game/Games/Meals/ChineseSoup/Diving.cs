namespace Pipkin.Games.Meals.ChineseSoup;

/// <summary>The child pulls the dragon up by his head and lets go: splash! He dives into the soup, and all get some of it.</summary>
sealed class Diving : Leading
{
    const int Dives = 6;
    static readonly Picture drop = Interface.WaterDrop.Recoloured(Palette.Sky, Palette.Coral);
    readonly ChineseSoupGame game;
    readonly Particles splash;
    Task last = Task.CompletedTask;
    int dives;

    public Diving(ChineseSoupGame game)
    {
        this.game = game;
        splash = new(game.Bowl, Sprays.Spatter(drop) with { Width = (46, 28), Speed = (700, 1300) }, 0, game.Bowl.Middle.Y, order: 60);
    }

    public override bool IsOver => dives >= Dives;
    public override Vector2 Nearest(Vector2 place) => game.Dragon.Face;

    /// <summary>Who only taps sees him leap by himself.</summary>
    public override Task Give(Character friend, Vector2? near) => IsOver ? last : last = Dive(++dives, last);

    protected override Vector2[] Way => [game.Dragon.Face, game.Bowl.ToScene(0, 350)];

    public override async Task Shown(Thing hand)
    {
        await base.Shown(hand);
        await Give(game.Guest, null);
    }

    /// <summary>He waits up there until he is let go.</summary>
    protected override bool Lead(Vector2 finger)
    {
        game.Dragon.Lead(finger);
        return false;
    }

    protected override void Rest() => game.Dragon.Lead(null);

    async Task Dive(int dive, Task before)
    {
        await before;
        await game.Dragon.DiveInto(game.Bowl);
        splash.Burst(12 + 4 * dive);
        game.Bowl.Squash(0.05f + 0.02f * dive);
        game.Bowl.SinkTo(1 - dive / (float)Dives, 0.3f);
        foreach (var friend in (Character[])[game.Pipkin, game.Guest])
            Alongside(friend.Swallow(new Image(game, drop, width: 110) { Position = game.ToLocal(game.Bowl.ToScene(game.Bowl.Middle)), LetsPressesThrough = true }, 220, 0.4f));
        await After(0.3f);
    }
}
