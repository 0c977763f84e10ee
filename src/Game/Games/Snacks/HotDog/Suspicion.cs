namespace Pipkin.Games.Snacks.HotDog;

/// <summary>Somebody was rude, and everybody looks at the penguin. With every noise one more comes up from behind the counter to see who it was.</summary>
sealed class Suspicion : Thing
{
    const float Hidden = 414, Peeping = 45;          // over the hot dog
    static readonly (Faces Faces, float X)[] crowd = [(Faces.Rabbit, 150), (Faces.Frog, -335), (Faces.Fox, -100)];
    readonly HotDogGame game;
    readonly Hideout hideout;
    readonly Character[] peepers;
    int noises;

    public Suspicion(HotDogGame game) : base(game)
    {
        (this.game, hideout) = (game, new(game) { LetsPressesThrough = true });
        peepers = [.. crowd.Select(peeper => new Character(hideout, peeper.Faces, peeper.X, hideout.Height(Hidden), 230))];
    }

    /// <summary>He blushes, shakes his head, and points at the bottle. It has the last word.</summary>
    public async Task FallOn(Image bottle)
    {
        var penguin = game.Guest;
        bottle.JumpTo(new(590, -320), 60, 0.3f);
        Gather(++noises);
        await After(0.3f);
        bottle.IsOnTop = false;
        _ = new Shadow(bottle, bottle);
        Stare(penguin);
        Play(Effects.Tick);
        game.Blush.FadeTo(1, 0.4f);
        await After(0.4f);
        await penguin.Wobble(8, 0.6f);
        await penguin.PointAt(bottle.Place);
        Stare(bottle);
        Play(Effects.RudeLittle);
        await bottle.Squash(0.25f);
        game.Pipkin.Cheer();
        game.Blush.FadeTo(0, 0.5f);
        Gather(0);
        Stare(null);
    }

    /// <summary>So many look over the counter.</summary>
    public void Gather(int witnesses)
    {
        foreach (var (i, peeper) in peepers.Index()) peeper.MoveTo(peeper.Position.X, hideout.Height(i < witnesses ? Peeping : Hidden), 0.3f);
    }

    public void Stare(Thing? at)
    {
        foreach (var witness in (Character[])[game.Pipkin, .. peepers]) witness.Stares = at?.Place;
    }
}
