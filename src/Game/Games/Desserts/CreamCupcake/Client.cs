namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>A cupcake with feelings: it shivers, it is vain, and it is glad of a compliment.</summary>
public sealed class Client : Thing
{
    public const float Wide = 400;
    readonly Image face;
    bool shivers;

    public Client(Thing parent, Palette colour, float x, float y) : base(parent, x, y, order: 3)
    {
        var cup = new PaperCup(this, 0, 0, Wide) { Colour = colour };
        _ = cup.Rise(0);
        face = new(this, Pictures.FaceCold, 0, -142, 150, order: 8) { LetsPressesThrough = true };
        (Colour, IsLoose) = (colour, parent is Panel);
    }

    public Palette Colour { get; }
    public override Vector2 Extent => new(Wide / 2, Wide * 0.575f);

    public bool Shivers
    {
        get => shivers;
        set => (shivers, face.Picture) = (value, value ? Pictures.FaceCold : Pictures.FaceVain);
    }

    public async Task Smile(float seconds = 1.4f)
    {
        face.Picture = Pictures.FaceGlad;
        await this.Squash(0.06f, seconds);
        face.Picture = Pictures.FaceVain;
    }

    protected override void Advance(float seconds) => face.Parent!.Turn = shivers ? 1.6f * MathF.Sin(60 * Scene.Clock.Now) : face.Parent.Turn * 0.9f;
}
