namespace Pipkin.Games.Breakfast.HoneyPancake;

/// <summary>As fat as bees are here.</summary>
class Bee : Thing
{
    readonly Image wing;

    public Bee(Thing parent, int order = Layers.Controls) : base(parent, order: order)
    {
        wing = new(this, Pictures.Wing, 8, 64, 73, order: -1);
        _ = new Image(this, Pictures.Bee, width: 165);
    }

    public override Vector2 Extent => new(84, 63);

    protected override void Advance(float seconds)
    {
        const float back = 30;                       // where it has grown
        var beat = 0.75f + 0.25f * MathF.Sin(Scene.Clock.Now * 60);
        (wing.Scale, wing.Position) = (new(1, beat), new(8, back + beat * wing.Height / 2));
    }
}

/// <summary>Flies from the hive over the panda's head, past the pancake and home behind the honeycomb, again and again, with something that is much too heavy for her.</summary>
/// <param name="ahead">How far on her way she is, from 0 to 1.</param>
sealed class Porter(Game game, Picture load, float ahead) : Bee(game, Layers.Friends - 1)
{
    const float Round = 15, Right = 780, Head = 320, East = 210, West = -115, Left = -235, Low = 80, High = 390;

    public Image Load => field ??= new(this, load, 0, -86, load.WidthIn(108), order: 1);
    /// <summary>She isn't behind the honeycomb.</summary>
    public bool IsInReach => Position.X > West;

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        var now = Scene.Clock.Now;
        var x = float.Lerp(Right, Left, (now / Round + ahead) % 1);
        var climb = Math.Clamp(MathF.Max((x - East) / (Head - East), (West - x) / (West - Left)), 0, 1);
        (Position, Scale) = (new(x, float.Lerp(Low, High, climb * climb) + 9 * MathF.Sin(5 * now + 20 * ahead)), new(0.8f));
        Load.Turn = 7 * MathF.Sin(3 * now + 20 * ahead);
    }
}
