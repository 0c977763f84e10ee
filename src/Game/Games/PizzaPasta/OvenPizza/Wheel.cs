namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>Where nothing weighs anything, a pizza doesn't lie: it turns past one mouth and the other.</summary>
sealed class Wheel : Thing
{
    const float Speed = 32;                          // degrees a second

    public Wheel(OvenPizzaGame game) : base(game)
    {
        IsVisible = false;
        game.Pie.PutOn(this, 0, 0);
        game.Pie.Scale = Vector2.One;
    }

    protected override void Advance(float seconds) => Turn += Speed * seconds;
}
