namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>An organ that bakes. Its keys and pipes are in the colours of the cups, and what is played warms what stands behind its lid.</summary>
sealed class Organ : Cabinet
{
    const float Wide = 900, Step = 98, Crown = 330, Shorter = 12;
    readonly Image[] keys, pipes;
    readonly Image light;
    readonly Particles steam;

    public Organ(Panel panel, float x, float y) : base(panel, x, y, Loops.OvenHum)
    {
        _ = new Shadow(this) { Foot = (0, -312, Wide) };
        pipes = [.. Cup.Colours.Select((colour, i) => new Image(this, Pictures.OrganPipe.Recoloured(Palette.Pink, colour), At(i), Crown - Shorter * i, 76, order: -3))];
        _ = new Image(this, Pictures.Organ, width: Wide, order: -2);
        light = new(this, Pictures.OrganLight, 0, 71, 746, order: -1) { Opacity = 0 };
        Inside = new(this, 0, -72);
        Door = new(this, Pictures.OrganLidClosed, Pictures.OrganLidOpen, Wide, order: 2, orderOpen: 2, hinge: 200);
        keys = [.. Cup.Colours.Select((colour, i) => new Image(this, Pictures.OrganKey.Recoloured(Palette.Pink, colour), At(i), -207, 94, order: 3))];
        Switch = keys[0];
        steam = new(this, Sprays.Steam with { Width = (30, 80), Area = default }, order: 4);
    }

    public override Vector2 Extent => new(Wide / 2, 340);
    protected override float Room => 623;
    public IEnumerable<Image> Keys => keys;

    /// <summary>Which note a key is.</summary>
    public int NoteOf(Thing key) => Array.IndexOf(keys, key);

    public void Play(int note)
    {
        var pipe = pipes[note];
        Scene.PlayNote(Effects.Organ, note);
        keys[note].Squash(0.1f, 0.3f);
        pipe.Hop(40, 0.3f);
        steam.Burst(2, pipe.Position + new Vector2(0, pipe.Height / 2));
    }

    /// <summary>From the lowest note to the highest.</summary>
    public Task RunUp() => InARow(Enumerable.Range(0, keys.Length), 0.09f, Play);

    protected override Task Show(bool isOn)
    {
        light.FadeTo(isOn ? 1 : 0, 0.5f);
        return Task.CompletedTask;
    }

    static float At(int note) => (note - 3.5f) * Step;
}
