namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>The moon's face. It eats all that comes, and tastes each thing for the first time.</summary>
sealed class Grimace(Vessel moon) : Image(moon, Pictures.FaceGlad, width: moon.Width, order: 2)
{
    float over;

    public void Pull(Picture face, float seconds = 1.1f)
    {
        (Picture, over) = (face, Scene.Clock.Now + seconds);
        Squash(0.1f, 0.5f);
    }

    protected override void Advance(float seconds)
    {
        if (Scene.Clock.Now >= over) Picture = Pictures.FaceGlad;
    }
}
