namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>Where nothing weighs much, a pizza doesn't lie: on a flying saucer, which has landed on its edge, it rocks to one mouth and the other.</summary>
sealed class Wheel : Thing
{
    const float Wide = 690, Aslant = 12, Pace = 1.3f;
    readonly Image shadow;

    public Wheel(OvenPizzaGame game) : base(game)
    {
        IsVisible = false;
        shadow = new(this, Interface.Shadow, 0, -Wide / 2, 0.8f * Wide, order: -2) { LetsPressesThrough = true };
        _ = new Image(this, Pictures.LandedSaucer, width: Wide, order: -1) { LetsPressesThrough = true };
        game.Pie.PutOn(this, 0, 0);
        game.Pie.Scale = Vector2.One;
    }

    protected override void Advance(float seconds)
    {
        Turn = Aslant * MathF.Sin(Pace * Scene.Clock.Now);
        (shadow.Position, shadow.Turn) = (ToLocal(Place - new Vector2(0, ScaleInScene.Y * Wide / 2)), -Turn);
    }
}
