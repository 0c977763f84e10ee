namespace Pipkin.Kit;

/// <summary>Lets time run faster for a while after each push.</summary>
sealed class Haste(Game game) : Thing(game)
{
    const float Rate = 2, Seconds = 1;
    float left;

    public void Push() => (left, Scene.Clock.Rate) = (Seconds, Rate);

    protected override void Advance(float seconds)
    {
        if (left > 0 && (left -= seconds) <= 0 && Scene.Clock.Rate == Rate) Scene.Clock.Rate = 1;      // somebody else may be in a greater hurry
    }
}
