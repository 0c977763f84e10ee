namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>It lies open, as large as a garden for who is very small: they run over its one side, and surf on the other.</summary>
sealed class UpperSlice : Image
{
    const float Flat = 0.6f, Step = 0.03f;
    readonly FingerPaint paint;

    public UpperSlice(Game game) : base(game, Mains.BreadSlice, width: 780) => paint = new(this);

    /// <summary>With which a finger paints on it, if it may.</summary>
    public Palette? Sauce { set => paint.Sauce = value; }

    public void LieOn(Panel table, float x, float y, float scale = 1)
    {
        PutOn(table, x, y);
        (IsVisible, Scale) = (true, scale * new Vector2(1, MathF.Min(0.92f, Flat * ((Game)Scene).View.Steep)));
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
        _ = new Image(this, Pictures.SaucePrint.Recoloured(Palette.Red, track.Sauce), place.X, place.Y, width, order: 2) { LetsPressesThrough = true };

    /// <summary>Up it gets, and shows to everybody what is painted on it.</summary>
    public async Task Rise()
    {
        Play(Effects.Boing);
        MoveTo(Position + new Vector2(0, 190), 0.3f, ease: Ease.Back);
        await ScaleTo(Scale * new Vector2(1, 1.45f), 0.3f, ease: Ease.Back);
        await After(0.25f);
    }

    /// <summary>From side to side, and behind the surfer all is yellow. What is painted floats on that.</summary>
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
