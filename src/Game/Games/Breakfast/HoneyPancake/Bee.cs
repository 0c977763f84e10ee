namespace Pipkin.Games.Breakfast.HoneyPancake;

/// <summary>As fat as bees are here.</summary>
class Bee : Thing
{
    readonly Image[] wings;

    public Bee(Thing parent, int order = Layers.Controls) : base(parent, order: order)
    {
        wings = [.. new[] { 26, -22 }.Select(turn => new Image(this, Pictures.Wing, width: 73, order: -1) { Turn = turn })];
        _ = new Image(this, Pictures.Bee, width: 165);
    }

    public override Vector2 Extent => new(84, 63);

    protected override void Advance(float seconds)
    {
        const float back = 30;                       // where it has grown
        var beat = 0.75f + 0.25f * MathF.Sin(Scene.Clock.Now * 60);
        foreach (var wing in wings) (wing.Scale, wing.Position) = (new(1, beat), new(8 + wing.Turn, back + beat * wing.Height / 2));
    }
}

/// <summary>Hovers beside the hive, in the free sky, with something that is much too heavy for her.</summary>
sealed class Porter(Game game, Picture load, Vector2 place) : Bee(game)
{
    Vector2 goal;
    float way = 1;                                   // there and back

    public Image Load => field ??= new(this, load, 0, -86, load.WidthIn(108), order: 1);
    public bool IsFree => way == 1;

    /// <summary>Down to where honey is, with her load, and up again.</summary>
    public void Dive(Vector2 place) => (goal, way) = (place, 0);

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        var time = Scene.Clock.Now + place.X;
        way = MathF.Min(1, way + seconds / 0.7f);
        Position = Vector2.Lerp(place + new Vector2(22 * MathF.Sin(1.3f * time), 12 * MathF.Sin(5 * time)), goal, MathF.Sin(MathF.PI * way));
        Load.Turn = 7 * MathF.Sin(3 * time);
    }
}
