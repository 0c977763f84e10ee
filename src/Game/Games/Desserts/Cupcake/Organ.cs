namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>An organ that bakes. A cupcake sits in each of its pipes, and whatever is played blows one up into the air, hot and round.</summary>
sealed class Organ : Thing
{
    const float Wide = 1180, Step = 137, Raised = 215, Level = 165, Sunk = 120;     // middles of its pipes
    const float Mouth = 155;                         // of a pipe, with what sits in it, above its middle
    const float Longer = 70;                         // is every other pipe: so there is room for large cupcakes
    readonly Image[] keys, pipes, heat;
    readonly Particles[] vapour;
    readonly Image glow;
    readonly Particles steam;
    readonly Noise hum;

    public Organ(Panel panel, float x, float y) : base(panel, x, y)
    {
        _ = new Shadow(this) { Foot = (0, -190, Wide) };
        pipes = [.. Cup.Colours.Select((colour, i) =>
            new Image(this, Pictures.OrganPipe.Recoloured(Palette.Pink, colour), At(i), Sunk + Extra(i), 124, order: i % 2 == 0 ? -3 : -4))];
        heat = [.. pipes.Select(static pipe =>
            new Image(pipe.Parent!, Pictures.Heat, pipe.Position.X, pipe.Position.Y + Mouth, 290, order: -6) { Opacity = 0, LetsPressesThrough = true })];
        vapour = [.. pipes.Select(static pipe =>
            new Particles(pipe, Sprays.Steam with { Width = (40, 110), Area = new(50, 10), Rate = 3 }, 0, pipe.Height / 2 + 60, order: -1))];
        _ = new Image(this, Pictures.Organ, width: Wide, order: -2);
        glow = new(this, Pictures.Glow, 0, -32, 1100, order: -1) { Opacity = 0 };
        keys = [.. Cup.Colours.Select((colour, i) => new Image(this, Pictures.OrganKey.Recoloured(Palette.Pink, colour), At(i), -32, 126, order: 3))];
        steam = new(this, Sprays.Steam with { Width = (40, 100), Area = default }, order: -5);
        hum = new(this, Loops.OvenHum);
    }

    public override Vector2 Extent => new(Wide / 2, 200);
    public IEnumerable<Image> Keys => keys;
    public bool IsOn
    {
        set
        {
            hum.IsOn = value;
            foreach (var light in (Image[])[glow, .. heat]) light.FadeTo(value ? 1 : 0, 0.5f);
            foreach (var steam in vapour) steam.Flows = value;
        }
    }

    /// <summary>Which note a key is.</summary>
    public int NoteOf(Thing key) => Array.IndexOf(keys, key);

    public void Play(int note)
    {
        Scene.PlayNote(Effects.Organ, note);
        keys[note].Squash(0.1f, 0.3f);
        steam.Burst(2, pipes[note].Position + new Vector2(0, pipes[note].Height / 2));
    }

    /// <summary>From the lowest note to the highest, and each pipe comes up to where something may be put into it.</summary>
    public Task Open() => InARow(Enumerable.Range(0, keys.Length), 0.07f, note => { Play(note); Move(note, Level); });

    /// <summary>Down they go, with what is in them.</summary>
    public Task Close() => InARow(Enumerable.Range(0, keys.Length), 0.04f, note => Move(note, Sunk));

    /// <summary>Hot air blows this pipe high up.</summary>
    public void Blow(int note)
    {
        Move(note, Raised);
        steam.Burst(8, new(At(note), Raised + Extra(note)));
    }

    /// <summary>Into its own pipe.</summary>
    public async Task Seat(Cup cup)
    {
        var pipe = pipes[cup.Note];
        cup.PutOn(pipe);
        cup.Order = 1;
        cup.ScaleTo(1.12f, 0.4f);
        await cup.JumpTo(new(0, pipe.Height / 2 + 42), 200, 0.45f);
        cup.Ring();
    }

    void Move(int note, float y)
    {
        pipes[note].MoveTo(At(note), y + Extra(note), 0.3f, ease: Ease.Back);
        heat[note].MoveTo(At(note), y + Extra(note) + Mouth, 0.3f, ease: Ease.Back);
    }

    static float At(int note) => (note - 3.5f) * Step;
    static float Extra(int note) => note % 2 * Longer;
}
