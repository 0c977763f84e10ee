namespace Pipkin.Games.Meals.ChineseSoup;

/// <summary>The child pulls the dragon up by his head and lets go: splash! He dives into the soup, and all get some of it.</summary>
sealed class Diving : Tasting
{
    const int Dives = 6;
    static readonly Picture drop = Interface.WaterDrop.Recoloured(Palette.Sky, Palette.Coral);
    readonly ChineseSoupGame game;
    readonly Particles splash;
    Thing? guide;                                    // the hand that shows it
    Task last = Task.CompletedTask;
    int dives;

    public Diving(ChineseSoupGame game)
    {
        this.game = game;
        splash = new(game.Bowl, Sprays.Spatter(drop) with { Width = (80, 50), Speed = (700, 1300) }, 0, game.Bowl.Middle.Y, order: 60);
        Alongside(Follow());
    }

    public override bool IsOver => dives >= Dives;
    public override Vector2 Nearest(Vector2 place) => game.Dragon.Face;

    /// <summary>Who only taps sees him leap by himself.</summary>
    public override Task Give(Character friend, Vector2? near) => IsOver ? last : last = Dive(++dives, last);

    public override async Task Shown(Thing hand)
    {
        guide = hand;
        await hand.MoveTo(game.Bowl.ToScene(0, 350), 1, ease: Ease.InOut);
        guide = null;
        await Give(game.Guest, null);
    }

    async Task Follow()
    {
        var pointer = game.Loop.Pointer;
        await Until(() =>
        {
            game.Dragon.Lead(pointer is { IsDown: true, IsTap: false } ? pointer.Place : guide?.Place);
            return IsOver;
        });
    }

    async Task Dive(int dive, Task before)
    {
        await before;
        await game.Dragon.DiveInto(game.Bowl);
        splash.Burst(12 + 4 * dive);
        game.Bowl.Squash(0.05f + 0.02f * dive);
        game.Bowl.SinkTo(1 - dive / (float)Dives, 0.3f);
        foreach (var friend in (Character[])[game.Pipkin, game.Guest]) Alongside(Catch(friend));
        await After(0.3f);
    }

    async Task Catch(Character friend)
    {
        friend.OpenMouth(0.4f);
        var gulp = new Image(game, drop, width: 110, order: Layers.Controls - 2) { Position = game.ToLocal(game.Bowl.ToScene(game.Bowl.Middle)), LetsPressesThrough = true };
        await gulp.JumpTo(game.ToLocal(friend.Mouth), 220, 0.4f).AndGone();
        await friend.Gulp(1);
    }
}
