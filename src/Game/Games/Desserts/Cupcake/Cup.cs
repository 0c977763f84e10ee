namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>A paper cup with a note of its own. In the oven it turns out that it has a face as well, which stays: nobody eats paper.</summary>
public sealed class Cup : Vessel
{
    const float Wide = 160;
    public static readonly Palette[] Colours =
        [Palette.Red, Palette.Orange, Palette.Butter, Palette.Leaf, Palette.Teal, Palette.Sky, Palette.Plum, Palette.Pink];
    readonly Particles song;
    readonly Image face;
    Drawing? cake;                                   // once it is baked

    public Cup(Thing parent, int number, float x, float y) : base(parent, Paper(Colours[number]), x, y, Wide)
    {
        Note = number;
        song = new(this, Melody.Notes, y: 60, order: 2);
        face = new(this, Pictures.PaperFace, 0, -33, 84, order: 2) { Opacity = 0, LetsPressesThrough = true };
    }

    /// <summary>From 0 to 7.</summary>
    public int Note { get; set; }

    public Task GetsBatter(Palette colour) => Fill(Pictures.CupBatter.Recoloured(Palette.Cream, colour)).Rise(0.5f);

    /// <summary>What is in it puffs up, and it wakes.</summary>
    public async Task Bake(Palette colour, float seconds)
    {
        cake = Pictures.Sponge.Recoloured(Palette.Crust, colour);
        face.FadeTo(1, 0.3f);
        await Fill(cake).Rise(seconds);
    }

    /// <summary>Large, and alone.</summary>
    public void StandOn(Thing plate)
    {
        PutOn(plate, 0, 115);
        (Scale, Turn, IsVisible) = (new(1.8f), 0, true);
    }

    /// <summary>The cake comes out, with all that is on it.</summary>
    public Image Unwrap()
    {
        var whole = new Image(this, cake!, width: Wide, order: Decoration.Stick.Order);
        foreach (var worn in Children.Where(thing => thing.Order >= Decoration.Stick.Order && thing != whole).ToArray()) worn.PutOn(whole);
        cake = null;
        Empty();
        return whole;
    }

    /// <summary>It is decorated with the same.</summary>
    public void Wear(IEnumerable<Image> worn)
    {
        foreach (var part in worn) _ = new Image(this, part.Picture, part.Position.X, part.Position.Y, part.Width, part.Order) { Turn = part.Turn };
    }

    /// <summary>Rings like a bell.</summary>
    public void Ring()
    {
        Scene.PlayNote(Effects.Chime, Note);
        song.Burst(1);
        Punch(0.12f);
    }

    /// <summary>Opens its mouth and sings, and is a little higher after it.</summary>
    /// <param name="note">If not its own.</param>
    /// <param name="isSeen">Whether a note rises, too: many of them would hide what comes from above.</param>
    public async Task Sing(float seconds, int? note = null, bool isSeen = true)
    {
        Scene.PlayNote(Effects.La, note ?? Note);
        if (isSeen) song.Burst(1);
        face.Picture = Pictures.PaperFaceSinging;
        Squash(-0.16f, seconds);
        await After(seconds * 0.8f);
        face.Picture = Pictures.PaperFace;
    }

    static Ware Paper(Palette colour) =>
        new(Vessels.CupcakeCasePinkBack.Recoloured(Palette.Pink, colour), Vessels.CupcakeCasePinkFront.Recoloured(Palette.Pink, colour)) { Surface = (0, 0.21f, 0.8f) };
}
