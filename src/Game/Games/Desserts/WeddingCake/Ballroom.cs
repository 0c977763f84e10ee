namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>What a castle is full of: in all its rooms sugar couples waltz, and whoever bites a wall away sees them.</summary>
sealed class Ballroom : Crop
{
    static readonly (float X, float Y, float Width)[] places =
        [(-577, -92, 150), (577, -92, 150), (-68, 196, 90), (68, 196, 90), (-678, -352, 145), (-490, -352, 145), (490, -352, 145), (678, -352, 145)];
    readonly Image[] couples;

    public Ballroom(Thing castle, float width) : base(castle, 0, 0, width, width, order: -1)
    {
        LetsPressesThrough = true;
        _ = new Image(this, Pictures.Ballroom, width: width) { LetsPressesThrough = true };
        couples = [.. places.Select(place => new Image(this, Pictures.SugarCouple, place.X, place.Y, place.Width, order: 1) { LetsPressesThrough = true })];
    }

    protected override void Advance(float seconds)
    {
        foreach (var (number, couple) in couples.Index())
        {
            var (x, y, _) = places[number];
            var (sin, cos) = MathF.SinCos(2.2f * Scene.Clock.Now + number);
            (couple.Scale, couple.Position) = (new(cos, 1), new(x + 22 * sin, y + 8 * MathF.Abs(cos)));
        }
    }
}
