namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>A paper cup with a note of its own. In the oven it turns out that it has a face as well.</summary>
public sealed class Cup : Vessel
{
    const float Wide = 160;
    public static readonly Palette[] Colours =
        [Palette.Red, Palette.Orange, Palette.Butter, Palette.Leaf, Palette.Teal, Palette.Sky, Palette.Plum, Palette.Pink];
    readonly Particles song;
    readonly Image face;

    public Cup(Thing parent, int number, float x, float y) : base(parent, Paper(Colours[number]), x, y, Wide)
    {
        Note = number;
        song = new(this, Melody.Notes, y: 60, order: 3);
        face = new(this, Pictures.Face, 0, -30, 100, order: 2) { Opacity = 0, LetsPressesThrough = true };
    }

    /// <summary>From 0 to 7.</summary>
    public int Note { get; set; }

    public bool IsFull { get; private set; }

    public async Task Fill(Palette colour)
    {
        IsFull = true;
        await Holds(Pictures.CupBatter.Recoloured(Palette.Cream, colour)).Rise(0.5f);
    }

    /// <summary>What is in it puffs up.</summary>
    public Task Bake(Palette colour, float seconds) => Holds(Vessels.CupcakeCaseFillMuffin.Recoloured(Palette.Crust, colour)).Rise(seconds);

    /// <summary>Rings like a bell.</summary>
    public void Ring()
    {
        Scene.PlayNote(Effects.Chime, Note);
        song.Burst(1);
        this.Punch(0.12f);
    }

    /// <summary>Opens its mouth and sings, and is a little higher after it.</summary>
    /// <param name="note">If not its own.</param>
    public async Task Sing(float seconds, int? note = null)
    {
        Scene.PlayNote(Effects.La, note ?? Note);
        song.Burst(1);
        face.Picture = Pictures.FaceSinging;
        Alongside(this.Squash(-0.16f, seconds));
        await After(seconds * 0.8f);
        face.Picture = Pictures.Face;
    }

    /// <summary>Wakes up, or pretends to be nothing but a cupcake.</summary>
    public Motion ShowFace(bool isAwake) => face.FadeTo(isAwake ? 1 : 0, 0.3f);

    static Ware Paper(Palette colour) =>
        new(Vessels.CupcakeCasePinkBack.Recoloured(Palette.Pink, colour), Vessels.CupcakeCasePinkFront.Recoloured(Palette.Pink, colour))
        {
            Surface = (0, 0.21f, 0.8f),
        };
}
