namespace Pipkin.Games.Meals.Paella;

/// <summary>Somebody doesn't want to give this away. The child pulls, and the arm that holds it gets longer and longer.</summary>
sealed class Grip(Character glutton, Thing prey) : Thing(glutton)
{
    /// <summary>Twang!</summary>
    public void Slip()
    {
        Remove();
        Play(Effects.Twang);
        glutton.Squash(0.25f, 0.6f);
        Alongside(glutton.Left.DrawBack());
    }

    protected override void Advance(float seconds)
    {
        if (prey.IsShown) glutton.Left.Creep(prey.ToScene(0.75f * prey.Extent.X, 0), 1);
    }
}
