namespace Pipkin;

/// <summary>Looks at its scene again and again, as time passes in it.</summary>
sealed class Camera(Scene scene, float every, Action look) : Thing(scene)
{
    float due;

    protected override void Advance(float seconds)
    {
        due += seconds;
        if (due < every) return;
        due = 0;
        look();
    }
}
