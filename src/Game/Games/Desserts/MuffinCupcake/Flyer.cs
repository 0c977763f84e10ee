namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>A muffin like the child's, on its way along the line. It waits ahead as long as nobody steers towards it.</summary>
sealed class Flyer : Thing
{
    const float Wide = 740, Middle = 0.24f, Waiting = 0.6f, Past = 1.3f;
    // Out of the distance it comes up between both heads, and over them to the side on which a mouth has to be.
    static readonly Vector2 ahead = new(30, 330), between = new(245, 410), above = new(700, 640), here = new(850, 20);
    readonly Oncoming line;
    readonly Picture look;
    Image muffin;
    float way;                                       // 0 is where the rails meet, and 1 is here

    public Flyer(Oncoming line, Picture look, int side, float way) : base(line, order: 2)
    {
        (this.line, this.look, Side, this.way) = (line, look, side, way);
        muffin = Bake();
    }

    /// <summary>Of the line: -1 is left.</summary>
    public int Side { get; }
    public float Way => way;
    /// <summary>As near as somebody's mouth.</summary>
    public bool IsHere => way is > 0.88f and < 1.1f;

    Image Bake() => new(this, look, 0, -Middle * Wide, Wide);

    /// <summary>This one is somebody's, and one more comes out of the distance.</summary>
    public Thing Leave()
    {
        var gone = muffin;
        gone.PutOn(line);
        gone.Order = 12;
        muffin = Bake();
        way = 0;
        return gone;
    }

    protected override void Advance(float seconds)
    {
        const float fast = 0.62f, slow = 0.3f;
        if (line.IsSteered) way += fast * seconds;
        else if (way < Waiting) way = MathF.Min(Waiting, way + slow * seconds);
        if (way > Past) way = 0;
        var isAhead = way < Waiting;
        var (part, sway) = (isAhead ? way / Waiting : (way - Waiting) / (1 - Waiting), MathF.Sin(4 * Scene.Clock.Now + 3 * Side));
        (Scale, Turn) = (new(isAhead ? 0.75f * part : 0.75f + 0.25f * part), 9 * sway);
        Position = new Vector2(Side, 1) * (isAhead ? Vector2.Lerp(ahead, between, part) : Vector2.Lerp(Vector2.Lerp(between, above, part), Vector2.Lerp(above, here, part), part))
            + new Vector2(0, 14 * sway);
        if (Order != (isAhead ? 2 : 8)) Order = isAhead ? 2 : 8;
    }
}
