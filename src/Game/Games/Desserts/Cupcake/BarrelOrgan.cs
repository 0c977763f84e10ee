namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>Is hungry for money, and plays for it. It grows a little fatter with all that it is fed.</summary>
sealed class BarrelOrgan : Thing
{
    const float Wide = 460;
    static readonly Vector2 mouth = new(0, 55);
    readonly Image body;
    readonly Thing axle;
    int fed;

    public BarrelOrgan(Panel panel, float x, float y) : base(panel, x, y, order: 2)
    {
        _ = new Shadow(this) { Foot = (0, -225, 0.9f * Wide) };
        axle = new(this, 200, 8, order: -1);
        _ = new Image(axle, Pictures.OrganCrank, 60, -60, 180);
        body = new(this, Pictures.BarrelOrgan, width: Wide);
    }

    public override Vector2 Extent => body.Extent;

    /// <summary>What takes cards, and shows what was pressed.</summary>
    public Image[] LayHorns() =>
        [.. new[] { Pictures.HornStar, Pictures.HornSquare, Pictures.HornCircle }.Select((horn, i) => new Image(this, horn, 114 * (i - 1), -78, 120, order: 3))];

    public async Task Swallow(Thing money)
    {
        money.PutOn(this);
        money.Order = 2;
        money.ScaleTo(75 / money.Extent.X, 0.35f);
        await money.JumpTo(mouth, 130, 0.35f).AndGone();
        Play(Effects.Gulp);
        Crank(1 + 0.04f * ++fed);
    }

    /// <summary>Once round.</summary>
    public void Crank(float size = 1)
    {
        axle.Turn = 0;
        axle.TurnTo(-360, 0.6f, ease: Ease.Linear);
        body.ScaleTo(size, 0.5f, ease: Ease.Back);
        Squash(0.12f);
    }
}
