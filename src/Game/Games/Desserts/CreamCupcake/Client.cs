namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>A cupcake with feelings: it shivers, it is vain, and it is glad of a compliment.</summary>
public sealed class Client : Thing
{
    public const float Wide = 400;
    readonly PaperCup cup;
    readonly Image face, frost;
    bool shivers;

    public Client(Thing parent, Palette paper, float x, float y) : base(parent, x, y, order: 3)
    {
        cup = new(this, 0, 0, Wide) { IsFull = true };
        face = new(this, Pictures.FaceCold, 0, -142, 150, order: 8) { LetsPressesThrough = true, Opacity = 0 };
        frost = new(this, Pictures.Frost, width: Wide, order: 4) { LetsPressesThrough = true, IsSoft = true, FillFrom = FillFrom.Bottom, Fill = 0 };
        (Paper, IsLoose, Hair) = (paper, parent is Panel, new(this));
    }

    /// <summary>By this they know each other.</summary>
    public Palette Paper { get; set => cup.Colour = field = value; }
    public Palette Flavour { set => cup.Flavour = value; }
    public override Vector2 Extent => new(Wide / 2, Wide * 0.575f);

    /// <summary>Its batter becomes a cake.</summary>
    public Task Rise(float seconds) => cup.Rise(seconds);

    /// <summary>The cold has woken it, and it is full of frost until it is warm again.</summary>
    public bool Shivers
    {
        get => shivers;
        set
        {
            (shivers, face.Opacity, face.Picture) = (value, 1, value ? Pictures.FaceCold : Pictures.FaceVain);
            frost.FillTo(value ? 1 : 0, value ? 0 : 0.8f);
        }
    }

    public Hair Hair { get; }

    /// <summary>What it would look like with this, too.</summary>
    public Picture With(Hairdo hairdo)
    {
        var hair = Hair.Parts.Select(static part => (part.Order, Part: (part.Picture, part.Position.X, part.Position.Y, part.Width)))
            .Where(part => part.Order != hairdo.Order).Concat(hairdo.Parts.Select(part => (hairdo.Order, Part: part))).OrderBy(static part => part.Order);
        return new Collage($"cupcake with {hairdo.Look.Name}", new(Wide, 1.7f * Wide), [(Sweets.CupcakeSpongeBaked, 0, 0, Wide), (PaperCup.Empty(Paper), 0, 0, Wide),
            .. hair.Select(static part => part.Part), (Pictures.FaceGlad, face.Position.X, face.Position.Y, face.Width)]);
    }

    /// <summary>The cake and all its hair, without the paper.</summary>
    public Picture Undressed() => new Collage("cake and hair", new(Wide, 1.7f * Wide),
        [(Sweets.CupcakeSpongeBaked, 0, 0, Wide), .. Hair.Parts.OrderBy(static part => part.Order).Select(static part => (part.Picture, part.Rest.X, part.Rest.Y, part.Width))]);

    /// <summary>And the paper without them.</summary>
    public Picture Bald() =>
        new Collage("bald cupcake", new(Wide, 1.7f * Wide), (PaperCup.Empty(Paper), 0, 0, Wide), (Pictures.FaceGlad, face.Position.X, face.Position.Y, face.Width));

    public async Task Smile(float seconds = 1.4f)
    {
        face.Picture = Pictures.FaceGlad;
        await Squash(0.06f, seconds);
        face.Picture = Pictures.FaceVain;
    }

    /// <summary>A friend holds a mirror beside it. It turns there, and likes what it sees.</summary>
    public async Task LookInMirror(Character friend)
    {
        var arm = friend.ArmTowards(Place);
        var mirror = new Image(arm.Paw, Pictures.Mirror, 0, 120, 190, order: -1);
        Reflect(this, new(mirror, 0, 34, order: 1) { Scale = new(0.26f) });
        await arm.Raise(arm.Side * 275, -95, 0.35f);
        TurnTo(arm.Side * 9, 0.25f);
        Play(Effects.Sparkle);
        await Smile(0.8f);
        TurnTo(0, 0.2f);
        await arm.DrawBack();
        mirror.Remove();
    }

    /// <summary>The child didn't wait for that.</summary>
    public static void PutAwayMirror(Character friend)
    {
        foreach (var mirror in friend.AllVisible().OfType<Image>().Where(static thing => thing.Picture == Pictures.Mirror).ToArray()) mirror.Remove();
        friend.LayDownPaws(0);
    }

    /// <summary>All that it is and wears now. What was eaten is gone.</summary>
    static void Reflect(Thing seen, Thing reflection)
    {
        foreach (var part in seen.Children.Where(static part => part is { IsVisible: true, Opacity: > 0 } and not (Shadow or Bites or Chair)))
        {
            var copy = part is Image image ? new Image(reflection, image.Picture, width: image.Width) : new Thing(reflection);
            (copy.Position, copy.Turn, copy.Scale, copy.Order) = (part.Rest, part.Turn, part.Scale, part.Order);
            Reflect(part, copy);
        }
    }

    protected override void Advance(float seconds) =>
        (face.Parent!.Turn, frost.IsVisible) = (shivers ? 1.6f * MathF.Sin(60 * Scene.Clock.Now) : face.Parent.Turn * 0.9f, frost.Fill > 0);
}
