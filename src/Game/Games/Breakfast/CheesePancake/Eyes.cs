namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>The balloon is nothing but a large mouth, and is always hungry. Whatever falls into it, it shuts its eyes for joy.</summary>
sealed class Eyes(Vessel balloon) : Image(balloon, Pictures.HungryEyes, 0, 0.39f * balloon.Width, 0.56f * balloon.Width, order: -100)
{
    float shut;

    public void Enjoy()
    {
        shut = Scene.Clock.Now + 0.7f;
        Play(Effects.Gulp, speed: 0.8f);
        Squash(0.2f, 0.5f);
    }

    protected override void Advance(float seconds) => Picture = Scene.Clock.Now < shut ? Pictures.HungryEyesShut : Pictures.HungryEyes;
}
