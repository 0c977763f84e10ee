namespace Pipkin.Kit;

/// <summary>The drawer of a till lies on the table, with a place of its own for each coin and note.</summary>
public sealed class CashRack : Thing
{
    const float Pale = 0.3f, Small = 0.85f;          // what lies in it
    readonly Image body;
    readonly Dictionary<Money, Image> places;

    public CashRack(Thing parent, Picture look, float x, float y, float width) : base(parent, x, y, order: 1)
    {
        body = new(this, look, width: width);
        _ = new Shadow(this) { Foot = (0, -0.13f * width, 0.95f * width) };
        places = Kinds.Select((kind, i) => (kind, Place: new Image(this, kind.Picture, Column(i % 4, i < 4) * width, (i < 4 ? 0.059f : -0.035f) * width, kind.Width, order: 1)
            { Opacity = Pale, Scale = Small * new Vector2(1, Flat.Flattened) })).ToDictionary(static pair => pair.kind, static pair => pair.Place);
    }

    public IReadOnlyList<Money> Kinds { get; } = [.. Money.Notes, .. Money.Coins];
    public override Vector2 Extent => body.Extent;

    /// <summary>The further row looks narrower.</summary>
    static float Column(int number, bool isFar) => (number - 1.5f) * (isFar ? 0.205f : 0.221f);

    /// <summary>Where this belongs: it is drawn there, pale.</summary>
    public Thing PlaceOf(Money kind) => places[kind];

    /// <summary>It falls into its place and rings, the fuller the drawer the higher.</summary>
    public async Task Take(Thing piece, Money kind)
    {
        piece.PutOn(this);
        piece.Order = 2;
        Scene.PlayNote(kind.Noise, Children.Count(child => child.Order == 2) - 1);
        piece.ScaleTo(Small, 0.2f);
        await piece.MoveTo(places[kind].Position, 0.2f);
    }

    /// <summary>Full: it shuts with a ring.</summary>
    public async Task CloseInto(Image till, Picture shut)
    {
        Play(Effects.CashRegister);
        ScaleTo(new Vector2(0.3f, 0.05f), 0.4f, ease: Ease.In);
        await MoveToPlace(till.ToScene(0, -0.3f * till.Height), 0.4f, ease: Ease.In);
        IsVisible = false;
        till.Picture = shut;
        Play(Effects.Coin);
        till.Squash();
    }
}
