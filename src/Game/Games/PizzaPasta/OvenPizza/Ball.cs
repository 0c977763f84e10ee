namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>Sauce without a pan: what is squirted at it sticks to it, and runs together when it is spun.</summary>
sealed class Ball : Thing
{
    const float Wide = 300;
    static readonly Vector2[] places = [new(-62, -40), new(66, -64), new(48, 52), new(-52, 66), new(4, 8), new(-4, -84)];
    readonly Thing spoon, drops, pieces;
    readonly Image sauce;
    readonly Noise noise;
    readonly Particles bubbles;
    int joined;

    public Ball(Thing parent, float x, float y) : base(parent, x, y, order: 4)
    {
        spoon = new(this);
        drops = new(this);
        sauce = new(this, Pictures.SauceBlob, width: 1.2f * Wide, order: 1) { Opacity = 0 };
        bubbles = new(this, FryingPan.Fat with { Width = (10, 40), Area = new(90, 90) }, order: 2);
        pieces = new(this, order: 3);
        noise = new(this, Loops.Boil);
    }

    public override Vector2 Extent => new(Wide / 2);
    /// <summary>There is fire below it.</summary>
    public bool IsHot { get; set; }

    static Picture Look(Palette colour) => Pictures.Ball.Recoloured(Palette.Sky, colour);

    /// <summary>A drop or some pieces fly there, and stick.</summary>
    public async Task Takes(Ingredient kind, Vector2 from)
    {
        var place = places[joined++];
        var drop = kind.Flow switch
        {
            Liquid liquid => new Image(drops, Look(liquid.Colour), width: 185),
            Shaken shaken => new Image(pieces, shaken.Grains, width: 130),
            _ => new Image(pieces, kind.Heap.Picture!, width: 150),
        };
        (drop.Position, drop.Scale) = (drop.Parent!.ToLocal(from), new(0.3f));
        Alongside(drop.ScaleTo(1, 0.4f));
        await drop.MoveTo(place, 0.4f, ease: Ease.In);
        Scene.Speaker.Play(Effects.ButterPlop);
        Alongside(this.Squash(0.15f, 0.6f));
    }

    /// <summary>It sticks in there, and goes round with all else.</summary>
    public Task Takes(Picture spoon) => new Image(this.spoon, spoon, 0, 130, 110) { IsVisible = false }.PopUp();

    /// <param name="part">How far it has run together, from 0 to 1.</param>
    public void Spin(float part)
    {
        spoon.Turn = drops.Turn = pieces.Turn = -720 * part;
        (drops.Opacity, pieces.Opacity) = (part < 1 ? 1 : 0, 1 - part);
        (sauce.Opacity, sauce.Scale, pieces.Scale) = (MathF.Min(1, 1.6f * part), new(0.7f + 0.3f * part), new(1 - 0.25f * part));
    }

    protected override void Advance(float seconds)
    {
        noise.IsOn = bubbles.Flows = IsHot && sauce.Opacity > 0.5f;
        var wave = 0.04f * MathF.Sin(5 * Scene.Clock.Now);
        sauce.Turn = noise.IsOn ? 4 * MathF.Sin(23 * Scene.Clock.Now) : 0;
        drops.Scale = new(1 + wave, 1 - wave);
    }
}
