namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>A ring like Saturn's, for planets that swing their hips. What it cuts off goes round with it, and whoever looks on swings along.</summary>
sealed class Hoop : Thing
{
    const float Wide = 740, Idle = 2, Fast = 15, Friction = 1.3f;       // in radians a second
    readonly OvenPizzaGame game;
    readonly Image back, front;
    readonly List<Image> slices = [];
    Food? planet;
    float turned, speed = Idle;

    public Hoop(Panel panel, OvenPizzaGame game, float x, float y) : base(panel, x, y)
    {
        this.game = game;
        back = new(panel, Pictures.HoopBack, width: Wide, order: 0) { LetsPressesThrough = true };
        front = new(panel, Pictures.HoopFront, width: Wide, order: 5) { LetsPressesThrough = true };
    }

    /// <summary>The child swings it, or the planet in it.</summary>
    public Thing Front => front;

    /// <summary>Comes down round its hips.</summary>
    public void SinkRound(Food food)
    {
        (planet, front.LetsPressesThrough) = (food, false);
        this.MoveTo(0, -145, 0.25f, ease: Ease.Back);
    }

    public void Whirl() => speed = Fast;

    public void Take(Picture slice) => slices.Add(new(Parent!, slice, width: 110) { Position = Position, LetsPressesThrough = true });

    /// <summary>Rises again, and lets all go.</summary>
    public void Rise(float y)
    {
        (planet!.Turn, planet, front.LetsPressesThrough) = (0, null, true);
        foreach (var slice in slices) slice.Remove();
        slices.Clear();
        this.MoveTo(0, y, 0.3f);
    }

    protected override void Advance(float seconds)
    {
        speed = float.Lerp(speed, Idle, Ease.Follow(Friction * seconds));
        turned += speed * seconds;
        var (side, depth) = MathF.SinCos(turned);
        var swing = (speed - Idle) / (Fast - Idle);
        (back.Position, back.Turn) = (front.Position, front.Turn) = (Position + (0.2f + swing) * new Vector2(55 * side, 22 * depth), (2 + 8 * swing) * side);
        if (swing > 0.01f) game.Pipkin.Turn = game.Guest.Turn = 9 * swing * side;
        planet?.Turn = -13 * swing * side;
        for (var i = 0; i < slices.Count; i++)
        {
            var (behind, aside) = MathF.SinCos(turned - 0.5f * i);
            (slices[i].Position, slices[i].Order) = (front.Position + Wide * new Vector2(0.43f * aside, 0.12f * behind), behind > 0 ? 0 : 6);
        }
    }
}
