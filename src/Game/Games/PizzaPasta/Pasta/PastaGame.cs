namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>Small, fat pasta made by crank, and a cat who only wanted the tuna.</summary>
public sealed class PastaGame : Game
{
    internal const string ShapeKey = "Pasta";
    /// <summary>That was the cat's.</summary>
    internal static Ware Tin { get; } = Ware.Bowl(Palette.Steel, Pictures.TunaTinFront);
    /// <summary>A fish tin with a burner in its lid.</summary>
    protected internal override Hearth Hearth { get; } = new(Pictures.TinStove, Pictures.TinStoveGlowing);

    readonly Particles dust;

    public PastaGame(App app) : base(app, Backgrounds.Pantry, Faces.Cat, width: 700)
    {
        Tower = new(this);
        dust = new(this, Sprays.Cloud(Pantry.FlourPuff) with { Speed = (80, 320) }, order: 2);
        Meal = new(Dish, Shape.Served, 0, 108, 540, order: 2) { IsVisible = false };
    }

    internal Tower Tower { get; }
    internal Image Meal { get; }
    internal Shape Shape => Shape.All[Stored.Choice(ShapeKey, Shape.All.Length)];
    /// <summary>Can it be a tin that is as large as her hunger?</summary>
    protected override Picture Lid => Pictures.TunaTin;
    public override string EventName => "Pasta";
    protected override bool HasBreaks => false;
    protected override Panel[] LayTables() =>
    [
        new Kneading(this), new Cranking(this), new Blending(this), new Catching(this), new Cutting(this), new Boiling(this), new Frying(this), new Eating(this),
        new Pushing(this),
    ];

    /// <summary>She pulls at her tuna, and something else falls off the shelf. She looks at the ceiling: it wasn't her.</summary>
    protected override async Task Bring(Thing thing)
    {
        await thing.DropIn();
        Dust(thing.Place + new Vector2(0, thing.Extent.Y), 2);
        Guest.Glance(new(480, 900));
    }

    internal void Dust(Vector2 place, int puffs) => dust.Burst(puffs, place);

    /// <summary>What lies on top goes piece by piece.</summary>
    protected override Tasting? Taste(Thing treat)
    {
        var size = Meal.Width / Meal.Picture.Size.X;
        foreach (var (picture, x, y, width) in Shape.Parts)
            _ = new Image(Dish, picture, Meal.Position.X + size * x, Meal.Position.Y + size * y, size * width, Meal.Order);
        Meal.IsVisible = false;
        return base.Taste(treat);
    }

    protected override Task Finale() => Tower.OpenTin();

    /// <summary>It hops up and rolls off, and she looks after it: pasta again.</summary>
    protected internal override async Task Uncover(Image cover)
    {
        Guest.Glance(new(-900, 300), 1.5f);
        await cover.Squash(0.12f, 0.12f);            // until then her pasta isn't there
        await cover.MoveTo(cover.Position + new Vector2(0, 180), 0.15f);
        cover.Order = Layers.Friends - 1;            // behind Pipkin's back
        cover.TurnTo(500, 0.7f, ease: Ease.In);
        await cover.MoveTo(-1700, cover.Position.Y, 0.7f, ease: Ease.In);
    }

    /// <summary>The piece on Pipkin's hat leaps off. It rolls round the plate like a coin, faster and faster, and rattles down: hers.</summary>
    protected internal override async Task LastBite()
    {
        const int corners = 20;
        var piece = Pipkin.Children.OfType<Image>().Last(part => part.Picture == Shape.Piece);
        Vector2[] round = [.. Enumerable.Range(0, 2 * corners + 1).Select(static i => MathF.SinCos(i * 2 * MathF.PI / corners))
            .Select(static way => new Vector2(170 * way.Sin, 70 + 45 * way.Cos))];
        Play(Effects.Boing);
        piece.PutOn(Dish);
        piece.ScaleTo(1);
        await piece.JumpTo(round[0], 50, 0.4f);
        piece.TurnTo(-1440, 1.5f, ease: Ease.In);
        Play(Effects.Whistle);
        await piece.MoveAlong(round, 1.5f, ease: Ease.In);
        Play(Effects.Coin);
        await piece.ScaleTo(new Vector2(1, 0.35f), 0.15f);
        await piece.Wobble(12, 0.4f);
        piece.Scale = Vector2.One;
        await Guest.Swallow(piece);
        Guest.Cheer();
    }
}
