namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>It lies open, as large as a garden for who is very small: they run over its one side, and surf on the other.</summary>
sealed class UpperSlice(Game game) : Image(game, Mains.BreadSlice, width: 780)
{
    const float Flat = 0.6f, Step = 0.03f;
    readonly List<Image> prints = [];

    public void LieOn(Panel table, float x, float y, float scale = 1)
    {
        PutOn(table, x, y);
        (IsVisible, Scale) = (true, scale * new Vector2(1, MathF.Min(0.92f, Flat * game.View.Steep)));
    }

    /// <summary>Where it is going to run, some has splashed already.</summary>
    public void Splash(Track track)
    {
        for (var step = 0f; step < track.Steps; step++) Print(track, track.Way(step / track.Steps), 52);
    }

    /// <summary>Six dirty feet leave a broad, wet trail.</summary>
    public Task RunOver(Thing runner, Track track)
    {
        const float broad = 70;
        var last = track.Way(0);
        return Cross(runner, track.Steps, track.Way, place =>
        {
            Print(track, (last + place) / 2, broad);
            Print(track, place, broad);
            last = place;
        });
    }

    void Print(Track track, Vector2 place, float width) =>
        prints.Add(new(this, Pictures.SaucePrint.Recoloured(Palette.Red, track.Sauce), place.X, place.Y, width) { LetsPressesThrough = true });

    /// <summary>A somersault, high enough for everybody to see: the prints come to lie below.</summary>
    public async Task TurnOver()
    {
        var flat = Scale;
        Play(Effects.Boing);
        Alongside(Hop(260, 0.8f));
        await ScaleTo(flat * new Vector2(1, 1.4f), 0.3f);            // there it shows its flower once more
        await ScaleTo(flat * new Vector2(1, 0.05f), 0.2f);
        foreach (var print in prints) print.Remove();
        await ScaleTo(flat, 0.3f, ease: Ease.Back);
    }

    /// <summary>From side to side, and behind the surfer all is yellow.</summary>
    public Task Surf(Thing surfer, Picture buttered)
    {
        const float turns = 2.5f;
        var butter = new Smear(this, thickness: 210, order: 1);
        _ = new Image(butter, buttered, width: Width);
        return Cross(surfer, 36, static part => new(-280 * MathF.Cos(turns * MathF.Tau * part), 200 - 400 * part), place => butter.Touch(ToScene(place)));
    }

    async Task Cross(Thing who, int steps, Func<float, Vector2> way, Action<Vector2> each)
    {
        for (var step = 0; step <= steps; step++)
        {
            var place = way(step / (float)steps);
            each(place);
            who.MoveToPlace(ToScene(place) + new Vector2(0, 45), Step);
            if (step % 4 == 0) Play(Effects.Tick, speed: 1.2f + 0.4f * step / steps);
            await After(Step);
        }
    }
}
