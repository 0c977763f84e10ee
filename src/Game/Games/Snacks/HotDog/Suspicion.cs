namespace Pipkin.Games.Snacks.HotDog;

/// <summary>Somebody was rude, and everybody looks at the penguin. With every noise one more comes up from behind the counter to see who it was.</summary>
sealed class Suspicion : Thing
{
    const float Counter = -54, High = 400, Hidden = -410, Peeping = -160;
    static readonly (Faces Faces, float X)[] crowd = [(Faces.Rabbit, 200), (Faces.Frog, -350), (Faces.Fox, -75)];
    readonly Character pipkin, penguin;
    readonly Character[] peepers;
    readonly Image blush;
    int noises;

    public Suspicion(Thing panel, HotDogGame game) : base(panel, order: Layers.Friends)
    {
        (pipkin, penguin, blush) = (game.Pipkin, game.Guest, game.Blush);
        var view = new Crop(this, 0, Counter + High / 2, 1920, High);
        peepers = [.. crowd.Select(peeper => new Character(view, peeper.Faces, peeper.X, Hidden, 230))];
    }

    /// <summary>He blushes, shakes his head, and points at the bottle. It has the last word.</summary>
    public async Task Fall(Image bottle)
    {
        var present = peepers.Take(++noises).ToArray();
        bottle.JumpTo(new(425, -95), 60, 0.3f);
        foreach (var peeper in present) peeper.MoveTo(peeper.Rest.X, Peeping, 0.3f);
        await After(0.3f);
        foreach (var witness in (Character[])[pipkin, .. present]) witness.Stares = penguin.Place;
        Play(Effects.Tick);
        blush.FadeTo(1, 0.4f);
        await After(0.4f);
        await penguin.Wobble(8, 0.6f);
        await penguin.PointAt(bottle.Place);
        foreach (var witness in (Character[])[pipkin, .. present]) witness.Stares = bottle.Place;
        Play(Effects.RudeLittle);
        await bottle.Squash(0.25f);
        pipkin.Cheer();
        blush.FadeTo(0, 0.5f);
        foreach (var peeper in present) peeper.MoveTo(peeper.Rest.X, Hidden, 0.3f);
        pipkin.Stares = null;
    }
}
