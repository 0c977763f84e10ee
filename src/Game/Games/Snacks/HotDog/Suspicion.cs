namespace Pipkin.Games.Snacks.HotDog;

/// <summary>Somebody was rude, and everybody looks at the elephant. With every noise one more comes up from behind the counter to see who it was.</summary>
sealed class Suspicion : Thing
{
    const float Hidden = 414, Peeping = 138;         // over the keys
    static readonly (Faces Faces, float X)[] crowd = [(Faces.Rabbit, -840), (Faces.Fox, 740), (Faces.Frog, -620)];
    readonly HotDogGame game;
    readonly Hideout hideout;
    readonly Character[] peepers;
    int noises;

    public Suspicion(HotDogGame game) : base(game)
    {
        (this.game, hideout) = (game, new(game) { LetsPressesThrough = true });
        peepers = [.. crowd.Select(peeper => new Character(hideout, peeper.Faces, peeper.X, hideout.Height(Hidden), 230))];
    }

    /// <summary>The bottle lands on her curls: she blushes, and shakes her head. It has the last word, and her trunk answers.</summary>
    public async Task FallOn(Picture look)
    {
        var elephant = game.Guest;
        var bottle = new Image(elephant, look, width: look.WidthIn(135), order: 6) { Position = elephant.ToLocal(game.Tuba.Place), LetsPressesThrough = true };
        var noise = ++noises;
        Gather(noise);
        await bottle.JumpTo(new(0, 205), 60, 0.3f);
        Play(Effects.Tick);
        Stare(elephant);
        game.Blush.FadeTo(1, 0.4f);
        await After(0.4f);
        await elephant.Wobble(8, 0.6f);
        Play(Effects.RudeLittle);
        await bottle.Squash(0.25f);
        game.Toot(1.2f);
        game.Pipkin.Cheer();
        game.Blush.FadeTo(0, 0.5f);
        if (noise == noises)                         // nobody was rude meanwhile
        {
            Gather(0);
            Stare(null);
        }
        await bottle.HopOff();
    }

    /// <summary>So many look over the counter.</summary>
    public void Gather(int witnesses)
    {
        (hideout.Size, hideout.Position) = (new(1920, 540 - game.View.Back), new(0, (540 + game.View.Back) / 2));
        foreach (var (i, peeper) in peepers.Index()) peeper.MoveTo(peeper.Position.X, hideout.Height(i < witnesses ? Peeping : Hidden), 0.3f);
    }

    public void Stare(Thing? at)
    {
        foreach (var witness in (Character[])[game.Pipkin, .. peepers]) witness.Stares = at?.Place;
    }
}
