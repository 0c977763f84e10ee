namespace Pipkin.Games.Breakfast.HoneyPancake;

/// <summary>As fat as bees are here. She hovers beside the hive, in the free sky, with something that is much too heavy for her.</summary>
sealed class Bee : Thing
{
    readonly Image[] wings;
    readonly float early;                            // no two of them bob alike
    Vector2 goal;
    float way = 1;                                   // there and back

    public Bee(Game game, Picture load, Vector2 place) : base(game, order: Layers.Controls)
    {
        (Post, early) = (place, place.X);
        wings = [.. new[] { 26, -22 }.Select(turn => new Image(this, Pictures.Wing, width: 73, order: -1) { Turn = turn })];
        _ = new Image(this, Pictures.Bee, width: 165);
        Load = new(this, load, 0, -86, load.WidthIn(108), order: 1);
    }

    public override Vector2 Extent => new(84, 63);
    public Image Load { get; }
    /// <summary>Where she hovers.</summary>
    public Vector2 Post { get; set; }
    public bool IsFree => way == 1;

    /// <summary>Down to where honey is, with her load, and up again.</summary>
    public void Dive(Vector2 goal) => (this.goal, way) = (goal, 0);

    /// <summary>Out of a door, and up to where she hovers.</summary>
    public void ComeOut(Vector2 door)
    {
        (goal, way, IsVisible, Scale) = (door, 0.5f, true, new(0.4f));
        ScaleTo(1, 0.5f, ease: Ease.Back);
    }

    protected override void Advance(float seconds)
    {
        const float back = 30;                       // where her wings have grown
        var time = Scene.Clock.Now + early;
        var beat = 0.75f + 0.25f * MathF.Sin(time * 60);
        foreach (var wing in wings) (wing.Scale, wing.Position) = (new(1, beat), new(8 + wing.Turn, back + beat * wing.Height / 2));
        way = MathF.Min(1, way + seconds / 0.7f);
        Position = Vector2.Lerp(Post + new Vector2(22 * MathF.Sin(1.3f * time), 12 * MathF.Sin(5 * time)), goal, MathF.Sin(MathF.PI * way));
        Load.Turn = 7 * MathF.Sin(3 * time);
    }
}
